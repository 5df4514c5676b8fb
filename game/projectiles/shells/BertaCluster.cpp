/*
 * Readies the pellets together with the shell that carries them and, when the shell's explosion
 * fires, launches them in a fan under the shell's own shot token.
 */
#include "game/projectiles/shells/BertaCluster.h"

#include "game/projectiles/shells/BertaPellet.h"

namespace Logic::Projectile {

void BertaCluster::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BertaSteel::InitProjectileInPool(projectileControll);
  for (const Ref<BertaPellet>& pellet : pelletProjectiles) pellet->InitProjectileInPool(projectileControll);
}

void BertaCluster::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BertaSteel::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  for (const Ref<BertaPellet>& pellet : pelletProjectiles) {
    // The return comes first because it stops a fade still running from the last flight, before
    // pose, limits and opacity are set anew.
    pellet->ReturnToPool();
    pellet->ResetTransform(side);
    pellet->SetBertaPelletData(pelletHitCount, pelletLiveTime, pelletFadeDuration);
  }
  clusterDetonated = false;
}

void BertaCluster::OnEplosiveDetonated() {
  BertaSteel::OnEplosiveDetonated();
  DetonateCluster();
}

void BertaCluster::DetonateCluster() {
  // The flag is read and set in one step, so a second call before the next spawn launches nothing.
  if (std::exchange(clusterDetonated, true)) return;
  float angle = transform.Angle() - clusterShootAngle / 2;
  for (const Ref<BertaPellet>& pellet : pelletProjectiles) {
    pellet->transform.SetAngle(angle);
    pellet->SetStatisticsShotToken(StatisticsShotToken());
    pellet->Shoot(Direction(angle) * clusterShootForce, true);
    angle += clusterShootAngle / static_cast<float>(pelletProjectiles.size());
  }
}

}  // namespace Logic::Projectile
