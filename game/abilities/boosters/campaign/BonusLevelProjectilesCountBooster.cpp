/*
 * Raises the number of shots in the three slots of a bonus level. Activate changes no count
 * itself: it subscribes to the event that says the counts are ready, and MultiplyShots then
 * overrides them. The booster must therefore be activated before that event is raised.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"

namespace Logic::Boosters::Implementations {

// More shots in each slot of a bonus level.
class BonusLevelProjectilesCountBooster : public ABooster {
 public:
  float defaultAlotProjectilesCountMultiplier = 2;
  // One factor serves both the first and the second additional slot.
  float additionalSlotsProjectilesCountMultiplier = 2;
  FIELDS(BonusLevelProjectilesCountBooster, ABooster, defaultAlotProjectilesCountMultiplier,
         additionalSlotsProjectilesCountMultiplier)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override {}

 private:
  void MultiplyShots();

  Ref<Global::LevelProjectileControll> slots;
};

std::unique_ptr<IBoosterSettings> BonusLevelProjectilesCountBooster::Settings() const {
  return Figures({Gain(defaultAlotProjectilesCountMultiplier), Gain(additionalSlotsProjectilesCountMultiplier)});
}

void BonusLevelProjectilesCountBooster::Activate() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  // On other level types nothing is subscribed, so the booster has no effect there.
  if (InitController::instance->levelType != LevelType::Bonus || !info || !info->levelLogic) return;
  slots = info->levelLogic->projectileControl;
  if (slots)
    slots->BonusLevelProjectilesSlotCountInitialized.Add(this, &BonusLevelProjectilesCountBooster::MultiplyShots);
}

void BonusLevelProjectilesCountBooster::MultiplyShots() {
  // Unsubscribing first makes one activation multiply the counts once, even if the event is raised
  // again.
  slots->BonusLevelProjectilesSlotCountInitialized.Remove(this, &BonusLevelProjectilesCountBooster::MultiplyShots);
  // The casts drop the fraction: a factor of 1.5 on 5 shots gives 7.5, which becomes 7.
  slots->OverrideProjectilesCountFotBonusLevel(
      static_cast<int>(defaultAlotProjectilesCountMultiplier * slots->DefaultSlotCount),
      static_cast<int>(additionalSlotsProjectilesCountMultiplier * slots->FirstSlotCount),
      static_cast<int>(additionalSlotsProjectilesCountMultiplier * slots->SecondSlotCount));
}

}  // namespace Logic::Boosters::Implementations
