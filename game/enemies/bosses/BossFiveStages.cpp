/*
 * Conducts a stack of stages. Setup numbers the stages from the base up and collects their
 * gunners, the level decides how many take part, and reports from the stages come back here to be
 * turned into orders for the base. The fight ends in one of two ways: the base charges when it is
 * left alone or has lost its counted crew, or the whole stack is destroyed at once.
 */
#include "game/enemies/bosses/BossFiveStages.h"

#include "game/characters/operators/angle/BossCharacter.h"
#include "game/enemies/bosses/BossStage.h"

namespace Logic::Weapon {

void BossFiveStages::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (int i = 0; i < std::ssize(bossStagesList); i++) bossStagesList[i]->InitializeStage(*this, i, projectileControl);
  for (const Ref<BossStage>& stage : bossStagesList)
    if (stage->character) gunners.push_back(stage->character);
  controlEnabled = false;
}

void BossFiveStages::SetCatapultUpgrade(int level) {
  // Level 0 gives 1 here, which activates stages 0 and 1 and counts one gunner, so the base adds a
  // stage but no gunner to the count.
  activeCharactersCount = catapultUpgrade = level + 1;
  activeBossStages.clear();
  for (const Ref<BossStage>& stage : bossStagesList) {
    if (stage->stageIndex > catapultUpgrade) {
      stage->DeactivateStage();
      continue;
    }
    stage->ActivateStage(stage->stageIndex == catapultUpgrade);
    activeBossStages.push_back(stage);
    stage->SetFullHP(catapultUpgrade);
  }
}

BossStage& BossFiveStages::BaseStage() const { return *bossStagesList.at(0); }

void BossFiveStages::StartWeaponAI() {
  for (const Ref<BossStage>& stage : bossStagesList) stage->StartWeaponAi();
  controlEnabled = true;
}

void BossFiveStages::StopWeaponMoving() { BaseStage().StopWeaponMoving(); }

void BossFiveStages::SetCanShootTime() {
  // Upgrade 1 reads entry 0. Outside the table canShootTime keeps its old value.
  if (catapultUpgrade >= 1 && catapultUpgrade <= std::ssize(DelayAfterStartShooting))
    canShootTime = Time::game + DelayAfterStartShooting[catapultUpgrade - 1];
}

void BossFiveStages::StageDestroyed(int stageIndex) {
  auto place = std::ranges::find(activeBossStages, bossStagesList.at(stageIndex));
  // A stage that was inactive or has already been reported is not in the list, so a repeated
  // report changes nothing.
  if (isDestroyed || place == activeBossStages.end()) return;
  if (stageIndex == 0) return TowerTouched();
  // The erase returns the stage that stood above the lost one, or the end if the topmost fell and
  // nothing needs a new joint.
  auto above = activeBossStages.erase(place);
  if (above != activeBossStages.end()) {
    (*above)->RedirectJoint();
    BaseStage().PauseMovement();
  }
  if (activeBossStages.size() == 1) BaseStage().StartKamikadzeCharge(true);
}

void BossFiveStages::BossStabilized() { BaseStage().UnpauseMovement(); }

void BossFiveStages::TowerTouched() {
  // Set before the loop, so that a StageDestroyed arriving meanwhile returns early and does not
  // erase from the list being walked.
  isDestroyed = true;
  for (auto stage = activeBossStages.rbegin(); stage != activeBossStages.rend(); ++stage)
    (*stage)->DestroyMainStage(nullptr);
}

void BossFiveStages::CharacterKilled() {
  if (--activeCharactersCount <= 0) BaseStage().StartKamikadzeCharge(false);
}

}  // namespace Logic::Weapon
