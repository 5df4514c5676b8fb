/*
 * Shows a number that drops by one each real second.
 */
#include "game/monetisation/promo/paid/UITimer.h"

#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

namespace UI::Iap::Promotions {
void UITimer::StartTimer(float duration) {
  remainingLifetime = duration;
  // Stopped first, or two routines would both lower remainingLifetime and the count would run
  // twice as fast.
  counting.Stop();
  if (object.IsActive()) counting = StartRoutine(Count());
}

Routine UITimer::Count() {
  while (true) {
    timeLabel->text = FormatNumber(remainingLifetime);
    remainingLifetime--;
    co_await RealSeconds(1);
  }
}
}  // namespace UI::Iap::Promotions
