#pragma once
#include "game/ui/level/windows/AContinuationPropose.h"

class LevelModeContinuationSettings;

// Offers to go on with a lost day. An advert that is allowed and ready takes the place of the price.
class UILevelModeContinuationPropose : public AContinuationPropose {
 public:
  Ref<Button> applyByAd;
  FIELDS(UILevelModeContinuationPropose, AContinuationPropose, applyByAd)

  // Throws std::invalid_argument without settings.
  void Initialize(Ref<LevelModeContinuationSettings> settings, bool allowAd, Action onApply, Action onDiscard);
  void WatchAd();

  void OnCreated() override;

 protected:
  void SetupButtons() override;
  void ReportPurchase(Model::CurrencyType currency, int cost) override;
  void InternalBack() override;

 private:
  void RewarderAdLoadedHandler() { SetupButtons(); }

  bool allowWatchAd = false;
  bool isWatching = false;
};
