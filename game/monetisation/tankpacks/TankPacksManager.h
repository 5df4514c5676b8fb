#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/WindowHandler.h"

namespace Logic::IAP::TankPacks {
class IPack;
class TankPackData;

// Least form: it has no packs yet.
class TankPacksManager : public Singleton<TankPacksManager> {
  FIELDS(TankPacksManager, Singleton)

 public:
  using Packs = std::vector<Ref<IPack>>;

  static IWindowHandler PacksWindowHandler() { return WindowHandler::TankPack; }
  Packs GetAvailableToProposeInLevel(const std::string& /*shownStateKey*/, int /*level*/) const { return {}; }
  void InitializePackWindow(UI::UITankPack&, const Packs&, const std::string& /*shownStateKey*/,
                            bool /*blockCloseButton*/) {}
  void ShowPacksWindow(const Packs& packs);
  static bool IsBought(const TankPackData& pack);
  bool ContainsPack(const std::string& /*purchaseId*/) const { return false; }
  void ReceivePack(const std::string& /*purchaseId*/, bool /*isAutoRestore*/) {}
  bool TryGetPrice(PurchaseType, float& /*price*/) const { return false; }
};
}  // namespace Logic::IAP::TankPacks
