/*
 * Filters what may set off a mine before the shared bomb code sees it. Contacts and triggers both
 * pass through Ignores, and what it doesn't rule out goes on to BombProjectile, which applies its
 * own checks before detonating. Health is tracked beside this and is refilled at each spawn, since
 * the object is reused from a pool.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/abilities/IProjectileWithHealth.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundName.h"
#include "game/projectiles/bombs/BombProjectile.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A mine. It lies on the ground, also out of sight, until something of the other side touches it.
class BombMineProjectile : public BombProjectile, public IProjectileWithHealth {
 public:
  SoundName explosionSfxName = "Bomb_Explosion";
  SoundName fireSfxName = "Bombfire";
  float initialHealth = 0;
  FIELDS(BombMineProjectile, BombProjectile, explosionSfxName, fireSfxName, initialHealth)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  // The base would detonate here on a blast from the other side; the empty body keeps the mine
  // lying through it.
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void TakeDamage(float damage) override { currentHealth -= damage; }
  float GetHealth() const override { return currentHealth; }
  std::string ExplosionSound() const override { return explosionSfxName; }
  std::string FireSound() const override { return fireSfxName; }

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 protected:
  void CheckOutOfScreen() override {}

 private:
  bool Ignores(const SceneObject& met) const;

  float currentHealth = 0;
};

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
  // A TrackPart object without a WeaponPart has no side to compare, so it is ignored like one of
  // the mine's own side; a track part of the other side falls through both tests and reaches the
  // base.
  if (met.Layer() == Layers::Number("TrackPart") && (!part || isOwnPart)) return true;
  return met.HasTag(Tags::CatapultPart) && isOwnPart;
}

}  // namespace Logic::Projectile
