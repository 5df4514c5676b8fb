#pragma once
#include "game/characters/CharacterPart.h"

// A limb of a stage's gunner. Acid and its like know a boss's crew by it.
class BossCharacterPart : public Logic::Character::CharacterPart {
  FIELDS(BossCharacterPart, Logic::Character::CharacterPart)
};
