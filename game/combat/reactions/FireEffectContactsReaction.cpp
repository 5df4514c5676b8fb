/*
 * Sets fire to what the detector reports, using the duration and damage held for this use. Sides
 * are not compared here, so anything reported burns, friend or foe.
 */
#include "game/combat/reactions/FireEffectContactsReaction.h"

#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/dot/DotDamageReceiver.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/ComponentsExtensions.h"
#include "game/level/obstacles/ObstaclePart.h"

void FireEffectContactsReaction::OnObjectDetected(Collider& collider) {
  // Covers objects that burn through a receiver of their own, found by way of the collider's body.
  if (Ref<FireDotDamageReceiver> receiver; TryGetComponentAtBody(collider, receiver))
    receiver->SetImposeEffect(DurationTimeRuntime, DamagePerSecondRuntime);
}

void FireEffectContactsReaction::OnDetectWeaponPart(WeaponPart& part) {
  // Only weapon parts go through DamagePerSecondTo, which raises the damage while they are frozen.
  part.SetOnFire(DurationTimeRuntime, DamagePerSecondTo(part));
}

void FireEffectContactsReaction::OnDetectCharacterPart(Logic::Character::CharacterPart& part) {
  part.SetCharacterOnFire(DurationTimeRuntime, DamagePerSecondRuntime);
}

void FireEffectContactsReaction::OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) {
  part.SetOnFire(DurationTimeRuntime, DamagePerSecondRuntime);
}

void FireEffectContactsReaction::OnDetectPlayerPet(PetWeaponGeneric& pet) {
  pet.SetOnFire(DurationTimeRuntime, DamagePerSecondRuntime);
}
