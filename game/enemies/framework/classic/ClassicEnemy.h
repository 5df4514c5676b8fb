#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Weapon {

// What the level tells an enemy that aims by itself, without modules, and what such enemies work out alike.
class ClassicEnemy : public IEnemyWeapon {
 public:
  float MinCooldown = 0, MaxCooldown = 0;

  const std::string& CatapultName() const override { return catapultName; }
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override { catapultName = name; }
  void SetCatapultUpgrade(int level) override;
  void SetWeaponCooldown(float min, float max) override;
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }

 protected:
  virtual WeaponGeneric& Unit() = 0;
  float DrawCooldown() const;
  float ScaledRechargeTime(float seconds);  // at its upgrade and the level's difficulty
  // Sets the time of the first shot, if there is a delay for its upgrade.
  void DelayFirstShot(const std::vector<float>& delays, double& canShootTime) const;

  static Ref<Character::CharacterBase> FirstPlayerCharacter();  // may be missing
  // Lets a loaded projectile fall, as nobody's, and empties its place.
  static void Drop(Ref<Projectile::BaseProjectile>& loaded);

  ExtraValuesCollection damageMultipliers;
  BoundingBox targetBounds;  // of the player's weapon
  bool boundsSetted = false;
  bool canShootTop = true;

 private:
  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
};

}  // namespace Logic::Weapon
