#pragma once
#include "game/ui/level/testdrive/UIProjectileSwitch.h"

enum class ProjectileType : int;

namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::UI::WeaponTestDrive {
class UIProjectilePresenter;

// While a weapon is on trial, all of its projectiles take the place of the player's own slots.
class UIWeaponTestDriveFacade : public Component {
 public:
  Ref<SceneObject> defaultProjectilesPanel, testDriveProjectilesPanel;
  Ref<UIProjectileSwitch> previousProjectile, nextProjectile;
  Ref<UIProjectilePresenter> currentProjectile;
  FIELDS(UIWeaponTestDriveFacade, Component, defaultProjectilesPanel, testDriveProjectilesPanel, previousProjectile,
         nextProjectile, currentProjectile)

  void Init(Ref<Global::LevelProjectileControll> projectilesControl);
  void SwitchClicked(UIProjectileSwitch::Direction direction);

 private:
  std::vector<ProjectileType> availableTypes;
  int currentTypeIndex = 0;
};

}  // namespace Logic::UI::WeaponTestDrive
