#pragma once
#include "runtime/object/Component.h"

namespace Logic::IAP::TankPacks::UI {

// Opens the window with all that is still for sale, and goes when nothing is.
class UITankPacksButton : public Component {
 public:
  bool showOnLevels = false;  // only on those that the manager lists
  FIELDS(UITankPacksButton, Component, showOnLevels)

  bool CanShow() const;

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnIapCompleted(std::string id);
  void UpdateVisibility() { object.SetActive(CanShow()); }
};

}  // namespace Logic::IAP::TankPacks::UI
