#pragma once

// The one way in which a fight pays, of whatever kind it is: shown, saved and counted. A secret level's gold is only
// earned, and paid when it is won; a weapon's test drive brings none.
namespace LevelGold {
void Pay(int amount);
void PayForKill(int amount);  // also counts among what the enemies have brought
}  // namespace LevelGold
