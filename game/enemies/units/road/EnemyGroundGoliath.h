/*
 * Declares a ground unit that also sets up the states of its own mover and listens to the contacts
 * of its parts. The mover's events and the weapon's callbacks drive it in turn, and the private
 * handlers link the two.
 */
#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"

class ChildToParentCollision;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponMortarCover;
}

namespace Logic::Weapon {

// Crawls up to the tank, fires one shell from below its hatch, and backs off to recharge. A touch blows it up.
class EnemyGroundGoliath : public GroundWeaponGeneric,
                           public ITankModeGroundUnitMovingLogicStateMachineInitializer,
                           public ICollisionDetector {
 public:
  PlaySoundSettings hatchSfx;
  Ref<WeaponPart> hatch;
  // May be null, in which case the unit dies without a blast.
  Ref<Additional::Explosive> explosive;
  // The brake on a shell's spin
  Curve spawnProjectileDragEase = Curve::Line(1, 0);
  // The drag that the brake starts from, and the seconds until the shell is back at its own.
  float spawnProjectileDrag = 5, spawnProjectileDragDuration = 1;
  float stopDistanceToPlayer = 10;
  FIELDS(EnemyGroundGoliath, GroundWeaponGeneric, hatchSfx, hatch, explosive, spawnProjectileDragEase,
         spawnProjectileDrag, spawnProjectileDragDuration, stopDistanceToPlayer)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void Initialize(TankModeGroundUnitMovingLogic& logic) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnWeaponRecharged(UniversalWeaponBase& module) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;

 private:
  void OnObstacleDetected(TankModeGroundUnitMovingLogic::ObstacleDetectedEventArgs);
  void OnNoObstacle();
  void Attack();
  void BrakeSpin(Ref<Body> shell);

  Ref<UniversalWeapon::UniversalWeaponMortarCover> weapon;
  // Set by Initialize before it subscribes the handlers that use it without a check.
  Ref<TankModeGroundUnitMovingLogic> mover;
  Tween dragger;
  // True from the first call of WeaponDestroyed until the next spawn, so that one life ends once.
  bool weaponDestroyed = false;
  std::vector<Ref<ChildToParentCollision>> collisionDetectors;
};

}  // namespace Logic::Weapon
