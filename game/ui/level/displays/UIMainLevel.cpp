#include "game/ui/level/displays/UIMainLevel.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/LevelTitle.h"
#include "runtime/Log.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Slider.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/input/Input.h"
#include "runtime/object/Lifecycle.h"

namespace UICanvas::Window {

namespace {
constexpr float secondsToFillOneEnemy = 0.44f;
constexpr float leastDelayOfWinWindow = 4;
}  // namespace

void UIMainLevel::OnCreated() { EventManager::TriggerEvent(GameEventType::ON_LEVEL_INITIALIZATION_STARTED); }

void UIMainLevel::OnStart() {
  dayNumberText->text = LevelTitle();
  queuePassed = true;
  CallAfter(GameConsts::delayStartLevel - 1, Clock::Real, this,
            [this] { ShowPopup(*popupTextStartWinLevel, LevelTitle(), "StartDay"); });
  OnFocus(Lifecycle::hasFocus);  // it may have gone while the level was loading
}

void UIMainLevel::ShowPopup(Animator& popup, const std::string& text, const std::string& state) {
  popup.Get<Text>()->text = text;
  popup.object.SetActive(true);
  popup.Play(state, 0, 0);
}

// Kills that follow each other closely let it run on to the latest.
void UIMainLevel::EnemyKilled() {
  enemiesKilled++;
  float total = static_cast<float>(totalEnemyCountInLevel), from = progressBar->Value(),
        to = static_cast<float>(enemiesKilled) / total;
  filling.Kill();
  filling = TweenValue(from, to, (to - from) * total * secondsToFillOneEnemy,
                       [this](double share) { progressBar->SetValue(static_cast<float>(share)); })
                .Ease(Ease::Linear)
                .Owner(this);
}

// A stone that fells one after another is told of once.
void UIMainLevel::MultiKill(int number) {
  if (number < 2) return;
  if (multiKillText.empty()) {
    CallAfter(0.5f, Clock::Game, this, [this] {
      Logic::Global::StatisticController::Instance().doubleMurdersInLevel++;
      ShowPopup(*multiKillPopup, std::exchange(multiKillText, ""), "StartDay");
    });
  }
  multiKillText = number == 2 ? "Double kill!" : number == 3 ? "Triple kill!" : "Mega kill!";
}

void UIMainLevel::OnButtonClickPause() {
  if (!isPlayerWin && !isPlayerKilled) UIBase::OnButtonClickPause();
}

void UIMainLevel::OnFrame() {
  if (Input::BackDown() && !LoadingScreen::instance->IsLoading()) OnButtonClickPause();
}

void UIMainLevel::OnFocus(bool focused) {
  if (!focused) StartRoutine(PauseUnseenGame());
}

Routine UIMainLevel::PauseUnseenGame() {
  co_await While([] { return LoadingScreen::instance->IsLoading() || WindowManager::Utility::IsAnyWindowInMotion(); });
  OnButtonClickPause();
}

// Whatever a listener does wrong, the player gets his window.
void UIMainLevel::EndGame(bool isWin) {
  (isWin ? isPlayerWin : isPlayerKilled) = true;
  CallAfter(0.5f, Clock::Real, this, &SoundsManager::ReleaseAllSounds);
  Guarded("end of the level", [&] { EventManager::EndGame(isWin); });
  StartRoutine(isWin ? ShowWin() : ShowLoss());
}

Routine UIMainLevel::ShowWin() {
  ShowPopup(*popupTextStartWinLevel, "Perfect!", "Win");
  co_await Seconds(1);
  SoundsManager::PlaySound("PlayerWonDay");
  co_await Seconds(leastDelayOfWinWindow);
  WindowManager::CreateWindowImmediate(WindowHandler::Win);
  Get<Canvas>()->SetEnabled(false);
}

Routine UIMainLevel::ShowLoss() {
  co_await Seconds(2.5f);
  WindowManager::CreateWindowImmediate(WindowHandler::Lost);
  Get<Canvas>()->SetEnabled(false);
}

}  // namespace UICanvas::Window
