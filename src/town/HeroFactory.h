#pragma once

#include <array>
#include <memory>
#include <vector>

class HeroData;

// Rolls new heroes to suit the level of the town. One factory deals each face of a kind once before it repeats.
class HeroFactory {
public:
	std::shared_ptr<HeroData> CreateHero();
	// Race, portraits and colour, which follow from gender, class and face.
	static void ApplyKind(HeroData &hero);

private:
	int GetVisualFromPool(int pool);

	std::array<std::vector<int>, 6> visualPool;
};
