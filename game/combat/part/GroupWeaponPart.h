#pragma once
#include "game/combat/part/SimpleWeaponPart.h"

// A part that hands its hits to its unit.
// Least form: how a splash reaches it.
class GroupWeaponPart : public SimpleWeaponPart {
 public:
  bool isTakeFullSplashDamage = true;
  FIELDS(GroupWeaponPart, SimpleWeaponPart, isTakeFullSplashDamage)
};
