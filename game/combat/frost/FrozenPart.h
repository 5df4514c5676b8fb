#pragma once
#include "runtime/graphics/DrawList.h"
#include "runtime/object/SceneObject.h"

class SpriteRenderer;

// Least form: ice over a part's sprite, shown in its place within a freeze mask.
class FrozenPart : public Component {
  FIELDS(FrozenPart, Component)

 public:
  static Ref<FrozenPart> GetOrCreate(Transform& forPart, Ref<SpriteRenderer> forRenderer);
  void SetMaskInteraction(MaskInteraction interaction);
  void Releace();

 private:
  Ref<SpriteRenderer> covered;
  MaskInteraction coveredMask = MaskInteraction::None;
};
