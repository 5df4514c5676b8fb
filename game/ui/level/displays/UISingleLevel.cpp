#include "game/ui/level/displays/UISingleLevel.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/offers/EndlessModeContinuerSettings.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessModeSelector.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/modes/endless/stairs/UISingleSceneStairsIndicator.h"
#include "game/modes/endless/windows/EndlessWaveProgress.h"
#include "game/modes/endless/windows/UIEndlessModeContinuationPropose.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "game/ui/level/coins/UIOneLevelCoinsPanel.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/text/Format.h"
#include "runtime/time/Time.h"

namespace UICanvas::Window::Single {
namespace {
bool IsOldLogic() { return EndlessModeSelector::Mode() == ABEndlessModeTestType::Old; }

void HideTutorialFinger() {
  if (TutorialManager::instance) TutorialManager::instance->HideFinger();
}
}  // namespace

void UISingleLevel::OnEnabled() {
  ALevelDisplay::OnEnabled();
  EventManager::continueSingle.Add(this, &Self::OnContinued);
  EndlessAccessModule::onWaveCompleted.Add(this, &Self::OnWaveCompleted);
}

void UISingleLevel::OnDisabled() {
  if (Ref<PlayerTasksManager> tasks = PlayerTasksManager::instance) {
    const auto& statistics = Logic::Global::StatisticController::Instance();
    tasks->SavePlayerTasksStatistics(PlayerTasks::DestroyEnemysInSingleMode, statistics.enemiesKilledInLevel);
    tasks->SavePlayerTasksStatistics(PlayerTasks::HitInStickman, statistics.amountCharacterHit);
  }
  HideTutorialFinger();
  EventManager::continueSingle.Remove(this, &Self::OnContinued);
  EndlessAccessModule::onWaveCompleted.Remove(this, &Self::OnWaveCompleted);
  ALevelDisplay::OnDisabled();
}

Routine UISingleLevel::StartRun() {
  bossFade->object.SetActive(false);
  blockInputPanel->SetActive(false);
  if (popupTextStartWinLevel) popupTextStartWinLevel->SetActive(false);
  if (Ref gold = CurrencyPanels::Gold())
    if (Ref levelGold = gold->Get<UIOneLevelCoinsPanel>()) levelGold->GameStarted();
  waveProgress->Initialize();
  if (IsOldLogic()) waveProgress->object.SetActive(false);

  if (EndlessAccessModule::instance->MainMenuEnter()) {
    SetCanvasEnabled(false);
    co_await While([] { return LoadingScreen::instance->IsLoading(); });
    if (IsOldLogic())
      EndlessAccessModule::instance->ProcessMainMenuEnter();
    else
      WindowManager::CreateWindowImmediate(WindowHandler::SingleMasterLost.AsBase());
    co_await While([] { return EndlessAccessModule::instance->MainMenuEnter(); });
    if (skillButton) skillButton->RefreshEquippedSkills();  // that window hands over rewards, which are put on at once
    SetCanvasEnabled(true);
  } else {
    co_await NextFrame();
  }
  if (!IsOldLogic()) StartRoutine(AnnounceWave(EndlessAccessModule::CurrentWaveIndex(), 0));
  stairsIndicator->ModeStarted();
  tutorialsShow = StartRoutine(ShowControlTutorial());

  co_await While([] { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); });
  if (!Lifecycle::hasFocus) OnFocus(false);  // the player has left meanwhile
}

Routine UISingleLevel::AnnounceWave(int waveIndex, float delay) {
  co_await Seconds(delay);
  if (!popupTextStartWinLevel) co_return;
  SetPopupText(Format(LocalizationManager::GetTextByKey("WaveIncoming"), waveIndex + 1));
  PlayPopup("StartDay");
}

void UISingleLevel::UpdateKillsCounter() {
  int kills = Logic::Global::StatisticController::Instance().enemiesKilledInLevel;
  if (txtKillsCounter) txtKillsCounter->text = std::to_string(kills);
  waveProgress->EnemyKilled();
}

void UISingleLevel::UpdateEnemyCount(int nextCount, bool hasBoss) {
  waveProgress->UpdateEnemyCount(nextCount + hasBoss);
}

void UISingleLevel::BossFadeAnimation(bool active, bool isTall) {
  Ref<Image> fade = isTall ? tallBossFade : bossFade;
  if (active) {
    fade->object.SetActive(true);
    FadeTo(fade, 0.6f, 2);
  } else {
    FadeTo(fade, 0, 1.5f).Clock(Clock::Real).Ease(Ease::Linear).OnEnd([fade] { fade->object.SetActive(false); });
  }
}

// An endless run is never won, whatever has ended it.
void UISingleLevel::EndGame(bool isWin) {
  HideTutorialFinger();
  EventManager::EndGame(false);
  CallAfter(0.5f, Clock::Real, this, &SoundsManager::ReleaseAllSounds);
  if (!isEndgame && object.IsActive()) StartRoutine(ShowLossSoon());
  (isWin ? isPlayerWin : isPlayerKilled) = true;
}

Routine UISingleLevel::ShowLossSoon() {
  co_await Seconds(3);
  ClickSoundPlay();
  MakeWayForLostWindow();
}

void UISingleLevel::MakeWayForLostWindow() {
  ShowLostWindow();
  MainInterfaceStatus(false);
  isEndgame = true;
}

void UISingleLevel::ShowLostWindow() {
  for (const Ref<Image>& fade : {bossFade, tallBossFade}) fade->object.SetActive(false);
  WindowManager::CreateWindowImmediate(IsOldLogic() ? WindowHandler::SingleLost.AsBase()
                                                    : WindowHandler::SingleMasterLost.AsBase());
  isPlayerKilled = false;
}

void UISingleLevel::ProposeContinueGame(Ref<EndlessModeContinuerSettings> continuationSetting,
                                        std::function<void()> onContinue, std::function<void()> onCancel) {
  if (object.IsActive()) StartRoutine(ProposeSoon(continuationSetting, std::move(onContinue), std::move(onCancel)));
}

Routine UISingleLevel::ProposeSoon(Ref<EndlessModeContinuerSettings> terms, std::function<void()> onContinue,
                                   std::function<void()> onCancel) {
  co_await Seconds(3);
  auto refuse = [self = Ref(this), onCancel] {
    if (onCancel) onCancel();
    if (self) self->MakeWayForLostWindow();
  };
  WindowManager::CreateWindowImmediate(
      WindowHandler::EndlessModeContinuationPropose,
      [=](::UI::SingleMode::UIEndlessModeContinuationPropose& offer) { offer.Initialize(terms, onContinue, refuse); });
}

void UISingleLevel::OnButtonClickSinglePause() {
  if (isPlayerKilled || isPlayerWin || Time::scale == 0 || amountWindowOpen() >= 1) return;
  HideTutorialFinger();
  EventManager::slowMotionPaused();
  ClickSoundPlay();
  LoadWindow("SingleMode/SinglePause");
}

void UISingleLevel::OnButtonClickPause() {
  if (!Logic::Global::SingleLevelLogic::Instance->IsGameEnded && !isPlayerKilled && !isPlayerWin)
    UIBase::OnButtonClickPause();
}

// An open shop closes itself on the back key.
void UISingleLevel::OnFrame() {
  if (!Input::BackDown() || LoadingScreen::instance->IsLoading() || windowsState() != WindowState::Close) return;
  if (CloseArmoury()) return;
  if (InputManager::Instance().IsInputActive() && !donationWindow) OnButtonClickSinglePause();
}

void UISingleLevel::OnFocus(bool focused) {
  if (focused || LoadingScreen::instance->IsLoading()) return;
  UIMainLevel::TryPauseUnfocusedGame([self = Ref(this)] {
    if (self) self->OnButtonClickSinglePause();
  });
}

void UISingleLevel::OnButtonDonatePanelOpen() {
  if (TutorialManager::instance) TutorialManager::instance->DisableFinger();
  ClickSoundPlay();
  CallAfter(0.05f, Clock::Real, this, [this] { OpenDonationPanel(); });
}

}  // namespace UICanvas::Window::Single
