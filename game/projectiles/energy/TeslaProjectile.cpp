#include "game/projectiles/energy/TeslaProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void TeslaProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  SetDetonated(false);
  detonationEffect = Get<Effects::IProjectileDetonationEffect>();
  if (detonationEffect) detonationEffect->Initialize(*this);
}

void TeslaProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  SetDetonated(false);
  if (detonationEffect) detonationEffect->ResetEffect();
}

void TeslaProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  SetDetonated(false);
}

void TeslaProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateProjectile();
}

void TeslaProjectile::DetonateProjectile() {
  if (!IsCanDetonate || isDetonated) return;
  StandStill(*this);
  SetDetonated(true);
  if (!object.IsActive()) return;
  if (detonationEffect) {
    detonationEffect->Detonate();
    ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  }
  ReturnToPool(blastSeconds);
}

void TeslaProjectile::SetDetonated(bool detonated) {
  isDetonated = detonated;
  if (spriteRenderer) spriteRenderer->SetEnabled(!detonated);
  if (triggerCollider) triggerCollider->SetEnabled(detonated);
}

}  // namespace Logic::Projectile
