#include "game/meta/map/customization/UIDecorationItem.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/customization/DecorationData.h"
#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/DecorationThemeData.h"
#include "game/data/records/AssetBundleType.h"
#include "game/data/records/CurrencyType.h"
#include "game/meta/map/customization/ISelectionChangeListener.h"
#include "game/meta/map/customization/UIDecoration.h"
#include "game/meta/map/widgets/UIInfoPopup.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/GameEventDecorationModel.h"
#include "game/monetisation/analytics/features/DecorationAnalytics.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/widgets/BundleLoadingInfo.h"
#include "game/ui/framework/widgets/buttons/UIButton.h"
#include "game/ui/framework/widgets/buttons/UIPriceButton.h"
#include "game/ui/framework/widgets/toggles/TogglableImage.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

DecorationTheme UIDecorationItem::Theme() const { return themeData ? themeData->theme : DecorationTheme::None; }

void UIDecorationItem::SetData(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme) {
  Reset(inventory, theme, nullptr);
  itemTitle->text = LocalizationManager::GetTextByKey(theme->itemNameKey);
  itemImage->sprite = module->GetThemeShopSprite(Theme());
  ShowThemeState();
  bool waits = !isEventTheme && theme->isLoadedInBundle && !isLocked;
  bundleLoadingInfo->Initialize(waits ? theme->targetBundle : AssetBundleType::NONE);
}

void UIDecorationItem::SetData(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme,
                               Ref<DecorationData> data) {
  Reset(inventory, theme, data);
  itemTitle->text = LocalizationManager::GetTextByKey(data->itemNameKey);
  itemImage->sprite = module->GetItemSprite(data->itemId);
  ShowItemState();
  bundleLoadingInfo->Initialize(AssetBundleType::NONE);
}

void UIDecorationItem::SetIndexation(Ref<UI::Customization::ISelectionChangeListener> newListener, int index) {
  listener = newListener;
  itemIndex = index;
}

void UIDecorationItem::TryEquipItem() {
  if (!itemData || !themeData || !isMarked || !OwnsItem()) return;
  module->EquipItem(Theme(), itemData->targetSlot, itemData->itemId);
  Logic::Additional::Modules::AnalyticAdditional::DecorationAnalytics::DecorationItemEquipped(ToText(itemData->itemId),
                                                                                              ToText(Theme()));
}

void UIDecorationItem::SetHighlightState(bool state) {
  if (itemData && isSelected && !OwnsItem()) {
    uiDecoration->ClearPreview(itemData->targetTheme, itemData->itemId);
    isMarked = false;
  }
  selectToggle->SetButtonState(state);
  isSelected = state;
}

void UIDecorationItem::OnItemButtonClicked() {
  if (isLocked) {
    infoPopup->SetPopupText(LocalizationManager::GetTextByKey(themeData->tipDescriptionKey));
    return infoPopup->ShowPopup();
  }
  if (bundleLoadingInfo->IsLocked()) return bundleLoadingInfo->OnLockedClick();
  if (itemData) return ChooseItem();
  if (isSelected) return;
  uiDecoration->PreviewTheme(Theme());
  if (themeData->isPremiumTheme)
    listener->EnterPremiumTheme(Theme());
  else
    listener->OnSelectionChanged(itemIndex);
}

void UIDecorationItem::OnPurchaseButtonClicked() {
  if (!itemData) {
    if (!module->PurchaseTheme(themeData)) return;
    ShowThemeState();
    return uiDecoration->ClearThemePreview();
  }
  if (!module->PurchaseItem(itemData)) return;
  ShowItemState();
  uiDecoration->PreviewItem(Theme(), itemData->targetSlot, itemData->itemId, false);
  uiDecoration->SetConfirmObjectsState(true);
}

void UIDecorationItem::OnEquipButtonClicked() {
  if (itemData) return;
  module->EquipTheme(Theme());
  module->SaveDecorations();
  Logic::Additional::Modules::AnalyticAdditional::DecorationAnalytics::DecorationThemeEquipped(ToText(Theme()));
  if (auto event = Logic::Global::GameEvents::GameEventsManager::instance
                       ? Logic::Global::GameEvents::GameEventsManager::DecorationModel()
                       : nullptr)
    event->OnManualDecorationChange();
}

void UIDecorationItem::OnCreated() {
  itemButton->onButtonClick.Add(this, &UIDecorationItem::OnItemButtonClicked);
  purchaseButton->onButtonClick.Add(this, &UIDecorationItem::OnPurchaseButtonClicked);
  equipButton->onButtonClick.Add(this, &UIDecorationItem::OnEquipButtonClicked);
}

void UIDecorationItem::Reset(Ref<DecorationModule> inventory, Ref<DecorationThemeData> theme,
                             Ref<DecorationData> data) {
  selectToggle->SetButtonState(false);
  isLocked = isSelected = isEventTheme = false;
  module = inventory;
  themeData = theme;
  itemData = data;
}

bool UIDecorationItem::OwnsItem() const { return module->IsItemPurchased(itemData->itemId); }

bool UIDecorationItem::WaitsForPass() const { return themeData->isOpenedInPass && !module->CheckDependenciesPassed(); }

bool UIDecorationItem::CheckThemeLockState() {
  if (module->IsThemePurchased(Theme())) return false;
  isEventTheme = module->IsThemeUnlockedInEvent(Theme());
  if (isEventTheme) return false;
  if (module->IsThemeLockedByLevel(Theme())) return true;
  if (themeData->isLoadedInBundle && !AssetBundleManager::instance->IsTargetBundleLoaded(themeData->targetBundle))
    return true;
  if (WaitsForPass()) object.SetActive(false);
  return false;
}

void UIDecorationItem::ShowThemeState() {
  isLocked = CheckThemeLockState();
  bool isUnpaid = themeData->canBePurchased && !module->IsThemePurchased(Theme());
  bool isEquipped = module->EquippedTheme() == Theme();
  Show(isUnpaid, themeData->itemJewelPrice, isEquipped);
  equipButton->object.SetActive(!isUnpaid && !isLocked && !isEquipped);
}

void UIDecorationItem::ShowItemState() {
  CheckThemeLockState();
  isLocked = !OwnsItem() && WaitsForPass();
  isMarked = module->IsItemEquipped(Theme(), itemData->itemId);
  Show(module->IsThemePurchased(Theme()) && !OwnsItem(), itemData->itemJewelPrice, isMarked);
  equipButton->object.SetActive(false);
}

void UIDecorationItem::Show(bool isForSale, int price, bool isTicked) {
  lockImage->SetActive(isLocked);
  if (isForSale) purchaseButton->Setup(Model::CurrencyType::Jewel, price);
  purchaseButton->object.SetActive(isForSale && !isLocked);
  checkImage->SetActive(isTicked);
}

void UIDecorationItem::ChooseItem() {
  if (!OwnsItem() || isSelected) SetPreviewState();
  if (!OwnsItem() || !isSelected)
    uiDecoration->EnableHighlight(Theme(), itemData->targetSlot, itemData->itemId, isMarked);
  listener->OnSelectionChanged(itemIndex);
}

void UIDecorationItem::SetPreviewState() {
  uiDecoration->PreviewItem(Theme(), itemData->targetSlot, itemData->itemId, isMarked);
  isMarked = !isMarked;
  if (OwnsItem()) checkImage->SetActive(isMarked);
}
