#pragma once
#include "game/abilities/shields/ShieldBase.h"

// Whom a full shield keeps from harm while it is up: the crew and the special weapons of its side, and the unit itself.
// Two may be up at once; the end of one leaves the other's work to it.
namespace Logic::Shield::Cover {

bool ForCrew(const ShieldBase& shield, GameSide side);
bool ForUnit(const ShieldBase& shield, GameSide side);
bool IsLeft(bool (*covers)(const ShieldBase& shield, GameSide side), GameSide side);

}  // namespace Logic::Shield::Cover
