#pragma once
#include "runtime/object/Component.h"

class SpriteRenderer;

// The ice on a part of a stickman: the template of the part's name in Prefabs/Frozen/Stickman.
class FrozenCharacterPart : public Component {
  FIELDS(FrozenCharacterPart, Component)

 public:
  // None for a name without a template. Without a sorting layer it follows the part's.
  static Ref<FrozenCharacterPart> GetOrCreate(const std::string& partName, Ref<Transform> partTransform,
                                              Ref<SpriteRenderer> partRenderer, const std::string& sortingLayer,
                                              int sortingOrderAdd);
  void Releace();
};
