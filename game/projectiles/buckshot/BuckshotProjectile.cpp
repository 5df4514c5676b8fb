/*
 * Flies one ball of a spread through the usual projectile calls: pooled, spawned, shot, and
 * returned at a contact. The spawn resets what the last flight left behind, and the shot starts a
 * short timer. Until that has run out, contacts are heard and seen but don't end the flight. Solid
 * contacts and trigger overlaps take separate paths, and only the first of them can return the
 * ball.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

class PointEffector;

namespace Logic::Projectile {

// One ball of a spread. It hits like a small iron core, and is gone at its first touch once it has left the others.
class BuckshotProjectile : public BaseProjectile {
 public:
  float damageMultiplier = 1;
  FIELDS(BuckshotProjectile, BaseProjectile, damageMultiplier)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;

  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<PointEffector> pointEffector;
  // False from the spawn until a tenth of a second after the shot. While it is false, no contact
  // returns the ball.
  bool isCanReturnToPool = false;
};

void BuckshotProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
}

void BuckshotProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // A pooled ball may have been returned in the middle of a pulse, so the push is switched off
  // before each flight.
  pointEffector->SetEnabled(false);
  isCanReturnToPool = false;
}

void BuckshotProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  // The balls start close together and would otherwise end each other's flight right at the
  // muzzle.
  InvokeDelayed(this, 0.1f, [this] { isCanReturnToPool = true; });
}

float BuckshotProjectile::GetProjectileDefaultDamage() {
  // The three factors multiply: a base damage of 10 with a multiplier of 1 becomes 13.5 for the
  // player and 20 for any other side.
  return BaseProjectile::GetProjectileDefaultDamage() * SteelFactor(*this) * damageMultiplier;
}

void BuckshotProjectile::ProjectileCatapultReaction(WeaponPart&) {
  // Only a ball in flight pushes, for the quarter of a second that a pulse lasts by default.
  if (isLaunched) StartRoutine(Pulse(pointEffector));
}

void BuckshotProjectile::ProjectileProjectileReaction(SceneObject& projectile) { ClinkIfSteel(projectile); }

void BuckshotProjectile::OnContactEnter(const Contact& contact) {
  // A touch at a relative speed of 3 or less makes no splash sound, so a ball that merely rolls
  // stays quiet.
  if (IsHardLanding(contact, Tags::Ground) || IsHardLanding(contact, Tags::Platform))
    SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  if (contact.object && object.IsActive() &&
      HasAnyTag(*contact.object, {Tags::TowerPart, Tags::CatapultPart, Tags::ObstaclePart}))
    EffectManager::PlayEffect(EffectManager::EffectsType::BulletCollision, transform.Position(), 1);
  // The sound and the effect above come even for a touch this early. Only the return has to wait.
  if (!isCanReturnToPool) return;
  SoundsManager::PlaySound("BuckshotHit", {.volume = 0.5f, .maxAmountOnScene = 1});
  ReturnToPool();
}

void BuckshotProjectile::OnTriggerEnter(Collider& other) {
  // A projectile can at most clink here. Anything else is tried as wreckage, and neither case
  // returns the ball.
  if (other.object.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(other.object);
  ChipIfWreckage(other.object);
}

}  // namespace Logic::Projectile
