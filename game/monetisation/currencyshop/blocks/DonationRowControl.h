#pragma once
#include "game/services/bundles/AssetBundleManager.h"

// A row of the currency shop that may need the player's bundle.
class DonationRowControl : public Component {
 public:
  bool autoCheck = false, checkForBundle = false;
  FIELDS(DonationRowControl, Component, autoCheck, checkForBundle)

  void InitializeRow() {
    if (checkForBundle) object.SetActive(AssetBundleManager::Instance().IsPlayerBundleLoaded());
  }

  void OnStart() override {
    if (autoCheck) InitializeRow();
  }
};
