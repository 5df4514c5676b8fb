#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/PurchaseType.h"

namespace Logic::IAP::TankPacks {
// Least form: it has no packs yet.
class TankPacksManager : public Singleton<TankPacksManager> {
  FIELDS(TankPacksManager, Singleton)

 public:
  bool ContainsPack(const std::string& /*purchaseId*/) const { return false; }
  void ReceivePack(const std::string& /*purchaseId*/, bool /*isAutoRestore*/) {}
  bool TryGetPrice(PurchaseType, float& /*price*/) const { return false; }
};
}  // namespace Logic::IAP::TankPacks
