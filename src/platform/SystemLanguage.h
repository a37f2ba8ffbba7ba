#pragma once

// The language of the player's system by its number in the game (see LocalizationManager), or -1 for one that the game
// doesn't speak.
int SystemLanguage();
