#pragma once
#include "game/abilities/skills/SkillBase.h"

namespace Logic::Skills {

// Sends a whirlwind from behind the tower across the whole field. Once sent, it outlives the skill.
class TornadoSkill : public SkillBase {
 public:
  float damagePerPhysicsFrame = 100;
  Ref<SceneObject> skillEffect;  // carries the Tornado
  FIELDS(TornadoSkill, SkillBase, damagePerPhysicsFrame, skillEffect)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

 private:
  Routine SkillWorking();
  void SendWhirlwind(float duration);
};

}  // namespace Logic::Skills
