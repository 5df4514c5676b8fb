#include "game/projectiles/cores/SteelTowerCannon.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/Effectors.h"

namespace Logic::Projectile {

void SteelTowerCannon::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
}

void SteelTowerCannon::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

float SteelTowerCannon::GetProjectileDefaultDamage() { return BaseProjectile::GetProjectileDefaultDamage() * 1.25f; }

void SteelTowerCannon::ProjectileCatapultReaction(WeaponPart&) {
  if (isLaunched) StartRoutine(HandleCollision());
}

Routine SteelTowerCannon::HandleCollision() { return Pulse(pointEffector); }

void SteelTowerCannon::ReturnToPool() {
  object.SetActive(false);
  if (Ref<InfoGameplayController> info = InfoGameplayController::instance) {
    std::erase(info->playerProjectiles, Ref<BaseProjectile>(this));
    std::erase(info->playerProjectileId, transform.Id());
  }
  Destroy(Ref<SceneObject>(object));
}

}  // namespace Logic::Projectile
