#pragma once
#include "game/core/scenes/LevelType.h"
#include "runtime/object/Fields.h"

// What a won level brings, and the player has not got yet. It is saved as the level ends, many seconds before its
// windows record and pay; each of them takes its part off. Whatever cuts them short, the way to the next scene or the
// next start gives the rest. Chests are in LevelChest.h.
struct LevelResult {
  LevelType road = LevelType::Simpl;
  int level = 0;  // from 0
  int stars = 0;  // until the win is recorded
  int gold = 0, jewels = 0;
  RECORD(road, level, stars, gold, jewels)

  void Owe() const;         // in place of what was owed before
  static void OweLevel();   // the one that is being played, if anything can be won there
  static void LoseLevel();  // though all its enemies had fallen
  static void Recorded(int goldLeft);
  static void Paid();
  static void GiveRest();
  static void Forget();

  // The first win of a day brings at least what the day promises.
  static int GoldForStars(int stars, int levelGold, bool isFirstWin);
  // The same with the doubling of the level's gold, for those who own it.
  static int GoldDue(int stars, int levelGold, bool isFirstWin);
};
