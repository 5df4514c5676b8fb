#pragma once
#include "game/ui/level/windows/AAdvertContinuationPropose.h"

class EndlessModeContinuerSettings;

namespace UI::SingleMode {
// Offers to go on with a lost run: for a price, or for an advert and a share of the run's gold.
class UIEndlessModeContinuationPropose : public AAdvertContinuationPropose {
 public:
  Ref<Text> priceAd;
  FIELDS(UIEndlessModeContinuationPropose, AAdvertContinuationPropose, priceAd)

  // Throws std::invalid_argument without settings.
  void Initialize(Ref<EndlessModeContinuerSettings> terms, Action onApply, Action onDiscard);
  void WatchAd() override;

 protected:
  void SetupButtons() override;
  void ReportPurchase(Model::CurrencyType, int) override { ReportResult("Gems"); }
  void ReportRefusal() override { ReportResult("Discard"); }
  void InternalBackgroundBack() override {}

 private:
  void PayForAd(int gold);
  static void ReportResult(const std::string& result);

  Ref<EndlessModeContinuerSettings> settings;
};
}  // namespace UI::SingleMode
