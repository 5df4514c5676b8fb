/*
 * Gives a trailed bolt a flight sound, a hit effect and a drop of acid. Hits on enemy parts and
 * obstacles go through ShowHit, while sticking spills the drop; each has its own flag, cleared at
 * spawn, so that repeated reactions in one flight do not repeat it. The looping sound starts in
 * Shoot and is stopped by sticking or by the object being disabled.
 */
#include "game/combat/effects/EffectManager.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/core/sound/SoundsManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/harpoons/TrailedHarpoon.h"
#include "runtime/physics/Effectors.h"

namespace Logic::Projectile {

// A bolt that spills a drop of acid where it sticks.
class BallistaHarpoonAcid : public TrailedHarpoon {
  FIELDS(BallistaHarpoonAcid, TrailedHarpoon)

 public:
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) override;
  void ProjectileStuck(SceneObject& target) override;

  void OnDisabled() override;

 private:
  void ShowHit();
  void SpillDrop();

  bool acidParticleCalled = false, hitEffectCalled = false;
};

void BallistaHarpoonAcid::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  acidParticleCalled = hitEffectCalled = false;
  TrailedHarpoon::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
}

void BallistaHarpoonAcid::Shoot(Vector2 shootVelocity, bool isSpent) {
  TrailedHarpoon::Shoot(shootVelocity, isSpent);
  CountLaunch(*this, AchievementType::AcidProjectileLaunch);
  // The loop is keyed by the object's id, so stopping it leaves other bolts audible. A bolt
  // already inactive starts none, since no later OnDisabled would come to stop it.
  if (object.IsActive()) SoundsManager::PlayLoop("AcidHarpoon_Shoot", object.Id());
}

void BallistaHarpoonAcid::ProjectileCatapultReaction(WeaponPart& part) {
  // For a part that is not the enemy's, the base reaction is skipped along with the effect and
  // sound.
  if (!IsHitOnEnemy(part)) return;
  ShowHit();
  TrailedHarpoon::ProjectileCatapultReaction(part);
  SoundsManager::PlaySound("AcidHarpoon_Detonation");
}

void BallistaHarpoonAcid::ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) {
  ShowHit();
  TrailedHarpoon::ProjectileObstacleReaction(obstacle);
  SoundsManager::PlaySound("AcidHarpoon_Detonation");
}

void BallistaHarpoonAcid::ShowHit() {
  if (!std::exchange(hitEffectCalled, true))
    ShowEffect(EffectManager::EffectsType::AcidHarpoonHit, pointEffect->transform.Position());
}

void BallistaHarpoonAcid::ProjectileStuck(SceneObject& target) {
  // Spilled before the base handles the sticking, because the drop takes over the body's velocity,
  // which may be lost once the bolt is held.
  if (!std::exchange(acidParticleCalled, true)) SpillDrop();
  TrailedHarpoon::ProjectileStuck(target);
  SoundsManager::StopSound("AcidHarpoon_Shoot", object.Id());
  SoundsManager::PlaySound("AcidHarpoon_Detonation");
}

void BallistaHarpoonAcid::SpillDrop() {
  Ref<SceneObject> effect =
      EffectManager::GetContinuosEffect(EffectManager::EffectsType::AcidParticle, pointEffect->transform.Position());
  if (Ref<AcidParticle> drop = effect->Get<AcidParticle>()) drop->ActivateAcidPart(body->Velocity());
}

void BallistaHarpoonAcid::OnDisabled() {
  TrailedHarpoon::OnDisabled();
  // Covers bolts that leave play without having stuck anywhere.
  SoundsManager::StopSound("AcidHarpoon_Shoot", object.Id());
}

}  // namespace Logic::Projectile
