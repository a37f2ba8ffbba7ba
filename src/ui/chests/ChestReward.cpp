#include "ui/chests/ChestReward.h"

#include "progress/EmployeeReward.h"
#include "progress/TreasureData.h"
#include "shell/PrefabFactory.h"
#include "ui/employees/ItemEmployee.h"
#include "ui/employees/ItemEmployeeNew.h"
#include "ui/toolkit/ItemGold.h"
#include "ui/toolkit/ItemUnicornFood.h"

EmployeeData *ChestReward::GetEmployee() const {
	return cards ? cards->employeeData.Get() : nullptr;
}

bool ChestReward::IsNew() const {
	return cards && cards->isNew;
}

template <class T, class... Arguments>
static Handle<BaseItem> Make(const char *prefab, Arguments... arguments) {
	const Handle<T> card = PrefabFactory::Create<T>(prefab);
	card->Create(arguments...);
	return card;
}

Handle<BaseItem> ChestReward::MakeCard(bool isRevealed) const {
	if(kind == GOLD)
		return Make<ItemGold>(PrefabFactory::ITEM_GOLD, CARD_WIDTH, CARD_HEIGHT, amount, isRevealed ? GOLD_SECONDS : 0, 0);
	if(kind == FOOD)
		return Make<ItemUnicornFood>(PrefabFactory::ITEM_UNICORN_FOOD, CARD_WIDTH, CARD_HEIGHT, amount,
			isRevealed ? FOOD_SECONDS : 0, 0);
	if(cards->isNew)
		return Make<ItemEmployeeNew>(PrefabFactory::ITEM_EMPLOYEE_NEW, GetEmployee(), CARD_WIDTH, CARD_HEIGHT, 1, 0, 0);
	const int shown = isRevealed ? cards->ammount - cards->remainingPayouts : cards->ammount;
	const Handle<ItemEmployee> card = PrefabFactory::Create<ItemEmployee>(PrefabFactory::ITEM_EMPLOYEE);
	card->Create(GetEmployee(), CARD_WIDTH, CARD_HEIGHT, 1, shown, 0);
	card->RemoveNewBadge();
	return card;
}

void ChestReward::Collect(TreasureData &chest) const {
	if(kind == GOLD)
		chest.PayGold();
	else if(kind == FOOD)
		chest.PayUnicornFood();
	else if(cards->remainingPayouts > 0)
		cards->PayOut(cards->remainingPayouts);
}
