#include "ui/toolkit/TutorialHand.h"

#include "engine/SceneObject.h"
#include "shell/PrefabFactory.h"

void TutorialHand::Add(Handle<TutorialPointer> &hand, SceneObject *parent, Vector3 place,
		TutorialPointer::PointerLocation location, float turn) {
	if(hand)
		return;
	hand = PrefabFactory::Create<TutorialPointer>(PrefabFactory::TUTORIAL_POINTER);
	if(!hand)
		return;
	hand->Create(turn, location);
	hand->object->SetParent(parent);
	hand->object->SetPosition(place);
}

void TutorialHand::Remove(Handle<TutorialPointer> &hand) {
	if(hand)
		hand->TriggerRemoveMe();
	hand = nullptr;
}
