/*
 * Passes each operation on to all limbs below this object. Init has to come first, since until
 * then the list is empty and the other calls do nothing.
 */
#pragma once
#include "game/characters/ragdoll/CharacterRagdollPart.h"

namespace Logic::Character::Ragdoll {

// Lets a stickman who serves no unit fall, and sets him up again.
class CharacterRagdoll : public Component {
  FIELDS(CharacterRagdoll, Component)

 public:
  void Init() {
    // Limbs that are inactive now are found too, as a later Restore may have to set their state.
    parts = GetAllBelow<CharacterRagdollPart>(Inactive::Include);
    Each(&CharacterRagdollPart::Init);
  }
  void ActivateRagdoll() { Each(&CharacterRagdollPart::ActivateRagdoll); }
  void ActivatePhysics() { Each(&CharacterRagdollPart::ActivatePhysics); }
  void DeactivatePhysics() { Each(&CharacterRagdollPart::DeactivatePhysics); }
  void Restore() { Each(&CharacterRagdollPart::Restore); }
  const std::vector<Ref<CharacterRagdollPart>>& Parts() const { return parts; }

 private:
  // Takes a pointer to a method of the limb, so a new operation for all limbs needs just one more
  // line above.
  void Each(void (CharacterRagdollPart::*operation)()) {
    for (const Ref<CharacterRagdollPart>& part : parts) (*part.*operation)();
  }

  std::vector<Ref<CharacterRagdollPart>> parts;
};

}  // namespace Logic::Character::Ragdoll
