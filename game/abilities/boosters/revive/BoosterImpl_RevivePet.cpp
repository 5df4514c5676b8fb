/*
 * Sets up healing for a single pet by filling in where each effect appears. A heal effect hangs on
 * the pet at its origin, so it follows the pet.
 */
#include "game/abilities/boosters/revive/BoosterImpl_RevivePet.h"

#include "game/abilities/boosters/IAlive.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/core/math/BoundingBox.h"

namespace Logic::Boosters::Implementations::Model {

BoosterImpl_RevivePet::BoosterImpl_RevivePet(Ref<PetWeaponGeneric> pet) : BoosterImpl_HealAlive({Ref<IAlive>(pet)}) {
  HealType = HealTypes::HealIfRevived;
  Healed.Add(pet, [pet](HealEventArgs& args) {
    args.EffectParent = pet->EffectsParent();
    args.EffectLocalPosition = {};
  });
  // An area 20 wide puts the effect at its bottom centre; one 21 wide uses the place of the last
  // death.
  Revived.Add(pet, [pet](HealEventArgs& args) {
    BoundingBox area = pet->DeathArea();
    args.EffectLocalPosition = area.Size().x <= 20 ? area.CenterBot() : pet->LastDeathPosition;
  });
}

}  // namespace Logic::Boosters::Implementations::Model
