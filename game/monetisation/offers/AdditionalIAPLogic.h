#pragma once
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/object/Component.h"

class IAPStoreManager;
namespace Logic::IAP {
// Least form: knows its store, and whether the player's bundle is there.
class AdditionalIAPLogic : public Component {
  FIELDS(AdditionalIAPLogic, Component)
 public:
  Ref<IAPStoreManager> mainIAPLogic;
  void InitializeReference(Ref<IAPStoreManager> iap) { mainIAPLogic = iap; }
  void DebugLog(const std::string&) const {}
  virtual void OnBundleLoaded() { playerBundleLoaded = AssetBundleManager::Instance().IsPlayerBundleLoaded(); }

 protected:
  virtual void ReadSaveData() {}
  bool playerBundleLoaded = false;
  bool userClickOnPurchase = false;
};
}  // namespace Logic::IAP
