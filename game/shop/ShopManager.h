#pragma once
#include "runtime/object/Component.h"

// Least form: it is never open yet.
class ShopManager : public Component {
  FIELDS(ShopManager, Component)

 public:
  static inline Ref<ShopManager> instance;

  int CurrentParentIndex = 0;
  int TowerSlotIndex = 0;
  bool proposeClicked = false;

  bool IsDonatePanelOpen() const { return false; }
  void RewardCallback(bool) {}
};
