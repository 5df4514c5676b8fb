/*
 * Switches three holders by the kind of goods on show, with the tank as the choice when neither of
 * the others is active.
 */
#pragma once
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "runtime/object/SceneObject.h"

// Tank, defences and lamps share one stand, so only one of them is there at a time.
class ShopConflictinsPresentersVisibility : public Component {
 public:
  Ref<ShopManager> manager;
  Ref<SceneObject> groundDefencePresentersHolder, lightaPresentersHolder, tankPresenterHolder;
  FIELDS(ShopConflictinsPresentersVisibility, Component, manager, groundDefencePresentersHolder, lightaPresentersHolder,
         tankPresenterHolder)

  void NewMethod(ShopPanelDataType panelType) {
    constexpr bool hasTank = Logic::Global::GameMode::TankMode::TankModeManager::IsTankModeAvailable;
    // Where the tank mode is not available, this holder and the next stay on for any kind of
    // goods, which in turn keeps the tank off.
    groundDefencePresentersHolder->SetActive(panelType == ShopPanelDataType::GroundDefences || !hasTank);
    lightaPresentersHolder->SetActive(panelType == ShopPanelDataType::PassiveLight || !hasTank);
    // Must come last, as it reads what the two lines above have set: PassiveLight turns the tank
    // off, None leaves it alone on the stand if the tank mode is available.
    tankPresenterHolder->SetActive(!groundDefencePresentersHolder->IsActive() && !lightaPresentersHolder->IsActive());
  }

  void OnCreated() override {
    if (manager) manager->ShopPanelChanged.Add(this, &Self::NewMethod);
    NewMethod(manager ? manager->CurrentType() : ShopPanelDataType::None);
  }
};
