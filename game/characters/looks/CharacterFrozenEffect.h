#pragma once
#include "runtime/object/Component.h"

class FrozenCharacterPart;

namespace Logic::Character {

// Ice over every sprite of a stickman who serves no unit.
class CharacterFrozenEffect : public Component {
  FIELDS(CharacterFrozenEffect, Component)

 public:
  void Init();
  void Freeze();
  void Unfreeze() { ShowIce(false); }

 private:
  void ShowIce(bool on);

  std::vector<Ref<FrozenCharacterPart>> frozenParts;
  bool isInitialized = false;
};

}  // namespace Logic::Character
