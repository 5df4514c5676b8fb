/*
 * Works out the gold for a win's stars and keeps one unpaid sum in the saved data.
 */
#include "game/level/statistics/StarGold.h"

#include <algorithm>

#include "runtime/storage/Saved.h"

namespace StarGold {

namespace {
constexpr char owedKey[] = "OwedStarGold";
}

// Three stars bring 30 with 99 gold in the level, and 3 * 100 * 15 / 100 = 45 with 100.
int For(int stars, int levelGold) { return levelGold < 100 ? stars * 10 : stars * levelGold * 15 / 100; }

void Owe(int amount) { Saved::SetInt(owedKey, amount); }

// The sum is removed as it is read, so a second call gives 0. A negative one counts as 0 too.
int TakeOwed() {
  int owed = std::max(Saved::GetInt(owedKey, 0), 0);
  Saved::Remove(owedKey);
  return owed;
}

}  // namespace StarGold
