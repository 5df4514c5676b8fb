#pragma once
#include "game/monetisation/subscriptions/ASubscriptionBooster.h"

class Hashtable;
class PlayerWeaponController;

// Makes a subscriber's weapon, tower and tank sturdier: those that stand now, or else each that comes.
class HealthSubscriptionBooster : public ASubscriptionBooster {
 public:
  float catapultHealthScaler = 1.1f, towerHealthScaler = 1.1f, tankHealthScaler = 1.1f;
  FIELDS(HealthSubscriptionBooster, ASubscriptionBooster, catapultHealthScaler, towerHealthScaler, tankHealthScaler)

  void Activate() override;
  void Deactivate() override;  // what is scaled stays so

 private:
  void UpdatePlayerWeaponHealth();
  void UpdatePlayerTowerHealth();
  void UpdatePlayerTankHealth(const Hashtable& args);
  static void Strengthen(Ref<PlayerWeaponController> controller, float scaler);
};
