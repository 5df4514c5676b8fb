/*
 * Lays down the cycle that allies on the tower share, with hooks for what differs between them. A
 * subclass can hold the pause back through IsCanStartRecharge, fire in Shoot, or replace
 * LoopPrepareShooting to aim first.
 */
#pragma once
#include "game/combat/damage/IHasCooldownMultipliers.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/player/tower/weapons/ICheeringTowerCrew.h"
#include "game/player/tower/weapons/ITowerWeaponController.h"

class Animator;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Towers::Weapon {

// An ally who is a man, and so can cheer.
class ITowerAllyCharacter {
 public:
  // It has nothing to implement: cheering only asks whether the object has this interface.
  virtual ~ITowerAllyCharacter() = default;
};
INTERFACE(ITowerAllyCharacter)

// An ally on a mount of the tower: he pauses, shoots, and pauses again for as long as his weapon is active.
class TowerAllyWeaponController : public Component,
                                  public ITowerWeaponController,
                                  public IHasCooldownMultipliers,
                                  public ICheeringTowerCrew {
 public:
  float minTimeRecharge = 2, maxTimeRecharge = 3;
  FIELDS(TowerAllyWeaponController, Component, minTimeRecharge, maxTimeRecharge)

  Ref<TowerWeapon> GetTowerWeapon() const final { return mainWeapon; }
  Ref<SceneObject> GetSceneObject() const final { return object; }
  // Points into this controller, so it must not be kept longer than the controller lives.
  ExtraValuesCollection* CooldownMultipliers() final { return &cooldownMultipliers; }
  void InitializeControl(TowerWeapon& towerWeapon) override;
  void PrepareNextShoot() override;
  // Unlike Kill this leaves isAlive set, so a later Repair does nothing.
  void StopShooting() override { loop.Stop(); }
  void Kill() override;
  void Repair() final;
  void OnPartFrozen(TowerWeaponPart&, float) override {}
  virtual void OnProjectileRepel(Projectile::BaseProjectile&) {}
  bool CanCheer() const final;
  void PlayVictoryAnim() final;

 protected:
  virtual bool IsCanStartRecharge() const { return true; }
  virtual Routine LoopPrepareShooting();
  virtual void Shoot() {}
  virtual void OnRepaired() {}

  Ref<TowerWeapon> mainWeapon;
  Ref<Animator> animator;
  // The last pause with its multipliers applied, in seconds.
  float rechargeTime = 0;
  bool isAlive = true;

 private:
  Routine WeaponRecharge(float pause);

  // Held so that a restart, StopShooting and Kill can end the running loop.
  RoutineHandle loop;
  ExtraValuesCollection cooldownMultipliers;
};

}  // namespace Logic::Towers::Weapon
