/*
 * Runs a ball that works by its trigger alone. Both the spawn and the shot switch the solid
 * collider off, and a touch during flight that IsSetOffBy accepts starts the detonation. Detonate
 * then reports what lies in the splash layers around the ball and shows the explosion.
 */
#include "game/combat/special/MagneticSunProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/CircleCollider.h"

void MagneticSunProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  MagneticProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (physicCollider) physicCollider->SetEnabled(false);
}

void MagneticSunProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  MagneticProjectile::Shoot(shootVelocity, isSpent);
  // This follows the base call, so the collider ends up off whatever that call did to it.
  if (physicCollider) physicCollider->SetEnabled(false);
}

void MagneticSunProjectile::ReturnToPool() {
  MagneticProjectile::ReturnToPool();
  if (triggerCollider) triggerCollider->SetEnabled(false);
}

void MagneticSunProjectile::OnTriggerEnter(Collider& other) {
  if (isLaunched && IsSetOffBy(other.object)) DetonateProjectile();
}

bool MagneticSunProjectile::IsSetOffBy(const SceneObject& other) const {
  if (other.HasTag(Tags::CatapultPart)) {
    Ref<WeaponPart> part = other.Get<WeaponPart>();
    // A catapult part without a WeaponPart has no side to compare, so it counts as a target.
    return !part || part->GetWeaponSide() != Side();
  }
  return Logic::Projectile::HasAnyTag(other, {Tags::BonusBird, Tags::TowerPart, Tags::CharacterPart, Tags::Platform,
                                              Tags::Ground, Tags::GroundDefence});
}

void MagneticSunProjectile::Detonate() {
  ContactsDetector->DetectObjectsInRadius(transform.Position(), Logic::Projectile::splashLayers);
  EffectManager::PlayEffect(explosionEffect, transform.Position(), 3.0f);
}
