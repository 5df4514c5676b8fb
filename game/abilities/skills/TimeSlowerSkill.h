#pragma once
#include "game/abilities/skills/SkillBase.h"
#include "runtime/time/Tween.h"

namespace Logic::Skills {

// Slows the whole game down, for its duration in real time.
class TimeSlowerSkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;  // the sign in the corner of the view
  float targetTimeScale = 0.5f;
  FIELDS(TimeSlowerSkill, SkillBase, skillEffect, targetTimeScale)

  void ActivateSkill() override;
  void DeactivateSkill() override;

  void OnStart() override;
  void OnDestroyed() override { EndSlowMotion(); }

 private:
  void ShowEffect();
  Routine SkillWorking();
  void PauseSkill();
  void UnPauseSkill();
  void DeactivateSkillEarly() { DeactivateSkill(); }
  void EndSlowMotion();

  bool isPaused = false;
  int skillPausedCount = 0;
  float skillWorkTime = 0;  // in game time
  Tween loopSoundCall;
};

}  // namespace Logic::Skills
