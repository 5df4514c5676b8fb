#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Tween.h"

class Button;
class Text;

namespace UI::Windows {

// A window that shows an amount of gold, and closes by sending it to the counter. Whoever opens it pays.
class AGoldPayoutWindow : public AAutoOpenWindow {
 public:
  Ref<Text> receivedRewardPresenter;
  Ref<Button> close;
  float receiveDuration = 1;
  FIELDS(AGoldPayoutWindow, AAutoOpenWindow, receivedRewardPresenter, close, receiveDuration)

 protected:
  Tween Count(int from, int to);
  void SetBlocked(bool blocked);
  bool TakesInput();  // the back key passes the blocker, so its handlers ask
  void PayOut(int amount, Ref<Transform> from, bool useAutorefreshDisablerStack);

  bool isInitialized = false;
};

}  // namespace UI::Windows
