#pragma once
#include "game/core/util/Singleton.h"
#include "game/level/statistics/LostCause.h"

namespace Logic::Global {

// The numbers of the level that is being played. Whoever causes one counts it; the windows at the end read them.
class StatisticController : public Singleton<StatisticController> {
  FIELDS(StatisticController, Singleton)

 public:
  static inline Event<> LevelStatisticsReset;

  int numberOfShellsInLevel = 0;  // the player's shots
  int amountHitWithWeapon = 0;    // those of them that hit
  int amountBonusPercentageAccuracy = 0;
  int amountCharacterHit = 0;
  int amountShootPellet = 0;
  int doubleMurdersInLevel = 0;
  int enemiesKilledInLevel = 0;
  int CoinsAmountForKilledEnemies = 0;
  int CoinsAmountForStars = 0;
  int CoinsAmountPurchasedProjectiles = 0;
  int coinsAmountInSubLevel = 0;
  int numberOfSkillsInLevel = 0;
  int WastedNonFreeProjectiles = 0;
  int WastedSubWeapons = 0;
  bool Continuated = false;
  int ContinuationPrice = 0;
  int mpProjectileDestroyed = 0;

  int CoinsValueInLevel() const { return coinsAmountInLevel; }
  void SetCoinsValueInLevel(int value);
  int CoinsAmountEarnedByStars() const { return coinsAmountEarnedByStars; }
  void SetCoinsAmountEarnedByStars(int value);

  // In percent of the shots.
  int AccuracyInLevel() const;

  // The first cause of a level stays.
  ::LostCause LostCause() const { return lostCause; }
  void SetLostCause(::LostCause cause);

  void ResetStatisticLevel();

 private:
  int coinsAmountInLevel = 0;
  int coinsAmountEarnedByStars = 0;
  ::LostCause lostCause = ::LostCause::None;
};

}  // namespace Logic::Global
