/*
 * Draws one calendar cell: its prize, its title and the layers that tell its state. Setters store
 * the day index and prize, while SetItemState changes the state; both kinds of change can end in
 * OnItemStateChange, which replaces the running tweens with new ones towards the current look.
 * OnCreated must come first, since it records the title's full scale.
 */
#include "game/economy/daily/UIDaillyRewardCalendarItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/monetisation/currencyshop/InfoButtonControl.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/text/Format.h"

void UIDaillyRewardCalendarItem::OnCreated() {
  // Kept from the start, because a title caught halfway through a tween would give too small a
  // scale.
  titleScale = itemTitle->transform.LocalScale();
  if (!itemBacks.empty()) itemBackgrounds.at(0)->sprite = blockedImages.at(0)->sprite = Helper::GetRandom(itemBacks);
}

void UIDaillyRewardCalendarItem::ShowPrize(Ref<Sprite> sprite, int count) {
  itemImage->sprite = sprite;
  // Counts below 1 are shown as 1.
  itemCount->text = std::to_string(std::max(1, count));
}

void UIDaillyRewardCalendarItem::SetItemInitial(int index, Ref<Sprite> sprite, int count) {
  itemIndex = index;
  ShowPrize(sprite, count);
  OnItemStateChange(false);
}

void UIDaillyRewardCalendarItem::ChangeItemAtPoolChange(Ref<Sprite> sprite, int count) {
  ShowPrize(sprite, count);
  OnItemStateChange(true);
}

void UIDaillyRewardCalendarItem::SelectedItemChange(int index, Ref<Sprite> sprite, int count,
                                                    const std::string& description) {
  itemIndex = index;
  ShowPrize(sprite, count);
  itemImage->object.SetActive(true);
  infoButton->object.SetActive(!description.empty());
  if (!description.empty()) infoButton->SetInfoText(description);
}

void UIDaillyRewardCalendarItem::SelectedItemInfoClicked() {
  if (infoButton && infoButton->object.IsActive()) infoButton->ShowPanel();
}

void UIDaillyRewardCalendarItem::SetItemState(ItemState state, bool withEffect) {
  // An unchanged state starts no tweens, so repeated calls don't make the title blink.
  if (std::exchange(itemState, state) != state) OnItemStateChange(withEffect);
}

std::string UIDaillyRewardCalendarItem::Title() const {
  if (itemState == ItemState::None) return "";
  if (itemState == ItemState::Today) return LocalizationManager::GetTextByKey("Today");
  // The index counts from 0, so index 4 is titled as day 5.
  return Format("{0} {1}", LocalizationManager::GetTextByKey("RealDay"), itemIndex + 1);
}

void UIDaillyRewardCalendarItem::OnItemStateChange(bool withEffect) {
  float seconds = withEffect ? effectTime : 0.01f;
  titleChange.Kill();
  // The text is swapped while the title has shrunk to nothing, hiding the change.
  titleChange = Tween::Sequence()
                    .Append(ScaleTo(itemTitle->transform, 0, seconds))
                    .Call([this] { itemTitle->text = Title(); })
                    .Append(ScaleTo(itemTitle->transform, titleScale, seconds))
                    .Clock(Clock::Real)
                    .Owner(this);

  // Old fades are stopped first, or two tweens would pull the same image towards different alphas.
  for (Tween running : std::exchange(fades, {})) running.Kill();
  auto fade = [&](Ref<Image> image, bool isShown, float alpha = 1) {
    fades.push_back(FadeTo(image, isShown ? alpha : 0, seconds).Clock(Clock::Real));
  };
  bool isToday = itemState == ItemState::Today, isClaimed = itemState == ItemState::Claimed;
  // Claimed and wasted days are both covered; the claimed mark tells them apart.
  bool isBlocked = isClaimed || itemState == ItemState::Wasted;
  for (const auto& backgrounds : {itemBackgrounds, countBackgrounds}) {
    fade(backgrounds.at(0), !isToday);
    fade(backgrounds.at(1), isToday);
  }
  fade(blockedImages.at(0), isBlocked, 0.8f);
  fade(blockedImages.at(1), isBlocked, 0.4f);
  fade(claimedImage, isClaimed);
}
