#pragma once

// Gold that doesn't fit into the purse would be paid for and lost. Then the player is told so, and nothing is sold.
bool FitsIntoPurse(int gold);
