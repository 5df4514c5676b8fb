#pragma once
#include "game/ui/level/windows/AAdvertContinuationPropose.h"

class LevelModeContinuationSettings;

// Offers to go on with a lost day. An advert that is allowed and ready takes the place of the price.
class UILevelModeContinuationPropose : public AAdvertContinuationPropose {
 public:
  FIELDS(UILevelModeContinuationPropose, AAdvertContinuationPropose)

  // Throws std::invalid_argument without settings.
  void Initialize(Ref<LevelModeContinuationSettings> settings, bool allowAd, Action onApply, Action onDiscard);
  void WatchAd() override;

 protected:
  void SetupButtons() override;
  void ReportPurchase(Model::CurrencyType currency, int cost) override;

 private:
  bool allowWatchAd = false;
};
