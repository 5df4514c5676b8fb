#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

// A piece of the uniform that would stick out from under bought clothes: the plumed helmet, the cape.
class HiddenUnderClothes : public Component {
 public:
  Ref<SpriteRenderer> cover;
  FIELDS(HiddenUnderClothes, Component, cover)

  void OnLateFrame() override { Get<SpriteRenderer>()->SetEnabled(!cover->sprite); }
};

}  // namespace Logic::Character
