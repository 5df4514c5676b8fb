#pragma once
#include "runtime/object/Component.h"

namespace Logic::Character {
class CharacterBase;
}

// What a whole set of armour does for its wearer.
// Least form: it keeps what the suit tells it.
class ArmourModuleBase : public Component {
  FIELDS(ArmourModuleBase, Component)

 public:
  float radius = 0, recharge = 0;
  int clotheIndex = 0;
  Ref<Logic::Character::CharacterBase> characterBase;
};
