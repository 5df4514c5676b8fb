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

// Fills the cells with a pack's goods, each with its own icon if it has one, and hides those that are left over.
template <class Pack>
void ShowPackGoods(const std::vector<Ref<UIPaywallIAPItem>>& cells, const Pack& pack) {
  for (int i = 0; i < std::ssize(cells); i++) {
    if (i < pack.Count())
      cells[i]->SetItemData(pack.Item(i).item, pack.Item(i).icon.Value());
    else
      cells[i]->DisableItem();
  }
}

}  // namespace UICanvas::Window
