#pragma once
#include "game/modes/tankworld/garage/clothes/EquippedClothes.h"
#include "runtime/text/Format.h"

// The gunner on the tank. He shares a wardrobe with the castle's stickman, but dresses by himself.
class TankStickman {
 public:
  explicit TankStickman(int uid) : equippedClothes(FormatFixed("TankStickman_{0}_EquippedClothes", uid)) {}

  ::EquippedClothes& EquippedClothes() { return equippedClothes; }

 private:
  ::EquippedClothes equippedClothes;
};
