/*
 * Keeps a cell's widgets beside its state and the tweens in progress, so that a new state can
 * interrupt the change to the previous one. The owner supplies index, prize and state; the cell
 * derives title and layers from them.
 */
#pragma once
#include "runtime/object/Transform.h"
#include "runtime/time/Tween.h"

class Image;
class Sprite;
class Text;
namespace View::Shop::Donation {
class InfoButtonControl;
}

// One day of the calendar, or the large cell for today.
class UIDaillyRewardCalendarItem : public Component {
 public:
  INNER_ENUM(ItemState, NonClaimed = 0, Today = 1, Claimed = 2, Wasted = 3, None = 4)

  Ref<Text> itemTitle, itemCount;
  Ref<Image> itemImage, claimedImage;
  // Both entries are needed, as the code reads them with at().
  std::vector<Ref<Image>> blockedImages;                      // over the cell, over its count
  std::vector<Ref<Image>> itemBackgrounds, countBackgrounds;  // plain, today
  Ref<View::Shop::Donation::InfoButtonControl> infoButton;
  std::vector<Ref<Sprite>> itemBacks;
  // Spent twice by the title, shrinking and growing: 0.3 seconds in all by default.
  float effectTime = 0.15f;
  FIELDS(UIDaillyRewardCalendarItem, Component, itemTitle, itemCount, itemImage, claimedImage, blockedImages,
         itemBackgrounds, countBackgrounds, infoButton, itemBacks, effectTime)

  ItemState State() const { return itemState; }
  void SetItemInitial(int index, Ref<Sprite> sprite, int count);
  void ChangeItemAtPoolChange(Ref<Sprite> sprite, int count);
  void SelectedItemChange(int index, Ref<Sprite> sprite, int count, const std::string& description);
  void SetItemState(ItemState state, bool withEffect);
  // Redraws the present state, even if it hasn't changed.
  void OnItemStateChange(bool withEffect);
  void SelectedItemInfoClicked();
  OPERATIONS(Component, SelectedItemInfoClicked)

  void OnCreated() override;
  void OnDisabled() override { titleChange.Kill(); }

 private:
  void ShowPrize(Ref<Sprite> sprite, int count);
  std::string Title() const;

  int itemIndex = 0;
  // None gives an empty title until a state is set.
  ItemState itemState = ItemState::None;
  Vector3 titleScale;
  Tween titleChange;
  std::vector<Tween> fades;
};
