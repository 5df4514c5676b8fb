#pragma once
#include "game/combat/reactions/LastingEffectContactsReaction.h"

// A black hole wears down what is near it. It spares the parts, shields and shots of its projectile's side.
class BlackHoleEffectContactsReaction : public HurtingEffectContactsReaction {
  FIELDS(BlackHoleEffectContactsReaction, HurtingEffectContactsReaction)

 public:
  void OnDetectWeaponPart(WeaponPart& part) override;
  void OnDetectProjectile(Logic::Projectile::BaseProjectile& projectile) override;
  void OnDetectCharacterPart(Logic::Character::CharacterPart& part) override;
  void OnDetectShield(Logic::Shield::ShieldBase& shield) override;
  void OnDetectObstaclePart(Logic::Additional::Obstacle::ObstaclePart& part) override;
  void OnDetectPlayerPet(PetWeaponGeneric& pet) override;

 private:
  bool IsShotAt(GameSide side) const { return sourceProjectile && Owner() != side; }
};
