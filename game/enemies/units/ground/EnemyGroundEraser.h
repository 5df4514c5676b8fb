/*
 * Declares a wagon whose plates report their hits to it as a group controller, so damage to
 * separate plates meets in one counter, armourHealth. IsUnderArmour reads that counter and answers
 * for both the crew and the Anubis retribution skill. The other half of the class is the bomb
 * chute, whose progress is held in a point index, a tween and a reference to the bomb inside.
 */
#pragma once
#include "game/abilities/skills/IAnubisRetributionProtection.h"
#include "game/characters/ICrewRules.h"
#include "game/combat/part/IGroupPartController.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {
class Explosive;
class StandartPhysicsPath;
}  // namespace Logic::Additional

namespace Logic::Weapon {

// A wagon under three rows of plates, which share one pool of armour and come off from the bottom up. Once it stands,
// it rolls robot bombs out of a chute.
class EnemyGroundEraser : public GroundWeaponGeneric,
                          public IGroupPartController,
                          public IAnubisRetributionProtection,
                          public ICrewRules {
 public:
  using Plates = std::vector<Ref<WeaponPart>>;

  std::vector<Ref<WeaponPart>> bottomArmourParts, middleArmourParts, topArmourParts;  // group parts
  // Multiplied at spawn by the same health factor as the thresholds, so all these values must be
  // on one scale.
  float maxArmourHealth = 2200;
  // Below each, one plate of the row breaks; at the last, the whole top.
  std::vector<float> thresholdForDestroyBottomArmourPart{2100, 1950, 1800, 1650, 1500};
  // Listed from high to low, as the scan expects. The first value lies under the last one of the
  // bottom row, 1350 against 1500, which makes the bottom row go first.
  std::vector<float> thresholdForDestroyMiddleArmourPart{1350, 1200, 1050, 900};
  float thresholdForDestroyTopArmourPart = 0;
  Ref<Additional::Explosive> explosive;
  Ref<Additional::StandartPhysicsPath> shootObjectPath;  // the chute
  float projectileSpeedInsideUnit = 20;
  float projectileRotationAngleInsideUnit = -30;  // a spin impulse
  // Negative, so the bomb is pushed towards smaller x.
  float projectileForceOutsideUnit = -600;
  FIELDS(EnemyGroundEraser, GroundWeaponGeneric, bottomArmourParts, middleArmourParts, topArmourParts, maxArmourHealth,
         thresholdForDestroyBottomArmourPart, thresholdForDestroyMiddleArmourPart, thresholdForDestroyTopArmourPart,
         explosive, shootObjectPath, projectileSpeedInsideUnit, projectileRotationAngleInsideUnit,
         projectileForceOutsideUnit)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnArrivedToDestination() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;

  // Its armour
  void OnPartHit(WeaponPart& part, float hitForce) override;
  void OnPartDestroyed(WeaponPart&) override {}
  using GroundWeaponGeneric::OnPartFrozen;
  // An overload declared here would hide the inherited one of the same name, so the using line
  // keeps that callable. A freeze reported with a duration has no effect.
  void OnPartFrozen(WeaponPart&, float /*duration*/) override {}
  // Exactly zero already counts as unprotected, and the pool may sink below zero.
  bool IsUnderArmour() const { return armourHealth > 0; }
  bool IsProtectsFtomAnubisRetributionSkill() const override { return IsUnderArmour(); }
  bool IsCrewUnderArmour() const override { return IsUnderArmour(); }

 private:
  void WearRow(const Plates& row, const std::vector<float>& thresholds, int& passed);
  void BreakTop();
  void CarryAlongChute(Ref<Projectile::BaseProjectile> bomb);
  void PushOut(Projectile::BaseProjectile& bomb);

  float armourHealth = 0;
  float updateHealthMultiplier = 1;
  // These count thresholds passed, not plates broken, and serve as the index where the next scan
  // begins.
  int amountDestroyedBottomArmourPart = 0, amountDestroyedMiddleArmourPart = 0;
  float minXPosition = 0, maxXPosition = 0;
  // The point the bomb is heading for. At 0 the leg is measured from the chute's start point.
  int nextPathPointId = 0;
  Tween projectileMovingTween;
  // Cleared when the bomb is pushed out, when a leg ends with it back in the pool, or when the
  // wagon is destroyed.
  Ref<Projectile::BaseProjectile> bombInChute;
  Ref<UniversalWeaponBase> roboBombWeapon;
};

}  // namespace Logic::Weapon
