#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/damage/ProjectileDamagesData.h"

namespace Logic::Skills {

// Projectiles fall slantwise from above the view onto the enemy's side, one at a time.
class RainSkill : public SkillBase {
 public:
  Ref<SceneObject> stoneTemplate;
  float minStoneSpawnTime = 0.1f, maxStoneSpawnTime = 0.3f;
  bool isHideSprites = false;
  std::vector<Projectile::ProjectileOverrideDamageData> overrideData;
  FIELDS(RainSkill, SkillBase, stoneTemplate, minStoneSpawnTime, maxStoneSpawnTime, isHideSprites, overrideData)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }
  void OverrideProjectileData(Projectile::BaseProjectile& projectile) const;
  static void SetSpriteRendererState(SceneObject& stone);  // hides its sprite, and those of its active children

 private:
  Routine SkillWorking();
  void DropStone();
};

}  // namespace Logic::Skills
