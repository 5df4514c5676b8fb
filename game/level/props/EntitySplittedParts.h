#pragma once
#include "game/combat/part/skin/IPart.h"
#include "runtime/object/SceneObject.h"

namespace Pobblex::Entities {

// Least form: finds the parts below it when asked.
class EntityPartsGroup : public Component {
 public:
  FIELDS(EntityPartsGroup, Component)

  std::vector<Ref<Logic::Part::IPart>> Parts() const { return GetAllBelow<Logic::Part::IPart>(); }
};

// Least form: names the intact and the broken look of a thing; it can't be destroyed yet.
class EntitySplittedParts : public Component {
 public:
  Ref<EntityPartsGroup> fullPartsGroup, destroyedPartsGroup;
  FIELDS(EntitySplittedParts, Component, fullPartsGroup, destroyedPartsGroup)
};

}  // namespace Pobblex::Entities
