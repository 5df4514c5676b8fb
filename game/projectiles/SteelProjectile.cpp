#include "game/projectiles/SteelProjectile.h"

#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/Collider.h"
#include "runtime/physics/Effectors.h"

namespace Logic::Projectile {

void SteelProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> owner) {
  BaseProjectile::InitProjectileInPool(owner);
  pointEffector = Get<PointEffector>();
}

void SteelProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (pointEffector) pointEffector->SetEnabled(false);
}

float SteelProjectile::GetProjectileDefaultDamage() {
  return BaseProjectile::GetProjectileDefaultDamage() * (Side() == GameSide::Player1 ? 1.35f : 2.0f) * damageMultiplier;
}

void SteelProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (IsLaunched() && pointEffector) StartRoutine(HandleCollision());
}

Routine SteelProjectile::HandleCollision() {
  pointEffector->SetEnabled(true);
  co_await Seconds(0.25f);
  pointEffector->SetEnabled(false);
}

void SteelProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object && contact.object->HasTag("Platform") && contact.relativeVelocity.Length() > 3) SoundsManager::PlaySound("StoneSplash", 0.5f);
}

void SteelProjectile::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag("Projectile")) ProjectileProjectileReaction(other.object);
}

void SteelProjectile::ProjectileProjectileReaction(SceneObject& other) {
  if (other.Get<SteelProjectile>()) SoundsManager::PlaySound("ReactCannonballWithCannonball", 1, 1);
}

}  // namespace Logic::Projectile
