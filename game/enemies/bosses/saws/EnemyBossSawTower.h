#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class Body;
class Collider;
class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A rolling siege tower that stands and shoots, and crushes the shots that get between its two platforms. Disarmed, it
// lowers its saw and rams.
class EnemyBossSawTower : public GroundWeaponGeneric {
 public:
  Ref<Additional::Explosive> explosive;
  std::vector<Ref<CollisionDetect>> collisionDetectors;
  Ref<Body> sawPlatformRigidbody;  // held upright until the ram
  std::vector<Ref<Collider>> upperPlatform, lowerPlatform;
  FIELDS(EnemyBossSawTower, GroundWeaponGeneric, explosive, collisionDetectors, sawPlatformRigidbody, upperPlatform,
         lowerPlatform)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnArrivedToDestination() override;

  void OnFrame() override;
  void OnPhysicsStep() override;

 private:
  void DriveIn();
  void LockWheels(bool locked);
  void StartRam();
  void DriveAtRamSpeed();
  void CheckTowerRam();
  void DetonateExplosive(bool towerTouched);
  static std::vector<Ref<Projectile::BaseProjectile>> GetTouchedProjectiles(const std::vector<Ref<Collider>>& platform);

  bool isMoveToTower = false;
};

}  // namespace Logic::Weapon
