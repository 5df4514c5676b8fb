/*
 * Keeps a saved record of which goods the player has looked at and derives from it the one good of
 * each kind that carries the mark of a new one. Load reads the record and checks the configured
 * kinds; later checks follow won levels, bundle updates, a loaded save or a viewed good. The
 * container holds the lasting state, while targetItems is rebuilt from it for each kind. Listeners
 * hear of changes through onItemStateChanged.
 */
#include "game/economy/marks/ShopItemsMonitor.h"

#include "game/core/events/EventManager.h"
#include "game/core/util/RefAs.h"
#include "game/data/progress/SavedInt.h"
#include "game/economy/marks/GoodStanding.h"
#include "game/economy/offers/DonatePanelManager.h"
#include "game/economy/offers/DonatePanelPrizeGoldControl.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/shop/sorting/ShopCatalogue.h"
#include "runtime/storage/Saved.h"

Routine ShopItemsMonitor::Load() {
  // Events that arrive during the wait below find isInitialized still false and are dropped; the
  // full check after the wait covers what they would have reported.
  EventManager::levelCompleted.Add(this, &ShopItemsMonitor::OnLevelCompleted);
  AssetBundleManager::onBundleUpdated.Add(this, &ShopItemsMonitor::OnBundleUpdated);
  file.emplace(std::filesystem::path(Saved::Folder()) / "Common/Data/View.json");
  file->SetCryptographyUsage(false);
  file->SetCheckFileHash(true, "Common_Data_ShopView");
  co_await Seconds(1.5f);
  playerBundleLoaded = ShopCatalogue::IsPlayerBundleLoaded();
  container = file->ReadSaveFile().value_or(ShopMonitorContainer());
  targetItems.clear();
  CheckAllContainers();
  Save(0);
  isInitialized = true;
}

void ShopItemsMonitor::Save(float delay) {
  pendingSave.Kill();
  // Each call replaces the waiting write, so goods viewed in quick succession lead to a single
  // write, which takes the container as it is at that moment.
  pendingSave = CallAfter(delay, Clock::Real, this, [this] { file->WriteSaveFile(container); });
}

void ShopItemsMonitor::ItemShowed(Kind kind, int index) {
  ShopMonitorItem* item = IsReady() ? instance->container.Find(kind, index) : nullptr;
  // Seeing a locked good doesn't count, so it can still be marked as new once it opens.
  if (!item || item->IsLocked()) return;
  item->SetShowedState(1);
  instance->Save(instance->saveTweenDelay);
  RefreshContainers(kind);
}

void ShopItemsMonitor::RefreshContainers(Kind kind) {
  if (!IsReady()) return;
  instance->CheckContainer(kind);
  onItemStateChanged(kind);
}

bool ShopItemsMonitor::IsNonShowed(Kind kind, int index) {
  // The test with contains comes first because operator[] would insert index 0 for a kind that has
  // no mark.
  return IsReady() && instance->targetItems.contains(kind) && instance->targetItems[kind] == index;
}

void ShopItemsMonitor::OnSaveGameLoaded() {
  if (!instance) return;
  CallAfter(0.5f, Clock::Game, instance, [] {
    instance->container.Dispose();
    instance->targetItems.clear();
    instance->CheckAllContainers();
    instance->Save(0);
  });
}

void ShopItemsMonitor::OnLevelCompleted(int, bool isBonus) {
  if (!isInitialized || isBonus) return;
  CheckAllContainers();
  onItemStateChanged(std::nullopt);
}

void ShopItemsMonitor::OnBundleUpdated() {
  if (!isInitialized) return;
  playerBundleLoaded = ShopCatalogue::IsPlayerBundleLoaded();
  if (!playerBundleLoaded) return;
  CheckAllContainers();
  onItemStateChanged(std::nullopt);
}

void ShopItemsMonitor::CheckAllContainers() {
  for (Kind kind : ItemsToCheck) CheckContainer(kind);
}

void ShopItemsMonitor::CheckContainer(Kind kind) {
  if (kind == Kind::FreeGift) return CheckFreeGift();
  // The emplace below doesn't overwrite, so the old mark must go first.
  targetItems.erase(kind);
  for (int index : GoodStanding::WatchedGoods(kind)) {
    ShopMonitorItem& item = container.GetOrAdd(kind, index);
    if (item.ItemShowed()) continue;
    GoodStanding good = GoodStanding::Of(kind, index);
    // An owned good counts as seen for good. Otherwise one from the player bundle stays locked
    // until that is loaded, even if its level is won.
    if (good.isOwned)
      item.SetShowedState(1);
    else
      item.SetLockState((good.isInPlayerBundle && !playerBundleLoaded) || !good.isOpen);
    // Only the first emplace of a kind takes effect: in the order 4, 2, 7 with 2 and 7 new, 2
    // carries the mark.
    if (item.IsNew()) targetItems.emplace(kind, index);
  }
}

void ShopItemsMonitor::CheckFreeGift() {
  auto gift = RefAs<DonatePanelPrizeGoldControl>(DonatePanelManager::GetItem(DonatePanelType::PrizeGoldPropose));
  // Set afresh at each check, so the gift becomes new again whenever it can be taken. It has the
  // single index -1 and no entry in targetItems; HasAnyNonShowed is what reports it.
  container.GetOrAdd(Kind::FreeGift, -1).SetShowedState(!gift || !gift->CanTakeReward());
}
