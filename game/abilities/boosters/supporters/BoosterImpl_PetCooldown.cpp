/*
 * Puts a reload factor, drawn from a range, on the pet's weapon under the booster's id and takes
 * it off by the same id on disposal.
 */
#include "game/abilities/boosters/supporters/BoosterImpl_PetCooldown.h"

#include "game/abilities/pets/PetWeaponController.h"
#include "game/abilities/pets/PetWeaponGeneric.h"

namespace Logic::Boosters::Implementations::Model {

void BoosterImpl_PetCooldown::Activate() {
  // A missing pet or a destroyed weapon raises Skipped, so listeners to Activated stay quiet.
  if (!pet || pet->weaponGeneric->IsDestroyed) return Skipped();
  pet->weaponGeneric->CooldownMultipliers()->Set(id, CooldownScaler.Random());
  ShowEffectUnder(Effect, pet->weaponGeneric->EffectsParent());
  Activated();
}

void BoosterImpl_PetCooldown::Dispose() {
  if (pet && pet->weaponGeneric) pet->weaponGeneric->CooldownMultipliers()->Remove(id);
  // From here on, Activate can only skip.
  pet = nullptr;
}

}  // namespace Logic::Boosters::Implementations::Model
