/*
 * Holds the state of a single prize offer. SetData stores the type, the buy tap passes it on, and
 * the event handlers compare against it, so SetData has to come before any of them can do their
 * work.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/widgets/buttons/TapRest.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Text;
namespace Logic::IAP {
// Declaring the class is enough here, as the item is only taken by reference.
class BonusIAPItem;
}
namespace View {
class ToggleableObjects;
}

namespace UICanvas::Window {
// Explains the prize of a block of bonus levels, and sells it.
class UIBonusIAPInfoWindow : public AAutoOpenWindow {
 public:
  Ref<Text> itemTitle, itemDescription, priceText;
  Ref<Image> itemImage;
  Ref<Transform> previewSpawnPoint;
  Ref<Button> buyButton, closeButton, infoCloseButton;
  Ref<View::ToggleableObjects> buttonToggle;  // for sale, or received
  Ref<View::ToggleableObjects> stateToggle;   // it sells, or only tells
  FIELDS(UIBonusIAPInfoWindow, AAutoOpenWindow, itemTitle, itemDescription, priceText, itemImage, previewSpawnPoint,
         buyButton, closeButton, infoCloseButton, buttonToggle, stateToggle)

  void SetAsInfoWindow();
  void SetData(PurchaseType type);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void ShowPicture(const Logic::IAP::BonusIAPItem& item);
  void SetButtonState(bool isForSale);
  void BuyButtonClick();
  void OnBonusReceived(PurchaseType type);
  void OnPurchaseFailed(std::string productId);

  // NONE until SetData has run.
  PurchaseType cachedType = PurchaseType::NONE;
  // Stays null for an item that has only a flat picture.
  Ref<SceneObject> cachedPreview;
  // Asked before a tap on buy is accepted.
  TapRest sale;
};
}  // namespace UICanvas::Window
