#pragma once

#include <string>

class SceneObject;

// A page of terms over everything else.
class LegalPage {
public:
	static void Open(SceneObject *, const std::string &, const std::string &) {}
};
