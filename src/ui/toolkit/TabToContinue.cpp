#include "ui/toolkit/TabToContinue.h"

#include "engine/SceneObject.h"
#include "engine/Templates.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/Elements.h"

#include <algorithm>
#include <cmath>

static const TemplateOf<TabToContinue> TEMPLATE(PrefabFactory::TAB_TO_CONTINUE);

static constexpr float SCALE_SPEED = 4, BLINK_SPEED = 4;

void TabToContinue::Create(float newDelay) {
	delay = newDelay;
	headerText = Elements::AddText(object, ">> " + GetText("CONTINUE"), {0, 0, -0.1f},
		{.size = 38, .alignment = TextAlignment::CENTER});
	headerText->SetScale(0, 0, 1);
}

void TabToContinue::Remove() {
	if(delay > 0)
		object->Destroy();
	fadeOut = true;
}

void TabToContinue::Update(float seconds) {
	Behaviour::Update(seconds);
	if(delay > 0) {
		delay -= seconds;
		return;
	}
	status = std::clamp(status + (fadeOut ? -2 : 1) * SCALE_SPEED * seconds, 0.f, 1.f);
	if(fadeOut && status <= 0) {
		object->Destroy();
		return;
	}
	shownSeconds += seconds;
	const float scale = status * Elements::TEXT_SCALE, pulse = std::sin(shownSeconds * BLINK_SPEED);
	headerText->SetScale(scale, scale, 1);
	headerText->GetText()->SetColor({1, 1, 1, 0.7f + 0.3f * pulse});
	headerText->GetText()->SetOutlineColor({0, 0, 0, 0.6f + 0.4f * pulse});
}
