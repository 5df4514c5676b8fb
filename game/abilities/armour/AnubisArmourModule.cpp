/*
 * Cuts the player's gold while the first of his characters has this armour active; without a level
 * or such a character the gold stays as it is.
 */
#include "game/abilities/armour/AnubisArmourModule.h"

#include "game/characters/CharacterBase.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/tuning/GameConsts.h"

int AnubisArmourModule::GoldForPlayer(int gold) {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (!level || level->playerCharacters.empty() || !level->playerCharacters.front()) return gold;
  if (!dynamic_cast<AnubisArmourModule*>(level->playerCharacters.front()->ArmourLogic().ActiveArmour.Get()))
    return gold;
  // Rounds down, so with a multiplier below 1 a single coin becomes 0.
  return static_cast<int>(std::floor(static_cast<float>(gold) * GameConsts::anubisArmourMoneyMultiplier));
}
