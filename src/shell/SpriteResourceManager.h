#pragma once

#include "engine/Behaviour.h"
#include "engine/Picture.h"

#include <string>

// Gives pictures and sheets by their path. What was asked for once stays loaded for the run.
class SpriteResourceManager : public Behaviour {
public:
	static const Picture *Load(const std::string &path) { return Pictures::Find(path); }
	static const PictureSheet &LoadAll(const std::string &path) { return Pictures::FindSheet(path); }
};
