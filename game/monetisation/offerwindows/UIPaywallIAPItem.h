#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class Sprite;
class Text;
struct GamePrizeRewardItem;

namespace UICanvas::Window {

// One reward of a paid pack.
class UIPaywallIAPItem : public Component {
 public:
  bool itemToGoldReplace = false;  // its pack pays gold for what the player owns
  Ref<Image> itemImage;
  Ref<Text> itemText, itemCount, goldReplaceText;
  Ref<SceneObject> itemCountHolder, goldReplaceHolder;
  Ref<Sprite> goldSprite, jewelSprite;
  FIELDS(UIPaywallIAPItem, Component, itemToGoldReplace, itemImage, itemText, itemCount, goldReplaceText,
         itemCountHolder, goldReplaceHolder, goldSprite, jewelSprite)

  void SetItemData(const GamePrizeRewardItem& item, Ref<Sprite> overrideImage);
  void DisableItem() { object.SetActive(false); }

 private:
  void ShowByKind(const GamePrizeRewardItem& item);
  void Show(Ref<Sprite> picture, std::optional<int> count = {});
};

}  // namespace UICanvas::Window
