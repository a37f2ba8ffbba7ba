// The employees tab with everybody whom one can hire, without drawing.

#include "employees/EmployeeData.h"
#include "employees/EmployeeManager.h"
#include "engine/Input.h"
#include "shell/Game.h"
#include "support/GameRun.h"
#include "ui/hud/BottomBarManager.h"

#include <benchmark/benchmark.h>

class FullTeam : public GameRun {
public:
	FullTeam() {
		Start("", "en");
		for(const std::shared_ptr<EmployeeData> &employee : Employees().employeeList)
			employee->AddCollected(1);
		Run(1);
	}
	void Open(int tab) {
		Game().GetBottomBarManager()->SwitchTab(tab);
		Frame();
	}
};

static void OpenTheTab(benchmark::State &state) {
	FullTeam team;
	for(auto _ : state) {
		team.Open(BottomBarManager::TAB_EMPLOYEES);
		state.PauseTiming();
		team.Open(BottomBarManager::TAB_MY_CITY);
		state.ResumeTiming();
	}
}
BENCHMARK(OpenTheTab)->Unit(benchmark::kMicrosecond);

static void ScrollAFrame(benchmark::State &state) {
	FullTeam team;
	team.Open(BottomBarManager::TAB_EMPLOYEES);
	team.Run(1);
	float y = 600;
	Input::Get().TouchDown(1, {500, y});
	for(auto _ : state) {
		y = y < 1500 ? y + 20 : 600;
		Input::Get().TouchMove(1, {500, y});
		team.Frame();
	}
}
BENCHMARK(ScrollAFrame)->Unit(benchmark::kMicrosecond);
