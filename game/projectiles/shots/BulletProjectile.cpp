/*
 * Flies a tracer bullet that ends at its first contact with one of a fixed list of tags. Pool
 * set-up must come first, because it finds the trail that spawning then hides and Shoot shows
 * again. In flight each physics step turns the bullet along its path, until OnTriggerEnter halts
 * the body, plays the hit effect and sends the bullet back to the pool. No hit damage is dealt
 * here: the class just reports its figure.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IEvenlyHardProjectile.h"
#include "game/core/Tags.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/TrailRenderer.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A bullet with a tracer. It hurts the same at any speed, and ends in the first thing it meets.
class BulletProjectile : public BaseProjectile, public IEvenlyHardProjectile {
 public:
  float damage = 6;
  FIELDS(BulletProjectile, BaseProjectile, damage)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  float GetProjectileDefaultDamage() override { return damage; }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void SetFrozen(float frozenTime) override;

  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Ref<TrailRenderer> trail;
};

void BulletProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  // Inactive children are searched too, so a trail that is switched off at this point is still
  // found.
  trail = GetBelow<TrailRenderer>(Inactive::Include);
}

void BulletProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  trail->SetEnabled(false);
}

void BulletProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  IsStuck = false;
  trail->SetEnabled(true);
  // Clearing drops the points left from an earlier flight, which would otherwise show as a streak
  // from there to the new start.
  trail->Clear();
}

void BulletProjectile::OnPhysicsStep() {
  if (!isLaunched) return;
  if (followTrajectory) FaceAlongFlight(*body);
  BaseProjectile::OnPhysicsStep();
}

void BulletProjectile::OnTriggerEnter(Collider& other) {
  if (!isLaunched || body->Kind() == BodyKind::Static || IsStuck) return;
  SceneObject& met = other.object;
  // Anything without one of these tags is flown through, with no effect and no return to the pool.
  if (!HasAnyTag(met, {Tags::TowerWeapon, Tags::TowerPart, Tags::Platform, Tags::ObstaclePart, Tags::CatapultPart,
                       Tags::TowerShieldSkill, Tags::Ground, Tags::CharacterPart, Tags::Projectile}))
    return;
  if (met.HasTag(Tags::Projectile)) ProjectileProjectileReaction(met);
  body->SetVelocity({});
  EffectManager::PlayEffect(EffectManager::EffectsType::BulletCollision, transform.Position(), 1);
  // The short wait leaves the halted bullet in place for 0.1 before it goes.
  ReturnToPool(0.1f);
}

void BulletProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // Something without a BaseProjectile, or of the same side, changes nothing here, yet
  // OnTriggerEnter still ends the bullet after this returns.
  if (!projectile.Get<BaseProjectile>() || IsOfSameSide(*this, projectile)) return;
  followTrajectory = false;
  ChangeLaunchedSide(GameSide::Player1);
}

// Without any weight it would hang in the air for good.
void BulletProjectile::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  if (IsFrozen()) body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
}

void BulletProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  // A blast from the other side removes the bullet at once, without the hit effect or the wait of
  // a direct hit.
  if (projectile.Side() != Side()) ReturnToPool();
}

}  // namespace Logic::Projectile
