#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/damage/IHasDamageMultipliers.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/GameSide.h"

class BundleLoadedAnimation;
class BundleLoadedPart;
class WeaponController;
namespace Logic::Global {
class IShotToken;
class LevelProjectileControll;
}  // namespace Logic::Global
namespace Logic::Shield {
class ShieldBase;
}

ENUM(WeaponSpecialAbilities, Teleport = 0, SpecialProjectileOnly = 1, IsBoss = 2, BiggerSpecialPool = 3,
     HasGoldTreasure = 4, IsParasite = 5, IsAdditionalUnit = 6, IsFreezingSkillDamageCharacters = 7)

namespace Logic::Weapon {

// The root of everything that fights in a level: its parts, and the course of its life. Its controller places it in the
// level and takes it back to its pool.
//   InitializeWeapon once, then for each appearance SpawnWeapon … WeaponDestroyed.
class WeaponGeneric : public Component, public IHasDamageMultipliers {
 public:
  std::vector<WeaponSpecialAbilities> weaponSpecialAbilities;
  // All below it, unless content names them. The first part is its body.
  std::vector<Ref<WeaponPart>> weaponParts;
  std::vector<Ref<BundleLoadedPart>> bundleLoadedParts;
  std::vector<Ref<BundleLoadedAnimation>> bundleAnimations;
  Ref<WeaponPart> partForCheckWeaponCanGetDamage;  // the unit can't be hurt before this part is in view
  bool isFastStartShoot = true;                    // its first recharge is a short one
  bool isDestroyEffectCanPlay = true;
  bool isTakeDebrisDamage = true;
  bool isActivateBrokenPartFlyEffect = true;
  FIELDS(WeaponGeneric, Component, weaponSpecialAbilities, weaponParts, bundleLoadedParts, bundleAnimations,
         partForCheckWeaponCanGetDamage, isFastStartShoot, isDestroyEffectCanPlay, isTakeDebrisDamage,
         isActivateBrokenPartFlyEffect)

  Event<> BaseSpawning;

  // Its life. An override of WeaponDestroyed returns when isDestroyed is set, and sets it before it calls this one.
  virtual void FillWeaponParts();
  virtual void FillBundleLoadedParts();
  virtual void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller);
  virtual void SpawnWeapon();
  virtual void WeaponDestroyed();
  virtual bool IsDestroyed() const { return isDestroyed; }
  virtual void GenerateAim() {}

  // Told by its parts
  virtual void PartDestroyed(bool isCritical) = 0;
  virtual void OnHitPart(WeaponPart& part, float hitForce) = 0;  // the part has survived
  virtual void LauncherDestroyed(SceneObject& launcher) = 0;
  virtual void OnPartFrozen(WeaponPart& part);
  virtual void OnPartUnFrozen(WeaponPart& part);
  virtual void OnMovingPartFrozen() {}
  virtual void OnMovingPartUnFrozen() {}
  virtual bool IsFrozen() const { return isFrozen; }
  virtual void SetIsFrozen(bool frozen) { isFrozen = frozen; }

  // Told by its crew; any forced animation counts as a dance.
  virtual void OnCharacterFrozen();
  virtual void OnCharacterUnFrozen();
  virtual void OnCharacterBeganDansing(Character::CharacterBase& /*character*/) {}
  virtual void OnCharacterFinishedDansing(Character::CharacterBase& /*character*/) {}

  // False when a bubble catches it, true when that lets it go.
  virtual void OnBubbleStateChanged(bool /*state*/) {}

  // Damage that it deals
  ExtraValuesCollection* DamageMultipliers() override;
  virtual void InitializeProjectile(Ref<Projectile::BaseProjectile> projectile);
  static std::shared_ptr<Global::IShotToken> RegisterShotToStatistic();

  // Damage that it takes
  void HitAllWeaponPart(IDamageSource* source, float damage);
  void DestroyAllWeaponPart();
  Routine EnableDamageMultiplier(float mul, float time);  // for the caller to start

  void PreviewWeaponUpgrade(int upgrade);
  void RevertPreviewWeaponUpgrade();

  ::GameSide GameSide() const { return gameSide; }
  Ref<::WeaponController> WeaponController() const { return weaponController; }
  Ref<Global::LevelProjectileControll> LevelProjectileControl() const { return levelProjectileControl; }
  bool CheckAbilities(WeaponSpecialAbilities ability) const;
  bool IsWeaponActive() const;
  bool IsAnyPartActive() const;
  bool IsWeaponInsideCameraView(float rightOffset) const;
  bool CheckTowerShieldIsActive() const;
  // Its first part or, without any, its first stickman; it may have neither.
  Ref<Transform> ReferencePoint() const;

  void OnEnabled() override;
  void OnDisabled() override;

  static inline double NextTimeToBrokenPartFly = 0;  // in game time, for all units together
  Ref<IDamageSource> LastDamageSource;               // stays until the next hit
  float selfDamageMultiplier = 1;
  float upgradeShootSpeedMultiplier = 1;  // on its recharge times
  bool IsInvulnerability = false;
  bool IsCanDamge = false;
  bool CanTakeEarthquakeDamage = false;
  bool isSuicide = false;  // it has ended its own life
  bool isUnderBlackHoleEffect = false;
  bool isGhostEffectActive = false;
  bool isHidingActive = false;  // its crew is indoors

 protected:
  virtual ExtraValuesCollection* InternalDamageMultipliers() { return nullptr; }

  bool isDestroyed = false;
  bool isFrozen = false;

 private:
  void ShieldEnabled(Ref<Shield::ShieldBase> shield);
  void ShieldDisabled(Ref<Shield::ShieldBase> shield);

  Ref<Global::LevelProjectileControll> levelProjectileControl;
  Ref<::WeaponController> weaponController;
  ::GameSide gameSide = ::GameSide::None;
};

}  // namespace Logic::Weapon
