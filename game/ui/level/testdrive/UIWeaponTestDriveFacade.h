#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::UI::WeaponTestDrive {

// Least form: it shows nothing yet.
class UIWeaponTestDriveFacade : public Component {
  FIELDS(UIWeaponTestDriveFacade, Component)

 public:
  void Init(Ref<Global::LevelProjectileControll>) {}
};

}  // namespace Logic::UI::WeaponTestDrive
