#pragma once
#include "game/abilities/skills/SkillBase.h"

class EnemyWeaponController;

namespace Logic::Skills {

// As long as it lasts, every enemy that comes into view is caught in a bubble. The bubbles outlive it.
class BubblesSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;  // a bubble
  float flyUpDurationDivider = 5;
  FIELDS(BubblesSkill, SkillBase, skillEffect, flyUpDurationDivider)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OnFrame() override;

 private:
  Routine SkillWorking();
  void Trap(EnemyWeaponController& enemy);
};

}  // namespace Logic::Skills
