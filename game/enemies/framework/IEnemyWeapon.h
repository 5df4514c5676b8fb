#pragma once
#include <string>

#include "runtime/object/Type.h"

// An enemy, as its level brings it in: the level says all of this before each spawn, and StartWeaponAI after it.
class IEnemyWeapon {
 public:
  virtual ~IEnemyWeapon() = default;
  virtual const std::string& CatapultName() const = 0;  // of its template, its data and its projectiles
  virtual int CatapultUpgrade() const = 0;
  virtual bool WeaponIsStupid() const = 0;  // it is to miss

  virtual void SetCatapultName(const std::string& name) = 0;
  virtual void SetCatapultUpgrade(int level) = 0;
  virtual void SetWeaponCooldown(float min, float max) = 0;
  virtual void SetWeaponStupidChance(bool isStupid) = 0;
  virtual void StartWeaponAI() = 0;  // not called for ground units: they choose their own moment

  // The factor on health at its upgrade; 1 when its data give none.
  float GetWeaponHealthMultiplier() const;
};
INTERFACE(IEnemyWeapon)
