#pragma once
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "runtime/time/Tween.h"

class CollisionDetect;
namespace Logic::Additional {
class Explosive;
}

namespace Logic::Weapon {

// A rocket plane that swings in high, lights its afterburner and dives into the tower. It blows up wherever it ends.
class PlaneKamikaze : public FlyWeaponGeneric, public IAdditionalUnit {
 public:
  float durationFlyToForsagePos = 3;
  float durationForsage = 1;   // of the dive
  Vector2 posForStartForsage;  // where that begins, in shares of the view
  Ref<Additional::Explosive> explosive;
  Ref<SceneObject> engineFire;
  Ref<SceneObject> rocketContainer;  // shown until a module fires
  Ref<CollisionDetect> collisionDetect;
  Ref<WeaponPart> enginePart;  // frozen, it lets the plane drop
  FIELDS(PlaneKamikaze, FlyWeaponGeneric, durationFlyToForsagePos, durationForsage, posForStartForsage, explosive,
         engineFire, rocketContainer, collisionDetect, enginePart)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void OnSpawnedAsChild(Ref<Transform>) override {}
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void OnProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile> projectile,
                           ProjectileType type) override;
  void OnPartFrozen(WeaponPart& part) override;
  void FrozenAllPart() override;
  void OnBubbleStateChanged(bool state) override;
  void CollisionWithGround() override { WeaponDestroyed(); }
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) override;
  void WeaponDestroyed() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  std::vector<Vector3> DrawApproach() const;
  Tween FlyThrough(std::vector<Vector3> points, float seconds);
  void Dive();
  void Crash();

  Tween startMoveTween;
};

}  // namespace Logic::Weapon
