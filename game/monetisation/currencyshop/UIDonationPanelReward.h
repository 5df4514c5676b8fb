#pragma once
#include "game/data/records/CurrencyType.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

namespace View::Shop::Donation::New {
// Least form: it has no template yet.
class UIDonationPanelReward : public AAutoOpenWindow {
  FIELDS(UIDonationPanelReward, AAutoOpenWindow)

 public:
  void Setup(Model::CurrencyType, int /*value*/, std::function<void()> /*onComplete*/) {}
};
}  // namespace View::Shop::Donation::New
