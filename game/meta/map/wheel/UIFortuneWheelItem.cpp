/*
 * Fills a wheel sector with a prize's picture and count, at once through SetData or behind a flip
 * through ChangeData.
 */
#include "game/meta/map/wheel/UIFortuneWheelItem.h"

#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/wheel/FortuneWheelContainer.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/time/Tween.h"

namespace UI::FortuneWheelWindow {

Ref<Transform> UIFortuneWheelItem::IconPosition() const { return itemImage->transform; }

void UIFortuneWheelItem::SetData(const FortuneWheelReward& reward) {
  GamePrizeRewardItem prize = reward.Reward();
  itemImage->sprite = GamePrizeHelper::GetCardImage(prize);
  for (Ref<Text> count : {itemCountText, itemCountTextMultiplier}) {
    count->text = std::to_string(prize.itemCount);
    count->SetEnabled(true);
  }
  multiplierHolder->SetActive(false);
}

// Turns the content to 90 degrees, where it stands edge-on, swaps the data there and turns back,
// 0.25 + 0.25 seconds in all. The waits of 0.75 and 0.6 seconds in UIFortuneWheel outlast this; a
// longer flip needs longer waits there.
void UIFortuneWheelItem::ChangeData(const FortuneWheelReward& reward) {
  Tween::Sequence()
      .Append(RotateLocalTo(itemContent, Vector3{0, 90, 0}, 0.25f))
      .Call([=, this] { SetData(reward); })
      .Append(RotateLocalTo(itemContent, Vector3(), 0.25f))
      .Clock(Clock::Real)
      .Owner(this);
}

void UIFortuneWheelMultiplierItem::SetData(int multiplier) { multiplierText->text = "X" + std::to_string(multiplier); }

}  // namespace UI::FortuneWheelWindow
