/*
 * Leads the player out of the win window and runs its stars help, sharing and shop overlay. Most
 * exits pass through IsHeldBack, which settles pending gold and may put a prompt or an offer in
 * between, and then through Leave, which holds the scene change until the money animation allows
 * it. When a rating prompt closes, it calls the same button handler again, so a handler has to
 * stand being run from its start a second time.
 */
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/NextLevel.h"
#include "game/meta/map/windows/StarsHelpPanel.h"
#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/rating/IRatingsController.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"
#include "game/ui/level/windows/UIWinWindow.h"
#include "game/ui/level/windows/ending/LevelEnding.h"
#include "game/ui/level/windows/ending/LevelReports.h"
#include "game/ui/level/windows/ending/UIGoldStatisticsWindow.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/controls/Toggle.h"
#include "runtime/content/Content.h"

namespace UICanvas::Window {

namespace {
Logic::Additional::IRatingsController* Ratings() { return InitController::instance->ratingsController.get(); }

// A prompt that can't be shown must not stand between a button and its action.
bool HasTemplate(const IWindowHandler& window) {
  return static_cast<bool>(Content::LoadTemplate(window.ResourcesPath()));
}
}  // namespace

// The gold is paid first. Then a request for a rating, or an offer, may come between.
bool UIWinWindow::IsHeldBack(Action again) {
  // Comes before every return, so the gold is settled even if the player never gets past the
  // prompt.
  StopEffect();
  if (IsRatingDue()) {
    TryShowRateUsWindow(std::move(again));
    return true;
  }
  if (!IAPStoreManager::instance || !IAPStoreManager::instance->bonusIAP->CanShopOpenedWindow()) return false;
  // The offer isn't handed the action, unlike the rating prompt, which runs it on closing.
  LoadBonusIAPOpenedWindow();
  return true;
}

bool UIWinWindow::IsRatingDue() {
  return Ratings() && HasTemplate(WindowHandler::RateUs) && Ratings()->CanShowRateWindow();
}

// No touch gets through between the prompt's end and the action that it held back.
void UIWinWindow::TryShowRateUsWindow(Action onRateClosed) {
  using Utility = WindowManager::Utility;
  // While a window is moving or the prompt is already up, the click is dropped: onRateClosed isn't
  // called, and IsHeldBack still tells its caller to stop.
  if (Utility::IsAnyWindowInMotion() || Utility::IsWindowOpenedOrQueued(WindowHandler::RateUs)) return;
  WindowManager::CreateWindowImmediate(
      WindowHandler::RateUs.AsBase(), [self = Ref(this), onRateClosed](AWindowBase& prompt) {
        prompt.Closing.Add(self, [self](IWindow&) { self->RaycastBlocker().ActivationStack.Activate(self->Id()); });
        prompt.Closed.Add(self, [self, onRateClosed](IWindow&) {
          self->RaycastBlocker().ActivationStack.TryDeactivate(self->Id());
          onRateClosed();
        });
      });
}

void UIWinWindow::Leave(Action way) {
  // Once a scene is loading, further clicks are ignored, so two exits can't both start.
  if (!LoadingScreen::instance->IsLoading()) endGameAnimations->TryToLeaveWindow(std::move(way));
}

void UIWinWindow::OnButtonClickNexLevel() {
  // A trial leads on to the shop and a secret level to its puzzle scene. Both are sent off before
  // the checks below, as their own handlers take care of leaving.
  if (IsTestDrive()) return OnButtonClickShop();
  if (IsSecret()) return OnButtonClickGetGoldInSecretLevel(true);
  Destroy(tutorialFinger);
  if (IsHeldBack([this] { OnButtonClickNexLevel(); })) return;
  if (wonLevelType == LevelType::Event) return GoToNextEventLevel();
  Leave([this] { GoToNextLevel(); });
}

void UIWinWindow::GoToNextLevel() {
  if (IsBonus()) return OnButtonClickBackMapScene();
  OnButtonClickExitBonusLevel();
  // The class name matters in these calls: without it the virtual call would land in this class's
  // override and begin the exit again.
  if (NextLevel::Exists()) return AWindowBase::OnButtonClickNexLevel();
  LoadingScreen::instance->ForceSetLastSceneToReturn(SceneIndex::MapScene);  // it celebrates the end of the road
  AWindowBase::OnButtonClickBackMapScene();
}

void UIWinWindow::GoToNextEventLevel() {
  using namespace Logic::Global::GameEvents;
  // An event can run out while its level is being played, so its state is checked before a next
  // level is looked for.
  if (GameEventsManager::MainModel()->GetEventState() == EventState::Ended)
    LoadingScreen::instance->LoadScene("MainScene", true);
  else if (NextLevel::Exists())
    AWindowBase::OnButtonClickNexLevel();
  else
    AWindowBase::OnButtonClickBackMapScene();
}

void UIWinWindow::OnButtonClickRestart() {
  Destroy(tutorialFinger);
  if (!IsHeldBack([this] { OnButtonClickRestart(); })) Leave([this] { AWindowBase::OnButtonClickRestart(); });
}

void UIWinWindow::OnButtonClickBackMapScene() {
  StopEffect();
  if (IsTestDrive()) return OnButtonClickShop();
  if (IsHeldBack([this] { OnButtonClickBackMapScene(); })) return;
  Leave([this] {
    OnButtonClickExitBonusLevel();
    AWindowBase::OnButtonClickBackMapScene();
  });
}

void UIWinWindow::OnButtonClickMainMenu() {
  Leave([this] { AWindowBase::OnButtonClickMainMenu(); });
}

void UIWinWindow::OnButtonClickShop() {
  if (IsSecret()) return OnButtonClickGetGoldInSecretLevel(false);
  if (IsHeldBack([this] { OnButtonClickShop(); })) return;
  Leave([this] { GoToShop(); });
}

void UIWinWindow::GoToShop() {
  bool isOnRoad = wonLevelType == LevelType::Simpl || wonLevelType == LevelType::TankMode;
  // Asked before the level is advanced below, because the answer has to be about the level just
  // won.
  bool isRoadOver = isOnRoad && !NextLevel::Exists();
  OnButtonClickIncrementLevel();
  OnButtonClickExitBonusLevel();
  AWindowBase::OnButtonClickShop();
  // With no day left to come back to, the shop returns the player to the map.
  if (isRoadOver) LoadingScreen::instance->ForceSetLastSceneToReturn(SceneIndex::MapScene);
  if (IsBonus()) LoadingScreen::instance->OnLeaveBonusLevels();
  if (IsSecret()) LoadingScreen::instance->OnLeaveSecretLevels();
}

void UIWinWindow::OnButtonClickGetGoldInSecretLevel(bool isClickTakeReward) {
  Leave([this, isClickTakeReward] {
    // True goes back to the puzzle scene, false to the shop. In the second case the loading screen
    // is also told that the secret levels are being left.
    if (isClickTakeReward) return LoadingScreen::instance->LoadScene("PuzzleScene", true);
    AWindowBase::OnButtonClickShop();
    LoadingScreen::instance->OnLeaveSecretLevels();
  });
}

void UIWinWindow::OnButtonClickBack() {
  if (IsHeldBack([this] { OnButtonClickBack(); })) return;
  OnButtonClickExitBonusLevel();
  if (IsBonus())
    OnButtonClickBackMapScene();
  else if (IsTestDrive())
    OnButtonClickShop();
  else
    OnButtonClickMainMenu();
}

void UIWinWindow::InternalBack() {
  // The back key closes the stars help first if it is open. Otherwise it acts as the next-level
  // button, but only after RevealStepByStep has finished; until then it just makes the click
  // sound.
  if (starsPanelBack && starsPanelBack->object.IsActive())
    starsPanelBack->Click();
  else if (canClickBack)
    OnButtonClickNexLevel();
  else
    ClickSoundPlay();
}

void UIWinWindow::OnButtonClickShare() {
  if (shareWatermark) {
    shareWatermark->SetActive(true);
    // The real clock hides the watermark after two seconds even if game time stands still.
    CallAfter(2, Clock::Real, this, [this] { shareWatermark->SetActive(false); });
  }
  AWindowBase::OnButtonClickShare();
}

void UIWinWindow::OnButtonClickRateGame() { Ratings()->RatingsAccepted(); }

void UIWinWindow::OnButtonClickGoldsInfo() {
  GameMessages::WinWindowCoinDetailsOpened();
  LevelHooks::WinLevelCoinsDetails(level + 1);
  ClickSoundPlay();
  LevelAnalytics::WinLevelCoinsDetails();
  counterMoneyChange.Complete();  // an advert's gold may still be counted up
  LoadWindow("GoldStatisticsWindow", [self = Ref(this)](Ref<SceneObject> accounts) {
    // The sum is read when the window arrives, not at the click, so it includes gold counted in
    // the meantime.
    if (self) accounts->Get<UIGoldStatisticsWindow>()->FillStatisticsText(self->moneyValue);
  });
}

void UIWinWindow::PreloadRateButton() {
  if (!Ratings() || !Ratings()->CanShowRateButton() || InitController::UseBonusLevelOverridedSettings()) return;
  if (HasTemplate(WindowHandler::RateStickman))
    WindowManager::LoadWindowAsync(WindowHandler::RateStickman.AsBase()).CreateWindowWhenLoaded(this);
}

void UIWinWindow::SetUpStarsHelp() {
  if (!starsHelpPanel) return;
  starsHelpPanel->SetTimerVisibility(false);
  starsHelpPanel->Hide();
  starsHelpPanelToggle->object.SetActive(false);
  // Set silently and before the handler is attached, so the setup neither plays a click nor hides
  // anything.
  starsHelpPanelToggle->SetOnSilently(false);
  starsHelpPanelToggle->changed.Add(this, &UIWinWindow::ShowStarsHelp);
  starsPanelBack->object.SetActive(false);
  // The button only turns the toggle off. The toggle's own change then runs ShowStarsHelp, so both
  // ways of closing the help restore the same things.
  starsPanelBack->clicked.Add(Ref(this), [this] { starsHelpPanelToggle->SetOn(false); });
}

void UIWinWindow::ShowStarsHelp(bool shown) {
  ClickSoundPlay();
  shown ? starsHelpPanel->Show() : starsHelpPanel->Hide();
  starsPanelBack->object.SetActive(shown);
  initActivation.resize(disableWhenStarsHelpShown.size());
  for (size_t i = 0; i < initActivation.size(); i++) {
    Ref<SceneObject> covered = disableWhenStarsHelpShown[i];
    if (!covered) continue;
    // Noted on showing and used on hiding, so that closing the help doesn't switch on what was off
    // before. If two objects were on and off, both are hidden and then come back as on and off.
    if (shown) initActivation[i] = covered->ActiveSelf();
    covered->SetActive(!shown && initActivation[i]);
  }
}

void UIWinWindow::ShowStarsHelpPanelToggle() {
  // A toggle that is already showing is left alone, or its growing animation would start again
  // from zero.
  if (!starsHelpPanelToggle || starsHelpPanelToggle->object.ActiveSelf() || IsTestDrive()) return;
  starsHelpPanelToggle->object.SetActive(!IsSecret());
  starsHelpPanelToggle->transform.SetLocalScale({});
  ScaleTo(starsHelpPanelToggle->transform, 1, 0.3f).Ease(Ease::OutBack);
}

// First the player sees what he has won, then what he can do now.
void UIWinWindow::RevealStepByStep(IWindow&) {
  revealing = Tween::Sequence().Owner(this).Clock(Clock::Real);
  // Each part waits a second and grows for a tenth, so three parts take 3.3 seconds before the
  // back key can lead on. With no parts it can do so at once.
  for (const Ref<Transform>& revealed : stepByStepReveal) revealing.Wait(1).Append(ScaleTo(revealed, 1, 0.1f));
  revealing.Call([this] { canClickBack = true; });
}

void UIWinWindow::OpenOverlay(IWindow&) {
  // The overlay may be ready only after this window is gone, hence the Ref and its check.
  auto takeOver = [self = Ref(this)](UIOverlayShopButton& overlay) {
    if (!self) return;
    self->shopButtonOverlay = overlay;
    overlay.ShopButton().Clicked = [self] { self->OnButtonClickShop(); };
    overlay.ShareButton().Clicked = [self] { self->OnButtonClickShare(); };
  };
  if (!IsActive()) return;  // it ends before it has ever opened
  // A load handed over through Initialize is used if there is one; otherwise the overlay is
  // created on the spot.
  if (overlayLoading)
    overlayLoading->CreateWindowWhenLoaded(this, takeOver);
  else
    WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton, takeOver);
}

void UIWinWindow::CloseOverlay(IWindow&) {
  // Stops the sequence, so it can't allow the back key on a window that has closed.
  revealing.Kill();
  if (shopButtonOverlay) shopButtonOverlay->Close();
}

void UIWinWindow::ScheduleFirstLevelFinger() {
  // Index 0 is the first day. The field is already set, because SetPanelStars runs before this in
  // ShowResult.
  if (wonLevelType != LevelType::Simpl || level != 0) return;
  // The handle is kept so that OnDisabled can cancel the wait if the player leaves sooner.
  fingerWaitTween = CallAfter(0.75f, Clock::Real, this,
                              [this] { tutorialFinger = LevelEnding::PointFingerAt(playNextButton->transform); });
}

}  // namespace UICanvas::Window
