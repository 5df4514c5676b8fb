/*
 * Lets one object be both the operator and a part that can be hit and frozen, by answering the
 * part interfaces from the character's own state.
 */
#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"
#include "game/combat/damage/IFreezable.h"
#include "game/combat/part/IUniversalPart.h"
#include "runtime/physics/Body.h"

namespace Logic::Character {

// An operator who is himself the launcher of a module.
class OperatorAsPart : public Simple_catapult_character, public IUniversalPart, public IFreezable {
  FIELDS(OperatorAsPart, Simple_catapult_character)

 public:
  bool IsDestroyed() const override { return isKilled; }
  // Ignored, because isKilled alone decides whether the part counts as destroyed.
  void SetIsDestroyed(bool) override {}
  Ref<::Body> GetRigidbody() const override { return rigidbody2D; }
  Ref<SceneObject> GetSceneObject() const override { return object; }
  // The class name is needed: a plain IsFrozen() would call this override again without end.
  bool IsFrozen() const override { return CharacterBase::IsFrozen(); }
  void SetIsFrozen(bool frozen) override { CharacterBase::SetIsFrozen(frozen); }

 protected:
  // Only handed out here; a derived class has to fill it.
  Ref<::Body> rigidbody2D;
};

}  // namespace Logic::Character
