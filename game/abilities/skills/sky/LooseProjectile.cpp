#include "game/abilities/skills/sky/LooseProjectile.h"

namespace Logic::Skills {

Ref<Projectile::BaseProjectile> MakeLooseProjectile(Ref<SceneObject> pattern, Vector3 place) {
  auto projectile = Copy(pattern, place, {})->Get<Projectile::BaseProjectile>();
  projectile->InitProjectileInPool(nullptr);
  projectile->SpawnProjectileAtCatapult(GameSide::Player1, projectile->transform, 1);
  projectile->SetAsAdditional();
  projectile->SetAsProjectileMustDestroy();
  projectile->isMarkedForDestruction = true;  // not every kind heeds that, and would wait for a pool for ever
  return projectile;
}

}  // namespace Logic::Skills
