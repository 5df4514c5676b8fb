#pragma once
#include "game/combat/part/skin/IWeaponPartSpriteProvider.h"

// What the providers of tank mode share: a part and its debris wear what the provider finds for them.
class TankSpriteProvider : public Logic::Part::IWeaponPartSpriteProvider {
 public:
  using NamedPart = Logic::Part::IWeaponPartSpriteIndexProvider;

  bool TrySetSpriteTo(WeaponPart& part) override;
};
