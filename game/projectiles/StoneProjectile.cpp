#include "game/projectiles/StoneProjectile.h"

#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/HitPulse.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StoneProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> owner) {
  BaseProjectile::InitProjectileInPool(owner);
  if (debris) debris->InitParticle(transform);
}

void StoneProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  isDestroyed = isSplashPlayed = false;
}

void StoneProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  if (trail && IsPlayTrailEffect && IsLaunched() && shootVelocity != Vector2{}) trail->Play();
}

void StoneProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (!isDestroyed && IsLaunched()) GetBelow<HitPulse>()->Begin();
}

void StoneProjectile::OnContactEnter(const Contact& contact) {
  if (isSplashPlayed || isDestroyed || !contact.object) return;
  if (!contact.object->HasTag(Tags::Platform) || contact.relativeVelocity.Length() <= 3) return;
  isSplashPlayed = true;
  SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
}

void StoneProjectile::OnTriggerEnter(Collider& other) {
  if (isDestroyed) return;
  if (other.object.HasTag(Tags::Projectile)) ProjectileProjectileReaction(other.object);
  if (other.object.HasTag(Tags::TowerPart)) DestroyProjectile();
}

void StoneProjectile::ProjectileProjectileReaction(SceneObject& other) {
  Ref<ProjectileDestructible> own = Get<ProjectileDestructible>(), others = other.Get<ProjectileDestructible>();
  if (!own || !others || own->chance == ProjectileDestroyСhance::Indestructible) return;
  if (others->GetIntChance() >= own->GetIntChance()) DestroyProjectile();
}

void StoneProjectile::ProjectileSplashDamageReact(BaseProjectile& other) {
  if (other.Side() != Side()) DestroyProjectile();
}

void StoneProjectile::DestroyProjectile() {
  if (isDestroyed || !object.IsActive()) return;
  isDestroyed = true;
  if (debris) {
    debris->ActivateDebris(transform, GetBody()->Velocity(), false);
    EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, debris->transform.Position(), 3);
  }
  SoundsManager::PlaySound("StoneBroke");
  ReturnToPool();
}

}  // namespace Logic::Projectile
