#include "drive/Gallery.h"

#include "shell/GameManager.h"

static GameManager &Game() {
	return *GameManager::instance;
}

static constexpr GalleryPiece PIECES[] = {
	{"MenuConfig", [] { Game().CreateConfigMenu(); }},
	{"MenuHeroList", [] { Game().CreateHeroListMenu(nullptr); }},
	{"LevelUpScreen", [] { Game().CreateLevelUpScreen(); }},
};

const std::span<const GalleryPiece> GALLERY = PIECES;
