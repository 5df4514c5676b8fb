// How the shop follows a redirect.
#include "game/core/util/Logger.h"
#include "game/monetisation/currencyshop/DonationPanel.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/previews/ShopPreviewControl.h"
#include "game/shop/tabs/ShopTabControl.h"
#include "runtime/text/Format.h"

namespace {
// Brings the player to the goods or the currency panel that a redirect asks for. RegisterRedirect
// stores the request, and RedirectedEnter acts on it once the shop has started and no change of
// list is running. It finds the menu entry and tab for the kind, then EnterList sets parent, slot
// and region before starting ChangeDataType. The request stays stored until the list is loaded,
// while one that can't be followed is logged and dismissed.
void DropRedirect(const std::string& reason) {
  Dev::Logger::LogError(reason);
  // A bad request left in place would be tried again after every change of list.
  RedirectToShop::Dismiss();
}
}  // namespace

void ShopManager::RegisterRedirect(std::optional<RedirectToShop> redirect) {
  redirectToShop = std::move(redirect);
  // With no shop open the request simply waits in redirectToShop.
  if (!instance) return;
  // If an earlier redirect is still loading, this keeps ProcessLoadedData from selecting by the
  // new request and dismissing it; EndChange then enters it properly.
  instance->isRedirectEntered = false;
  instance->RedirectedEnter();
}

void ShopManager::RedirectedEnter() {
  if (!redirectToShop || !isStarted || changeTypeInProgress) return;
  // A copy, because EnterCurrencyShop dismisses the stored redirect before it reads the fields.
  const RedirectToShop redirect = *redirectToShop;
  if (redirect.targetType == RedirectTarget::DonationPanel) return EnterCurrencyShop(redirect);

  Kind kind = redirect.dataType;
  if (kind == Kind::None || kind == Kind::Gold) return DropRedirect("Redirect invalid type");
  std::string notFound = FormatFixed("Redirect index can't find data type {0}", std::string(ToText(kind)));
  auto placeIn = [=](const ShopMenuHierarcyItem& entry) { return FirstIndexOf(entry.innerTypes, kind); };
  // The entry is the first menu item that lists the kind, and the kind's place within that item is
  // its default tab.
  int entry = FirstIndexWhere(menuItems, [&](const ShopMenuHierarcyItem& each) { return placeIn(each) >= 0; });
  if (entry < 0) return DropRedirect(notFound);
  // TabOf reads this parent without checking it, to count the tower's ordinary slots.
  if (kind == Kind::TowerSpecialSlot && !redirect.scrollItemParentIndex) return DropRedirect("There is no parentIndex");
  std::optional<int> tab = TabOf(redirect, placeIn(menuItems[entry]));
  if (!tab) return DropRedirect(notFound);
  EnterList(redirect, entry, *tab);
}

void ShopManager::EnterCurrencyShop(const RedirectToShop& redirect) {
  RedirectToShop::Dismiss();
  // A purchase type takes precedence over a panel type when both are given.
  if (redirect.purchaseType) return OpenDonationPreview(*redirect.purchaseType);
  if (redirect.donatePanelType.empty()) return;
  SetCanvasState(false);
  donationPanel->ShowDonationPanel(redirect.donatePanelType, [this] { SetCanvasState(true); }, {});
}

// Slots follow the tabs of their parent; none when the redirect doesn't say which slot.
std::optional<int> ShopManager::TabOf(const RedirectToShop& redirect, int tabOfKind) const {
  Kind kind = redirect.dataType;
  if (ShopGoods::IsClothes(kind) && redirect.clothRegion) {
    int tab = FirstIndexOf(tabControl->sortedRegions, *redirect.clothRegion);
    return tab < 0 ? tabOfKind : tab;
  }
  if (!ShopGoods::IsTowerMount(kind) && kind != Kind::TankMode_Equipment) return tabOfKind;
  if (!redirect.itemSlotIndex) return std::nullopt;
  int slot = *redirect.itemSlotIndex;
  // Slots are numbered from 0 and the first tab is taken, so slot 0 is tab 1. Equipment has two
  // tabs ahead of it, so its slot 0 is tab 2.
  if (kind == Kind::TowerSlot) return slot + 1;
  if (kind == Kind::TankMode_Equipment) return slot + 2;
  // Special slots come after the ordinary ones: on a tower with three of those, special slot 0 is
  // tab 4.
  return ShopGoods::Towers().GetTowerSlotCount(ShopGoods::ItemAt(Kind::Towers, *redirect.scrollItemParentIndex)) +
         slot + 1;
}

void ShopManager::EnterList(const RedirectToShop& redirect, int entry, int tab) {
  CloseDonationCompletely();
  // Without a parent of its own it must not inherit the one of whatever list was open before.
  if (ShopGoods::ParentKind(currentType) != ShopGoods::ParentKind(redirect.dataType))
    CurrentParentIndex = ShopGoods::EquippedParentPosition(redirect.dataType);
  int parent = CurrentParentIndex = redirect.scrollItemParentIndex.value_or(CurrentParentIndex);
  TowerSlotIndex = redirect.itemSlotIndex.value_or(TowerSlotIndex);
  CharaterRegionToLoad = redirect.clothRegion.value_or(CharaterRegionToLoad);
  // Must be set before ChangeDataType, where ChooseSelection would otherwise pick the equipped
  // item.
  isRedirectEntered = true;
  ChangeDataType(redirect.dataType);
  SetupTabs(entry, parent, false);
  // The slot's weapon is previewed on its tower once the list has loaded, so the right tower has
  // to be on stage by then.
  if (ShopGoods::IsTowerMount(redirect.dataType)) {
    int tower = ShopGoods::ItemAt(Kind::Towers, parent);
    previewControl->PreviewTower(tower, ShopGoods::Towers().GetTowerUpgrade(tower), false);
  }
  tabControl->ActivateTab(tab, true, -1);
  if (!redirect.equipSettings || redirect.equipSettings->equipType != AutoEquipType::BonusItem) return;
  // Set only after ChangeDataType, which clears it. ProcessLoadedData uses it up when the list
  // arrives.
  autoEquipBonusIAP = true;
  autoEquipPurchaseType = redirect.equipSettings->purchaseType;
}
