/*
 * Refreshes the free gift's containers on three occasions: the main scene has loaded, something
 * was purchased, or the timer has run out. The purchase and timer events are followed only while
 * the component is enabled. The scene events are followed from OnStart until the first
 * "MainScene", and then dropped.
 */
#pragma once
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/economy/marks/ShopItemsMonitor.h"
#include "game/economy/offers/DonatePanelPrizeGoldControl.h"

namespace Grindle::Adapters {

// Keeps the mark of the free gift true while the shop is closed.
class DonatePanelFreeGiftMonitor : public Component {
  FIELDS(DonatePanelFreeGiftMonitor, Component)

 public:
  void OnPurchased(PurchaseType, bool /*isWeekend*/) { Refresh(); }
  void TimerChanged(TimeSpan timer) {
    // A timer with 12 seconds left changes nothing; one at zero or below refreshes on each call.
    if (timer.TotalSeconds() <= 0) Refresh();
  }

  void OnStart() override {
    // Either of the two loaders may report the scene, so both are listened to.
    InitController::LegacyInitSceneLoadedAndActivated.Add(this, &DonatePanelFreeGiftMonitor::OnSceneLoaded);
    LoadingScreen::SceneLoadedAndActivated.Add(this, &DonatePanelFreeGiftMonitor::OnSceneLoaded);
  }
  void OnEnabled() override {
    DonatePanelPrizeGoldControl::Purchased.Add(this, &DonatePanelFreeGiftMonitor::OnPurchased);
    DonatePanelPrizeGoldControl::OnTimerChanged.Add(this, &DonatePanelFreeGiftMonitor::TimerChanged);
  }
  void OnDisabled() override {
    DonatePanelPrizeGoldControl::Purchased.Remove(this, &DonatePanelFreeGiftMonitor::OnPurchased);
    DonatePanelPrizeGoldControl::OnTimerChanged.Remove(this, &DonatePanelFreeGiftMonitor::TimerChanged);
  }

 private:
  static void Refresh() { ShopItemsMonitor::RefreshContainers(ShopPanelDataType::FreeGift); }
  void OnSceneLoaded(const std::string& name) {
    // Another scene leaves both subscriptions in place, and the wait goes on.
    if (name != "MainScene") return;
    // Both go at once, whichever of them fired, so the refresh for the scene is not repeated by
    // the other.
    InitController::LegacyInitSceneLoadedAndActivated.Remove(this, &DonatePanelFreeGiftMonitor::OnSceneLoaded);
    LoadingScreen::SceneLoadedAndActivated.Remove(this, &DonatePanelFreeGiftMonitor::OnSceneLoaded);
    Refresh();
  }
};

}  // namespace Grindle::Adapters
