/*
 * Breaks a projectile on contact, on a foe's splash or on a collision that the shared destructible
 * rule accepts. These paths meet in DestroyProjectile, which plays the effect and sends the shot
 * back to the pool once per spawn.
 */
#include "game/projectiles/frost/IceProjectile.h"

#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void IceProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // Without this a reused shot would count as shattered and pass through everything.
  isDestroyed = false;
}

void IceProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // The 180 makes up for a drawing that faces left. A frozen shot keeps the angle it has.
  if (isLaunched && followTrajectory && !IsFrozen()) FaceAlongFlight(*body, 180);
}

void IceProjectile::OnTriggerEnter(Collider& other) {
  if (!IsCanDetonate || isDestroyed) return;
  SceneObject& met = other.object;
  // Runs before the tag test, so it also applies to objects that do not shatter the shot.
  ChipIfWreckage(met);
  if (met.HasTag(Tags::Projectile)) SoundsManager::PlaySound("IceProjectile_Hit", {.maxAmountOnScene = 2});
  if (HasAnyTag(met, {Tags::Projectile, Tags::AllyWeapon, Tags::TowerPart, Tags::PlayerPetPart, Tags::ObstaclePart,
                      Tags::WaveSkill, Tags::CatapultPart, Tags::Ground, Tags::GroundDefence}))
    DestroyProjectile();
}

void IceProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void IceProjectile::ProjectileProjectileReaction(SceneObject& other) {
  if (other.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, other)) DestroyProjectile();
}

void IceProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  relatedDisabler->EnableClearing(6);
}

void IceProjectile::DestroyProjectile() {
  // Several contacts may arrive before the pool takes the shot, and the exchange lets the first
  // one through. An inactive shot leaves earlier, with the flag untouched.
  if (!object.IsActive() || std::exchange(isDestroyed, true)) return;
  EffectManager::PlayEffect(collisionEffectType, transform.Position(), 3);
  // Stops the shot, which would otherwise drift on during the short delay before its return.
  body->SetVelocity({});
  ReturnToPool(0.1f);
}

}  // namespace Logic::Projectile
