/*
 * Holds the parts and the state of one tab in the shop's row. Public fields are the scene objects
 * it draws with, while the private ones remember its place in the row, its lock and its running
 * animation. The owner calls Initialize before anything else, then sets the content, and later
 * shows, hides or selects the tab.
 */
#pragma once
#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Image;
class ShopItemsMonitorView;
class ShopTabControl;
class Sprite;
class Text;
namespace View::Shop::Donation {
class InfoButtonControl;
}

// One tab above the shop's list. While it is locked, a tap only tells when it opens.
class ShopTabItem : public Component {
 public:
  std::vector<Ref<ShopItemsMonitorView>> monitorView;
  Ref<Image> unselectedState, selectedState, lockedState;
  Ref<Text> lockedStateText;
  Ref<View::Shop::Donation::InfoButtonControl> infoButtonControl;
  // Needs at least one entry, since Initialize takes the normal size from the first.
  std::vector<Ref<Image>> itemImages;
  FIELDS(ShopTabItem, Component, monitorView, unselectedState, selectedState, lockedState, lockedStateText,
         infoButtonControl, itemImages)

  ShopPanelDataType SavedType = ShopPanelDataType::None;

  void Initialize(Ref<ShopTabControl> control, int index);
  void SetTabState(bool state);
  void SetLockState(int levelIndex);
  void SetMonitoredItems(ShopPanelDataType dataType);
  void SetTabImage(Ref<Sprite> itemSprite);
  // The order must match the weapons in the list, because the selected index picks the sprite.
  void SetAllPossibleImages(std::vector<Ref<Sprite>> itemSprites) { savedSprites = std::move(itemSprites); }
  void SetAdditionalIndex(int index) { additionalIndex = index; }
  void FastChange();
  // Only the height goes to 0; the object stays active, unlike after SetTabState(false).
  void HideTab() { ScaleHeightTo(0, 0.2f); }
  void ShowTab();
  // OnTabClick reads the selected look as the state, so a selected tab ignores further taps.
  void ActivateTabItem() { ShowSelected(true); }
  void DeactivateTabItem() { ShowSelected(false); }
  void OnTabClick();
  OPERATIONS(Component, OnTabClick)

 private:
  void ShowMarks(bool shown);
  void ShowSelected(bool selected);
  void FollowSelectedWeapon();
  Tween ScaleHeightTo(float height, float seconds);

  Ref<ShopTabControl> tabControl;
  int tabIndex = 0;
  int additionalIndex = -1;  // its slot or body region
  bool isLocked = false;
  Tween scaleTween;
  Vector2 initialSize;
  std::vector<Ref<Sprite>> savedSprites;
};
