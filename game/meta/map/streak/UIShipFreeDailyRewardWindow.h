/*
 * Holds the state of one barrel game and the two ways out of it. CloseWindow sends the gold to the
 * counter, while Dismiss closes without a payout. Initialize sets the amount, a choice sets
 * isAccepted and stops the jiggers, and a rewarded ad doubles the amount before the payout.
 */
#pragma once
#include "game/meta/map/streak/AGoldPayoutWindow.h"

class EffectData;

namespace UI::Windows {
class UIShipFreeDailyRewardPresenter;

// The free gold of the day: the player breaks one of several barrels. What it holds was drawn before.
class UIShipFreeDailyRewardWindow : public AGoldPayoutWindow {
 public:
  using Action = std::function<void()>;
  using Presenter = UIShipFreeDailyRewardPresenter;

  Ref<Presenter> presenterTemplate;
  Ref<Transform> presantersHolder, flyPresenterPosition, effectHolder;
  Ref<SceneObject> coinsIcon, labelsHolder, description;
  Ref<Button> dismiss, adDouble;
  Ref<Text> rewardLabel, streakLabel;
  Ref<EffectData> effect;
  float moveDuration = 1, punchScaleAmount = 1, punchScaleDuration = 0.2f, buttonActivationDuraton = 0.5f;
  float presenterPunchScaleYAmount = 1, presenterPunchScaleYDuration = 0.5f, buttonRevealDelay = 0.5f;
  FIELDS(UIShipFreeDailyRewardWindow, AGoldPayoutWindow, presenterTemplate, presantersHolder, flyPresenterPosition,
         effectHolder, coinsIcon, labelsHolder, description, dismiss, adDouble, rewardLabel, streakLabel, effect,
         moveDuration, punchScaleAmount, punchScaleDuration, buttonActivationDuraton, presenterPunchScaleYAmount,
         presenterPunchScaleYDuration, buttonRevealDelay)

  // Before it opens. The streak counts from 1; any action may be empty.
  void Initialize(int streak, int maxStreak, Action accepted, Action doubled, Action dismissed,
                  const std::vector<int>& rewards, int rewardIndex, int fullStreakExtraReward);
  void AnimateChosenPresenter(Ref<Presenter> presenter, int reward);
  void SpawnEffect(Ref<Presenter> presenter);
  Tween ActivateButton(Ref<Button> button, const std::function<bool()>& predicate);
  static bool IsAdAdButtonAvailable();
  void ShowAd(Action doubled);
  // The coins start where the chosen barrel came to rest, and the amount includes a doubling.
  void CloseWindow() { PayOut(rawardAmount, flyPresenterPosition, false); }
  void Dismiss(Action dismissed);
  void Dismiss() { Close(); }

  void OnCreated() override;

 protected:
  // The click handlers play the sound themselves, so closing must not add another.
  bool PlayClickSoundOnClose() const override { return false; }
  void InternalBack() override;

 private:
  void AddPresenter(Action accepted);
  void Choose(Ref<Presenter> presenter, const Action& accepted);
  void ShowDoubling();
  Tween PunchLabel();

  // Turns true with the first barrel taken; from then on dismiss collects instead of giving up.
  bool isAccepted = false;
  int rawardAmount = 0;
  // Endless shakes, one per barrel, killed and emptied when a barrel is chosen.
  std::vector<Tween> jiggers;
};

}  // namespace UI::Windows
