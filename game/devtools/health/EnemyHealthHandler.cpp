/*
 * Shows health numbers over the enemies' parts and over their crews, from two separate pools of
 * labels. Initialize fills the pools, and each UpdateDebug searches for enemies, gathers fresh
 * readings and hands them over. No enemy is remembered here between updates, so those that come or
 * go need no registration.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/health/HealthLabels.h"
#include "game/devtools/health/IDebugHandler.h"

namespace DebugMode {

// The health of the enemies' parts and crews.
class EnemyHealthHandler : public Component, public IDebugHandler {
 public:
  // With 70 active parts that have health left, 60 get a number and ten wait for a free text.
  static constexpr int maxAmountTexts = 60, maxCharactersAmount = 15;

  Color defaultWeaponPartHealthColor{1, 1, 1, 1}, defaultCharacterHealthColor{0, 0.76f, 1, 1};
  FIELDS(EnemyHealthHandler, Component, defaultWeaponPartHealthColor, defaultCharacterHealthColor)

  int FindEmptyTextFieldId() const { return txtWeaponPartHealth.FindEmpty(); }
  int FindEmptyCharacterTextFieldId() const { return txtCharacterHealth.FindEmpty(); }
  // False for null, because IndexOf gives -1 for it.
  bool IsCharacterAlreadyRelated(Ref<Logic::Character::CharacterBase> character) const {
    return txtCharacterHealth.IndexOf(character) >= 0;
  }
  static Ref<Logic::Weapon::WeaponGeneric> GetWeaponByPart(Ref<WeaponPart> part) {
    return part ? part->WeaponBase() : nullptr;
  }

  void Initialize(Ref<HealthHandler> main) override;
  void EnableDebug() override {}
  void DisableDebug() override;
  void UpdateDebug() override;

 private:
  HealthLabels txtWeaponPartHealth, txtCharacterHealth;
};

void EnemyHealthHandler::Initialize(Ref<HealthHandler> main) {
  txtWeaponPartHealth.Make(main, maxAmountTexts, defaultWeaponPartHealthColor);
  txtCharacterHealth.Make(main, maxCharactersAmount, defaultCharacterHealthColor);
}

void EnemyHealthHandler::DisableDebug() {
  // With no readings, no label's owner is found among them, so the texts are released and hidden.
  txtWeaponPartHealth.Show({});
  txtCharacterHealth.Show({});
}

void EnemyHealthHandler::UpdateDebug() {
  std::vector<HealthLabels::Reading> parts, crews;
  for (const auto& enemy : FindAll<EnemyWeaponController>()) {
    for (const auto& part : enemy->GetAllBelow<WeaponPart>()) parts.push_back({part, part->GetHealth()});
    for (const auto& man : enemy->GetAllBelow<Logic::Character::CharacterBase>())
      crews.push_back({man, man->GetHealth()});
  }
  // Called even when the lists are empty, since that is what clears the numbers of enemies that
  // are gone.
  txtWeaponPartHealth.Show(parts);
  txtCharacterHealth.Show(crews);
}

}  // namespace DebugMode
