#pragma once
#include "game/combat/part/skin/IPart.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

namespace Pobblex::Entities {

// A thing that can be broken once.
class Entity : public Component {
  FIELDS(Entity, Component)

 public:
  Event<> OnEntityDestroyed;

  bool IsDestroyed() const { return isDestroyed; }
  void DestroyEntity() {
    if (!std::exchange(isDestroyed, true)) OnEntityDestroyed();
  }

 private:
  bool isDestroyed = false;
};

// The parts of one look of a thing.
class EntityPartsGroup : public Component {
  FIELDS(EntityPartsGroup, Component)

 public:
  void Initialize() { parts = GetAllBelow<Logic::Part::IPart>(Inactive::Include); }
  const std::vector<Ref<Logic::Part::IPart>>& Parts() const { return parts; }

 private:
  std::vector<Ref<Logic::Part::IPart>> parts;
};

// An entity with an intact and a broken look.
class EntitySplittedParts : public Entity {
 public:
  Ref<EntityPartsGroup> fullPartsGroup, destroyedPartsGroup;
  FIELDS(EntitySplittedParts, Entity, fullPartsGroup, destroyedPartsGroup)

  void OnCreated() override {
    fullPartsGroup->Initialize();
    destroyedPartsGroup->Initialize();
  }
};

}  // namespace Pobblex::Entities
