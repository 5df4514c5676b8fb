/*
 * Explains one bonus-level prize in a panel with its own canvas and sells it for jewels.
 * ShowWindow() stores the type, switches the canvases and lets Load() fill in texts, bars and
 * either a picture or a preview object. Buy() only starts the purchase; the outcome arrives
 * through events that are heard while the component is enabled. Success for the stored type closes
 * the panel, and failure frees the buy button again.
 */
#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/data/records/abilities/GroundDefenceData.h"
#include "game/data/records/abilities/ShieldData.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusIAPItem.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/shop/info/ProgressBarControl.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"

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
  void ShowWindow(PurchaseType type);
  void CloseWindow();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Load();
  void FillBars(const Logic::IAP::BonusIAPItem& item);
  void SetShown(bool shown);
  void SetBuyState(bool state);
  void Buy();
  void OnItemReceived(PurchaseType type);
  void OnPurchaseFailed(std::string productId);

  // Keeps its value after the panel closes, so events for that type still match while it is
  // hidden.
  PurchaseType cachedType = PurchaseType::NONE;
  // A copy made by Load() and owned by the panel, which destroys it on closing.
  Ref<SceneObject> cachedPreview;
  Ref<Canvas> cachedCanvas;
  bool windowShowed = false;
};

void DonationBonusIAPInfoPanel::OnCreated() {
  cachedCanvas = Get<Canvas>();
  buyButton->clicked.Add(this, &DonationBonusIAPInfoPanel::Buy);
  closeButton->clicked.Add(this, &DonationBonusIAPInfoPanel::CloseWindow);
}

void DonationBonusIAPInfoPanel::OnEnabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Add(this, &DonationBonusIAPInfoPanel::OnItemReceived);
  EventManager::iapPurchaseFailed.Add(this, &DonationBonusIAPInfoPanel::OnPurchaseFailed);
}

void DonationBonusIAPInfoPanel::OnDisabled() {
  Logic::IAP::BonusLevelIAPLogic::bonusReceived.Remove(this, &DonationBonusIAPInfoPanel::OnItemReceived);
  EventManager::iapPurchaseFailed.Remove(this, &DonationBonusIAPInfoPanel::OnPurchaseFailed);
}

void DonationBonusIAPInfoPanel::ShowWindow(PurchaseType type) {
  // A request made while the panel is open is dropped; it must be closed before another prize can
  // be shown.
  if (windowShowed) return;
  // Load() takes the type from this field, so it has to be set first.
  cachedType = type;
  SetShown(true);
  Load();
}

void DonationBonusIAPInfoPanel::CloseWindow() {
  // OnItemReceived() may call this on a hidden panel, because cachedType outlives the window.
  // Without the check, listeners would get a needless Showed(false) and a click would sound.
  if (!windowShowed) return;
  SetShown(false);
  if (cachedPreview) Destroy(cachedPreview);
  SoundsManager::PlaySound("Click");
}

void DonationBonusIAPInfoPanel::SetShown(bool shown) {
  // Set before the event goes out, so a listener that asks WindowShowed() gets the new state.
  windowShowed = shown;
  Showed(shown);
  cachedCanvas->SetEnabled(shown);
  indicatorsCanvas->overridesSorting = shown;
}

void DonationBonusIAPInfoPanel::Load() {
  using Logic::IAP::BonusIAPHelper;
  Ref<Logic::IAP::BonusIAPItem> item;
  int received = 0;
  // With no record there is nothing to sell: the buy button is locked and the rest is skipped.
  if (!IAPStoreManager::instance->bonusIAP->GetIAPItem(cachedType, item, received)) return SetBuyState(false);
  itemTitle->text = LocalizationManager::GetTextByKey(BonusIAPHelper::GetItemNameKey(*item));
  itemDescription->text = LocalizationManager::GetTextByKey(item->descriptionLocalizationKey);
  FillBars(*item);
  Ref<SceneObject> preview = item->DonationPreview();
  itemImage->sprite = BonusIAPHelper::GetItemSprite(*item);
  // Picture and preview exclude each other; the picture serves prizes that have no preview object.
  itemImage->SetEnabled(!preview);
  if (preview) {
    cachedPreview = Copy(preview, previewSpawnPoint);
    // Puts the copy exactly on the spawn point, whatever offset its source had.
    cachedPreview->transform.SetLocalPosition({});
  }
  // Only the value 1 counts as owned. The price then gives way to the "Received" text, and the
  // next line locks the button.
  priceText->text = received == 1 ? LocalizationManager::GetTextByKey("Received") : std::to_string(item->priceInJewels);
  SetBuyState(received != 1);
}

void DonationBonusIAPInfoPanel::FillBars(const Logic::IAP::BonusIAPItem& item) {
  using enum ShopPanelDataType;
  // An earlier prize may have left a bar on, so all three go off before the one that fits is
  // chosen.
  for (Ref<ProgressBarControl> bar : {attackBar, defenceBar, durationBar}) bar->SetBarState(false);
  auto fill = [this](BarStates measure, float value) {
    ProgressBarControl& bar = measure == BarStates::Attack ? *attackBar : *defenceBar;
    bar.SetBarState(true);
    // Values are in percent and the bar takes a fraction: a defence of 45 gives 0.45.
    bar.SetBarSizes(measure, value / 100);
  };
  // Each case reads only the data member that belongs to its item type. The zeros ask for the
  // value at index 0.
  switch (item.itemType) {
    case Weapons: return fill(BarStates::Defence, item.weaponData->GetDefenceValueForShop(0));
    case Shields: return fill(BarStates::Defence, item.shieldData->GetDefenceValue(0));
    case Armour: return fill(BarStates::Defence, item.clothesSetData->bodyDefenceValue);
    case GroundDefences: return fill(BarStates::Defence, item.groundDefenceData->GetDefenceInshopDefence());
    case TowerSlot: return fill(BarStates::Attack, item.towerWeaponData->weaponDamageValue);
    case TowerSpecialSlot: return fill(BarStates::Attack, item.specialWeaponData->GetWeaponAttackValue(0));
    // Other item types have no measure to show, so their bars stay hidden.
    default: return;
  }
}

void DonationBonusIAPInfoPanel::SetBuyState(bool state) {
  // Reaction and look are set together, so the button can't look open while it is locked.
  buyButton->interactable = state;
  buttonToggle->SetButtonState(state);
}

void DonationBonusIAPInfoPanel::Buy() {
  IAPStoreManager::instance->bonusIAP->BuyBonusIAPItem(cachedType);
  SoundsManager::PlaySound("Click");
}

void DonationBonusIAPInfoPanel::OnItemReceived(PurchaseType type) {
  // This covers a prize received by any route, not just through Buy().
  if (type == cachedType) CloseWindow();
}

void DonationBonusIAPInfoPanel::OnPurchaseFailed(std::string productId) {
  if (IAPPriceData::GetType(productId) == cachedType) SetBuyState(true);
}
