#pragma once
#include "game/abilities/skills/SkillBase.h"

namespace Logic::Skills {

// Stands before the player's tower for its duration.
class SkillTowerShieldPositonSetter : public SkillBase {
 public:
  Vector2 spawnPositionShift;  // from the tower's shield point
  Ref<ParticleSystem> particles;
  FIELDS(SkillTowerShieldPositonSetter, SkillBase, spawnPositionShift, particles)

  void ActivateSkill() override;
  void DeactivateSkill() override;
};

}  // namespace Logic::Skills
