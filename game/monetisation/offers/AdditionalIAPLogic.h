#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/Component.h"

enum class PurchaseType : int;
class IAPStoreManager;

namespace Logic::IAP {

// The base of all that run a family of offers. They sit beside the store manager, and are reached through its fields.
class AdditionalIAPLogic : public Component {
 public:
  INNER_ENUM(LogType, Error, Assert, Warning, Log, Exception)

  bool debugEnabled = false;
  std::string debugPrefix;
  Color debugColor{0, 1, 0, 1};
  LogType logType = LogType::Log;
  FIELDS(AdditionalIAPLogic, Component, debugEnabled, debugPrefix, debugColor, logType)

  Ref<IAPStoreManager> mainIAPLogic;

  void InitializeReference(Ref<IAPStoreManager> iap) { mainIAPLogic = iap; }
  void DebugLog(const std::string& message) const;

  // Derived classes that override these call them last.
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void ReadSaveData() = 0;
  virtual void OnBundleLoaded();

  bool MayEquip(bool equipPurchase) const { return equipPurchase && playerBundleLoaded && userClickOnPurchase; }
  // A grant may have given the player what another offer sells.
  static void RecheckOtherOffers();

  bool playerBundleLoaded = false;   // offers wait for the pictures of their goods
  bool userClickOnPurchase = false;  // at any time in this run
};

}  // namespace Logic::IAP
