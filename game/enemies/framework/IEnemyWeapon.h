#pragma once
#include <string>

#include "runtime/object/Type.h"

// An enemy, as its level brings it in: the level says all of this before each spawn, and StartWeaponAI after it.
class IEnemyWeapon {
 public:
  virtual ~IEnemyWeapon() = default;
  const std::string& CatapultName() const { return catapultName; }  // of its template, its data and its projectiles
  int CatapultUpgrade() const { return catapultUpgrade; }
  bool WeaponIsStupid() const { return weaponIsStupid; }  // it is to miss

  virtual void SetCatapultName(const std::string& name) { catapultName = name; }
  virtual void SetCatapultUpgrade(int level) { catapultUpgrade = level; }
  virtual void SetWeaponStupidChance(bool isStupid) { weaponIsStupid = isStupid; }
  // For those who time their shots themselves; weapon modules do it for the others.
  virtual void SetWeaponCooldown(float /*min*/, float /*max*/) {}
  virtual void StartWeaponAI() {}

 private:
  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
};
INTERFACE(IEnemyWeapon)
