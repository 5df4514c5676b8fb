#pragma once
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/IGroundWeapon.h"

// How a boss that keeps its own ways and times answers its level: it notes what it is told, and little more.
class SelfLedBoss : public IGroundWeapon, public IEnemyWeapon {
 public:
  void PauseWeaponMoving() override {}
  void UnPauseWeaponMoving() override {}
  Event<>& onArrivedToDestination() override { return arrived; }

  const std::string& CatapultName() const override { return catapultName; }
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override { catapultName = name; }
  void SetCatapultUpgrade(int level) override { catapultUpgrade = level; }
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }
  void SetWeaponCooldown(float, float) override {}
  void StartWeaponAI() override {}

 private:
  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
  Event<> arrived;
};
