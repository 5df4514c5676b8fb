#include "game/devtools/health/EnemyHealthHandler.h"

#include "game/combat/controller/EnemyWeaponController.h"

namespace DebugMode {

void EnemyHealthHandler::Initialize(Ref<HealthHandler> main) {
  txtWeaponPartHealth.Make(main, maxAmountTexts, defaultWeaponPartHealthColor);
  txtCharacterHealth.Make(main, maxCharactersAmount, defaultCharacterHealthColor);
}

void EnemyHealthHandler::DisableDebug() {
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
  txtWeaponPartHealth.Show(parts);
  txtCharacterHealth.Show(crews);
}

}  // namespace DebugMode
