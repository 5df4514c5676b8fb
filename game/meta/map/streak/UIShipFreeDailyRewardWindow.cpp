/*
 * Runs the barrel game from choice to payout. Initialize fills the labels, hooks up the buttons
 * and makes one barrel per reward, though rewardIndex alone fixes the amount, whichever barrel is
 * taken. Choose accepts one barrel, and AnimateChosenPresenter reveals the amount and then the
 * buttons; an ad may double it before CloseWindow pays it out. Input is blocked during the reveal
 * and the ad, and isAccepted decides whether dismiss gives up the gold or collects it.
 */
#include "game/meta/map/streak/UIShipFreeDailyRewardWindow.h"

#include "game/combat/effects/EffectData.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/map/streak/UIShipFreeDailyRewardPresenter.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/canvas/layout/LayoutGroup.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

namespace UI::Windows {

void UIShipFreeDailyRewardWindow::OnCreated() {
  AGoldPayoutWindow::OnCreated();
  Opening.Add(Ref(*this), [this](IWindow&) {
    // Falls back to day 3 of 7 and a reward of 10, with no actions, when nobody called Initialize
    // before the opening.
    if (!isInitialized) Initialize(3, 7, {}, {}, {}, {10, 20, 30, 40}, 0, 1000);
  });
  // From here on one barrel can move without the others closing the gap.
  Opened.Add(Ref(*this), [this](IWindow&) {
    if (Ref layout = presantersHolder->Get<LayoutGroup>()) layout->SetEnabled(false);
  });
}

// Call it once: another call would add a second set of barrels and click handlers.
void UIShipFreeDailyRewardWindow::Initialize(int streak, int maxStreak, Action accepted, Action doubled,
                                             Action dismissed, const std::vector<int>& rewards, int rewardIndex,
                                             int fullStreakExtraReward) {
  isInitialized = true;
  isAccepted = false;
  streakLabel->text = Format("{0} {1}/{2}", LocalizationManager::GetTextByKey("reward_day"), streak, maxStreak);
  rewardLabel->text = std::to_string(fullStreakExtraReward);
  close->object.SetActive(false);
  adDouble->object.SetActive(false);
  coinsIcon->SetActive(false);

  // The actions are captured by copy because the handlers outlive this call. Before a choice this
  // button gives the reward up, after it the same button collects.
  dismiss->clicked.Add(Ref(*this), [=, this] { isAccepted ? CloseWindow() : Dismiss(dismissed); });
  close->clicked.Add(Ref(*this), [this] {
    ClickSoundPlay();
    CloseWindow();
  });
  adDouble->clicked.Add(Ref(*this), [=, this] {
    ClickSoundPlay();
    ShowAd(doubled);
  });

  // at() throws on an index outside the list. With {10, 20, 30, 40} and index 0, all four barrels
  // hold 10.
  rawardAmount = rewards.at(rewardIndex);
  for (size_t count = 0; count < rewards.size(); count++) AddPresenter(accepted);
  presenterTemplate->object.SetActive(false);
  receivedRewardPresenter->object.SetActive(false);
}

void UIShipFreeDailyRewardWindow::AddPresenter(Action accepted) {
  Ref<Presenter> presenter = Copy(presenterTemplate, presantersHolder);
  // A random pause of 0.8 to 1.2 seconds keeps the barrels from shaking in step. The loop is
  // endless, so Choose has to kill it.
  jiggers.push_back(
      Tween::Sequence()
          .Wait(Random::Shared().Range(0.8f, 1.2f))
          .Append(ShakePosition(presenter->transform, {5, 2, 0}, 0.5f, {.randomness = 5}).Ease(Ease::InOutExpo))
          .Loops(Tween::Endless)
          .Clock(Clock::Real));
  presenter->Button()->clicked.Add(Ref(*this), [=, this] { Choose(presenter, accepted); });
}

void UIShipFreeDailyRewardWindow::Choose(Ref<Presenter> presenter, const Action& accepted) {
  // TakesInput comes first: a click that it refuses must not set isAccepted, or no barrel could be
  // chosen later. The exchange then lets only the first accepted click through.
  if (!TakesInput() || std::exchange(isAccepted, true)) return;
  ClickSoundPlay();
  SetBlocked(true);
  if (accepted) accepted();
  description->SetActive(false);
  labelsHolder->SetActive(false);
  for (Tween jigger : std::exchange(jiggers, {})) jigger.Kill();
  for (Ref<Transform> child : presantersHolder->Children())
    child->object.SetActive(child.Get() == &presenter->transform);
  AnimateChosenPresenter(presenter, rawardAmount);
}

void UIShipFreeDailyRewardWindow::AnimateChosenPresenter(Ref<Presenter> presenter, int reward) {
  Vector3 squash{-presenterPunchScaleYAmount, presenterPunchScaleYAmount, 0};
  // The barrel flies out, then the punch and the count from zero run together, and the barrel
  // bursts when both are done. Input returns before the close button appears, so dismiss can
  // already collect during buttonRevealDelay.
  Tween::Sequence()
      .Append(MoveTo(presenter->transform, flyPresenterPosition->Position(), moveDuration))
      .Call([this] {
        receivedRewardPresenter->text = "";
        receivedRewardPresenter->object.SetActive(true);
      })
      .Append(PunchScale(presenter->transform, squash, presenterPunchScaleYDuration, 5))
      .Join(Count(0, reward))
      .Call([=, this] {
        coinsIcon->SetActive(true);
        presenter->object.SetActive(false);
        SpawnEffect(presenter);
      })
      .Append(PunchLabel())
      .Join(ActivateButton(adDouble, &IsAdAdButtonAvailable))
      .Call([this] { SetBlocked(false); })
      .Wait(buttonRevealDelay)
      .Append(ActivateButton(close, [] { return true; }))
      .Clock(Clock::Real)
      .Owner(this);
}

Tween UIShipFreeDailyRewardWindow::PunchLabel() {
  return PunchScale(receivedRewardPresenter->transform, Vector3{1, 1, 1} * punchScaleAmount, punchScaleDuration, 1)
      .Loops(2);
}

Tween UIShipFreeDailyRewardWindow::ActivateButton(Ref<Button> button, const std::function<bool()>& predicate) {
  // A refused button stays hidden, but an empty tween of 0.1 seconds still gives the sequence a
  // step to join. The predicate is asked while the sequence is built, not when its turn comes.
  if (!predicate()) return Tween::Make(button, 0.1f, [](float) {}).Clock(Clock::Real);
  auto grow = [button, scale = button->transform.LocalScale()](float share) {
    button->object.SetActive(true);
    button->transform.SetLocalScale(scale * share);
  };
  return Tween::Make(button, buttonActivationDuraton, grow).Ease(Ease::OutBack).Clock(Clock::Real);
}

void UIShipFreeDailyRewardWindow::SpawnEffect(Ref<Presenter>) {
  SoundsManager::PlaySound("shipfreereward-barrel-destoyed");
  effect->BuilderAutoReturned(5).WithParent(effectHolder).WithLocalPosition({}).WithLocalScale({1, 1, 1}).GetOrCreate();
}

bool UIShipFreeDailyRewardWindow::IsAdAdButtonAvailable() { return Start_Ads::instance->RewardVideoIsLoaded(); }

void UIShipFreeDailyRewardWindow::ShowAd(Action doubled) {
  adDouble->interactable = IsAdAdButtonAvailable();
  if (!adDouble->interactable) return;
  SetBlocked(true);
  Ref self(*this);
  auto onRewardEarned = [=] {
    // The doubling is reported even if the window is gone by then; only the display needs the
    // window.
    if (doubled) doubled();
    if (self) self->ShowDoubling();
  };
  GamePurchaseManager::instance->ShowRewardedAd(onRewardEarned, [self] {
    if (!self) return;
    self->SetBlocked(false);
    self->adDouble->object.SetActive(false);
  });
}

void UIShipFreeDailyRewardWindow::ShowDoubling() {
  // From 20 it becomes 40: the label counts from 20 to 40, and PayOut later counts down from 40.
  rawardAmount *= 2;
  Tween::Sequence().Append(Count(rawardAmount / 2, rawardAmount)).Append(PunchLabel()).Clock(Clock::Real).Owner(this);
}

void UIShipFreeDailyRewardWindow::Dismiss(Action dismissed) {
  if (!TakesInput()) return;
  ClickSoundPlay();
  if (dismissed) dismissed();
  Dismiss();
}

void UIShipFreeDailyRewardWindow::InternalBack() { dismiss->Click(); }

}  // namespace UI::Windows
