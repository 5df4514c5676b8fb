/*
 * Copies a skill template, sets the copy up and starts it, with hooks for derived classes before,
 * during and after. Dispose drops the template, so a later Activate does nothing, not even the
 * hooks.
 */
#include "game/abilities/boosters/model/ABoosterImpl_SkillSpawner.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelSkillManager.h"

namespace Logic::Boosters::Implementations::Model {

void ABoosterImpl_SkillSpawner::Activate() {
  if (!shieldSkillTemplate) return;
  BeforeSkillSpawned();
  Ref<Skills::SkillBase> skill = Copy(shieldSkillTemplate);
  skill->InitializeSkill(InfoGameplayController::instance->levelLogic->skillManager, 0);
  skill->SetupUpgradeTargets({{SkillUpgradeTarget::Duration, "", Duration.Random()}});
  // The caller's function runs before the derived class's hook, and both before the skill starts.
  if (initializator) initializator(*skill);
  InitSkill(*skill);
  skill->ActivateSkill();
  AfterSkillSpawned();
}

void ABoosterImpl_SkillSpawner::Dispose() {
  shieldSkillTemplate = nullptr;
  DisposeImpl();
}

}  // namespace Logic::Boosters::Implementations::Model
