// The rules of a full town without drawing: how fast it lives, and how long the player waits for it.

#include "engine/Application.h"
#include "engine/Folders.h"
#include "shell/Game.h"
#include "shell/PlayerData.h"
#include "shell/SaveGame.h"
#include "support/GameRun.h"
#include "support/Town.h"
#include "town/HeroFactory.h"
#include "town/HeroManager.h"
#include "town/NpcData.h"

#include <benchmark/benchmark.h>

#include <memory>

class FullTown : public GameRun {
public:
	FullTown() {
		Start();
		BuildFullTown();
		for(int i = 0; i < GameManager::MAX_CATS; ++i)
			Heroes().SpawnNpc(NPCStyle::CAT_BABY, 6.5f, 9);
		Heroes().SpawnNpc(NPCStyle::THIEF, 6.5f, 9);
		Run(30);
	}
	// As many heroes as allowed, at any time.
	static void Refill() {
		while(Heroes().GetHeroCount() < Player().GetMaxHeroCount())
			Heroes().AddToSpawningQueue(HeroFactory().CreateHero().get());
	}
};

static void LiveASecond(benchmark::State &state) {
	FullTown town;
	for(auto _ : state) {
		town.Refill();
		town.Run(1);
	}
	state.counters["times real time"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
	town.Screenshot(Folders::Data() + "/town.png");
	state.counters["batches"] = double(Application::Get()->Batches());
}
BENCHMARK(LiveASecond)->Unit(benchmark::kMillisecond);

// What the heroes earn may lift the town's level, and the celebration stops the game: each time needs a new town.
static void ComeBackAfterAWeek(benchmark::State &state) {
	for(auto _ : state) {
		state.PauseTiming();
		auto town = std::make_unique<FullTown>();
		state.ResumeTiming();
		Game().StartOfflineSimulation(7 * 24 * 3600);
		state.PauseTiming();
		town.reset();
		state.ResumeTiming();
	}
}
BENCHMARK(ComeBackAfterAWeek)->Unit(benchmark::kMillisecond)->Iterations(30);

static void Save(benchmark::State &state) {
	FullTown town;
	for(auto _ : state)
		SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
}
BENCHMARK(Save)->Unit(benchmark::kMillisecond);

static void Load(benchmark::State &state) {
	FullTown town;
	SaveGame().Save(SaveGame::SAVE_SLOT_1, true);
	for(auto _ : state) {
		if(!SaveGame().Load(SaveGame::SAVE_SLOT_1))
			state.SkipWithError("the save doesn't load");
		town.Frame();
	}
}
BENCHMARK(Load)->Unit(benchmark::kMillisecond);
