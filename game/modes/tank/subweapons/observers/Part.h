#pragma once
#include "game/combat/part/skin/IPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

namespace AutomaticWeapons {

// A piece of a sub-weapon that is only seen, never hit.
class Part : public Component, public Logic::Part::ISpriteRendererPart {
 public:
  int id = 0;
  FIELDS(Part, Component, id)

  std::string PartName() const override { return Name(); }
  Ref<SceneObject> GO() const override { return object; }
  Ref<::SpriteRenderer> SpriteRenderer() const override { return Get<::SpriteRenderer>(); }
};

}  // namespace AutomaticWeapons
