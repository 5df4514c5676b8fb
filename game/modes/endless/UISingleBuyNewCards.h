#pragma once
#include "game/core/sound/SoundsManager.h"
#include "game/modes/endless/UITicketIndicator.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace UI::SingleMode {

// Least form: flies bought tickets to their counter.
class UISingleBuyNewCards : public AWindowBase {
  FIELDS(UISingleBuyNewCards, AWindowBase)

 public:
  // Gives the tween that will stop the sound.
  static Tween DoFlyEffect(int amount, Ref<UITicketIndicator> indicator, Vector2 startPosition) {
    if (!indicator) return {};
    indicator->StartFlyEffect(amount, startPosition, false);
    SoundsManager::StopSound("GetDonateCoins");
    SoundsManager::PlaySound("GetDonateCoins");
    return CallAfter(2, Clock::Real, [] { SoundsManager::StopSound("GetDonateCoins"); });
  }
};

}  // namespace UI::SingleMode
