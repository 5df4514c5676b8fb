/*
 * Pays the sign-in jewels as soon as the window is created, and afterwards only plays their
 * arrival. OnCreated holds the jewel counter at the old balance; the button or Back starts Take,
 * which flies the jewels, counts the counter up and lets it refresh by itself again. The window
 * then hides and the event for the received reward goes out. The payment itself thus does not wait
 * for the button.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/tuning/GameConsts.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/UICurrencyIndicator.h"
#include "game/ui/framework/windows/AWindowBase.h"
#include "runtime/canvas/graphics/Text.h"

// Pays the jewels for the first sign-in, and shows them.
class UIFacebookRewardWindow : public AWindowBase {
 public:
  Ref<Transform> goldPos;
  Ref<Text> txtJewels;
  FIELDS(UIFacebookRewardWindow, AWindowBase, goldPos, txtJewels)

  void OnButtonClickFacebookRewardGet();
  OPERATIONS(AWindowBase, OnButtonClickFacebookRewardGet)

  void OnCreated() override;

 protected:
  void InternalBack() override { OnButtonClickFacebookRewardGet(); }

 private:
  Routine Take(Vector2 from);

  bool isRewardTake = false;
};

namespace {
constexpr int signInJewels = GameConsts::rewardForAuthorization;

int JewelBalance() { return GameCurrencyManager::instance->GetCurrencyCount(Model::CurrencyType::Jewel); }

// Each scene's camera has a scale of its own.
FlyingReward JewelFlight(Vector2 from, Vector2 to) {
  FlyingReward flight{
      .startPos = from, .targetPos = to, .speedFly = 0, .size = 0, .effect = EffectManager::EffectsType::FlyJewels};
  if (Helper::IsActiveScene(SceneIndex::LevelScene)) flight.size = 10;
  if (Helper::IsActiveScene(SceneIndex::MainScene) || Helper::IsActiveScene(SceneIndex::MapScene)) flight.size = 3;
  // In the level scene size 10 gives speed 100; in the main and map scenes size 3 gives 30.
  flight.speedFly = 10 * flight.size;
  return flight;
}
}  // namespace

void UIFacebookRewardWindow::OnCreated() {
  AWindowBase::OnCreated();
  txtJewels->text = std::to_string(signInJewels);
  // This must come before the payment, or the counter could show the new balance ahead of the
  // flight.
  if (auto counter = CurrencyPanels::Jewel()) counter->SetAutoRefresh(false);
  GameCurrencyManager::instance->AddCurrency(Model::CurrencyType::Jewel, signInJewels);
  // With a prize of 50 and a balance of 70 after the payment, the counter shows 20.
  if (auto counter = CurrencyPanels::Jewel())
    counter->SetCurrencyAmount(static_cast<float>(JewelBalance() - signInJewels));
}

void UIFacebookRewardWindow::OnButtonClickFacebookRewardGet() {
  // The first call sets the flag, so further taps or Back start no second flight.
  if (!std::exchange(isRewardTake, true)) StartRoutine(Take(goldPos->Position()));
}

Routine UIFacebookRewardWindow::Take(Vector2 from) {
  if (auto counter = CurrencyPanels::Jewel()) {
    Logic::Global::StatisticController::Instance().isMoneyChange = false;
    auto show = [counter](float amount) { counter->SetCurrencyAmount(amount); };
    // The count starts after 0.5 seconds and ends after 1, within the 1.5 seconds that this
    // routine waits before it stops the sound.
    TweenValue(JewelBalance() - signInJewels, JewelBalance(), 0.5f, show)
        .Delay(0.5f)
        .Clock(Clock::Real)
        .Owner(counter)
        .OnEnd([counter] { counter->SetAutoRefresh(true); });
    SoundsManager::PlaySound("GetDonateCoins");
    Helper::FlyMoney(JewelFlight(from, counter->FlyingEffectTarget()->Position()));
    co_await RealSeconds(1.5f);
    SoundsManager::StopSound("GetDonateCoins");
  }
  // Without a counter there was no wait above, so the window may still be opening here.
  co_await Until([this] { return IsOpened(); });
  HideWindow(false);
  EventManager::TriggerEvent(GameEventType::ON_FIRST_TIME_AUTH_REWARD_RECEIVED);
}
