#pragma once
#include "game/monetisation/bonusitems/BonusBlock.h"
#include "runtime/object/Component.h"

class Button;
class Image;
class Slider;
class Text;
class UIBonusLevelsWindow;
namespace Logic::IAP {
class BonusIAPItem;
}

namespace View {
class ToggleableObjects;

// The chest at the end of a block of bonus levels. It tells what it holds, and leads to that in the shop.
class BonusLevelChest : public Component {
 public:
  int chestIndex = 0;  // in its window
  Ref<Button> infoButton;
  Ref<Image> infoImage;
  Ref<ToggleableObjects> chestStates;  // closed, or open
  Ref<Text> chestCaption;
  Ref<Slider> chestSlider;
  FIELDS(BonusLevelChest, Component, chestIndex, infoButton, infoImage, chestStates, chestCaption, chestSlider)

  void SetState(Ref<UIBonusLevelsWindow> window);
  int GetBonusLevelStartIndex() const;

  void OnInfoButtonClick();
  void ShopRedirect();
  OPERATIONS(Component, OnInfoButtonClick, ShopRedirect)

 private:
  Ref<UIBonusLevelsWindow> bonusWindow;
  Ref<Logic::IAP::BonusIAPItem> cachedItem;
  int bonusBlock = 0;
  bool isOpened = false;  // its item is the player's
  bool bundleLoaded = false;
};
}  // namespace View
