#include "game/abilities/boosters/campaign/BonusLevelProjectilesCountBooster.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Boosters::Implementations {

std::unique_ptr<IBoosterSettings> BonusLevelProjectilesCountBooster::Settings() const {
  return Figures({Gain(defaultAlotProjectilesCountMultiplier), Gain(additionalSlotsProjectilesCountMultiplier)});
}

void BonusLevelProjectilesCountBooster::Activate() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (InitController::instance->levelType != LevelType::Bonus || !info || !info->levelLogic) return;
  slots = info->levelLogic->projectileControl;
  if (slots)
    slots->BonusLevelProjectilesSlotCountInitialized.Add(this, &BonusLevelProjectilesCountBooster::MultiplyShots);
}

void BonusLevelProjectilesCountBooster::MultiplyShots() {
  slots->BonusLevelProjectilesSlotCountInitialized.Remove(this, &BonusLevelProjectilesCountBooster::MultiplyShots);
  slots->OverrideProjectilesCountFotBonusLevel(
      static_cast<int>(defaultAlotProjectilesCountMultiplier * slots->DefaultSlotCount),
      static_cast<int>(additionalSlotsProjectilesCountMultiplier * slots->FirstSlotCount),
      static_cast<int>(additionalSlotsProjectilesCountMultiplier * slots->SecondSlotCount));
}

}  // namespace Logic::Boosters::Implementations
