#pragma once
#include "game/combat/reactions/LastingEffectContactsReaction.h"

class MaskController;

// Frost stops what it reaches. The first thing that a detonation freezes gets the mask through which its ice is seen.
class FrozenEffectContactsReaction : public LastingEffectContactsReaction {
 public:
  bool isDivideHealth = false;
  FIELDS(FrozenEffectContactsReaction, LastingEffectContactsReaction, isDivideHealth)

  bool IsDivideHealthRuntime = false;

  void ResetVariables() override;
  void OnProjectileDetonated() override;
  void OnDetectWeaponPart(WeaponPart& touched) override;
  void OnDetectProjectile(Logic::Projectile::BaseProjectile& projectile) override;
  void OnDetectCharacterPart(Logic::Character::CharacterPart& part) override;
  void OnDetectTowerPart(Logic::Towers::TowerPart& part) override;
  void OnDetectTowerWeapon(Logic::Towers::TowerWeaponPart& part) override;
  void OnDetectGroundDefence(Logic::Part::GroundDefencePart& part) override;
  void OnDetectPlayerPet(PetWeaponGeneric& pet) override;

 private:
  Ref<MaskController> TakeMask();  // once a detonation
  float MaskSize() const;

  bool isMaskAttached = false;
  Ref<SceneObject> effectReference;
};
