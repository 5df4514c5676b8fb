#pragma once
#include "game/ui/framework/widgets/UIBase.h"

class Image;
class Sprite;
class Text;

// One present by chance: a few shots for the player's weapon, or a piece of clothing.
class UIGiftWindow : public UIBase {
 public:
  Ref<Image> giftImage;
  Ref<Text> giftAmount;
  FIELDS(UIGiftWindow, UIBase, giftImage, giftAmount)

  void OnButtonClickTakeGift();
  OPERATIONS(UIBase, OnButtonClickTakeGift)

  void OnCreated() override;

 private:
  void DrawClothes();
  void DrawProjectiles();
  void Show(Ref<Sprite> image, int amount);

  std::function<void()> grant;  // empty once it is taken
};
