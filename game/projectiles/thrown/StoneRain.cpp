/*
 * Drops a stone that is live from the moment it is spawned and is destroyed after one use.
 * Spawning sets its side and switches it on, with no Shoot in this class. Tower parts, blasts from
 * the other side and some projectiles lead to DestroyProjectile, which throws out debris, plays
 * effect and sound, and removes the object. Other touches can at most chip wreckage, and the stone
 * goes on.
 */
#include "game/combat/debris/ProjectileDebris.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// A stone that a skill drops from the sky. It hits twice as hard, and belongs to no pool.
class StoneRain : public BaseProjectile {
 public:
  Ref<ProjectileDebris> debris;
  FIELDS(StoneRain, BaseProjectile, debris)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  using BaseProjectile::ReturnToPool;
  // Whatever asks for a return to the pool ends the object for good, so it must not be used
  // afterwards.
  void ReturnToPool() override { Destroy(Ref<SceneObject>(object)); }
  // A base damage of 40 becomes 80.
  float GetProjectileDefaultDamage() override { return 2 * BaseProjectile::GetProjectileDefaultDamage(); }
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void DestroyProjectile();

  void OnTriggerEnter(Collider& other) override;

 private:
  bool isDestroyed = false;
};

void StoneRain::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  debris->InitParticle(transform);
}

void StoneRain::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  if (debris) debris->ForceDeactivate();
  isDestroyed = false;
  // The side is set as if launched, so that side checks hold while the stone falls.
  ChangeLaunchedSide(side);
  // Switched on last, when the flag, the debris and the side are ready for a first touch.
  object.SetActive(true);
}

void StoneRain::OnTriggerEnter(Collider& other) {
  if (isDestroyed) return;
  SceneObject& met = other.object;
  // Projectiles are sorted out first and never reach the tower or wreckage checks.
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(Tags::TowerPart)) return DestroyProjectile();
  ChipIfWreckage(met);
}

void StoneRain::ProjectileProjectileReaction(SceneObject& projectile) {
  // An object tagged as a projectile but without the component is ignored, as is one that the
  // stone does not break on.
  if (projectile.Get<BaseProjectile>() && ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void StoneRain::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void StoneRain::DestroyProjectile() {
  // Test and mark in one step: a second touch or blast before the object is gone would otherwise
  // burst it twice.
  if (std::exchange(isDestroyed, true)) return;
  if (debris) {
    debris->ActivateDebris(transform, body->Velocity(), true);
    // The debris will not be needed for another flight, so its parts are told to go as well.
    debris->DestroyAllParts();
    EffectManager::PlayEffect(EffectManager::EffectsType::StoneDestroy, debris->transform.Position(), 3);
  }
  SoundsManager::PlaySound("StoneBroke", {.maxAmountOnScene = 1});
  // This destroys the stone, so it comes after the last use of its place and speed.
  ReturnToPool();
}

}  // namespace Logic::Projectile
