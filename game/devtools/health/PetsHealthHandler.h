/*
 * Shows health numbers over the pets it finds. Each update searches for them afresh and passes the
 * readings on together, so the label pool can hide the numbers of pets that are no longer read.
 */
#pragma once
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/health/HealthLabels.h"
#include "game/devtools/health/IDebugHandler.h"

namespace DebugMode {

// The health of the pets.
class PetsHealthHandler : public Component, public IDebugHandler {
 public:
  // A fourth living pet gets no number until one of the three texts is free.
  static constexpr int maxAmountTexts = 3;

  Color defaultPetsHealthColor{1, 1, 1, 1};
  FIELDS(PetsHealthHandler, Component, defaultPetsHealthColor)

  int FindEmptyTextFieldId() const { return txtPetHealth.FindEmpty(); }
  static Ref<Logic::Weapon::WeaponGeneric> GetWeaponByPart(Ref<WeaponPart> part) {
    return part ? part->WeaponBase() : nullptr;
  }

  void Initialize(Ref<HealthHandler> main) override { txtPetHealth.Make(main, maxAmountTexts, defaultPetsHealthColor); }
  void EnableDebug() override {}
  // An empty list of readings frees and hides the texts.
  void DisableDebug() override { txtPetHealth.Show({}); }
  void UpdateDebug() override {
    std::vector<HealthLabels::Reading> pets;
    for (const auto& pet : FindAll<PetWeaponGeneric>()) pets.push_back({pet, pet->Health()});
    txtPetHealth.Show(pets);
  }

 private:
  HealthLabels txtPetHealth;
};

}  // namespace DebugMode
