/*
 * Places a skill at the tower's shield point, moved by its shift, and ends it after its duration.
 */
#include "game/abilities/skills/barriers/SkillTowerShieldPositonSetter.h"

#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/player/tower/Tower.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills {

void SkillTowerShieldPositonSetter::ActivateSkill() {
  // DeactivateSkill is virtual, so this one timer also ends the derived skills with their own
  // clean-up.
  InvokeDelayed(this, GetTargetValue(SkillUpgradeTarget::Duration, 5), [this] { DeactivateSkill(); });
  Vector3 shieldPoint = InfoGameplayController::instance->playerTower->shieldPosition->Position();
  transform.SetPosition(shieldPoint + Vector3(spawnPositionShift));
}

void SkillTowerShieldPositonSetter::DeactivateSkill() {
  LetFade(particles);
  Destroy(object);
}

}  // namespace Logic::Skills
