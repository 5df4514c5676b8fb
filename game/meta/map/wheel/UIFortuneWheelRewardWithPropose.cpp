/*
 * Shows one prize and gives it out once, through one of two callbacks handed over in SetData. The
 * simple button takes the prize at once, while the premium button only opens the proposal, and the
 * multiplied prize follows when premiumStateChanged fires. Both ways share rewardSelected, so
 * whichever comes first shuts out the other.
 */
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/wheel/FortuneWheelPremium.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"
#include "runtime/time/Tween.h"

struct GamePrizeRewardItem;

namespace UI::FortuneWheelWindow {

// Lets the player take a prize of the wheel as it is, or multiplied by the premium wheel.
class UIFortuneWheelRewardWithPropose : public AAutoOpenWindow {
 public:
  using Taken = std::function<void(Ref<Transform> button)>;

  Ref<Button> takeSimpleButton, takePremiumButton;
  Ref<Text> simpleCountText, bonusCountText;
  std::vector<Ref<Image>> itemImages;
  FIELDS(UIFortuneWheelRewardWithPropose, AAutoOpenWindow, takeSimpleButton, takePremiumButton, simpleCountText,
         bonusCountText, itemImages)

  void SetData(const GamePrizeRewardItem& prize, int multiplier, Taken simpleTaken, Taken premiumTaken);

  void OnCreated() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override {}

 private:
  void TakeSimple();
  void ProposePremium();
  void OnPremiumStateChanged(bool);

  bool rewardSelected = false;
  Taken simpleCallback, premiumCallback;
};

void UIFortuneWheelRewardWithPropose::OnCreated() {
  AAutoOpenWindow::OnCreated();
  takeSimpleButton->clicked.Add(this, &Self::TakeSimple);
  takePremiumButton->clicked.Add(this, &Self::ProposePremium);
  FortuneWheelPremium::premiumStateChanged.Add(this, &Self::OnPremiumStateChanged);
}

void UIFortuneWheelRewardWithPropose::OnDestroyed() {
  // The event does not belong to this window and outlasts it, so what OnCreated added is taken off
  // here.
  FortuneWheelPremium::premiumStateChanged.Remove(this, &Self::OnPremiumStateChanged);
  AAutoOpenWindow::OnDestroyed();
}

void UIFortuneWheelRewardWithPropose::SetData(const GamePrizeRewardItem& prize, int multiplier, Taken simpleTaken,
                                              Taken premiumTaken) {
  for (const Ref<Image>& image : itemImages) image->sprite = GamePrizeHelper::GetCardImage(prize);
  simpleCountText->text = std::to_string(prize.itemCount);
  // Spells out the sum: a multiplier of 3 and a count of 50 give "3x50=150".
  bonusCountText->text = Format("{0}x{1}={2}", multiplier, prize.itemCount, multiplier * prize.itemCount);
  simpleCallback = std::move(simpleTaken);
  premiumCallback = std::move(premiumTaken);
}

// While it opens it could not close, and would stay for good.
void UIFortuneWheelRewardWithPropose::TakeSimple() {
  // The order matters: a press during the opening returns before the exchange, so it does not use
  // up the one choice.
  if (!IsOpened() || std::exchange(rewardSelected, true)) return;
  // Runs before Close, while the button is still in its place for the callback to use.
  if (simpleCallback) simpleCallback(takeSimpleButton->transform);
  Close();
}

void UIFortuneWheelRewardWithPropose::ProposePremium() {
  // Leaves rewardSelected alone, so a player who turns the proposal down can still take the simple
  // prize.
  WindowManager::CreateWindowImmediate(WindowHandler::UIFortuneWheelPremiumPropose.AsBase());
}

void UIFortuneWheelRewardWithPropose::OnPremiumStateChanged(bool) {
  // The choice is spent before the delay below, so a press on the simple button during those 0.75
  // seconds gives nothing more.
  if (std::exchange(rewardSelected, true)) return;
  CallAfter(0.75f, Clock::Real, this, [this] {
    if (premiumCallback) premiumCallback(takePremiumButton->transform);
    Close();
  });
}

}  // namespace UI::FortuneWheelWindow
