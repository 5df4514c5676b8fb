/*
 * Declares the slot that the reward bar repeats along a page, with its three states. Initialize
 * has to come before a tap can take a reward, since the tap handler calls back into the bar.
 * SetItemIndex ties the slot to a wave and is called again whenever the bar turns a page.
 */
#pragma once
#include "runtime/object/Component.h"

class Button;
class Image;
class Sprite;
class Text;
namespace View {
class ToggleableObjects;
}

namespace UI::SingleMode {
class UINewSingleBarControl;

// One wave on the bar of rewards. Once the wave is beaten, a tap takes its reward.
class NewSingleBarItem : public Component {
 public:
  enum State { Ahead = -1, Claimable = 0, Claimed = 1 };

  std::vector<Ref<Text>> itemTexts;
  Ref<View::ToggleableObjects> slotToggle;
  Ref<Image> itemSlotImage;
  Ref<Button> itemSlotButton;
  Ref<Image> itemImage;
  Ref<Text> itemCountText;
  Ref<SceneObject> checkmark, highlight;
  Ref<Image> lockImage;
  FIELDS(NewSingleBarItem, Component, itemTexts, slotToggle, itemSlotImage, itemSlotButton, itemImage, itemCountText,
         checkmark, highlight, lockImage)

  void Initialize(Ref<UINewSingleBarControl> control) { barControl = control; }
  void SetItemIndex(int waveIndex);
  void SetMainText(const std::string& text);
  void SetItem(Ref<Sprite> sprite, int count);
  void CheckRewardState();
  void SetItemState(State state);
  bool CanTakeReward() const { return canTakeReward; }
  Ref<Transform> GetTutorialPoint() const;

  void OnCreated() override;

 private:
  void OnClicked();

  Ref<UINewSingleBarControl> barControl;
  int itemIndex = 0;
  // True in the Claimable state alone; the bar reads it to find a slot for its tutorial finger.
  bool canTakeReward = false;
};
}  // namespace UI::SingleMode
