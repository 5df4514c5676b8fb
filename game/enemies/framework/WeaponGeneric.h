#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/part/WeaponPart.h"

class WeaponController;
namespace Logic::Global {
class LevelProjectileControll;
}

ENUM(WeaponSpecialAbilities, Teleport = 0, SpecialProjectileOnly = 1, IsBoss = 2, BiggerSpecialPool = 3,
     HasGoldTreasure = 4, IsParasite = 5, IsAdditionalUnit = 6, IsFreezingSkillDamageCharacters = 7)

namespace Logic::Weapon {

// The root of everything that fights in a level: its parts, and the course of its life. Its controller places it in the
// level and takes it back to its pool.
//   InitializeWeapon once, then for each appearance SpawnWeapon … WeaponDestroyed.
class WeaponGeneric : public Component {
 public:
  std::vector<WeaponSpecialAbilities> weaponSpecialAbilities;
  std::vector<Ref<WeaponPart>> weaponParts;        // all below it, unless content names them
  Ref<WeaponPart> partForCheckWeaponCanGetDamage;  // the unit can't be hurt before this part is in view
  bool isTakeDebrisDamage = true;
  FIELDS(WeaponGeneric, Component, weaponSpecialAbilities, weaponParts, partForCheckWeaponCanGetDamage,
         isTakeDebrisDamage)

  virtual void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller);
  virtual void SpawnWeapon();
  virtual void WeaponDestroyed();

  // Told by its parts.
  virtual void PartDestroyed(bool isCritical);
  virtual void OnHitPart(WeaponPart& part, float hitForce);
  virtual void LauncherDestroyed(SceneObject& /*launcher*/) {}
  virtual void OnPartFrozen(WeaponPart& /*part*/) {}
  virtual void OnPartUnFrozen(WeaponPart& part);
  virtual void OnMovingPartFrozen() {}
  virtual void OnMovingPartUnFrozen() {}

  void DestroyAllWeaponPart();
  bool CheckTowerShieldIsActive() const;
  virtual bool IsPlayerTankPlatform() const { return false; }

  bool IsDestroyed() const { return isDestroyed; }
  ::GameSide GameSide() const { return gameSide; }
  Ref<::WeaponController> WeaponController() const { return weaponController; }
  Ref<Global::LevelProjectileControll> LevelProjectileControl() const { return levelProjectileControl; }
  bool CheckAbilities(WeaponSpecialAbilities ability) const;
  bool IsWeaponActive() const;
  bool IsWeaponInsideCameraView(float rightOffset) const;

  static inline double NextTimeToBrokenPartFly = 0;  // in game time, for all units together
  bool IsInvulnerability = false;
  bool IsCanDamge = false;
  bool isFrozen = false, isUnderBlackHoleEffect = false, isGhostEffectActive = false;
  float selfDamageMultiplier = 1;
  Ref<IDamageSource> LastDamageSource;

 protected:
  bool isDestroyed = false;

 private:
  void FlyBrokenPart() const;

  Ref<Global::LevelProjectileControll> levelProjectileControl;
  Ref<::WeaponController> weaponController;
  ::GameSide gameSide = ::GameSide::None;
};

}  // namespace Logic::Weapon
