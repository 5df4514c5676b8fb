/*
 * Adds a bursting wave and a wear indicator to CircleRechargable. The overrides let the base class
 * act first and then recolour the sparks from the state it leaves behind. A hit that brings
 * currentHitCount up to maxHitCount also goes to FireWave, which creates a separate skill object
 * for the burst.
 */
#include "game/abilities/shields/rechargeable/CircleRechargable.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/time/Gradient.h"

namespace Logic::Shield {

// A rechargeable dome that bursts in a wave as it goes down. The colour of its sparks tells how near that is.
class CircleDemolition : public CircleRechargable {
 public:
  Ref<ParticleSystem> healthIndicator;
  Gradient healthIndicatorGradient;
  FIELDS(CircleDemolition, CircleRechargable, healthIndicator, healthIndicatorGradient)

  void ShieldHit(float damage) override;
  void DeactivateShield() override;

 protected:
  void UpdateRechargeTick(float speedMulti) override;

 private:
  void FireWave();
  void Indicate(float spentShare);
};

void CircleDemolition::ShieldHit(float damage) {
  // Remembered beforehand, because the base call may take the dome down. A hit on a dome that is
  // already down must not fire another wave.
  bool wasUp = isActive;
  CircleRechargable::ShieldHit(damage);
  if (!wasUp) return;
  Indicate(SpentShare());
  if (currentHitCount >= maxHitCount) FireWave();
}

void CircleDemolition::DeactivateShield() {
  CircleRechargable::DeactivateShield();
  Indicate(1);
}

void CircleDemolition::UpdateRechargeTick(float speedMulti) {
  CircleRechargable::UpdateRechargeTick(speedMulti);
  Indicate(SpentShare());
}

void CircleDemolition::FireWave() {
  constexpr int waveUpgrade = 4;
  Indicate(1);
  Ref<Global::ILevelSkillControl> manager;
  // The manager stays null when there is no running level, and the wave is initialized with that.
  if (auto game = InfoGameplayController::instance; game && game->levelLogic) manager = game->levelLogic->skillManager;
  Ref<Skills::SkillBase> wave = Copy(Content::LoadTemplate("Skills/DemolitionWave"))->Get<Skills::SkillBase>();
  wave->InitializeSkill(manager, waveUpgrade);
  wave->ActivateSkill();
  // Set after the activation, so that the dome's place wins over one chosen there.
  wave->transform.SetPosition(transform.Position());
}

void CircleDemolition::Indicate(float spentShare) {
  // Both entries get the same colour, so the sparks don't vary between the two. A share of 1 takes
  // the gradient's far end.
  healthIndicator->colors.assign(2, healthIndicatorGradient.At(spentShare));
}

}  // namespace Logic::Shield
