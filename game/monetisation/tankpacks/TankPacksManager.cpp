/*
 * Works out which packs are for sale, fills the window that sells them and brings the store's
 * answers back to whoever asked. A purchase goes from the window's buy handler to TryBuy and
 * returns by store id through an event to Answer. Goods take a separate path: ReceivePack marks
 * the pack as bought, then hands out its items. That mark also removes the pack from
 * AvailablePacks and with it from later proposals.
 */
#include "game/monetisation/tankpacks/TankPacksManager.h"

#include "game/core/events/EventManager.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/store/StringPriceExtensions.h"
#include "game/monetisation/tankpacks/SingleTankPack.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/storage/Saved.h"

namespace Logic::IAP::TankPacks {

// Until these listeners are in place, callbacks stored by TryBuy get no answer.
void TankPacksManager::Initialize() {
  EventManager::iapPurchaseFailed.Add(this, &TankPacksManager::Failed);
  EventManager::iapPurchaseCompleted.Add(this, &TankPacksManager::Received);
  lostRestartObserver.Initialize();
}

TankPacksManager::PackList TankPacksManager::AvailablePacks() {
  PackList available;
  std::string id;
  for (Ref<TankPackData> pack : Packs())
    if (IAPPriceData::TryGetID(pack->purchaseType, id) && !IsBought(*pack)) available.push_back(pack);
  return available;
}

TankPacksManager::Products TankPacksManager::AvailableProducts() {
  PackList available = AvailablePacks();
  Products products(available.begin(), available.end());
  Ref<SingleTankPack> extra = Instance().extraProduct;
  // The extra product goes last, after the packs, and is left out while money doubling is active.
  // It has no bought mark of its own here.
  if (extra && !Global::DataManager::instance->MoneyDoublingActive()) products.push_back(extra);
  return products;
}

Ref<TankPackData> TankPacksManager::GetPack(PurchaseType type) {
  for (Ref<TankPackData> pack : Packs())
    if (pack->purchaseType == type) return pack;
  // Null means that no pack has this type; ContainsPack and ReceivePack rely on it.
  return nullptr;
}

Ref<TankPackData> TankPacksManager::GetPack(const std::string& purchaseId) {
  return GetPack(IAPPriceData::GetType(purchaseId));
}

bool TankPacksManager::TryGetPrice(PurchaseType purchase, float& price) {
  // The price stays at -1 if no available product has this type, for instance because the pack is
  // already bought.
  price = -1;
  for (Ref<IPack> product : AvailableProducts()) {
    if (product->PurchaseType() != purchase) continue;
    std::optional<Discount> discount = product->Discount();
    // The first match decides, and the result tells whether its text could be parsed. The
    // discounted price goes first, since that is what the player pays.
    return StringPriceExtensions::TryParsePrice(discount ? discount->DiscountPrice : product->InitialPrice(), price);
  }
  return false;
}

bool TankPacksManager::IsBought(const TankPackData& pack) {
  std::string id;
  // A pack whose type has no store id counts as not bought, and no key is built for it.
  return IAPPriceData::TryGetID(pack.purchaseType, id) && Saved::GetInt(PrefsKey + id) == 1;
}

void TankPacksManager::SetBought(const TankPackData& pack) {
  Saved::SetInt(PrefsKey + IAPPriceData::GetID(pack.purchaseType), 1);
}

bool TankPacksManager::CanShowPacksButtonOnLevel(int level) {
  return std::ranges::count(Instance().showPacksButtonOnLevels, level) > 0;
}

bool TankPacksManager::IsShown(const std::string& shownStateKey) {
  return Saved::GetInt(PrefsKeyShown + shownStateKey) == 1;
}

void TankPacksManager::SaveShown(const std::string& shownStateKey) { Saved::SetInt(PrefsKeyShown + shownStateKey, 1); }

TankPacksManager::Products TankPacksManager::GetAvailableToProposeInLevel(const std::string& shownStateKey, int level) {
  if (IsShown(shownStateKey)) return {};
  Products due;
  // A pack is due if its own list names this level: {2, 5} proposes it on levels 2 and 5, not on
  // 3.
  for (Ref<TankPackData> pack : AvailablePacks())
    if (std::ranges::count(pack->ProposeOnLevels, level)) due.push_back(pack);
  return due;
}

TankPacksManager::Products TankPacksManager::GetAvailableToProposeInLevelLost(const std::string& shownStateKey) {
  if (IsShown(shownStateKey)) return {};
  // Bought packs are filtered out first; the observer then keeps those that fit the restarted
  // level.
  PackList due = Instance().lostRestartObserver.AvailableToPropose(AvailablePacks());
  return {due.begin(), due.end()};
}

void TankPacksManager::InitializePackWindow(UI::UITankPack& window, const Products& packs, bool blockCloseButton) {
  // The store may answer when the window has long gone with its scene.
  auto closeAnd = [open = Ref(window)](Action next) -> Action {
    return [open, next] {
      if (!open) return;
      open->Close();
      next();
    };
  };
  auto buy = [closeAnd](Ref<IPack> pack, Action onSuccess, Action onFailed) {
    TryBuy(IAPPriceData::GetID(pack->PurchaseType()), closeAnd(onSuccess), closeAnd(onFailed));
  };
  window.Initialize(packs, buy, blockCloseButton);
}

void TankPacksManager::InitializePackWindow(UI::UITankPack& window, const Products& packs,
                                            const std::string& shownStateKey, bool blockCloseButton) {
  InitializePackWindow(window, packs, blockCloseButton);
  // The mark is saved on opening rather than here, so a window that was prepared but did not open
  // can still be proposed again.
  window.Opened.Add(Ref(window), [shownStateKey](UIWindowManager::IWindow&) { SaveShown(shownStateKey); });
}

void TankPacksManager::ShowPacksWindow(const Products& packs) {
  WindowManager::CreateWindowImmediate(
      PacksWindowHandler(), [packs](UI::UITankPack& window) { InitializePackWindow(window, packs, "", false); });
}

void TankPacksManager::TryBuy(const std::string& iapId, Action onSuccess, Action onFailed) {
  // Stored before the store is called, so that even an immediate answer finds its callbacks. A
  // second purchase of the same id replaces the pair that was waiting.
  callbacks[iapId] = {std::move(onSuccess), std::move(onFailed)};
  IAPStoreManager::instance->BuyProduct(iapId);
}

void TankPacksManager::TryBuy(const TankPackData& pack, Action onSuccess, Action onFailed) {
  TryBuy(IAPPriceData::GetID(pack.purchaseType), std::move(onSuccess), std::move(onFailed));
}

void TankPacksManager::Answer(const std::string& iapId, Action Callbacks::*outcome) {
  // The entry leaves the map before its callback runs. The callback may therefore start a new
  // purchase of the same id without losing the new entry, and a repeated answer does not run the
  // old callback twice.
  auto pending = callbacks.extract(iapId);
  if (pending && pending.mapped().*outcome) (pending.mapped().*outcome)();
  // Sent also when nobody waited for this id, and after the callback, so listeners see what it has
  // changed.
  IapCompleted(iapId);
}

void TankPacksManager::ReceivePack(const std::string& purchaseId, bool /*isAutoRestore*/) {
  Ref<TankPackData> pack = GetPack(purchaseId);
  // An id that belongs to no pack is ignored, so other purchases can be passed in without harm.
  if (!pack) return;
  if (IsBought(*pack)) return Log::Note("Tank pack " + ToText(pack->purchaseType) + " already bought");
  // Marked before the goods are handed out, so a repeated call for the same id stops at the test
  // above.
  SetBought(*pack);
  ReceiveReward(pack, false);
}

void TankPacksManager::ReceivePack(const TankPackData& pack, bool isAutoRestore) {
  ReceivePack(IAPPriceData::GetID(pack.purchaseType), isAutoRestore);
}

void TankPacksManager::ReceiveReward(Ref<TankPackData> item, bool /*isAutoRestore*/) {
  if (!item) throw std::invalid_argument("item");
  // Does not look at the bought mark: a direct call grants the goods each time. The game is saved
  // once, after the last item.
  for (const auto& good : item->prizeItems) GamePrizeHelper::ReceiveReward(good.item, true, true, true, 1);
  AutosavegameManager::Instance().SaveGame();
}

void TankPacksManager::OnBought(const std::string& id) {
  // Marks the pack so that it is no longer offered, and a later ReceivePack will not grant it
  // either.
  if (Ref<TankPackData> pack = GetPack(id)) SetBought(*pack);
}

}  // namespace Logic::IAP::TankPacks
