#pragma once
#include "game/combat/reactions/LastingEffectContactsReaction.h"

// Fire takes hold of units, stickmen, obstacles and pets; never of the tower.
class FireEffectContactsReaction : public HurtingEffectContactsReaction {
  FIELDS(FireEffectContactsReaction, HurtingEffectContactsReaction)

 public:
  void OnObjectDetected(Collider& collider) override;
  void OnDetectWeaponPart(WeaponPart& part) override;
  void OnDetectCharacterPart(Logic::Character::CharacterPart& part) override;
  void OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) override;
  void OnDetectPlayerPet(PetWeaponGeneric& pet) override;
};
