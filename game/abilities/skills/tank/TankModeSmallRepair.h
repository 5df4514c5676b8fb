#pragma once
#include "game/abilities/skills/SkillBase.h"

class TankModeTankFacade;

namespace Logic::Skills::TankMode {

// Mends every part of the tank a little, again and again. Only lost sub-weapons stay lost.
class TankModeSmallRepair : public SkillBase {
 public:
  struct EffectSettings {
    Ref<ParticleSystem> particle;
    float effectDelay = 2;  // after each mending
    float healDelay = 0;    // from the particles to the mending
    RECORD(particle, effectDelay, healDelay)
  };

  EffectSettings effectSettings;
  FIELDS(TankModeSmallRepair, SkillBase, effectSettings)

  void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) override;
  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OnFrame() override;

 private:
  Routine SkillWorking(Ref<TankModeTankFacade> tank);
  static void Heal(const TankModeTankFacade& tank, int health);

  Ref<Transform> skillPoint;
};

}  // namespace Logic::Skills::TankMode
