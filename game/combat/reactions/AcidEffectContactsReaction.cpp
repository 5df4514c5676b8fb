/*
 * Passes acid on to whatever the detector reports, with the duration and damage held for this use.
 * Each handler hands both numbers to its target and keeps nothing itself, so SetDuration and
 * SetDamagePerSecond must come before the contact to count. No handler looks at sides: whom the
 * acid may reach has to be settled by the detector.
 */
#include "game/combat/reactions/AcidEffectContactsReaction.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/dot/DotDamageReceiver.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/ComponentsExtensions.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

void AcidEffectContactsReaction::OnObjectDetected(Collider& collider) {
  // Looks for the receiver by way of the collider's body, and does nothing when there is none.
  if (Ref<AcidDotDamageReceiver> receiver; TryGetComponentAtBody(collider, receiver))
    receiver->SetImposeEffect(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectWeaponPart(WeaponPart& part) {
  // The one target here whose rate depends on its state: a frozen part gets the raised damage,
  // while the others get the plain rate.
  part.SetUnderAcid(DurationTimeRuntime, DamagePerSecondTo(part));
}

void AcidEffectContactsReaction::OnDetectCharacterPart(Logic::Character::CharacterPart& part) {
  part.SetCharacterUnderAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectTowerPart(Logic::Towers::TowerPart& part) {
  part.SetAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart& part) {
  part.SetAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) {
  part.SetUnderAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) {
  part.SetAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}

void AcidEffectContactsReaction::OnDetectPlayerPet(PetWeaponGeneric& pet) {
  pet.SetUnderAcid(DurationTimeRuntime, DamagePerSecondRuntime);
}
