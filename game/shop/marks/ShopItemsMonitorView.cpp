/*
 * Switches an indicator on while the shop has something of the watched kinds that was not shown
 * yet. A static view begins in OnStart, while a dynamic one waits for SetMonitoredType. From then
 * on state changes trigger new checks for as long as the view is enabled.
 */
#include "game/shop/marks/ShopItemsMonitorView.h"

#include "game/data/progress/SavedInt.h"
#include "game/economy/marks/ShopItemsMonitor.h"

void ShopItemsMonitorView::OnEnabled() {
  ShopItemsMonitor::onItemStateChanged.Add(this, &ShopItemsMonitorView::OnUnlockStateChanged);
  // Changes that came while the view was disabled are caught up on here. Before Begin there is
  // nothing to catch up on.
  if (isInitialized) CheckMonitoredItems();
}

void ShopItemsMonitorView::OnStart() {
  if (!dynamicSetup) Begin();
}

void ShopItemsMonitorView::OnDisabled() {
  ShopItemsMonitor::onItemStateChanged.Remove(this, &ShopItemsMonitorView::OnUnlockStateChanged);
}

void ShopItemsMonitorView::SetMonitoredType(ShopPanelDataType newType, std::optional<int> targetIndex) {
  if (!dynamicSetup) return;
  monitoredTypes = {newType};
  indexToMonitor = targetIndex;
  Begin();
}

void ShopItemsMonitorView::Begin() {
  object.SetActive(true);
  CheckMonitoredItems();
  isInitialized = true;
}

void ShopItemsMonitorView::OnUnlockStateChanged(std::optional<ShopPanelDataType> dataType) {
  // A dynamic view without kinds would count as watching all of them, so it stays out until it is
  // told.
  if (dynamicSetup && !isInitialized) return;
  // An event without a kind concerns every view.
  if (!dataType || monitoredTypes.empty() || FirstIndexOf(monitoredTypes, *dataType) >= 0) CheckMonitoredItems();
}

void ShopItemsMonitorView::CheckMonitoredItems() {
  if (indicatorObject) indicatorObject->SetActive(WatchesSomethingNew());
}

bool ShopItemsMonitorView::WatchesSomethingNew() const {
  if (monitoredTypes.empty()) return ShopItemsMonitor::HasAnyNonShowed();
  if (indexToMonitor) return ShopItemsMonitor::IsNonShowed(monitoredTypes.front(), *indexToMonitor);
  return std::ranges::any_of(monitoredTypes,
                             [](ShopPanelDataType kind) { return ShopItemsMonitor::HasAnyNonShowed(kind); });
}
