/*
 * Tells armour modules whether their wearer is frozen; without a wearer the answer is no.
 */
#include "game/abilities/armour/ArmourModuleBase.h"

#include "game/characters/CharacterBase.h"

bool ArmourModuleBase::IsCharacterFrozen() const { return characterBase && characterBase->IsFrozen(); }
