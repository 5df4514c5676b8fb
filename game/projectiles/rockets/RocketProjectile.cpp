/*
 * Carries a rocket from the pool to its blast and back. A contact with something other than its
 * own weapon, or a blast from the other side, leads to DetonateBomb, which stops and hides it,
 * deals the splash, switches on two effectors and books a delayed return. ReturnToPool then
 * disarms it, and the next spawn shows it again and clears isDetonated.
 */
#include "game/projectiles/rockets/RocketProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

void RocketProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = triggerCollider->Get<PointEffector>();
  childPointEffector = transform.Child(0)->object;
  Disarm();
}

void RocketProjectile::Disarm() {
  MakeHarmless(isDetonated, *pointEffector, *triggerCollider);
  childPointEffector->SetActive(false);
}

void RocketProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = false;
  spriteRenderer->SetEnabled(true);
  physicCollider->SetEnabled(true);
  if (launchedEffect) launchedEffect->SetActive(false);
}

void RocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  // A rocket set off before its shot isn't launched.
  if (isDetonated) return;
  // The impulse is turned round: given (300, 50), the base gets (-300, -50).
  BaseProjectile::Shoot(-shootVelocity, isSpent);
  if (launchedEffect) launchedEffect->SetActive(true);
}

bool RocketProjectile::IsOwnWeaponPart(const SceneObject& met) const {
  Ref<WeaponPart> part = met.HasTag(Tags::CatapultPart) ? met.Get<WeaponPart>() : nullptr;
  // Without a WeaponPart the answer is no, so such an object sets the rocket off.
  return part && part->GetWeaponSide() == Side();
}

void RocketProjectile::OnContactEnter(const Contact& contact) {
  if (!isDetonated && contact.object && !IsOwnWeaponPart(*contact.object)) DetonateBomb();
}

void RocketProjectile::OnTriggerEnter(Collider& other) {
  if (!other.object.HasTag(Tags::Shield)) return;
  Vector3 scale = transform.LocalScale();
  // Each shield entered mirrors the rocket, so a second one turns it back.
  transform.SetLocalScale({-scale.x, scale.y, 0});
}

void RocketProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DetonateBomb();
}

void RocketProjectile::DetonateBomb() {
  if (isDetonated) return;
  SoundsManager::PlaySound("BigBomb_Explosion");
  isDetonated = true;
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  // An inactive rocket is left marked as detonated, with no splash, effect or booked return.
  if (!object.IsActive()) return;
  // The splash looks for its targets before the effectors are on to push them out of place.
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  EffectManager::PlayEffect(explosionEffect, transform.Position(), 3);
  pointEffector->SetEnabled(true);
  childPointEffector->SetActive(true);
  ReturnToPool(blastSeconds);
}

void RocketProjectile::ReturnToPool() {
  BaseProjectile::ReturnToPool();
  Disarm();
}

}  // namespace Logic::Projectile
