/*
 * Trades damage between a pet and the enemy parts it touches.
 */
#include "game/combat/contacts/kinds/PetContactsDetector.h"

#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/combat/part/WeaponPart.h"

void PetContactsDetector::Initialize(PetWeaponGeneric& pet) {
  relatedPet = pet;
  damagesData = Get<PetDamagesData>();
  damagesData->Initialize();
  // Comes last, so that an override of ResetData finds the pet and its settings in place.
  ResetData();
}

void PetContactsDetector::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  // Either side being destroyed already ends the exchange for both.
  if (part.IsDestroyed() || !relatedPet || relatedPet->IsDestroyed) return;
  part.PartHit(relatedPet.Get(), damagesData->HitEnemyDamagePerTick, false, false);
  relatedPet->TakeDamage(damagesData->HitSelfDamageForContactEnemyPerTick);
}
