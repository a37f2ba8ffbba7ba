#include "ui/toolkit/MenuBaseComponent.h"

#include "buildings/BuildingData.h"
#include "engine/Approach.h"
#include "engine/SceneObject.h"
#include "shell/GameManager.h"
#include "shell/PrefabFactory.h"
#include "ui/toolkit/BaseComponent.h"
#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"

#include <algorithm>

static constexpr float FOLD_SECONDS = 0.3f;
static constexpr float BACKGROUND_SPACER = MenuBaseComponent::SPACER * 0.5f;
static constexpr const char *STONE_TEXTURE = "GFX/HUD/hud_texture_stone_512x256";
static constexpr const char *WOOD_TEXTURE = "GFX/HUD/hud_texture_wood1_512x256";

// Boxes with a faint texture inside.
static constexpr struct {
	std::string_view box;
	const char *texture;
	float opacity;
	// For a second look of the box.
	const char *secondTexture;
} TEXTURES[] = {
	{MenuBaseComponent::MENU_STONE_BOX, STONE_TEXTURE, 0.25f, WOOD_TEXTURE},
	{MenuBaseComponent::MENU_WOODEN_BOX, WOOD_TEXTURE, 0.1f, STONE_TEXTURE},
	{MenuBaseComponent::MENU_EMPLOYEE_BOX, "GFX/HUD/hud_texture_team_512x256", 0.2f, WOOD_TEXTURE},
};

void MenuBaseComponent::CreateWithBox(BaseMenu *menu, const std::string &box, float height, bool useBackground) {
	CreateWithBox(menu, std::vector<std::string>{box}, height, useBackground);
}

void MenuBaseComponent::CreateWithBox(BaseMenu *menu, const std::vector<std::string> &boxes, float newHeight,
		bool useBackground) {
	targetHeight = height = newHeight;
	scale = GameManager::GetDefaultScale();
	menuParent = menu;
	width = menu->width / scale - 2 * spacer;

	contentBox = PrefabFactory::Create<TiledBox>(PrefabFactory::TILED_BOX);
	contentBox->Create(boxes, width, height);
	contentBox->object->SetParent(object);

	const auto texture = std::ranges::find(TEXTURES, boxes[0], [](const auto &entry) { return entry.box; });
	if(useBackground && texture != std::end(TEXTURES)) {
		contentBackgroundElement = PrefabFactory::Create<ToggleSpritePrefab>(PrefabFactory::TOGGLE_SPRITE_PREFAB);
		contentBackgroundElement->Create(texture->texture);
		contentBackgroundElement->SetOpacity(texture->opacity);
		if(boxes.size() > 1)
			contentBackgroundElement->AddVariation(texture->secondTexture);
		contentBackgroundElement->object->SetParent(contentBox->object);
		contentBackgroundElement->object->SetPosition(BACKGROUND_SPACER, BACKGROUND_SPACER, -0.01f);
	}
	ResizeBox();
	AddComponents();
	ForceHeightCorrection();
	UpdateBasePositions();
}

void MenuBaseComponent::AddRow(BaseComponent *row, float x, float z) {
	row->object->SetParent(object);
	row->object->SetScale(1, 1, 1);
	componentList.push_back({row, {x, 0, z}, {x, 0, z}});
}

void MenuBaseComponent::InsertRow(BaseComponent *row, size_t position) {
	AddRow(row);
	std::rotate(componentList.begin() + static_cast<std::ptrdiff_t>(position), componentList.end() - 1, componentList.end());
}

void MenuBaseComponent::RemoveRow(size_t position) {
	BaseComponent *row = componentList[position].component;
	row->object->Destroy();
	componentList.erase(componentList.begin() + static_cast<std::ptrdiff_t>(position));
}

void MenuBaseComponent::FoldUp() {
	while(componentList.size() > 1)
		RemoveRow(0);
	LayOut();
	// A tall box has no more time than others; what is left when it goes would jump.
	resizeSpeed = std::max(resizeSpeed, (height - targetHeight) / FOLD_SECONDS);
	removeMe = true;
	removeMeCountdown = FOLD_SECONDS;
}

void MenuBaseComponent::LayOut() {
	UpdateHeight();
	UpdateBasePositions();
}

void MenuBaseComponent::ResizeBox() {
	contentBox->SetHeight(height);
	if(contentBackgroundElement)
		contentBackgroundElement->SetSize(width - 2 * BACKGROUND_SPACER, height - 2 * BACKGROUND_SPACER);
}

void MenuBaseComponent::Update(float seconds) {
	Behaviour::Update(seconds);
	if(height == targetHeight)
		return;
	height = Approach(height, targetHeight, resizeSpeed * seconds);
	ResizeBox();
	if(menuParent)
		menuParent->UpdateHeight();
	UpdateBasePositions();
}

void MenuBaseComponent::UpdateHeight() {
	targetHeight = spacer;
	for(const BaseComponentStruct &row : componentList)
		if(row.component)
			targetHeight += row.component->GetHeight() + baseComponentSpacer;
}

void MenuBaseComponent::ForceHeightCorrection() {
	UpdateHeight();
	height = targetHeight;
	ResizeBox();
	if(menuParent)
		menuParent->UpdateHeight();
}

// While the box is resizing, the rows keep their distance to its upper edge.
void MenuBaseComponent::UpdateBasePositions() {
	float y = spacer;
	for(BaseComponentStruct &row : componentList) {
		if(!row.component)
			continue;
		row.basePosition.y = y;
		y += row.component->GetHeight() + baseComponentSpacer;
		row.currentPosition.y = row.basePosition.y + height - targetHeight;
		row.component->object->SetPosition(row.currentPosition);
	}
}

void MenuBaseComponent::Show() {
	for(size_t i = 0; i < componentList.size(); ++i)
		if(componentList[i].component)
			componentList[i].component->Show();
}

void MenuBaseComponent::Hide() {
	for(size_t i = 0; i < componentList.size(); ++i)
		if(componentList[i].component)
			componentList[i].component->Hide();
}

void MenuBaseComponent::SetVariation(int variation) {
	contentBox->SetVariation(variation);
	if(!contentBackgroundElement)
		return;
	contentBackgroundElement->SetVariation(variation);
	if(variation == 0 || variation == 1)
		contentBackgroundElement->SetOpacity(variation == 1 ? 0.2f : 0.1f);
}

void MenuBaseComponent::SetBuildingData(BuildingData *building) {
	buildingData = Share(building);
}

void MenuBaseComponent::RemoveAllComponents() {
	for(const BaseComponentStruct &row : componentList)
		if(row.component)
			row.component->object->Destroy();
	componentList.clear();
}
