#pragma once
#include "runtime/object/Component.h"

// Least form: it is never open yet.
class ShopManager : public Component {
  FIELDS(ShopManager, Component)

 public:
  static inline Ref<ShopManager> instance;

  bool proposeClicked = false;

  bool IsDonatePanelOpen() const { return false; }
  void RewardCallback(bool) {}
};
