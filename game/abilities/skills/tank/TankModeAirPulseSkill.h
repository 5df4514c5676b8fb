#pragma once
#include "game/abilities/skills/SkillBase.h"

class Collider;
class PointEffector;

namespace Logic::Skills::TankMode {

// A field around the tank that pushes things away, and sends out stronger waves.
class TankModeAirPulseSkill : public SkillBase {
 public:
  struct EffectSettings {
    Ref<ParticleSystem> particle;
    Ref<Collider> collider;
    Ref<PointEffector> effector;
    float pulseDelay = 0;        // before each wave; for the field, before its force
    float delayBeforeForce = 0;  // after a wave is seen
    float weakeningDuration = 0;
    float defaultPushForce = 0;
    RECORD(particle, collider, effector, pulseDelay, delayBeforeForce, weakeningDuration, defaultPushForce)

    void SwitchPush(bool on) const;
  };

  EffectSettings waveEffectSettings, areaEffectSettings;
  FIELDS(TankModeAirPulseSkill, SkillBase, waveEffectSettings, areaEffectSettings)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

 private:
  Routine SkillWorking();
  void RaiseArea();
  Routine Pulse(float force);
};

}  // namespace Logic::Skills::TankMode
