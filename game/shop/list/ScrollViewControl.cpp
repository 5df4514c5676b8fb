/*
 * Translates between the shop's positions and the list's places, and drives the text for the
 * selected good. SetNewData keeps the goods that are to be shown, each with its original position,
 * hands them to the list and selects one; the list answers through the callbacks set in
 * Initialize, which must therefore run first. The text fades out, changes and fades back in. Those
 * fades and the pulse on a locked good write to the same text, so starting a fade stops the pulse.
 */
#include "game/shop/list/ScrollViewControl.h"

#include "game/core/text/LocalizationManager.h"
#include "game/economy/marks/ShopItemsMonitor.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/list/ScrollView.h"
#include "game/shop/tabs/ShopTabControl.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/canvas/graphics/Text.h"

namespace {
constexpr float nameFadeSeconds = 0.125f;
}

void ScrollViewControl::Initialize(Ref<ShopManager> manager) {
  shopManager = manager;
  // Taken before a pulse can tint the text, because ForceStopSelectedClick restores the colour
  // from here.
  initialColor = selectedItemInfo->color;
  scrollView->OnInnerClickSet([this] { InnerClickPerformed(); });
  scrollView->OnInnerSelectedClickSet([this] { OnSelectedClick(); });
  scrollView->OnSelectionChanged([this](int index) { OnSelectionChanged(index); });
  scrollView->OnSelectionNotChanged([this](int index) { OnSelectionNotChanged(index); });
  scrollView->OnDragStarted([this] { OnDragStarted(); });
}

void ScrollViewControl::SetNewData(ShopPanelDataType currentType, const ShopDataList& data,
                                   const AdditionalShopData& additional) {
  loadedItems.clear();
  for (int position = 0; position < std::ssize(data); position++)
    if (ShopGoods::IsShown(data[position]))
      loadedItems.push_back(std::make_shared<Shop::ItemData>(currentType, data[position], additional, position,
                                                             shopManager->infoControl,
                                                             shopManager->CharaterRegionToLoad));
  scrollView->UpdateData(loadedItems);
  for (Ref<SceneObject> sign : selectionSigns) sign->SetActive(!loadedItems.empty());
  // Nothing can be selected here, so the text is cleared and the shop hears of no selection.
  if (loadedItems.empty()) return SetTextInternal("", true);
  SelectItem(shopManager->CurrentSelectedIndex);
}

// If position 0 is hidden and 1 and 2 are shown, they hold places 0 and 1: Find(2) gives 1 and
// Find(0) gives -1.
int ScrollViewControl::Find(int position) const {
  return FirstIndexWhere(loadedItems, [=](const auto& item) { return item->OriginalIndex == position; });
}

// As a change, whatever was selected before: the shop hears of it, and a gliding list stops.
void ScrollViewControl::SelectItem(int newIndex) {
  // A hidden or unknown position falls back to the first place.
  scrollView->ForceUpdate().SelectCell(GetItemToSelect(newIndex), false);
}

void ScrollViewControl::ItemUpdated(int index, ShopDataPtr data, const AdditionalShopData& additionalData, bool) {
  int place = Find(index);
  // Hidden goods have no place and are skipped, as are updates that arrive when the shop has moved
  // on to another kind.
  if (place < 0 || !data || !IsListCurrent(place)) return;
  // The list shares these items by pointer, so changing them in place is enough and only this cell
  // needs redrawing.
  loadedItems[place]->ReplaceShopItemData(data);
  loadedItems[place]->ReplaceAdditionalData(additionalData);
  scrollView->RefreshCell(place);
}

void ScrollViewControl::RefreshAllData(const ShopDataList& data, const AdditionalShopData& additional) {
  for (int position = 0; position < std::ssize(data); position++)
    ItemUpdated(position, data[position], additional, true);
}

void ScrollViewControl::ItemUpgraded(int index) {
  int place = Find(index);
  if (place >= 0 && loadedItems[place]->DataType == ShopPanelDataType::Towers)
    SetTextInternal(loadedItems[place]->ShopItemData->itemNameKey, false);
}

// A list may still glide when the shop has left it.
bool ScrollViewControl::IsListCurrent(int index) const {
  return IsIndexOf(loadedItems, index) && shopManager->CheckShopType(loadedItems[index]->DataType);
}

void ScrollViewControl::OnSelectionChanged(int index) {
  if (!IsListCurrent(index)) return;
  const Shop::ItemData& item = *loadedItems[index];
  SetSelectedText(index);
  shopManager->OnSelectionChange(item.OriginalIndex);
  // Clothes shown for a single body region don't count as seen; only the full set goes on to the
  // two calls below.
  if (ShopGoods::IsClothes(item.DataType) && item.BodyRegion != CharacterBodyRegion::FullSet) return;
  ShopItemsMonitor::ItemShowed(item.DataType, item.ShopItemData->GetItemIndex());
  if (auto notices = Logic::Additional::ShopUnlockMessageManager::instance)
    notices->ItemShowed(item.DataType, item.ShopItemData->GetItemIndex());
}

// A drag fades the text out even if it ends on the same good, so the text has to be written again
// here.
void ScrollViewControl::OnSelectionNotChanged(int index) {
  if (!IsListCurrent(index)) return;
  SetSelectedText(index);
  shopManager->OnSelectionNotChanged();
}

void ScrollViewControl::OnDragStarted() {
  shopManager->OnDragStarted();
  // This fade has no follow-up: the text stays hidden until a selection, changed or not, writes
  // it.
  changeTextTween = FadeTextOut();
}

void ScrollViewControl::SetSelectedText(int index) {
  const ShopData& good = *loadedItems[index]->ShopItemData;
  const char* missing = MissingPurchase(good);
  currentSelectIsBlocked = missing || !ShopGoods::IsOpen(good, loadedItems[index]->AdditionalData);
  // A missing purchase is told before a missing level, since both can hold at once.
  if (missing) return SetTextInternal(missing, false);
  if (!currentSelectIsBlocked) return SetTextInternal(good.itemNameKey, false);
  const char* wins = ShopGoods::OpensByTankLevel(shopManager->NextType, good) ? "AfterTankLevel" : "AfterDay";
  // Levels count from 0 in the data and from 1 on screen: opensAtLevel 4 reads as 5.
  SetTextInternal(LocalizationManager::GetTextByKey("UnlockedAfter") + " " + std::to_string(good.opensAtLevel + 1) +
                      " " + LocalizationManager::GetTextByKey(wins),
                  true);
}

// The key of the text that says what must be bought first, if anything.
const char* ScrollViewControl::MissingPurchase(const ShopData& good) const {
  ShopPanelDataType kind = shopManager->NextType;
  if (kind == ShopPanelDataType::Towers && !good.CanBuyItem()) return "BuyTower_1";
  if (shopManager->IsParentBought(kind)) return nullptr;
  if (ShopGoods::IsProjectiles(kind)) return "BuyWeapon";
  return ShopGoods::IsTowerMount(kind) ? "BuyTower_2" : "BuyTank_1";
}

Tween ScrollViewControl::FadeTextOut() {
  ForceStopSelectedClick();
  // Without this, an older fade would go on changing the same alpha.
  changeTextTween.Kill();
  return FadeTo(selectedItemInfo, 0, nameFadeSeconds);
}

void ScrollViewControl::SetTextInternal(const std::string& newText, bool isAlreadyLocalized) {
  std::string text = isAlreadyLocalized || newText.empty() ? newText : LocalizationManager::GetTextByKey(newText);
  // The end of the first fade puts the second into the same field, so changeTextTween stands for
  // the whole change. The text is captured by value because the callback outlives this call.
  changeTextTween = FadeTextOut().Owner(this).OnEnd([this, text] {
    selectedItemInfo->text = text;
    changeTextTween = FadeTo(selectedItemInfo, 1, nameFadeSeconds);
  });
}

void ScrollViewControl::OnSelectedClick() {
  // A pulse would fight a running fade over the colour, and only a locked good has a reason to
  // point out.
  if (changeTextTween || !currentSelectIsBlocked) return;
  ForceStopSelectedClick();
  // Two loops, there and back, so colour and size end where they began.
  changeColorTween = ColorTo(selectedItemInfo, targetPulsationColor, pulsationDuration).Loops(2, Tween::BackAndForth);
  changeSizeTween =
      ScaleTo(selectedItemInfo->transform, targetPulsationSize, pulsationDuration).Loops(2, Tween::BackAndForth);
}

void ScrollViewControl::ForceStopSelectedClick() {
  changeColorTween.Kill();
  changeSizeTween.Kill();
  // The alpha is kept as it is, because a fade may be halfway; the initial one would make the text
  // jump back into view.
  selectedItemInfo->color = {initialColor.r, initialColor.g, initialColor.b, selectedItemInfo->color.a};
  selectedItemInfo->transform.SetLocalScale({initialSize, initialSize, initialSize});
}

void ScrollViewControl::InnerClickPerformed() {
  // Quick taps restart the wait, so the tabs flip once, for the last of them.
  innerClickWait.Stop();
  // Raised before the tapped cell is selected, and lowered by FlipTabs a frame later, so it covers
  // the whole change of selection.
  shopManager->tabControl->InnerFastChange = true;
  innerClickWait = StartRoutine(FlipTabs());
}

// The tabs that depend on the selected good, once the selection has moved.
Routine ScrollViewControl::FlipTabs() {
  using enum ShopPanelDataType;
  co_await NextFrame();
  ShopTabControl& tabs = *shopManager->tabControl;
  if (shopManager->NextType == Weapons) tabs.FastSpecificChange(Projectiles);
  if (shopManager->NextType == Towers) tabs.FastChange();
  if (shopManager->NextType == TankMode_Weapons) tabs.FastSpecificChange(TankMode_Projectiles);
  tabs.InnerFastChange = false;
}
