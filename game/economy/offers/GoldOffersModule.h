#pragma once
#include "game/core/util/CoreModule.h"

// What makes an offer of gold due.
ENUM(OfferTermsType, None = 0, LevelPass = 1, CharacterKill = 2, WeaponKill = 3, TowerKill = 4, KillByEnemy = 5,
     KillByBoss = 6, KillByGroundKamikaze = 7, TowerPurchase = 8, TankPlatformKilled = 9)

// Least form: there are no offers yet.
class GoldOffersModule : public CoreModule {
  FIELDS(GoldOffersModule, CoreModule)

 public:
  static void OfferTermFulfilled(OfferTermsType) {}
  static bool ForceOfferToShow() { return false; }
  static void CleatTerms() {}
  static void CheckPurchaseStates() {}
  static void CheckIfOfferWillBeShowed() {}
  static void CheckLevelStates() {}
  static void LevelLost() {}
};
