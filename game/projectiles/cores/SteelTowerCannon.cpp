/*
 * Fires a single-use cannon ball that pushes when it hits a weapon part. Shoot enters it among the
 * player's flying projectiles, and ReturnToPool takes it out again and destroys it.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/Effectors.h"

class PointEffector;

namespace Logic::Projectile {

// The ball of the tower's cannon. It has no pool: it is made for one shot.
class SteelTowerCannon : public BaseProjectile {
  FIELDS(SteelTowerCannon, BaseProjectile)

 public:
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;

 private:
  Routine HandleCollision();

  Ref<PointEffector> pointEffector;
};

void SteelTowerCannon::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
}

void SteelTowerCannon::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

// A quarter more than a plain projectile: 40 becomes 50.
float SteelTowerCannon::GetProjectileDefaultDamage() { return BaseProjectile::GetProjectileDefaultDamage() * 1.25f; }

void SteelTowerCannon::ProjectileCatapultReaction(WeaponPart&) {
  // A ball not yet launched gives no push, even if it touches a part.
  if (isLaunched) StartRoutine(HandleCollision());
}

Routine SteelTowerCannon::HandleCollision() { return Pulse(pointEffector); }

// Replaces the base's return altogether. The ball and its id leave the shared lists before the
// object is destroyed, so that the lists do not keep a dead entry; with no controller there is
// nothing to clear.
void SteelTowerCannon::ReturnToPool() {
  object.SetActive(false);
  if (Ref<InfoGameplayController> info = InfoGameplayController::instance) {
    std::erase(info->playerProjectiles, Ref<BaseProjectile>(this));
    std::erase(info->playerProjectileId, transform.Id());
  }
  Destroy(Ref<SceneObject>(object));
}

}  // namespace Logic::Projectile
