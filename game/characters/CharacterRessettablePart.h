#pragma once
#include "runtime/object/SceneObject.h"

namespace View {
class ObjectDisabler;
}

namespace Logic::Character {

class CharacterBase;

// A loose piece of a stickman, which is back in its place for his next life.
class CharacterRessettablePart : public Component {
  FIELDS(CharacterRessettablePart, Component)

 public:
  void InitResetPart(Ref<Character::CharacterBase> character);
  void ResetPart();

  Ref<Character::CharacterBase> CharacterBase() const { return characterBase; }  // may be nobody
  Ref<View::ObjectDisabler> RelatedDisabler() const { return relatedDisabler; }

 private:
  Vector3 initialPartPosition, initialPartRotation, initialPartScale;
  Ref<Transform> initialPartParent;
  Ref<View::ObjectDisabler> relatedDisabler;
  Ref<Character::CharacterBase> characterBase;
};

}  // namespace Logic::Character
