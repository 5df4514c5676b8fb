#include "game/ui/level/displays/UIMainLevel.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/text/Format.h"

namespace UICanvas::Window {
namespace {

using Logic::Global::StatisticController;

std::function<void()> pauseAfterMotion;

void PauseUnlessWindowDid(const std::function<void()>& pause) {
  if (!WindowManager::Utility::IsAnyWindowOpenedOrQueued() || !PauseStack::IsGamePaused()) pause();
}

// The pause's shop button closes a moment after its window, and until then no other pause opens. Who is back by then needs
// none.
void OnMotionEndedUnfocused(UIWindowManager::IWindow&) {
  if (!Lifecycle::hasFocus && !PauseStack::IsGamePaused() && WindowManager::Utility::IsAnyWindowOpened()) {
    pauseAfterMotion = [pause = std::move(pauseAfterMotion)] {
      if (!Lifecycle::hasFocus) pause();
    };
    return;
  }
  WindowManager::AnyMotionEnd.Remove(&OnMotionEndedUnfocused);
  if (pauseAfterMotion) PauseUnlessWindowDid(std::exchange(pauseAfterMotion, nullptr));
}

}  // namespace

void UIMainLevel::OnCreated() {
  EventManager::TriggerEvent(GameEventType::ON_LEVEL_INITIALIZATION_STARTED);
  PrepareWindowQueue();
  PrepareWindowsCache();
  if (TutorialManager::instance) TutorialManager::instance->isTutorialActive = false;
}

void UIMainLevel::OnEnabled() {
  ALevelDisplay::OnEnabled();
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  EventManager::resumeGame.Add(this, &Self::OnGameResumed);
  EventManager::continueLevel.Add(this, &Self::ContinueGame);
  EventManager::AddListener(GameEventType::ON_ENEMY_SPAWNED, this, &Self::OnEnemySpawned);
  EventManager::AddListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnEndlessWaveStarted);
}

void UIMainLevel::OnDisabled() {
  if (Ref<PlayerTasksManager> tasks = PlayerTasksManager::instance) {
    const StatisticController& statistics = StatisticController::Instance();
    tasks->SavePlayerTasksStatistics(PlayerTasks::DestroyEnemysInCompanyMode, statistics.enemiesKilledInLevel);
    tasks->SavePlayerTasksStatistics(PlayerTasks::HitInStickman, statistics.amountCharacterHit);
  }
  HideFingers();
  ALevelDisplay::OnDisabled();
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  EventManager::resumeGame.Remove(this, &Self::OnGameResumed);
  EventManager::continueLevel.Remove(this, &Self::ContinueGame);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_SPAWNED, this, &Self::OnEnemySpawned);
  EventManager::RemoveListener(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED, this, &Self::OnEndlessWaveStarted);
  if (TutorialManager::instance) TutorialManager::instance->HideAimingHelper();
}

void UIMainLevel::OnDestroyed() {
  for (const Ref<Image>& image : {bossFade, tallBossFade, wormBossFade, progressBar})
    if (image) image->sprite = nullptr;
}

bool UIMainLevel::IsThereBossInLevel() {
  if (!isTrereBossInLevel)
    isTrereBossInLevel = InitController::instance->levelType == LevelType::Simpl &&
                         InfoGameplayController::instance->levelLogic->currentLevelData->GetTotalBossCount() > 0;
  return *isTrereBossInLevel;
}

void UIMainLevel::InitProgressBar(int totalEnemyCount) {
  totalEnemyCountInLevel = totalEnemyCount;
  progresBarStep = 1.0f / static_cast<float>(std::max(totalEnemyCount, 1));
}

void UIMainLevel::EnemyKilled() {
  barRoutine.Stop();
  totalAmountFilling += progresBarStep;
  if (object.IsActive() && progressBar) barRoutine = StartRoutine(FillProgressBar());
}

// Half a step's margin keeps rounding from adding one more.
Routine UIMainLevel::FillProgressBar() {
  float step = progresBarStep / static_cast<float>(dividerSteps);
  while (totalAmountFilling > step / 2 && progressBar->fill < 1) {
    co_await Seconds(speedFillingProgressBar);
    progressBar->fill += step;
    if (sliderSword) sliderSword->SetValue(sliderSword->Value() + step);
    totalAmountFilling -= step;
  }
}

void UIMainLevel::OnEnemySpawned(const Hashtable& args) {
  auto enemy = args.Get<Ref<WeaponController>>("enemyWeaponController");
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) isBossAlive = true;
}

void UIMainLevel::OnEndlessWaveStarted(const Hashtable& args) {
  if (bonusDayBackground) bonusDayBackground->SetActive(false);
  dayNumberText->text = Format(LocalizationManager::GetTextByKey("WaveIncoming"), args.Get<int>("wave-number"));
  SetPopupText(LocalizationManager::GetTextByKey("EndlessMode"));
}

void UIMainLevel::OnButtonClickPause() {
  if (isPlayerKilled || isPlayerWin) return;
  if (!Touchables::enabled) return;  // a lesson has taken the touches: nobody could end the pause
  HideFingers();
  UIBase::OnButtonClickPause();
}

void UIMainLevel::OnFrame() {
  if (!Input::BackDown() || LoadingScreen::instance->IsLoading() || windowsState() != WindowState::Close) return;
  if (CloseArmoury()) return;
  bool isOwlTutorial = TutorialManager::instance && TutorialManager::instance->isOwlKillTutorial;
  if (InputManager::Instance().IsInputActive() && !isOwlTutorial && !isOpenOfferPanel && !donationWindow)
    OnButtonClickPause();
}

void UIMainLevel::OnFocus(bool focused) {
  if (focused || LoadingScreen::instance->IsLoading()) return;
  TryPauseUnfocusedGame([self = Ref(this)] {
    if (self) self->OnButtonClickPause();
  });
}

void UIMainLevel::TryPauseUnfocusedGame(std::function<void()> pause) {
  if (!WindowManager::Utility::IsAnyWindowInMotion()) return PauseUnlessWindowDid(pause);
  pauseAfterMotion = std::move(pause);
  WindowManager::AnyMotionEnd.Remove(&OnMotionEndedUnfocused);
  WindowManager::AnyMotionEnd.Add(&OnMotionEndedUnfocused);
}

// The player may have left while the level was loading, be it in the last moment, when the cover fades.
Routine UIMainLevel::WatchFocus() {
  co_await NextFrame();
  auto isCovered = [] { return LoadingScreen::instance && LoadingScreen::instance->IsLoading(); };
  co_await While([isCovered] { return PauseStack::IsGamePaused() || isCovered(); });
  if (!Lifecycle::hasFocus && !WindowManager::Utility::IsAnyWindowOpenedOrQueued()) OnButtonClickPause();
}

void UIMainLevel::OnButtonDonatePanelOpen() {
  if (popupTextStartWinLevel->IsActive() || !InputManager::Instance().IsInputActive()) return;
  if (TutorialManager::instance) TutorialManager::instance->DisableFinger();
  ClickSoundPlay();
  OpenDonationPanel();
}

}  // namespace UICanvas::Window
