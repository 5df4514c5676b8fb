/*
 * Ties an operator to the stage of a boss that he serves. The launcher's range comes from the
 * stage, while his death and his freezing are passed on to it.
 */
#include "game/characters/operators/angle/BossCharacter.h"

#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"

namespace Logic::Character {

void BossCharacter::InitCharacter(BossStage& stage) {
  parentStage = stage;
  AngleOperator::InitCharacter(*stage.bossController);
  // Read after the base call, so that the stage's range replaces one taken from the boss's weapon.
  stage.GetLauncherRotations(minLauncherAngle, maxLauncherAngle);
}

void BossCharacter::CharacteKilled() {
  // The stage hears of his death once, even if StageDestroyed comes after it.
  if (isKilled) return;
  if (parentStage) parentStage->CharacterKilled();
  AngleOperator::CharacteKilled();
}

void BossCharacter::SetFrozen(float duration, bool isSetFrozenMask) {
  AngleOperator::SetFrozen(duration, isSetFrozenMask);
  // Copied after the base call, so that the stage gets the state that resulted, not the one asked
  // for.
  if (parentStage) parentStage->isFrozen = isFrozen;
}

void BossCharacter::SetUnfrozen() {
  AngleOperator::SetUnfrozen();
  if (parentStage) parentStage->isFrozen = isFrozen;
}

}  // namespace Logic::Character
