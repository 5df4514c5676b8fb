/*
 * Hands a number of free continues over to a holder that is copied from a template and started on
 * its own. The booster itself keeps nothing to undo, which is why its teardown is empty.
 */
#include "game/abilities/boosters/extralife/BoosterExtraLifeHolder.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"

namespace Logic::Boosters::Implementations {

// Free continues in the endless mode. They are kept by a holder, and so outlast the booster.
class BoosterExtraLife : public ABooster {
 public:
  Ref<BoosterExtraLifeHolder> adapterTemplate;
  int continuationCount = 1;
  PlaySoundSettings fxSound;
  FIELDS(BoosterExtraLife, ABooster, adapterTemplate, continuationCount, fxSound)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  void Activate() override;

 protected:
  void Teardown() override {}
};

std::unique_ptr<IBoosterSettings> BoosterExtraLife::Settings() const {
  return Figures({std::to_string(continuationCount)});
}

void BoosterExtraLife::Activate() {
  Ref<BoosterExtraLifeHolder> holder = Copy(adapterTemplate);
  // The count has to be in place before the holder's Activate, which builds its logic from it.
  holder->continuationCount = continuationCount;
  holder->Activate();
  PlayActivationSound();
  // Hosted by the holder, so the sound does not depend on the booster still being there after half
  // a second.
  PlayLater(holder, fxSound, 0.5f);
}

}  // namespace Logic::Boosters::Implementations
