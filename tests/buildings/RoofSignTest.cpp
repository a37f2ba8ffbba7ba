#include "buildings/Building.h"
#include "buildings/BuildingData.h"
#include "buildings/BuildingManager.h"
#include "buildings/Special.h"
#include "buildings/SpecialFunction.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "shell/Game.h"
#include "support/GameRun.h"
#include "support/SceneView.h"
#include "support/Town.h"

#include <gtest/gtest.h>

// What floats over a roof and waits for a tap.
class RoofSigns : public testing::Test {
protected:
	RoofSigns() {
		run.Start("", "en");
		BuildShopTown();
		shop = Buildings().FindBuildingByType(BuildingType::POTION_SHOP);
	}

	void TapAboveTheRoof() {
		const Vector3 place = shop->building->object->ToWorld({0, 240, 0});
		Input::Get().TouchDown(1, {place.x, place.y});
		run.Frame();
		Input::Get().TouchUp(1, {place.x, place.y});
		run.Run(0.2);
	}

	GameRun run;
	BuildingData *shop = nullptr;
};

// Two quick taps on the gold don't mean the sign that comes in its place.
TEST_F(RoofSigns, AWarningOpensTheShopOnceItHasBeenSeen) {
	shop->building->SetWarningLevel(2);
	shop->cachedGold = 5;
	run.Run(1);
	TapAboveTheRoof();
	TapAboveTheRoof();
	EXPECT_EQ(shop->cachedGold, 0);
	EXPECT_FALSE(Game().IsMenuForgeActive());
	run.Run(1);
	TapAboveTheRoof();
	EXPECT_TRUE(Game().IsMenuForgeActive(shop));
}

TEST_F(RoofSigns, AnEventThatWaitsIsNotCalledOffByCallingItAgain) {
	std::shared_ptr<SpecialFunction> event;
	for(const std::shared_ptr<Special> &special : shop->specials)
		for(const std::shared_ptr<SpecialFunction> &function : special->specialFunctions)
			if(function->IsEvent())
				event = function;
	ASSERT_TRUE(event);
	for(int calls = 0; calls < 2; ++calls) {
		event->OnActivate();
		run.Run(2);
		EXPECT_TRUE(shop->building->HasSpecialActivate());
	}
}

// Russian thousands are set apart by a blank that takes two bytes.
TEST(GoldOverRoofs, HasABarOfTheSameWidthInEveryLanguage) {
	const auto widthOfBar = [](const char *language) {
		GameRun run;
		run.Start("", language);
		BuildShopTown();
		// Nobody collects it meanwhile.
		Game().Pause();
		Buildings().FindBuildingByType(BuildingType::POTION_SHOP)->cachedGold = 2500;
		run.Run(7);
		const SeenObject bar = FindObject("BuildingGold/TiledBar").value();
		return bar.upperRight.x - bar.lowerLeft.x;
	};
	EXPECT_EQ(widthOfBar("ru"), widthOfBar("en"));
}
