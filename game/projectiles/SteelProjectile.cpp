#include "game/projectiles/SteelProjectile.h"

#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/HitPulse.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

float SteelProjectile::GetProjectileDefaultDamage() {
  return BaseProjectile::GetProjectileDefaultDamage() * (Side() == GameSide::Player1 ? 1.35f : 2.0f) * damageMultiplier;
}

void SteelProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  if (trail && IsPlayTrailEffect && IsLaunched() && shootVelocity != Vector2{}) trail->Play();
}

void SteelProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (IsLaunched()) GetBelow<HitPulse>()->Begin();
}

void SteelProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object && contact.object->HasTag(Tags::Platform) && contact.relativeVelocity.Length() > 3)
    SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  if (trail) trail->Stop();
}

void SteelProjectile::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Projectile)) ProjectileProjectileReaction(other.object);
}

void SteelProjectile::ProjectileProjectileReaction(SceneObject& other) {
  if (other.Get<SteelProjectile>()) SoundsManager::PlaySound("ReactCannonballWithCannonball", {.maxAmountOnScene = 1});
}

}  // namespace Logic::Projectile
