/*
 * Keeps the widgets and the state of the window around endless runs, with handlers for its buttons
 * and private steps for rewards, doubling and the next run. IsBusy joins two of the state flags
 * into one test of whether the window is occupied. The back action runs the exit button's handler,
 * so both ways out pass through the same code. Tween handles are members, so a tween begun in one
 * method can be reached from another.
 */
#pragma once
#include "game/modes/endless/windows/NewSingleRewardPanel.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "game/ui/level/windows/ending/EndGameWindowMoneyAnimations.h"

class GamePrizeUniqueItemsContainer;
class UIOverlayShopButton;
namespace View {
class TogglableImage;
}

namespace UI::SingleMode {
class UINewSingleBarControl;

// The endless mode between two runs, and before the first: what was won, the day's rewards, and the way into the next.
class UINewSingleLostWindow : public AWindowBase {
 public:
  static inline Ref<UINewSingleLostWindow> instance;

  Ref<UINewSingleBarControl> barControl;
  Ref<Text> timerText, killedCounter, earnedCounter, todayBestText;
  Ref<Button> exitButton, restartButton, adButton, leaderboardButton;
  Ref<SceneObject> restartLockObject, x2IconObject;
  Ref<View::TogglableImage> toggleableImage;  // on after a run
  FIELDS(UINewSingleLostWindow, AWindowBase, barControl, timerText, killedCounter, earnedCounter, todayBestText,
         exitButton, restartButton, adButton, leaderboardButton, restartLockObject, x2IconObject, toggleableImage)

  void OnExitButtonClicked();
  void OnRestartButtonClicked();
  void OnAdButtonClicked();
  void OnLeaderboardButtonClicked() {}
  void OnButtonClickShop() override;
  void DoubleVideoReward();

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  bool PauseGameWhenOpen() const override { return false; }
  void InternalBack() override { OnExitButtonClicked(); }

 private:
  using PanelState = NewSingleRewardPanel::PanelState;
  // Named only: references to it and its use as a return type need no full definition, but code
  // that calls Pending or reads the struct does.
  struct PendingRewards;

  void Listen();
  void ScheduleRewards();
  void OpenOverlay(IWindow&);
  void SetUpCoinAnimations();
  void SetWindowContent();
  void OnTicketCountChanged(int newCount);
  void CheckPlayNextButton();
  void OnTimerExpired(bool isServerTime, int daysCount);

  void CheckAdStatus();
  void AutoDouble();
  bool PayDouble(float delay);
  Routine MultiplierMoney(float delay);
  void ShowEarned(float coins);

  static PendingRewards Pending(PanelState state);
  void CheckBlockRewards();
  void CheckAllRewards();
  void OpenRewardWindow(const PendingRewards& rewards, PanelState state);
  void OnReceiveRewardClicked(PanelState state);

  // One flag is enough: with buttonClicked false and lockedByEffect true the window is still busy.
  // Both start false, so a new window isn't.
  bool IsBusy() const { return buttonClicked || lockedByEffect; }
  void Leave(std::function<void()> way);
  void StartRun();
  void CheckTutorialFinger();
  void DestroyTutorialFinger();

  bool isAfterRun = false, modeUnlocked = false, timerExpired = false, buttonClicked = false;
  bool canUseAdX2 = false, adWatched = false, lockedByEffect = false, fingerShowed = false;
  TapRest nextRun;
  Tween burnDelayTween, x2TextTween, fingerDelayTween;
  Ref<SceneObject> tutorialFinger;
  Ref<UIOverlayShopButton> shopButtonOverlay;
  // Empty until a value is put in, so it must be tested before it is dereferenced.
  std::optional<UICanvas::Window::UIEndLevelWindowsUtils::EndGameWindowMoneyAnimations> endGameAnimations;
};
}  // namespace UI::SingleMode
