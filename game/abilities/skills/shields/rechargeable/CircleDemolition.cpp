/*
 * Colours a shield's sparks by the share of it that is spent, and copies a wave skill into the
 * scene when hits use the shield up. The base class keeps the count; the overrides run it first,
 * then show the result.
 */
#include "game/abilities/skills/shields/rechargeable/CircleDemolition.h"

#include "game/abilities/skills/SkillBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Shield {

void CircleDemolition::ShieldHit(float damage) {
  bool wasUp = isActive;
  // This call may take the shield down, so wasUp is read before it: the hit that fells the shield
  // must fire the wave, and hits on one already down must not.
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
  // Stays null without a gameplay controller or level logic; the wave is then initialised without
  // a manager.
  Ref<Global::ILevelSkillControl> manager;
  if (auto game = InfoGameplayController::instance; game && game->levelLogic) manager = game->levelLogic->skillManager;
  Ref<Skills::SkillBase> wave = Copy(Content::LoadTemplate("Skills/DemolitionWave"))->Get<Skills::SkillBase>();
  wave->InitializeSkill(manager, waveUpgrade);
  wave->ActivateSkill();
  wave->transform.SetPosition(transform.Position());
}

void CircleDemolition::Indicate(float spentShare) {
  healthIndicator->colors.assign(2, healthIndicatorGradient.At(spentShare));
}

}  // namespace Logic::Shield
