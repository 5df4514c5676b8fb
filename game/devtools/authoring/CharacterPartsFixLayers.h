#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Numbers the sprites of a stickman in the order in which they are drawn.
class CharacterPartsFixLayers : public Component {
 public:
  int startIndex = -3990;
  std::vector<Ref<SpriteRenderer>> partsArray;
  FIELDS(CharacterPartsFixLayers, Component, startIndex, partsArray)

  void FixIT() {
    for (int i = 0; i < std::ssize(partsArray); i++) partsArray[i]->order = startIndex + i;
  }
  OPERATIONS(Component, FixIT)
};
