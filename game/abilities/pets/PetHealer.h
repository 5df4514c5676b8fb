/*
 * Declares a flying pet that heals instead of shooting. Its strength is set by lists with one
 * entry per upgrade, and a single routine handle ties the treatment to the pet's life, so that
 * freezing or destruction can end it.
 */
#pragma once
#include "game/abilities/pets/PetFlyWeaponGeneric.h"
#include "game/core/sound/SoundName.h"

class ParticleEmitControl;
class PlayerWeaponController;
namespace Logic::Towers {
class Tower;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

// It brings back what has fallen of the player's tower and weapon, and mends what still stands.
class PetHealer : public PetFlyWeaponGeneric {
 public:
  // This list and the three after it are read with at(controller->upgradeId), so each needs an
  // entry for every upgrade, counted from 0.
  std::vector<int> amountReviveTowerPartsPerUpgrade{1, 2, 3, 4, 5};
  std::vector<int> amountRevivePlayerWeaponPartsPerUpgrade{1, 2, 3, 4, 5};
  // Whole seconds, and so the number of healing steps: upgrade 0 heals five times by 1 percent,
  // upgrade 2 three times by 3 percent.
  std::vector<int> healingDuartionPerUpgrade{5, 4, 3, 2, 1};
  std::vector<float> healingPercentFromMaxHPPerUpgradePerSecond{1, 2, 3, 4, 5};
  float defaultPercentOfHealthForRevivedTowerParts = 0.1f;         // of 100
  // It is multiplied by 100 when passed on, so 0.1 becomes 10.
  float defaultPercentOfHealthForRevivedPlayerWeaponParts = 0.1f;  // of 1
  Ref<Animator> animator;
  std::string animatorTreatmentTrigger = "treatment";
  std::vector<Ref<ParticleEmitControl>> healParticles;
  SoundName healSoundName{"Pet_Medic_Healing"};
  float healSoundVolume = 1;
  FIELDS(PetHealer, PetFlyWeaponGeneric, amountReviveTowerPartsPerUpgrade, amountRevivePlayerWeaponPartsPerUpgrade,
         healingDuartionPerUpgrade, healingPercentFromMaxHPPerUpgradePerSecond,
         defaultPercentOfHealthForRevivedTowerParts, defaultPercentOfHealthForRevivedPlayerWeaponParts, animator,
         animatorTreatmentTrigger, healParticles, healSoundName, healSoundVolume)

  void InitializeWeapon(PetWeaponController& holder) override;
  void OnPetDestroyed() override;
  void OnDisabled() override;
  // Reads the player's state without changing it; with no player it warns and answers false.
  bool IsNeedPlayerHeal() const;

 protected:
  void OnWeaponRecharged() override;
  void OnPetFrozen(float duration) override;
  void OnPetUnfrozen() override;

 private:
  Routine HealRoutine();
  void ReviveDestroyedTowerParts(Logic::Towers::Tower& tower) const;
  void ReviveDestroyedPlayerWeaponParts(Logic::Weapon::WeaponGeneric& weapon) const;
  void HealForOneSecond() const;
  static void HealPlayerWeapon(PlayerWeaponController& player, float percent);
  void EnableHealParticles();
  void DisableHealParticles();
  void BreakOff();

  // Kept so that BreakOff can stop a treatment halfway.
  RoutineHandle healRoutine;
};
