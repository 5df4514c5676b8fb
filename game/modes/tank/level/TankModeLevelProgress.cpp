/*
 * Measures how far the tank has come along the level, by the x of its weapon's first part.
 */
#include "game/modes/tank/level/TankModeLevelProgress.h"

#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/TankModeLevelLogic.h"

float TankModeLevelProgress::CurrentProgress01() const {
  auto weapon = TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->PlayerWeapon() : nullptr;
  // Also guards the division below against a level without length.
  if (!weapon || levelLength == 0) return 0;
  // With a start at 10 and a length of 200, x = 60 gives 0.25, or 25 percent.
  return (weapon->weaponParts.at(0)->transform.Position().x - spawnPositionX) / levelLength;
}

int TankModeLevelProgress::CurrentPercentProgress() const { return RoundToInt(CurrentProgress01() * 100); }
