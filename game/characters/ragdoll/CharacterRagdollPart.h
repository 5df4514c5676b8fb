/*
 * Holds what a limb needs to fall and be put back: its body, the authored state of its colliders
 * and a cache of its transform.
 */
#pragma once
#include "game/characters/ragdoll/AuthoredColliders.h"
#include "game/core/caching/CachedValues.h"
#include "runtime/object/SceneObject.h"

class Body;

namespace Logic::Character::Ragdoll {

// A limb of a CharacterRagdoll.
class CharacterRagdollPart : public Component {
  FIELDS(CharacterRagdollPart, Component)

 public:
  void Init();
  void ActivatePhysics();
  void DeactivatePhysics();
  void ActivateRagdoll();
  // Covers only what Init cached. Colliders and simulation are switched by ActivatePhysics and
  // DeactivatePhysics.
  void Restore() { cache.Restore(); }

 private:
  Ref<Body> body;
  AuthoredColliders colliders;
  CachedValues cache;
};

}  // namespace Logic::Character::Ragdoll
