/*
 * Sends rewards off their cards to a currency counter, a custom target or both, with a sound
 * around it. Start launches the flights and End stops a looped sound and hides the window. Both
 * need the same sound effect, since a loop is stopped by its name and the window's Id.
 */
#include "game/economy/chests/RewardFlights.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/FlyingReward.h"
#include "game/core/util/helper/Helper.h"
#include "game/economy/chests/RewardCards.h"
#include "game/economy/chests/UICardInPresentBox.h"
#include "game/ui/framework/currency/ACurrencyPanel.h"
#include "runtime/Log.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace {

bool FlyToCounter(const RewardCards::CardHolder& holder, Ref<ACurrencyPanel> counter) {
  if (!counter) return false;
  counter->StartFlyEffect(holder.reward.Amount, holder.card->txtAmount->transform.Position(), true, {}, false, true);
  return true;
}

// False means that nothing took off, and the caller then leaves the card's number alone unless the
// counter flight started.
bool FlyToTarget(const RewardCards::CardHolder& holder, const CustomFlyingEffectTarget& target, float canvasScale) {
  Ref<Transform> goal = target.CustomTargetPosition();
  if (!goal) return false;
  FlyingReward how{.startPos = holder.card->imgIcon->transform.Position(),
                   .targetPos = goal->Position(),
                   .duration = 0.75f,
                   .speedFly = 3333,
                   .size = 800,
                   .useScreenSpaceSize = true,
                   .canvasScaler = canvasScale,
                   .effectData = target.CustomFlyingEffect,
                   .maxCount = 1};
  if (how.effectData)
    Helper::FlyMoney(how);
  else
    Helper::FlyMoney(holder.reward.Icon, how);
  return true;
}

void RaiseCount(AWindowBase& window, const CustomCountSetter& counter, int amount) {
  // Both ends are fixed when the tween starts. From 10 with 5 to add, halfway is 12.5 and shows as
  // 12, since the cast drops the fraction. The setter is captured by copy because the tween runs
  // on after this call.
  TweenValue(counter.Amount(), counter.Amount() + amount, 1,
             [counter](double count) { counter.SetAmount(static_cast<int>(count)); })
      .Clock(Clock::Real)
      .Owner(window);
}

void FlyOffCard(AWindowBase& window, const RewardCards::CardHolder& holder) {
  if (!holder.card || !holder.reward.FlyingEffectSettings) return;
  const auto& [counter, target, action] = *holder.reward.FlyingEffectSettings;
  bool flies = FlyToCounter(holder, counter);
  // A flight to the counter doesn't rule out one to the target; either is enough to count as
  // flying.
  if (target) flies |= FlyToTarget(holder, *target, window.Canvas()->ScaleFactor());
  if (flies && target && target->CustomCountSetter)
    RaiseCount(window, *target->CustomCountSetter, holder.reward.Amount);
  if (flies) holder.card->CountDown(holder.reward.Amount);
  // Runs even when nothing flew.
  if (action) action(1);
}

}  // namespace

// A continuous sound wins wherever it stands: short, loop, short gives the loop. Without one the
// first reward decides, and an empty list gives a default effect.
RewardSoundEffect RewardFlights::ChooseSound(const std::vector<RewardData>& rewards) {
  for (const RewardData& reward : rewards)
    if (reward.SoundEffect.IsContinuousSound()) return reward.SoundEffect;
  return rewards.empty() ? RewardSoundEffect() : rewards[0].SoundEffect;
}

void RewardFlights::Start(AWindowBase& window, const RewardCards& cards, const RewardSoundEffect& sound) {
  // A failure is logged and goes no further, so the caller carries on; the cards after the failing
  // one stay where they are.
  try {
    if (sound.IsContinuousSound())
      SoundsManager::PlayLoop(sound.SoundName(), window.Id());
    else
      SoundsManager::PlaySound(sound.SoundName());
    for (const RewardCards::CardHolder& holder : cards.Cards()) FlyOffCard(window, holder);
  } catch (const std::exception& error) {
    Log::Error(error.what());
  }
}

void RewardFlights::End(AWindowBase& window, const RewardSoundEffect& sound) {
  // Only a loop has to be stopped; a single sound is left to run out.
  if (sound.IsContinuousSound()) SoundsManager::StopSound(sound.SoundName(), window.Id(), 1);
  window.HideWindow(true);
}
