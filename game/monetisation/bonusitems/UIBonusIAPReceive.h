#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/AWindowBase.h"

class Button;
class Sprite;
class Text;

namespace UICanvas::Window {
// Hands over a prize of the bonus levels that was bought, and offers the way to it in the shop.
class UIBonusIAPReceive : public AWindowBase {
 public:
  float backgroundFadeValue = 0.6f;
  Ref<Image> itemImage;
  Ref<Text> itemCountText;
  Ref<Button> redirectButton, closeButton;
  FIELDS(UIBonusIAPReceive, AWindowBase, backgroundFadeValue, itemImage, itemCountText, redirectButton, closeButton)

  UIBonusIAPReceive& SetupWindow(Ref<Sprite> itemSprite, int itemCount);  // a count below 1 is not shown
  UIBonusIAPReceive& SetCachedItem(PurchaseType type);

  void OnStart() override;

 protected:
  void InternalBack() override;

 private:
  void OnRedirectClicked();
  void OnCloseClicked();

  PurchaseType cachedItem = PurchaseType::NONE;
  bool blockRedirect = false;  // it has been answered
};
}  // namespace UICanvas::Window
