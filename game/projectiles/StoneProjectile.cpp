/*
 * Takes a stone through loading, impact and breaking. Contacts and triggers decide whether it
 * splashes, chips wreckage, or ends in DestroyProjectile, where debris, effect and sound come
 * before the return to the pool. isDestroyed closes these paths after the first break and is
 * cleared when the stone is next loaded, so it breaks once per loading.
 */
#include "game/projectiles/StoneProjectile.h"

#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/bonuses/BonusAirShip.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void StoneProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  if (debris) debris->InitParticle(transform);
}

void StoneProjectile::SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileForShop(spawnPosition, scaleFactor);
  if (debris) Destroy(debris->object);
}

void StoneProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  // Both flags last for one loading. isSingleSoundPlay starts out true, so contacts are ignored
  // until this line clears it.
  isDestroyed = isSingleSoundPlay = false;
  pointEffector->SetEnabled(false);
}

void StoneProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (!isDestroyed && isLaunched) StartRoutine(HandleCollision());
}

Routine StoneProjectile::HandleCollision() { return Pulse(pointEffector); }

void StoneProjectile::OnContactEnter(const Contact& contact) {
  if (isSingleSoundPlay || isDestroyed || !contact.object) return;
  if (IsHardLanding(contact, Tags::Platform)) {
    isSingleSoundPlay = true;
    SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  }
  if (contact.object->Layer() == Layers::Number("PlayerTrackPart")) DestroyProjectile();
}

void StoneProjectile::OnTriggerEnter(Collider& other) {
  if (isDestroyed) return;
  SceneObject& met = other.object;
  // The tag alone isn't enough: a bird that carries no BonusAirShip doesn't break the stone here.
  bool isAirShip = met.HasTag(Tags::BonusBird) && met.Get<Logic::Additional::BonusAirShip>();
  if (isAirShip || met.HasTag(Tags::TowerPart)) return DestroyProjectile();
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  ChipIfWreckage(met);
}

void StoneProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // A Medium stone (10) breaks on another Medium or a Hard one (15), but not on an Easy one (5).
  // This settles the fate of this stone only, not of the other shot.
  if (projectile.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void StoneProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void StoneProjectile::DestroyProjectile() {
  if (isDestroyed || !object.IsActive()) return;
  isDestroyed = true;
  if (debris) {
    // The debris takes over place and speed while the stone still has them, before ReturnToPool.
    debris->ActivateDebris(transform, body->Velocity(), false);
    EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, debris->transform.Position(), 3);
  }
  SoundsManager::PlaySound("StoneBroke");
  ReturnToPool();
}

}  // namespace Logic::Projectile
