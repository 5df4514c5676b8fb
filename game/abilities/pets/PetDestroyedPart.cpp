/*
 * Lets a wrecked pet's pieces come loose and puts them back for its next entry. Initialize records
 * each piece's place under its parent and hides it, and must come first, since ResetPart and
 * Activate restore from that record. The holder passes its calls on to its pieces, whose list must
 * hold no empty entries.
 */
#include "game/abilities/pets/PetDestroyedPart.h"

#include "game/combat/effects/FrozenLook.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"

void PetDestroyedPart::Initialize(int petSortingOrder) {
  initialParticlePosition = transform.LocalPosition();
  initialParticleRotation = transform.LocalRotation();
  initialParticleParent = transform.Parent();
  object.SetActive(false);
  object.SetLayer(Layers::Number("PartLayer 2"));
  SpriteRenderer& look = *Get<SpriteRenderer>();
  look.order = petSortingOrder;
  look.sortingLayer = "Tower";
}

void PetDestroyedPart::ResetPart() {
  isActive = false;
  object.SetActive(false);
  // The parent comes back first, because the recorded position and rotation are relative to it.
  transform.SetParent(initialParticleParent);
  transform.SetLocalPosition(initialParticlePosition);
  transform.SetLocalRotation(initialParticleRotation);
  transform.SetLocalScale({1, 1, 1});
  FrozenLook::RemoveFrom(object);
  View::ObjectDisabler::Of(object)->DisableClearing();
}

void PetDestroyedPart::Activate() {
  // A second call must not snap a piece that is already loose back to its place.
  if (isActive) return;
  ResetPart();
  isActive = true;
  transform.SetParent(nullptr);
  object.SetActive(true);
  // The random delay keeps the pieces from starting to clear all at the same moment.
  addObjectDisablerTween = CallAfter(Random::Shared().Range(0.3f, 1.0f), Clock::Real, this,
                                     [this] { View::ObjectDisabler::Of(object)->EnableClearing(-1); });
}

void PetDestroyedPart::SetPartFrozen() {
  if (object.IsActive()) FrozenLook::AddTo(object);
}

void PetDestroyedPartsHolder::Initialize(int petSortingOrder) {
  for (const Ref<PetDestroyedPart>& piece : parts) piece->Initialize(petSortingOrder);
}

void PetDestroyedPartsHolder::ResetParts() {
  for (const Ref<PetDestroyedPart>& piece : parts) piece->ResetPart();
}

void PetDestroyedPartsHolder::ActivateAllParts() {
  for (const Ref<PetDestroyedPart>& piece : parts) piece->Activate();
}
