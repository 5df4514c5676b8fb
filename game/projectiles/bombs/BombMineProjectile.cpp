#include "game/projectiles/bombs/BombMineProjectile.h"

#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void BombMineProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BombProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  currentHealth = initialHealth;
}

void BombMineProjectile::OnContactEnter(const Contact& contact) {
  if (contact.object && !Ignores(*contact.object)) BombProjectile::OnContactEnter(contact);
}

void BombMineProjectile::OnTriggerEnter(Collider& other) {
  if (!Ignores(other.object)) BombProjectile::OnTriggerEnter(other);
}

bool BombMineProjectile::Ignores(const SceneObject& met) const {
  if (HasAnyTag(met, {Tags::Ground, Tags::DestroyedCatapultPart})) return true;
  Ref<WeaponPart> part = met.Get<WeaponPart>();
  bool isOwnPart = part && part->GetWeaponSide() == Side();
  if (met.Layer() == Layers::Number("TrackPart") && (!part || isOwnPart)) return true;
  return met.HasTag(Tags::CatapultPart) && isOwnPart;
}

}  // namespace Logic::Projectile
