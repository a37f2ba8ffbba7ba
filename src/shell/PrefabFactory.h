#pragma once

#include "engine/Handle.h"

#include <string_view>

// The paths of all templates, and the way to make objects from them. A template is named after the class that its object
// carries.
class PrefabFactory {
public:
	// Makes an object; texts come in the font of the current language. An unknown path gives none.
	static Handle<SceneObject> Create(std::string_view path);
	// The same, giving the behaviour of that class (a base class will do).
	template <class T> static Handle<T> Create(std::string_view path);

	static constexpr const char *BG_DECORATION_OBJECT = "Prefabs/BGDecorationObject";
	static constexpr const char *BG_TILE_OBJECT = "Prefabs/BGTileObject";
	static constexpr const char *BLOCKING_LAYER = "Prefabs/BlockingLayer";
	static constexpr const char *BOTTOM_BAR_MANAGER = "Prefabs/BottomBarManager";
	static constexpr const char *CITY_MAP_MANAGER = "Prefabs/CityMapManager";
	static constexpr const char *DEFAULT_BUTTON_PREFAB = "Prefabs/DefaultButtonPrefab";
	static constexpr const char *DIAMOND_FX = "Prefabs/DiamondFX";
	static constexpr const char *DIAMOND_SPAWN = "Prefabs/DiamondSpawn";
	static constexpr const char *EMPLOYEE_MANAGER = "Prefabs/EmployeeManager";
	static constexpr const char *EMPTY_PREFAB = "Prefabs/EmptyPrefab";
	static constexpr const char *EMPTY_SPRITE_PREFAB = "Prefabs/EmptySpritePrefab";
	static constexpr const char *GAME_EVENT_MANAGER = "Prefabs/GameEventManager";
	static constexpr const char *GAME_MANAGER = "Prefabs/GameManager";
	static constexpr const char *HERO_MANAGER = "Prefabs/HeroManager";
	static constexpr const char *HERO_OBJECT = "Prefabs/HeroObject";
	static constexpr const char *HERO_OBJECT_EMOTE = "Prefabs/HeroObjectEmote";
	static constexpr const char *HINT_PREFAB = "Prefabs/HintPrefab";
	static constexpr const char *HONOR_FX = "Prefabs/HonorFX";
	static constexpr const char *HONOR_SPAWN = "Prefabs/HonorSpawn";
	static constexpr const char *HUD_MANAGER = "Prefabs/HUDManager";
	static constexpr const char *IAP_MANAGER = "Prefabs/IAPManager";
	static constexpr const char *INFO_TOUCH_ELEMENT = "Prefabs/InfoTouchElement";
	static constexpr const char *INFO_TOUCH_TEXT = "Prefabs/InfoTouchText";
	static constexpr const char *INPUT_CONTROL_MANAGER = "Prefabs/InputControlManager";
	static constexpr const char *INTRO_SCREEN = "Prefabs/IntroScreen";
	static constexpr const char *LEVEL_PREFAB = "Prefabs/LevelPrefab";
	static constexpr const char *LEVEL_UP_SCREEN = "Prefabs/LevelUpScreen";
	static constexpr const char *LOADING_SCREEN = "Prefabs/LoadingScreen";
	static constexpr const char *LOCALIZATION_MANAGER = "Prefabs/LocalizationManager";
	static constexpr const char *PURCHASE_DEFAULT_BUTTON_PREFAB = "Prefabs/PurchaseDefaultButton";
	static constexpr const char *SIMULATION_RESULT_SCREEN = "Prefabs/SimulationResultScreen";
	static constexpr const char *SFX_AUDIO_SOURCE = "Prefabs/SFXAudioSource";
	static constexpr const char *SNOW_FX = "Prefabs/SnowFX";
	static constexpr const char *TAB_TO_CONTINUE = "Prefabs/TabToContinue";
	static constexpr const char *TILED_BAR = "Prefabs/TiledBar";
	static constexpr const char *TILED_BOX = "Prefabs/TiledBox";
	static constexpr const char *TOGGLE_SPRITE_PREFAB = "Prefabs/ToggleSpritePrefab";
	static constexpr const char *TREASURE_COLLECT_SCREEN = "Prefabs/TreasureCollectScreen";
	static constexpr const char *VISUAL_BLOCKING_LAYER = "Prefabs/VisualBlockingLayer";

	static constexpr const char *EMPTY_MULTILINE_TEXT_PREFAB = "Prefabs/Text/EmptyMultilineTextPrefab";
	static constexpr const char *EMPTY_MULTILINE_PLAIN_TEXT_PREFAB = "Prefabs/Text/EmptyMultilinePlainTextPrefab";
	static constexpr const char *EMPTY_NUMBER_TEXT_PREFAB = "Prefabs/Text/EmptyNumberText";
	static constexpr const char *EMPTY_TEXT_PREFAB = "Prefabs/Text/EmptyTextPrefab";
	static constexpr const char *EMPTY_PLAIN_TEXT_PREFAB = "Prefabs/Text/EmptyPlainTextPrefab";
	static constexpr const char *BOTTOM_BAR_TEXT = "Prefabs/Text/BottomBarText";
	static constexpr const char *BOTTOM_BAR_TEXT_RU = "Prefabs/Text/BottomBarTextRU";
	static constexpr const char *EMPTY_MULTILINE_TEXT_PREFAB_RU = "Prefabs/Text/EmptyMultilineTextPrefabRU";
	static constexpr const char *EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_RU = "Prefabs/Text/EmptyMultilinePlainTextPrefabRU";
	static constexpr const char *EMPTY_TEXT_PREFAB_RU = "Prefabs/Text/EmptyTextPrefabRU";
	static constexpr const char *EMPTY_PLAIN_TEXT_PREFAB_RU = "Prefabs/Text/EmptyPlainTextPrefabRU";

	static constexpr const char *BOTTOM_BAR_ICON = "Prefabs/BottomBar/BottomBarIcon";
	static constexpr const char *BOTTOM_BAR_OBJECT = "Prefabs/BottomBar/BottomBarObject";

	static constexpr const char *TUTORIAL_DIALOG = "Prefabs/Tutorial/TutorialDialog";
	static constexpr const char *TUTORIAL_POINTER = "Prefabs/Tutorial/TutorialPointer";

	static constexpr const char *ATTACK_FX = "Prefabs/Buildings/AttackFX";
	static constexpr const char *BUILDING = "Prefabs/Buildings/Building";
	static constexpr const char *BUILDING_ANIMATION_OVERLAY = "Prefabs/Buildings/BuildingAnimationOverlay";
	static constexpr const char *BUILDING_CARD = "Prefabs/Buildings/BuildingCard";
	static constexpr const char *BUILDING_GOLD = "Prefabs/Buildings/BuildingGold";
	static constexpr const char *BUILDING_MANAGER = "Prefabs/Buildings/BuildingManager";
	static constexpr const char *BUILDING_SPECIAL_ACTIVATE = "Prefabs/Buildings/BuildingSpecialActivate";
	static constexpr const char *BUILDING_WARNING = "Prefabs/Buildings/BuildingWarning";
	static constexpr const char *BUILDING_XP = "Prefabs/Buildings/BuildingXp";
	static constexpr const char *CLOUD_FX = "Prefabs/Buildings/CloudFX";
	static constexpr const char *GOLD_FX = "Prefabs/Buildings/GoldFX";
	static constexpr const char *TEXT_FX = "Prefabs/Buildings/TextFX";
	static constexpr const char *SPLASH_FX = "Prefabs/Buildings/SplashFX";

	static constexpr const char *EMPLOYEE_CARD = "Prefabs/Employees/EmployeeCard";
	static constexpr const char *INCREASE_SKILL_FX = "Prefabs/Employees/IncreaseSkillFX";

	static constexpr const char *HERO_CARD = "Prefabs/HeroCard/HeroCard";
	static constexpr const char *HERO_CARD_2 = "Prefabs/HeroCard/HeroCard2";
	static constexpr const char *HERO_NEED_BAR = "Prefabs/HeroCard/HeroNeedBar";
	static constexpr const char *HERO_SELECT_OVERLAY = "Prefabs/HeroCard/HeroSelectOverlay";
	static constexpr const char *SHINY_FX = "Prefabs/HeroCard/ShinyFX";

	static constexpr const char *OLD_GUY = "Prefabs/Recruiter/OldGuy";
	static constexpr const char *UNICORN = "Prefabs/Recruiter/Unicorn";
	static constexpr const char *UNICORN_DUST = "Prefabs/Recruiter/UnicornDust";
	static constexpr const char *UNICORN_FEEDER = "Prefabs/Recruiter/UnicornFeeder";

	static constexpr const char *ADDITIONAL_ITEM_SLOT = "Prefabs/Menu/AdditionalItemSlot";
	static constexpr const char *BASE_COMPONENT = "Prefabs/Menu/BaseComponent";
	static constexpr const char *BASE_ITEM = "Prefabs/Menu/BaseItem";
	static constexpr const char *BASE_MENU = "Prefabs/Menu/BaseMenu";
	static constexpr const char *COMPONENT_ACHIEVEMENT = "Prefabs/Menu/ComponentAchievement";
	static constexpr const char *COMPONENT_AUTO_MOVE = "Prefabs/Menu/ComponentAutoMove";
	static constexpr const char *COMPONENT_AVAILABLE_NOW = "Prefabs/Menu/ComponentAvailableNow";
	static constexpr const char *COMPONENT_AVAILABLE_SOON = "Prefabs/Menu/ComponentAvailableSoon";
	static constexpr const char *COMPONENT_BASE_ITEM_LIST = "Prefabs/Menu/ComponentBaseItemList";
	static constexpr const char *COMPONENT_CHECKBOX = "Prefabs/Menu/ComponentCheckbox";
	static constexpr const char *COMPONENT_DAILY_CHALLENGE_REWARD_LIST = "Prefabs/Menu/ComponentDailyChallengeRewardList";
	static constexpr const char *COMPONENT_DROPDOWN = "Prefabs/Menu/ComponentDropdown";
	static constexpr const char *COMPONENT_EMPLOYEE = "Prefabs/Menu/ComponentEmployee";
	static constexpr const char *COMPONENT_EXTERNAL_LINKS = "Prefabs/Menu/ComponentExternalLinks";
	static constexpr const char *COMPONENT_FULL_BUTTON = "Prefabs/Menu/ComponentFullButton";
	static constexpr const char *COMPONENT_FULL_GFX = "Prefabs/Menu/ComponentFullGFX";
	static constexpr const char *COMPONENT_HERO_LIST = "Prefabs/Menu/ComponentHeroList";
	static constexpr const char *COMPONENT_INVENTORY_HEADER = "Prefabs/Menu/ComponentInventoryHeader";
	static constexpr const char *COMPONENT_LEVEL_SELECT = "Prefabs/Menu/ComponentLevelSelect";
	static constexpr const char *COMPONENT_MULTILINE_TEXT = "Prefabs/Menu/ComponentMultilineText";
	static constexpr const char *COMPONENT_SLIDER = "Prefabs/Menu/ComponentSlider";
	static constexpr const char *COMPONENT_SPACER = "Prefabs/Menu/ComponentSpacer";
	static constexpr const char *COMPONENT_SPECIAL = "Prefabs/Menu/ComponentSpecial";
	static constexpr const char *COMPONENT_SPECIAL_OFFER = "Prefabs/Menu/ComponentSpecialOffer";
	static constexpr const char *COMPONENT_STATUE_SELECTION = "Prefabs/Menu/ComponentStatueSelection";
	static constexpr const char *COMPONENT_TEXT = "Prefabs/Menu/ComponentText";
	static constexpr const char *COMPONENT_TEXT_PLUS_BUTTON = "Prefabs/Menu/ComponentTextPlusButton";
	static constexpr const char *COMPONENT_OFFERS_HEADER = "Prefabs/Menu/ComponentOffersHeader";
	static constexpr const char *COMPONENT_QUEST = "Prefabs/Menu/ComponentQuest";
	static constexpr const char *COMPONENT_QUEST_HEADER = "Prefabs/Menu/ComponentQuestHeader";
	static constexpr const char *ITEM_BUILDING_SELECT = "Prefabs/Menu/ItemBuildingSelect";
	static constexpr const char *ITEM_CUSTOMER = "Prefabs/Menu/ItemCustomer";
	static constexpr const char *ITEM_DAILY_CHALLENGE_REWARD = "Prefabs/Menu/ItemDailyChallengeReward";
	static constexpr const char *ITEM_DIAMONDS = "Prefabs/Menu/ItemDiamonds";
	static constexpr const char *ITEM_DIAMONDS_SALE = "Prefabs/Menu/ItemDiamondsSale";
	static constexpr const char *ITEM_DUMMY = "Prefabs/Menu/ItemDummy";
	static constexpr const char *ITEM_GOLD = "Prefabs/Menu/ItemGold";
	static constexpr const char *ITEM_EMPLOYEE = "Prefabs/Menu/ItemEmployee";
	static constexpr const char *ITEM_EMPLOYEE_NEW = "Prefabs/Menu/ItemEmployeeNew";
	static constexpr const char *ITEM_EMPLOYEE_SELECT = "Prefabs/Menu/ItemEmployeeSelect";
	static constexpr const char *ITEM_INVENTORY_ITEM = "Prefabs/Menu/ItemInventoryItem";
	static constexpr const char *ITEM_OFFERS = "Prefabs/Menu/ItemOffers";
	static constexpr const char *ITEM_SLOT = "Prefabs/Menu/ItemSlot";
	static constexpr const char *ITEM_STATUE_SELECT = "Prefabs/Menu/ItemStatueSelect";
	static constexpr const char *ITEM_TREASURE = "Prefabs/Menu/ItemTreasure";
	static constexpr const char *ITEM_UNICORN_POWER = "Prefabs/Menu/ItemUnicornPower";
	static constexpr const char *ITEM_UNICORN_FOOD = "Prefabs/Menu/ItemUnicornFood";
	static constexpr const char *MENU_BASE_COMPONENT = "Prefabs/Menu/MenuBaseComponent";
	static constexpr const char *MENU_BUILDING_SELECT = "Prefabs/Menu/MenuBuildingSelect";
	static constexpr const char *MENU_COMPONENT_ACHIEVEMENTS = "Prefabs/Menu/MenuComponentAchievements";
	static constexpr const char *MENU_COMPONENT_AD_OFFERS = "Prefabs/Menu/MenuComponentAdOffers";
	static constexpr const char *MENU_COMPONENT_AUTO_MOVE = "Prefabs/Menu/MenuComponentAutoMove";
	static constexpr const char *MENU_COMPONENT_BUILDING_SELECT = "Prefabs/Menu/MenuComponentBuildingSelect";
	static constexpr const char *MENU_COMPONENT_CONFIG = "Prefabs/Menu/MenuComponentConfig";
	static constexpr const char *MENU_COMPONENT_CONFIRM = "Prefabs/Menu/MenuComponentConfirm";
	static constexpr const char *MENU_COMPONENT_CUSTOMER_LIST = "Prefabs/Menu/MenuComponentCustomerList";
	static constexpr const char *MENU_COMPONENT_DAILY_CHALLENGE_REWARD_LIST
		= "Prefabs/Menu/MenuComponentDailyChallengeRewardList";
	static constexpr const char *MENU_COMPONENT_DAILY_CHALLENGE_OVERVIEW
		= "Prefabs/Menu/MenuComponentDailyChallengeOverview";
	static constexpr const char *MENU_COMPONENT_DAILY_CHALLENGE_STATUS = "Prefabs/Menu/MenuComponentDailyChallengeStatus";
	static constexpr const char *MENU_COMPONENT_DIAMONDS = "Prefabs/Menu/MenuComponentDiamonds";
	static constexpr const char *MENU_COMPONENT_DUNGEON_SELECT = "Prefabs/Menu/MenuComponentDungeonSelect";
	static constexpr const char *MENU_COMPONENT_EMPLOYEE_LIST = "Prefabs/Menu/MenuComponentEmployeeList";
	static constexpr const char *MENU_COMPONENT_EMPLOYEE_SELECT = "Prefabs/Menu/MenuComponentEmployeeSelect";
	static constexpr const char *MENU_COMPONENT_EMPLOYEES = "Prefabs/Menu/MenuComponentEmployees";
	static constexpr const char *MENU_COMPONENT_HERO_LIST = "Prefabs/Menu/MenuComponentHeroList";
	static constexpr const char *MENU_COMPONENT_INFO_HEADER = "Prefabs/Menu/MenuComponentInfoHeader";
	static constexpr const char *MENU_COMPONENT_INVENTORY = "Prefabs/Menu/MenuComponentInventory";
	static constexpr const char *MENU_COMPONENT_LEGAL = "Prefabs/Menu/MenuComponentLegal";
	static constexpr const char *MENU_COMPONENT_LEVEL_INFO = "Prefabs/Menu/MenuComponentLevelInfo";
	static constexpr const char *MENU_COMPONENT_MYSTERY_CHEST = "Prefabs/Menu/MenuComponentMysteryChest";
	static constexpr const char *MENU_COMPONENT_OFFERS = "Prefabs/Menu/MenuComponentOffers";
	static constexpr const char *MENU_COMPONENT_OFFER_SPOILER = "Prefabs/Menu/MenuComponentOfferSpoiler";
	static constexpr const char *MENU_COMPONENT_QUEST = "Prefabs/Menu/MenuComponentQuest";
	static constexpr const char *MENU_COMPONENT_SPECIAL = "Prefabs/Menu/MenuComponentSpecials";
	static constexpr const char *MENU_COMPONENT_SPECIAL_OFFER = "Prefabs/Menu/MenuComponentSpecialOffer";
	static constexpr const char *MENU_COMPONENT_SOCIAL_SPOILER = "Prefabs/Menu/MenuComponentSocialSpoiler";
	static constexpr const char *MENU_COMPONENT_STATUE_SELECTION = "Prefabs/Menu/MenuComponentStatueSelection";
	static constexpr const char *MENU_COMPONENT_SUPER_EMPLOYEE_LIST = "Prefabs/Menu/MenuComponentSuperEmployeeList";
	static constexpr const char *MENU_COMPONENT_TREASURE = "Prefabs/Menu/MenuComponentTreasure";
	static constexpr const char *MENU_CONFIRM_UPGRADE = "Prefabs/Menu/MenuConfirmUpgrade";
	static constexpr const char *MENU_DAILY_CHALLENGE_REWARD_LIST = "Prefabs/Menu/MenuDailyChallengeRewardList";
	static constexpr const char *MENU_DAILY_CHALLENGE_OVERVIEW = "Prefabs/Menu/MenuDailyChallengeOverview";
	static constexpr const char *MENU_CONFIG = "Prefabs/Menu/MenuConfig";
	static constexpr const char *MENU_EMPLOYEES = "Prefabs/Menu/MenuEmployees";
	static constexpr const char *MENU_EMPLOYEE_SELECT = "Prefabs/Menu/MenuEmployeeSelect";
	static constexpr const char *MENU_FORGE = "Prefabs/Menu/MenuForge";
	static constexpr const char *MENU_HERO_LIST = "Prefabs/Menu/MenuHeroList";
	static constexpr const char *MENU_LEGAL = "Prefabs/Menu/MenuLegal";
	static constexpr const char *MENU_QUESTS = "Prefabs/Menu/MenuQuests";
	static constexpr const char *MENU_SHOP = "Prefabs/Menu/MenuShop";
	static constexpr const char *MENU_SOCIAL = "Prefabs/Menu/MenuSocial";
	static constexpr const char *SCROLLABLE_MENU = "Prefabs/Menu/ScrollableMenu";
	static constexpr const char *STATIC_OVERLAY_MENU = "Prefabs/Menu/StaticOverlayMenu";

	static constexpr const char *BOTTOM_BAR_TEXT_CH = "Prefabs/Text/ch/BottomBarTextCH";
	static constexpr const char *EMPTY_MULTILINE_TEXT_PREFAB_CH = "Prefabs/Text/ch/EmptyMultilineTextPrefabCH";
	static constexpr const char *EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH = "Prefabs/Text/ch/EmptyMultilinePlainTextPrefabCH";
	static constexpr const char *EMPTY_TEXT_PREFAB_CH = "Prefabs/Text/ch/EmptyTextPrefabCH";
	static constexpr const char *EMPTY_PLAIN_TEXT_PREFAB_CH = "Prefabs/Text/ch/EmptyPlainTextPrefabCH";
	static constexpr const char *BOTTOM_BAR_TEXT_CH_TD = "Prefabs/Text/ch/BottomBarTextCH_td";
	static constexpr const char *EMPTY_MULTILINE_TEXT_PREFAB_CH_TD = "Prefabs/Text/ch/EmptyMultilineTextPrefabCH_td";
	static constexpr const char *EMPTY_MULTILINE_PLAIN_TEXT_PREFAB_CH_TD
		= "Prefabs/Text/ch/EmptyMultilinePlainTextPrefabCH_td";
	static constexpr const char *EMPTY_TEXT_PREFAB_CH_TD = "Prefabs/Text/ch/EmptyTextPrefabCH_td";
	static constexpr const char *EMPTY_PLAIN_TEXT_PREFAB_CH_TD = "Prefabs/Text/ch/EmptyPlainTextPrefabCH_td";
};

#include "engine/SceneObject.h"

template <class T> Handle<T> PrefabFactory::Create(std::string_view path) {
	Handle<SceneObject> object = Create(path);
	return object ? object->Get<T>() : nullptr;
}
