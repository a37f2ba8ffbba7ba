#pragma once

#include "engine/Behaviour.h"

#include <string>

class EmployeeData;

// A level badge: a number on a plate that grows with it. It hangs by its upper right corner.
class LevelPrefab : public Behaviour {
public:
	// The royal look has a plate of its own.
	void Create(const std::string &level, bool regular = true);
	void Create(int level, bool regular = true) { Create(std::to_string(level), regular); }
	void Create(const std::string &level, const EmployeeData *employee);
	void Create(int level, const EmployeeData *employee) { Create(std::to_string(level), employee); }
	void SetLevel(const std::string &level);
	void SetLevel(int level) { SetLevel(std::to_string(level)); }
	// 1 is the plain plate; lower values darken it and let it fade.
	void SetVivid(float value);

private:
	Handle<SceneObject> levelText, backgroundObject;
	size_t visualLevelStringLength = 0;
	bool isRoyal = false;
};
