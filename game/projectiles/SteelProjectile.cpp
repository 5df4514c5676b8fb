/*
 * Runs a steel ball from its pool through loading, launch and impact, with two helpers: a borrowed
 * trail and a point effector. The trail is attached on loading, launched by the shot, and released
 * on a contact, at bounds or ground, beyond the sides, or on the way back to the pool. The
 * effector lies idle until the launched ball meets a weapon part, which starts a pulse of it.
 */
#include "game/projectiles/SteelProjectile.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void SteelProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
}

void SteelProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // Relies on InitProjectileInPool having found the effector.
  pointEffector->SetEnabled(false);
  if (IsPlayTrailEffect)
    shootEffect.Attach(
        EffectManager::GetContinuosEffect(EffectManager::EffectsType::SteelCoreTrail, transform.Position()), transform);
}

void SteelProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // The switch is read anew, so a trail attached on loading is given back if it has been turned
  // off since.
  if (IsPlayTrailEffect)
    shootEffect.Launch(Side());
  else
    shootEffect.GiveBack();
}

float SteelProjectile::GetProjectileDefaultDamage() {
  return BaseProjectile::GetProjectileDefaultDamage() * SteelFactor(*this) * damageMultiplier;
}

void SteelProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (isLaunched) StartRoutine(HandleCollision());
}

Routine SteelProjectile::HandleCollision() { return Pulse(pointEffector); }

// An enemy loads its ball while it is still on its way into view.
void SteelProjectile::OnFrame() {
  if (isLaunched && IsBeyondTheSides(transform)) UnscrewChildEffect();
}

void SteelProjectile::OnContactEnter(const Contact& contact) {
  if (IsHardLanding(contact, Tags::Platform)) SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  UnscrewChildEffect();
}

void SteelProjectile::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  if (HasAnyTag(met, {Tags::GameBound, Tags::Ground})) return UnscrewChildEffect();
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  ChipIfWreckage(met);
}

void SteelProjectile::ProjectileProjectileReaction(SceneObject& projectile) { ClinkIfSteel(projectile); }

void SteelProjectile::ReturnToPool() {
  // The trail is only borrowed, so it is let go before the ball itself returns to the pool.
  UnscrewChildEffect();
  BaseProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
