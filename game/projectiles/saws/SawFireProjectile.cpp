#include "game/projectiles/saws/SawFireProjectile.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/trails/ProjectileFireZone.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Projectile {

void SawFireProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  SawSimpleProjectile::InitProjectileInPool(projectileControll);
  fireZone->InitializeFireZone(this);
  flames.Bind(emitControl, transform);
}

void SawFireProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  SawSimpleProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  emitControl->InitializeParticle(side);
  fireZone->SetupFireZone(radius);
  emitControl->EnableEmittion(false);
}

void SawFireProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  SawSimpleProjectile::Shoot(shootVelocity, isSpent);
  fireZone->ActivateFireZone();
  CountLaunch(*this, AchievementType::FireProjectileLaunch);
}

void SawFireProjectile::StuckItself(SceneObject& target) {
  SawSimpleProjectile::StuckItself(target);
  fireZone->DeactivateFireZone();
  flames.Detach();
  DrawAt("Default", -32003);
}

void SawFireProjectile::ChangeLaunchedSide(GameSide side) {
  SawSimpleProjectile::ChangeLaunchedSide(side);
  if (side == GameSide::None || side == GameSide::Player1) DrawAt("Effects", 30033);
}

void SawFireProjectile::DrawAt(const char* sortingLayer, int order) {
  if (!spriteRenderer) return;
  spriteRenderer->sortingLayer = sortingLayer;
  spriteRenderer->order = order;
}

void SawFireProjectile::SetFrozen(float frozenTime) {
  SawSimpleProjectile::SetFrozen(frozenTime);
  flames.Detach();
}

void SawFireProjectile::ReturnToPool() {
  flames.Recall();
  emitControl->DisableEmittion(false);
  SawSimpleProjectile::ReturnToPool();
  fireZone->DeactivateFireZone();
}

void SawFireProjectile::OnDestroyed() {
  flames.OnProjectileDestroyed();
  SawSimpleProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
