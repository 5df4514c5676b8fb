#pragma once
#include "game/abilities/skills/SkillBase.h"

namespace Logic::Skills {

// A plane dives in from behind the tower, and lays a carpet of bombs on its way across the sky.
class BombardmentSkill : public SkillBase {
 public:
  Ref<SceneObject> projectileTemplate;
  Ref<SceneObject> plane, projectilePosition, hatch;
  float spawnProjectileInterval = 0.1f;
  float projectileSize = 1;
  float projectileDamageMultiplayer = 1;
  float projectileExplosionForceMultiplayer = 1;
  float projectileExplosionRadius = 100;
  float projectileForceShoot = 15;
  float projectileAngleShoot = 30;                                      // forwards, against 25 downwards
  float delayBombardingPercentage = 30, stopBombardingPercentage = 25;  // of the flight, at its two ends
  float planeFlyPosY = 0.9f;                                            // share of the view's height
  FIELDS(BombardmentSkill, SkillBase, projectileTemplate, plane, projectilePosition, hatch, spawnProjectileInterval,
         projectileSize, projectileDamageMultiplayer, projectileExplosionForceMultiplayer, projectileExplosionRadius,
         projectileForceShoot, projectileAngleShoot, delayBombardingPercentage, stopBombardingPercentage, planeFlyPosY)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  std::vector<Vector3> GetPath() const;

  void OnDisabled() override;

 private:
  Routine SkillWorking();
  void StartPlaneFlying();
  void DropBomb(float upgradeFactor);

  Tween hatchRotateTween;
};

}  // namespace Logic::Skills
