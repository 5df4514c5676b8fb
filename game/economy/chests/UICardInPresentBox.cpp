/*
 * Shows a reward's picture and amount and runs the number up or down on a real-time tween that
 * belongs to the card.
 */
#include "game/economy/chests/UICardInPresentBox.h"

#include <cmath>
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {

void UICardInPresentBox::SetVisual(Ref<Sprite> icon, int amount) {
  cachedAmount = amount;
  imgIcon->sprite = icon;
  imgIcon->SetEnabled(static_cast<bool>(icon));
  txtAmount->text = std::to_string(amount);
  if (cardPlacedParticles) cardPlacedParticles->SetActive(false);
}

void UICardInPresentBox::Place() {
  if (cardPlacedParticles) cardPlacedParticles->SetActive(true);
}

void UICardInPresentBox::DoubleVisualCount(std::function<void()> onComplete) {
  Count(cachedAmount, cachedAmount * 2, 0.5f, [this, onComplete] {
    // The amount is doubled only when the count ends, and before onComplete, so a callback that
    // doubles again goes on from there: 50, 100, 200.
    cachedAmount *= 2;
    if (onComplete) onComplete();
  });
}

void UICardInPresentBox::Count(int from, int to, float seconds, std::function<void()> onComplete) {
  // The tween gives fractions, so each is rounded: 7.6 shows as 8.
  TweenValue(from, to, seconds, [this](double amount) { txtAmount->text = std::to_string(std::lround(amount)); })
      .Clock(Clock::Real)
      .Owner(this)
      .OnEnd(std::move(onComplete));
}

}  // namespace Logic::Global
