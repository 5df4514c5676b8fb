#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Image;
class Sprite;
class Text;
namespace Model {
struct SupporterPackItem;
}
namespace View {
class ToggleableObjects;
}

namespace UICanvas::Window {

// One reward of a supporter pack: a good with its name, or an amount of currency.
class UIPackItem : public UIBase {
 public:
  Ref<Image> itemBack, itemIcon, currencyIcon;
  Ref<Text> itemTitle, itemCount, currencyCount;
  Ref<View::ToggleableObjects> currencyToggle;  // on for a good
  FIELDS(UIPackItem, UIBase, itemBack, itemIcon, currencyIcon, itemTitle, itemCount, currencyCount, currencyToggle)

  void SetItemData(const Model::SupporterPackItem& entry);
  void SetItemBack(Ref<Sprite> backSprite);
};

}  // namespace UICanvas::Window
