/*
 * Chooses the targets of acid by overriding their handlers; a kind without an override, such as a
 * projectile, meets the empty one of the base.
 */
#pragma once
#include "game/combat/reactions/LastingEffectContactsReaction.h"

// Acid eats all but shields.
class AcidEffectContactsReaction : public HurtingEffectContactsReaction {
  FIELDS(AcidEffectContactsReaction, HurtingEffectContactsReaction)

 public:
  // Gets the bare collider, so a thing with no handler of its own can still take acid through a
  // receiver.
  void OnObjectDetected(Collider& collider) override;
  void OnDetectWeaponPart(WeaponPart& part) override;
  void OnDetectCharacterPart(Logic::Character::CharacterPart& part) override;
  void OnDetectTowerPart(Logic::Towers::TowerPart& part) override;
  void OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart& part) override;
  void OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) override;
  void OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) override;
  void OnDetectPlayerPet(PetWeaponGeneric& pet) override;
};
