/*
 * A heavy shell type whose explosion also launches pellets; its fields tune the fan and the limits
 * handed to the pellets at spawn.
 */
#pragma once
#include "game/projectiles/shells/BertaSteel.h"

namespace Logic::Projectile {

class BertaPellet;

// A heavy shell that scatters its pellets in a fan when it explodes.
class BertaCluster : public BertaSteel {
 public:
  std::vector<Ref<BertaPellet>> pelletProjectiles;
  // The damage request that uses up the last hit still counts: with 2, the second one starts the
  // fade.
  int pelletHitCount = 2;
  float pelletLiveTime = 2;
  float pelletFadeDuration = 0.25f;
  // Used as the length of the pellet's launch velocity.
  float clusterShootForce = 300;
  float clusterShootAngle = 45;
  FIELDS(BertaCluster, BertaSteel, pelletProjectiles, pelletHitCount, pelletLiveTime, pelletFadeDuration,
         clusterShootForce, clusterShootAngle)

  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;

 protected:
  void OnEplosiveDetonated() override;

 private:
  void DetonateCluster();

  bool clusterDetonated = false;
};

}  // namespace Logic::Projectile
