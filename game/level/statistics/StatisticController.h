#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/CurrencyType.h"
#include "game/level/statistics/LostCause.h"

namespace Logic::Global {

// What begins anew with each level.
struct LevelCounters {
  int numberOfShellsInLevel = 0;  // the player's shots
  int amountHitWithWeapon = 0;    // those of them that hit
  int accuracy = 0;               // as it was last asked for
  int amountBonusPercentageAccuracy = 0;
  int amountShootPellet = 0, amountCharacterHit = 0;
  int numberOfSkillsInLevel = 0;
  int doubleMurdersInLevel = 0;
  int enemiesKilledInLevel = 0, enemiesKilledInSublevel = 0;
  int numberGameContinuations = 0;
  int amountWastedTimeInLevel = 0;  // seconds, in the levels of the event

  int coinsAmountInSubLevel = 0;
  int CoinsAmountForKilledEnemies = 0, CoinsAmountForStars = 0, CoinsAmountForX2 = 0;
  int CoinsAmountPurchasedProjectiles = 0;
  int earnedGoldInSecretLevel = 0;
  bool EarnedGoldInSecretLevelAdded = false;  // it has been paid out

  // Tank mode
  bool Continuated = false;
  int ContinuationPrice = 0;
  Model::CurrencyType ContinuationCurrency = Model::CurrencyType::None;
  int WastedNonFreeProjectiles = 0, WastedSubWeapons = 0;

  // Playing against others
  int amountShoot = 0, mpStickmenKilled = 0, mpBoxGathered = 0, mpGoldSpend = 0, mpAccuracy = 0;
  int mpCatapultSpawned = 0, mpProjectileDestroyed = 0, mpGoldenBoxGathered = 0, mpEnemyGoldSpend = 0;
  int MPBirdSpawned = 0, MPBirdKilled = 0, MPSkillUsed = 0, MPSkillKilled = 0, MPEmoteUsed = 0;
};

// The numbers of the level that is being played. Whoever causes one counts it; the windows at the end read them.
class StatisticController : public Singleton<StatisticController>, public LevelCounters {
  FIELDS(StatisticController, Singleton)

 public:
  static inline Event<> LevelStatisticsReset;

  // What windows note for each other. No reset touches it.
  int coinsByKill = 0, killedAmount = 0;
  bool isKilled = false, isMoneyChange = false;

  int CoinsValueInLevel() const { return coinsAmountInLevel; }
  void SetCoinsValueInLevel(int value);
  int CoinsAmountEarnedByStars() const { return coinsAmountEarnedByStars; }
  void SetCoinsAmountEarnedByStars(int value);

  // In percent of the shots.
  int AccuracyInLevel();

  // The first cause of a level stays.
  ::LostCause LostCause() const { return lostCause; }
  void SetLostCause(::LostCause cause);

  void ResetStatisticLevel();
  void PublishBestScore() {}

 private:
  Routine CountWastedTime();

  RoutineHandle timeCounter;
  int coinsAmountInLevel = 0;
  int coinsAmountEarnedByStars = 0;
  ::LostCause lostCause = ::LostCause::None;
};

}  // namespace Logic::Global
