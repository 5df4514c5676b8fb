#include "game/ui/level/windows/UIWinWindow.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/level/LevelTitle.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;
using Logic::Global::StatisticController;

namespace UICanvas::Window {

void UIWinWindow::OnStart() {
  Logic::Additional::SimplificationModule::SimplificationModule::LevelFinished();
  StatisticController& statistics = StatisticController::Instance();
  titleText->text = LevelTitle();
  accuracy->text = std::to_string(statistics.AccuracyInLevel()) + "%";
  enemiesKilled->text = std::to_string(statistics.enemiesKilledInLevel);
  levelGold = statistics.CoinsValueInLevel();
  SetMoneyText(levelGold);

  SetPanelStars();
  winEffect = StartRoutine(StarsAnimation());
  for (const Ref<Transform>& revealed : _stepByStepReveal) revealed->SetLocalScale({});
  Opened.Add(this, &UIWinWindow::RevealStepByStep);
}

void UIWinWindow::SetPanelStars() {
  const LevelData& level = *InfoGameplayController::instance->levelLogic->currentLevelData;
  int index = InitController::instance->GetLevelIndex(), hits = StatisticController::Instance().AccuracyInLevel();
  score = hits >= level.accuracyForThree ? 3 : hits >= level.accuracyForTwo ? 2 : 1;
  reward = CalculateRewardForStars(DataManager::instance->LevelCompleted(index, score));
  Saved::SetInt("EnterLevel", index);
}

// A share of what the level has brought. The first win is worth the trouble even if it has brought little.
int UIWinWindow::CalculateRewardForStars(bool isFirstWin) const {
  const OptionalField<int>& least = InfoGameplayController::instance->levelLogic->currentLevelData->MinGoldForLevel;
  int share = levelGold < 100 ? score * 10 : score * levelGold * 15 / 100;
  return isFirstWin && least.IsEnabled() ? std::max(share, least.Value() - levelGold) : share;
}

Routine UIWinWindow::StarsAnimation() {
  co_await Seconds(1.2f);
  starSpawner = SpawnStars();
  co_await starSpawner.End();
  ScaleTo(imageWinCoins, 1, 0.25f).Delay(0.5f).Loops(4, Tween::BackAndForth);
  co_await Seconds(0.1f);
  SoundsManager::PlaySound("GetDonateCoins");
  FlyMoney();
  counterMoneyChange = TweenValue(levelGold, levelGold + reward, 0.5f, [this](double value) {
                         SetMoneyText(static_cast<int>(value));
                       }).Owner(this);
  co_await counterMoneyChange.End();
  PayOut();
}

// One after another; each begins a little before the last one has settled.
Tween UIWinWindow::SpawnStars() {
  Tween sequence = Tween::Sequence().Owner(this).Keep();
  for (int i = 0; i < score; i++) {
    if (i > 0) sequence.Wait(-0.2f);
    sequence.Call([this] {
      if (!isMoneyCheck) SoundsManager::PlaySound("WinWindow_StartShown");
    });
    sequence.Append(AnimateStar(stars.at(static_cast<size_t>(i))));
  }
  return sequence;
}

// It comes flying from before the screen and strikes its place.
Tween UIWinWindow::AnimateStar(Ref<Image> star) {
  return Tween::Sequence()
      .Append(ScaleTo(star->transform, 10, 0.1f))
      .Join(FadeTo(star, 0.5f, 0.1f))
      .Append(ScaleTo(star->transform, 0.3f, 0.4f))
      .Join(FadeTo(star, 1, 0.1f))
      .Append(ScaleTo(star->transform, 1.1f, 0.1f).Ease(Ease::OutElastic));
}

// From each star a handful of coins to the sum below.
void UIWinWindow::FlyMoney() {
  constexpr int coinsOfStar = 6;
  Ref<SceneObject> model = Content::LoadTemplate("UI/Level/FlyingCoin");
  Vector3 target = imageWinCoins->Position();
  for (int i = 0; i < score * coinsOfStar; i++) {
    Vector3 start = stars.at(static_cast<size_t>(i / coinsOfStar))->transform.Position();
    Ref<SceneObject> coin = Copy(model, start, Quaternion(), transform.Child(0));
    Vector3 aside{Random::Shared().Range(-2.0f, 5.0f), Random::Shared().Range(-1.0f, 2.0f)};
    MoveAlong(coin->transform, PathShape::Smooth, {(start + target) / 2 + aside, target}, 0.35f)
        .Delay(static_cast<float>(i % coinsOfStar) * 0.1f)
        .OnEnd([coin] { Destroy(coin); });
  }
}

void UIWinWindow::SetMoneyText(int value) { coinsAmount->text = std::to_string(value); }

void UIWinWindow::PayOut() {
  isMoneyCheck = true;
  SetMoneyText(levelGold + reward);
  StatisticController::Instance().CoinsAmountForStars = reward;
  StatisticController::Instance().SetCoinsAmountEarnedByStars(reward);
  DataManager::instance->AddMoney(reward, true);
  EventManager::endGameReceivedCoins();
}

// The player goes on before all is counted.
void UIWinWindow::StopEffect() {
  if (isMoneyCheck) return;
  winEffect.Stop();
  counterMoneyChange.Kill();
  PayOut();
  if (!starSpawner) starSpawner = SpawnStars();
  starSpawner.TimeScale(10);
}

// First the player sees what he has won, then what he can do now.
void UIWinWindow::RevealStepByStep(IWindow&) {
  Tween sequence = Tween::Sequence().Owner(this).Clock(Clock::Real).Wait(1);
  for (const Ref<Transform>& revealed : _stepByStepReveal) sequence.Append(ScaleTo(revealed, 1, 0.1f));
  sequence.Call([this] { canClickBack = true; });
}

void UIWinWindow::InternalBack() {
  if (canClickBack)
    OnButtonClickNexLevel();
  else
    ClickSoundPlay();
}

void UIWinWindow::OnButtonClickRestart() {
  StopEffect();
  AWindowBase::OnButtonClickRestart();
}

void UIWinWindow::OnButtonClickNexLevel() {
  StopEffect();
  if (InitController::instance->CanLoadNextLevel())
    AWindowBase::OnButtonClickNexLevel();
  else
    OnButtonClickMainMenu();
}

}  // namespace UICanvas::Window
