#pragma once
#include "runtime/object/Component.h"

namespace Logic::Character {
class CharacterBase;
}

// What a whole set of armour does for its wearer.
// A stickman's armour logic adds it to him, and sets its figures at each of his resets.
class ArmourModuleBase : public Component {
  FIELDS(ArmourModuleBase, Component)

 public:
  float radius = 0, recharge = 0;
  int clotheIndex = 0;
  Ref<Logic::Character::CharacterBase> characterBase;

  bool IsCharacterFrozen() const;  // his armour rests then

 protected:
  bool isFrozen = false;  // it has taken the look of frost
  bool isRecharge = false;
};
