/*
 * Ties a particle trail to the life of a pooled bolt: bound at creation, recalled at spawn, left
 * behind on return. It also gives derived bolts a test for enemy hits and a way to show them.
 */
#include "game/projectiles/harpoons/TrailedHarpoon.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"

namespace Logic::Projectile {

void TrailedHarpoon::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BallistaHarpoonSimple::InitProjectileInPool(projectileControll);
  trail.Bind(emitControl, transform);
}

void TrailedHarpoon::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  // The last return left the trail behind, so it is fetched before its particles are set up for
  // the new side.
  trail.Recall();
  if (emitControl) emitControl->InitializeParticle(side);
  BallistaHarpoonSimple::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
}

void TrailedHarpoon::ShowEffect(EffectManager::EffectsType type, Vector2 place) const {
  Ref<ParticleEmitControl> particles = EffectManager::GetEffect(type, place, 3, false)->Get<ParticleEmitControl>();
  if (particles && IsPlayerSide(Side())) particles->InitializeParticle(Side());
}

bool TrailedHarpoon::IsHitOnEnemy(const WeaponPart& part) const { return isLaunched && part.GetWeaponSide() != Side(); }

void TrailedHarpoon::ReturnToPool() {
  // Comes before the pooling, so that the trail can stay and fade while the bolt is put away.
  trail.LeaveBehind();
  BallistaHarpoonSimple::ReturnToPool();
}

void TrailedHarpoon::OnDestroyed() {
  trail.OnProjectileDestroyed();
  BallistaHarpoonSimple::OnDestroyed();
}

}  // namespace Logic::Projectile
