#pragma once
#include "game/ui/level/windows/AContinuationPropose.h"

namespace Logic::Global::GameMode::TankMode {
class ITankModeContinueSettings;
}

// Offers a new tank near the place where the last one fell.
class UITankModeContinuationPropose : public AContinuationPropose {
  FIELDS(UITankModeContinuationPropose, AContinuationPropose)

 public:
  // Throws std::invalid_argument without settings.
  void Initialize(const Logic::Global::GameMode::TankMode::ITankModeContinueSettings* settings, Action onApply,
                  Action onDiscard);

  void OnCreated() override;

 protected:
  void ReportPurchase(Model::CurrencyType currency, int cost) override;
};
