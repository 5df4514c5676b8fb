#pragma once

// The one way in which a tank's level pays: shown, saved and counted.
namespace LevelGold {
void Pay(int amount);
void PayForKill(int amount);  // also counts among what the enemies have brought
}  // namespace LevelGold
