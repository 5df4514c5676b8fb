#pragma once
#include "game/ui/level/windows/AContinuationPropose.h"

class EndlessModeContinuerSettings;

namespace UI::SingleMode {
// Offers to go on with a lost run: for a price, or for an advert and a share of the run's gold.
class UIEndlessModeContinuationPropose : public AContinuationPropose {
 public:
  Ref<Button> applyByAd;
  Ref<Text> priceAd;
  FIELDS(UIEndlessModeContinuationPropose, AContinuationPropose, applyByAd, priceAd)

  // Throws std::invalid_argument without settings.
  void Initialize(Ref<EndlessModeContinuerSettings> terms, Action onApply, Action onDiscard);
  void WatchAd();

  void OnCreated() override;

 protected:
  void SetupButtons() override;
  void ReportPurchase(Model::CurrencyType, int) override { ReportResult("Gems"); }
  void ReportRefusal() override { ReportResult("Discard"); }
  void InternalBack() override;
  void InternalBackgroundBack() override {}

 private:
  void RewarderAdLoadedHandler() { SetupButtons(); }
  void PayForAd(int gold);
  static void ReportResult(const std::string& result);

  Ref<EndlessModeContinuerSettings> settings;
  bool isWatching = false;
};
}  // namespace UI::SingleMode
