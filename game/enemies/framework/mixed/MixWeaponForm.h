#pragma once
#include "game/enemies/framework/mixed/IMixWeaponSubcontroller.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"

namespace Logic::Weapon {

// What makes a kind of unit one form of a mixed unit: it leaves its destruction to the whole.
template <class Unit>
class MixWeaponForm : public Unit, public IMixWeaponSubcontroller {
 public:
  Ref<MixWeaponGeneric> mainController;

  Ref<MixWeaponGeneric> MainController() const override { return mainController; }
  void SetMainController(MixWeaponGeneric& unit) override { mainController = unit; }

  void WeaponDestroyed() override {
    mainController->WeaponDestroyed();
    this->isDestroyed = true;
  }
};

}  // namespace Logic::Weapon
