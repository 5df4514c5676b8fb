/*
 * Declares a reward panel and the items it is built from. panelItems has to be filled, as
 * LoadItems does, and Initialize called before rewards are set. From then on the panel carries the
 * state and the counts of the last SetRewardItems over to the button press.
 */
#pragma once
#include "game/modes/endless/EndlessAccessModule.h"
#include "runtime/object/Component.h"

class Button;
class Image;
class RectTransform;
class ScrollView;
class Sprite;
class Text;
class UIEffectControl;

namespace UI::SingleMode {
// One reward of the panel.
class NewSingleRewardPanelItem : public Component {
 public:
  Ref<Image> itemImage, backImage;
  Ref<Text> itemCount;
  FIELDS(NewSingleRewardPanelItem, Component, itemImage, itemCount, backImage)

  void SetItem(Ref<Sprite> sprite, const std::string& text, bool isBlockReward);
};

// Lists the rewards of blocks and waves above one button that takes them all. It grows with its rows.
class NewSingleRewardPanel : public Component {
 public:
  // Tells the callback which set of rewards was taken; None stands before the first set and after
  // a press.
  INNER_ENUM(PanelState, None, AllRewards, BlockRewards)
  using Rewards = std::vector<EndlessWaveReward>;

  Ref<RectTransform> backgroundRectTransform, scrollRectTransform, holderRect;
  Ref<ScrollView> scrollRect;
  // Six items go to a row, and the window grows for two rows at most; beyond that the list
  // scrolls.
  int minRowsToEnableScroll = 2, itemsInRow = 6, maxRowIncrease = 2;
  float defaultWindowHeight = 300, heightPerRow = 150;
  std::vector<Ref<NewSingleRewardPanelItem>> panelItems;
  Ref<Button> receiveButton;
  Ref<UIEffectControl> effectControl;
  FIELDS(NewSingleRewardPanel, Component, backgroundRectTransform, scrollRectTransform, holderRect, scrollRect,
         minRowsToEnableScroll, itemsInRow, maxRowIncrease, defaultWindowHeight, heightPerRow, panelItems,
         receiveButton, effectControl)

  void LoadItems() { panelItems = GetAllBelow<NewSingleRewardPanelItem>(Inactive::Include); }
  void Initialize(std::function<void(PanelState)> onReceive);
  void SetRewardItems(const Rewards& blockRewards, const Rewards& simpleRewards, PanelState state);

 private:
  void FitRows(int rows);
  void OnReceiveButtonClicked();

  PanelState currentState = PanelState::None;
  std::function<void(PanelState)> onReceiveClicked;
  bool buttonClicked = false;
  // Sizes of the last lists set, kept because the lists themselves are not stored and the press
  // still reports them.
  int blockCount = 0, simpleCount = 0;
};
}  // namespace UI::SingleMode
