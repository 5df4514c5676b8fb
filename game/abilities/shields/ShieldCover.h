#pragma once
#include "game/abilities/shields/ShieldBase.h"

// Whom a full shield keeps from harm while it is up: the crew and the special weapons of its side, and the unit itself;
// the tower's own also its blocks.
// Two may be up at once; the end of one leaves the other's work to it.
namespace Logic::Shield::Cover {

using Kind = bool(const ShieldBase& shield, GameSide side);
Kind ForCrew, ForUnit, ForTower;
bool IsLeft(Kind* covers, GameSide side);

// A fast shot reaches a shield and what stands right behind it within one step, and either may hear of it first. Lets
// a shield that it touches act before the other does, and tells whether that has ended the threat.
bool StopsFirst(Projectile::BaseProjectile& shot, GameSide side);

}  // namespace Logic::Shield::Cover
