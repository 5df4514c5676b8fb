#pragma once
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

// On a piece of debris that looks like something else, such as the part that comes off whole.
class WeaponDebrisParticleSpriteReplacer : public Component {
 public:
  Ref<SpriteRenderer> target;
  FIELDS(WeaponDebrisParticleSpriteReplacer, Component, target)

  void ReplaceSprite() {
    if (Ref<SpriteRenderer> own = Get<SpriteRenderer>(); own && target) own->sprite = target->sprite;
  }
};
