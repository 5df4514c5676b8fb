#pragma once
#include "game/enemies/framework/IKamikazeEnemy.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"

namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon::Ram {

// Drives at the tower and blows up there. Broken on its way, it blows up at once, and less hard.
class BatteringRamBase : public GroundWeaponGeneric, public IAdditionalUnit, public IKamikazeEnemy {
 public:
  float delayExplode = 0.5f;  // after the touch
  bool pauseCharacterAnimationWhenStay = false;
  Ref<Additional::Explosive> explosive;
  FIELDS(BatteringRamBase, GroundWeaponGeneric, delayExplode, pauseCharacterAnimationWhenStay, explosive)

  bool isExploded = false;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnSpawnedAsChild(Ref<Transform> /*parent*/) override {}
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void OnBubbleStateChanged(bool state) override;
  void WeaponDestroyed() override;

  void TowerTouched();
  bool HasTouchedTower() const { return towerTouched; }
  Routine ExplodeBase(float delay);

 protected:
  ExtraValuesCollection* InternalDamageMultipliers() override { return &chargeMultipliers; }

  bool towerTouched = false, isImprisonedInBubble = false;

 private:
  void ResumeCrew();
  void PauseCrew();

  float pausedAnimatorSpeed = 1;
  ExtraValuesCollection chargeMultipliers;
  Tween lateReport;
};

// What the charge of this enemy is multiplied with, at its upgrade and the level's difficulty.
float ChargeDamageOf(const IEnemyWeapon& enemy);

}  // namespace Logic::Weapon::Ram
