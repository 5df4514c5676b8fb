#pragma once
#include "runtime/object/Component.h"

namespace Logic::Character {
class CharacterLinker;
}

// Dresses a stickman in the sprites of a drawing.
class ChangeCharacterSpritesInEditor : public Component {
 public:
  std::string atlasPath;
  Ref<Logic::Character::CharacterLinker> linker;
  FIELDS(ChangeCharacterSpritesInEditor, Component, atlasPath, linker)

  void ReplaceSprites();
  OPERATIONS(Component, ReplaceSprites)
};
