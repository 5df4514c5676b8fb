#pragma once
#include "runtime/object/Component.h"

namespace Logic::Pathfind {
class FlyOnGridController;
}
namespace Logic::Weapon {
class SimpleWeaponGeneric;
}

// While its flier is on its way into the view, the hills ahead change: it plans anew whenever the grid has been laid.
class TankModeFlyOnGridPathRecalculator : public Component {
  FIELDS(TankModeFlyOnGridPathRecalculator, Component)

 public:
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override { Unhook(); }

 private:
  void OnGridUpdated();
  void Unhook();

  Ref<Logic::Weapon::SimpleWeaponGeneric> weapon;
  Ref<Logic::Pathfind::FlyOnGridController> flyController;
};
