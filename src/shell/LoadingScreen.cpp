#include "shell/LoadingScreen.h"

#include "engine/Chance.h"
#include "engine/Input.h"
#include "engine/SceneObject.h"
#include "engine/Screen.h"
#include "engine/Templates.h"
#include "engine/Text.h"
#include "platform/ChannelGlue.h"
#include "shell/Game.h"
#include "shell/LocalizationManager.h"
#include "shell/PrefabFactory.h"
#include "town/SimulationEarnings.h"
#include "ui/toolkit/TiledBar.h"

#include <algorithm>
#include <string>

static const TemplateOf<LoadingScreen> TEMPLATE(PrefabFactory::LOADING_SCREEN);

static constexpr float DEFAULT_TEXT_SCALE = 12;
static constexpr float SPACER = 32;
static constexpr float BAR_HEIGHT = 48;
static constexpr float BAR_BORDER = 8;
static constexpr float SPLASH_HEIGHT = 1920;
static constexpr float FILL_SIZE = 32;
// The bar is full at this step; what follows only waits.
static constexpr float LAST_BAR_STEP = 26;
static constexpr Color SKY{0.004f, 0.161f, 0.314f, 1};
static constexpr const char *FILL = "GFX/Loading/fill32x32";

static constexpr const char *PUBLICATION_NOTICE =
	"本游戏由守谷工坊出版\n"
	"抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n"
	"适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。";

Handle<SceneObject> LoadingScreen::Add(const char *picture, float x, float y, float z, float scaleX, float scaleY) {
	Handle<SceneObject> part = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	part->GetSprite().SetPicture(Pictures::Find(picture));
	part->SetParent(splash);
	part->SetPosition(x, y, z);
	part->SetScale(scaleX, scaleY, 1);
	return part;
}

void LoadingScreen::Init() {
	scale = GameManager::GetDefaultScale();
	scaledWidth = Screen::Width() / scale;
	scaledHeight = Screen::Height() / scale;

	contentHolder = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	contentHolder->SetParent(object);
	contentHolder->SetScale(scale, scale, 1);
	splash = PrefabFactory::Create(PrefabFactory::EMPTY_PREFAB);
	splash->SetParent(contentHolder);
	CreateSplash();
	CreateBar();
}

// The picture stands on the lower edge; a taller screen gets sky above it, a lower one a smaller logo, or none.
void LoadingScreen::CreateSplash() {
	const float fit = GameManager::SCREEN_DEFAULT_SIZE / scaledWidth;
	const float above = scaledHeight - SPLASH_HEIGHT * fit;
	Add("GFX/Loading/Splash_1080x1920_keepvale_1", scaledWidth / 2, 0, 0.2f, fit, fit);
	if(above > 0)
		Add(FILL, 0, SPLASH_HEIGHT, 0.2f, scaledWidth / FILL_SIZE, above / FILL_SIZE)->GetSprite().SetColor(SKY);
	if(above <= -600)
		return;

	// The logo is in the player's language.
	const bool isSimplified = LocalizationManager::CurrentLanguageID() == LocalizationManager::CHINESE_SIMPLIFIED;
	const char *logo = !LocalizationManager::IsChinese() ? "GFX/Loading/Logo_splash"
		: isSimplified ? "GFX/Loading/Logo_splash_zh_simplified" : "GFX/Loading/Logo_splash_zh_traditional";
	const float logoScale = fit * (above >= -100 ? 1 : std::max(above / 2000 + 1, 0.5f));
	Add(logo, scaledWidth / 2, scaledHeight, 0.1f, logoScale, logoScale);
	if(above > -100)
		Add("GFX/Loading/Splash_1080x240_keepvale_chain", scaledWidth / 2, scaledHeight, 0.15f, fit, fit);
	if(GameManager::CHINESE_VERSION && isSimplified)
		CreateNotice(logoScale);
}

static Text &AddText(const char *prefab, SceneObject *parent, const std::string &content, float size, float width) {
	Handle<SceneObject> object = PrefabFactory::Create(prefab);
	object->SetParent(parent);
	object->SetScale(DEFAULT_TEXT_SCALE, DEFAULT_TEXT_SCALE, 1);
	Text &text = *object->GetText();
	text.SetPivot(0.5f, 0.5f);
	text.SetAlignment(TextAlignment::CENTER);
	text.SetFontSize(size);
	text.SetWidth(width * 0.9f / DEFAULT_TEXT_SCALE);
	text.SetText(content);
	return text;
}

void LoadingScreen::CreateNotice(float logoScale) {
	Text &text = AddText(PrefabFactory::EMPTY_MULTILINE_PLAIN_TEXT_PREFAB, splash, PUBLICATION_NOTICE, 22, scaledWidth);
	text.SetColor({0.8f, 0.9f, 1, 1});
	text.SetOutlineColor({0, 0.1f, 0.25f, 0.85f});
	splash->LastChild()->SetPosition(scaledWidth / 2,
		scaledHeight - 680 * logoScale - text.Height() * DEFAULT_TEXT_SCALE / 2, 0.05f);
}

void LoadingScreen::CreateBar() {
	Handle<TiledBar> bar = PrefabFactory::Create<TiledBar>(PrefabFactory::TILED_BAR);
	bar->Create({"Loading/loadbar_outer"}, scaledWidth - 2 * SPACER, BAR_HEIGHT);
	bar->object->SetParent(splash);
	bar->object->SetPosition(SPACER, SPACER, 0.1f);
	backgroundBarFill = Add("GFX/Loading/loadbar_fill", SPACER + BAR_BORDER, SPACER + BAR_BORDER, 0.05f, 0, 1);
}

// Tips for players who have seen something of the game already; the higher their level, the more there are to draw from.
void LoadingScreen::CreateHint() {
	loadingHintCreated = true;
	const int level = Game().maxLevelReached;
	if(level < 2)
		return;
	const int count = level < SimulationEarnings::FIRST_LEVEL ? 8 : level <= 6 ? 9 : level <= 8 ? 10 : level <= 10 ? 13 : 15;
	static constexpr int HINTS[] = {1, 2, 3, 4, 5, 12, 13, 6, 14, 7, 8, 9, 10, 11, 12};
	int hint = HINTS[Chance::Looks().Range(0, count)];
	if(hint == 11 && GameManager::CHINESE_VERSION)
		hint = 10;
	Text &text = AddText(PrefabFactory::EMPTY_MULTILINE_TEXT_PREFAB, splash,
		GetText("LOADING_HINT_" + std::to_string(hint)), 34, scaledWidth);
	text.SetColor({0.9f, 0.9f, 0.8f, 1});
	text.SetOutlineColor({0, 0.3f, 0, 0.85f});
	splash->LastChild()->SetPosition(scaledWidth / 2, SPACER + 72 + text.Height() * DEFAULT_TEXT_SCALE / 2, 0.05f);
}

void LoadingScreen::Update(float seconds) {
	Behaviour::Update(seconds);
	if(!isFadeOver)
		UpdateBar(seconds);
	if(!loadingHintCreated && !splashRemoved)
		CreateHint();
	RetryLoginOnTap();
	if(isFadeOver)
		UpdateFade(seconds);
}

void LoadingScreen::UpdateBar(float seconds) {
	GameManager &game = Game();
	const float target = std::clamp(game.loadingStep / LAST_BAR_STEP, 0.f, 1.f);
	if(currentPerc < target)
		currentPerc = std::min(currentPerc + seconds, target);
	if(currentPerc >= target)
		game.mayContinueLoading = true;
	const float length = scaledWidth - 2 * (SPACER + BAR_BORDER);
	backgroundBarFill->SetScale(currentPerc * length / FILL_SIZE, 1, 1);
}

// The touch dispatcher is silent while the game loads, so the pointer is read here.
void LoadingScreen::RetryLoginOnTap() {
	ChannelGlue *channel = ChannelGlue::getInstance();
	if(!channel || !channel->mLoginFailedPending || splashRemoved)
		return;
	const Input &input = Input::Get();
	const bool released = input.MouseReleased()
		|| std::ranges::any_of(input.Touches(), [](const Touch &touch) { return touch.phase == TouchPhase::ENDED; });
	if(released)
		channel->onLogin();
}

void LoadingScreen::StartFadeOver() {
	if(isFadeOver)
		return;
	isFadeOver = true;
	fadeOverState = 0;
	fadeOver = PrefabFactory::Create(PrefabFactory::EMPTY_SPRITE_PREFAB);
	fadeOver->GetSprite().SetPicture(Pictures::Find(FILL));
	fadeOver->GetSprite().SetColor({0, 0, 0, 0});
	fadeOver->SetParent(contentHolder);
	fadeOver->SetScale(scaledWidth / FILL_SIZE, scaledHeight / FILL_SIZE, 1);
}

// Half a second to black, then the splash goes, then half a second to the game.
void LoadingScreen::UpdateFade(float seconds) {
	fadeOverState = std::min(fadeOverState + seconds, 1.f);
	fadeOver->GetSprite().SetAlpha(fadeOverState < 0.5f ? 2 * fadeOverState : 2 * (1 - fadeOverState));
	if(fadeOverState >= 0.5f && !splashRemoved) {
		splashRemoved = true;
		splash->Destroy();
	}
	if(fadeOverState >= 1)
		object->Destroy();
}
