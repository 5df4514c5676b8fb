/*
 * Plays the passing of an amount of gold or jewels to its counter, without touching the balance
 * itself. Begin starts the countdown, the sound, the flight and the counter's delayed rise, and
 * returns at once; the caller waits and then calls End, which stops the sound and releases the
 * counter. CountUp is static and works on copies, so the rise does not need this struct to stay
 * alive.
 */
#include "game/monetisation/currencyshop/CurrencyHandover.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"

namespace {
using Model::CurrencyType;

// How far the flight first swings aside, in units of a level.
float SwingOfFlight() {
  // The sign gives the side: the shop swings by +8, left-hand control or the multiplayer scene by
  // +5, the rest by -5. Fly scales the result to the camera.
  if (IsActiveScene(SceneIndex::ShopScene)) return 8;
  return Logic::Global::DataManager::instance->IsLeftHandControl() || IsActiveScene(SceneIndex::MultiplayerScene) ? 5
                                                                                                                  : -5;
}

// The maps and the shop are seen from nearer than a level. The flight is to look the same over all of them.
float ViewAgainstLevel() {
  constexpr float sizeOfLevelCamera = 22.5f;
  // A camera of size 11.25 gives 0.5, which halves the swing, the speed and the size of what
  // flies. Without a main camera the factor is 1.
  return Camera::Main() ? Camera::Main()->size / sizeOfLevelCamera : 1;
}
}  // namespace

void CurrencyHandover::Begin(Component& owner, Ref<Text> label, Vector2 start) const {
  owner.StartRoutine(CountUp(currency, amount));
  auto show = [label](double left) { label->text = std::to_string(static_cast<int>(left)); };
  TweenValue(amount, 0, 1, show).Clock(Clock::Real).Owner(label);
  SoundsManager::PlaySound("GetDonateCoins");
  // The flight comes last, when both counts and the sound are already under way.
  Guarded("flying currency", [&] { Fly(start); });
}

void CurrencyHandover::End() const {
  if (Ref counter = CurrencyPanels::Currency(currency)) counter->SetLocalRefresh(false);
  SoundsManager::StopSound("GetDonateCoins");
}

// The count outlives the window. What was spent or won meanwhile is made up for at its end.
Routine CurrencyHandover::CountUp(CurrencyType currency, int coinToAdd) {
  // The start is read before the wait, because End may release the counter meanwhile and the
  // balance already holds the grant. From 200 with 50 to add, it runs from 200 to 250.
  Ref counter = CurrencyPanels::Currency(currency);
  if (!counter) co_return;
  float start = counter->CurrencyAmount();
  // The label needs this same second to reach zero.
  co_await RealSeconds(1);
  auto show = [counter](float amount) { counter->SetCurrencyAmount(amount); };
  TweenValue(start, start + static_cast<float>(coinToAdd), 1, show).Clock(Clock::Real).Owner(counter).OnEnd([=] {
    // A counter that refreshes itself ends on the real balance: 230 instead of 250 if 20 were
    // spent on the way. Another keeps the counted sum.
    if (counter->AutoRefresh())
      show(static_cast<float>(GameCurrencyManager::Instance().GetCurrencyCount(counter->TargetCurrency())));
  });
}

void CurrencyHandover::Fly(Vector2 start) const {
  bool isGold = currency == CurrencyType::Gold;
  Ref counter = isGold ? CurrencyPanels::Gold() : CurrencyPanels::Jewel();
  if (!counter) return;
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
