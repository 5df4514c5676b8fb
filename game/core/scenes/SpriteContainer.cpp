/*
 * Serves sprites from the atlas when one is set, otherwise from the list; lookup and count must
 * choose alike.
 */
#include "game/core/scenes/SpriteContainer.h"

#include "runtime/graphics/Sprite.h"

Ref<Sprite> SpriteContainer::operator[](int index) const {
  if (atlas) return atlas[index];
  return index >= 0 && index < Count() ? array[static_cast<size_t>(index)] : nullptr;
}

int SpriteContainer::Count() const { return atlas ? atlas.Count() : static_cast<int>(array.size()); }
