#include "game/monetisation/currencyshop/UIDonationPanelReward.h"

#include "game/core/helper/FlyingReward.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"

namespace View::Shop::Donation::New {
namespace {
using Model::CurrencyType;

// How far the flight first swings aside, in units of a level.
float SwingOfFlight() {
  if (IsActiveScene(SceneIndex::ShopScene)) return 8;
  return Logic::Global::DataManager::instance->IsLeftHandControl() || IsActiveScene(SceneIndex::MultiplayerScene) ? 5
                                                                                                                  : -5;
}

// The maps and the shop are seen from nearer than a level. The flight is to look the same over all of them.
float ViewAgainstLevel() {
  constexpr float sizeOfLevelCamera = 22.5f;
  return Camera::Main() ? Camera::Main()->size / sizeOfLevelCamera : 1;
}
}  // namespace

void UIDonationPanelReward::OnCreated() {
  AAutoOpenWindow::OnCreated();
  takeButton->onButtonClick.Add(this, &UIDonationPanelReward::OnTakeButtonClicked);
}

void UIDonationPanelReward::Setup(CurrencyType currencyType, int value, std::function<void()> whenTaken) {
  targetCurrency = currencyType;
  coinToAdd = value;
  onComplete = std::move(whenTaken);
  rewardText->text = std::to_string(value);
  takeButton->SetInteractable(true);
  coinIcon->object.SetActive(currencyType == CurrencyType::Gold);
  jewelIcon->object.SetActive(currencyType == CurrencyType::Jewel);
}

void UIDonationPanelReward::OnTakeButtonClicked() {
  if (std::exchange(effectStarted, true)) return;
  takeButton->SetInteractable(false);
  StartRoutine(Take());
}

// Nothing else closes this window, so it ends whatever goes wrong on the way.
Routine UIDonationPanelReward::Take() {
  StartRoutine(CountUp());
  CountDown();
  SoundsManager::PlaySound("GetDonateCoins");
  Guarded("flying currency", [this] { Fly(); });
  co_await RealSeconds(hideDelay);

  if (Ref counter = CurrencyPanels::Currency(targetCurrency)) counter->SetLocalRefresh(false);
  SoundsManager::StopSound("GetDonateCoins");
  effectStarted = false;
  if (onComplete) Guarded("reward", onComplete);
  HideWindow(false);
}

// The count outlives the window. What was spent or won meanwhile is made up for at its end.
Routine UIDonationPanelReward::CountUp() {
  Ref counter = CurrencyPanels::Currency(targetCurrency);
  if (!counter) co_return;
  float start = counter->CurrencyAmount();
  co_await RealSeconds(1);
  auto show = [counter](float amount) { counter->SetCurrencyAmount(amount); };
  TweenValue(start, start + static_cast<float>(coinToAdd), 1, show).Clock(Clock::Real).Owner(counter).OnEnd([=] {
    if (counter->AutoRefresh())
      show(static_cast<float>(GameCurrencyManager::Instance().GetCurrencyCount(counter->TargetCurrency())));
  });
}

void UIDonationPanelReward::CountDown() {
  auto show = [this](double left) { rewardText->text = std::to_string(static_cast<int>(left)); };
  TweenValue(coinToAdd, 0, 1, show).Clock(Clock::Real).Owner(this);
}

void UIDonationPanelReward::Fly() const {
  bool isGold = targetCurrency == CurrencyType::Gold;
  Ref counter = isGold ? CurrencyPanels::Gold() : CurrencyPanels::Jewel();
  if (!counter) return;
  Vector2 start = (isGold ? coinIcon : jewelIcon)->transform.Position();
  float unit = ViewAgainstLevel();
  Helper::FlyMoney({.startPos = start,
                    .targetPos = counter->GetIconPosition()->Position(),
                    .duration = coinMoveTime,
                    .speedFly = speed * 4 * unit,
                    .size = 16 * unit,
                    .middlePos = {start.x + SwingOfFlight() * unit, start.y},
                    .lifetimeMultiplier = lifetime,
                    .effect = isGold ? EffectManager::EffectsType::FlyMoney : EffectManager::EffectsType::FlyJewels});
}

}  // namespace View::Shop::Donation::New
