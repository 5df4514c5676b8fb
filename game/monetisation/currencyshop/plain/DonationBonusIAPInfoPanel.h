/*
 * Declares the panel that presents one bonus-level prize at a time and sells it. Owners open it
 * with ShowWindow() and can follow it through Showed, which fires on opening and closing. The
 * purchase outcome comes back through the two private handlers, which compare it with cachedType.
 */
#pragma once
#include "game/data/records/PurchaseType.h"
#include "runtime/object/SceneObject.h"

class Button;
class Canvas;
class Image;
class ProgressBarControl;
class Text;
namespace Logic::IAP {
class BonusIAPItem;
}
namespace View {
class TogglableImage;
}

// Explains the prize of a block of bonus levels on a canvas of its own, and sells it for jewels.
class DonationBonusIAPInfoPanel : public Component {
 public:
  Ref<Text> itemTitle, itemDescription, priceText;
  Ref<Image> itemImage;
  Ref<Transform> previewSpawnPoint;
  Ref<ProgressBarControl> attackBar, defenceBar, durationBar;
  Ref<Button> buyButton, closeButton;
  Ref<View::TogglableImage> buttonToggle;
  Ref<Canvas> indicatorsCanvas;  // the counters stay above it
  FIELDS(DonationBonusIAPInfoPanel, Component, itemTitle, itemDescription, priceText, itemImage, previewSpawnPoint,
         attackBar, defenceBar, durationBar, buyButton, closeButton, buttonToggle, indicatorsCanvas)

  Event<bool> Showed;

  bool WindowShowed() const { return windowShowed; }
  // Has no effect while the panel is open.
  void ShowWindow(PurchaseType type);
  void CloseWindow();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  // Expects cachedType to be set already.
  void Load();
  void FillBars(const Logic::IAP::BonusIAPItem& item);
  void SetShown(bool shown);
  void SetBuyState(bool state);
  void Buy();
  void OnItemReceived(PurchaseType type);
  void OnPurchaseFailed(std::string productId);

  PurchaseType cachedType = PurchaseType::NONE;
  // Null until a prize with a preview object has been shown.
  Ref<SceneObject> cachedPreview;
  // Fetched in OnCreated(), so the panel can't be shown before that has run.
  Ref<Canvas> cachedCanvas;
  bool windowShowed = false;
};
