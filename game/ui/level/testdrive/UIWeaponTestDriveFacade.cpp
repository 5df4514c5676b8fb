/*
 * Chooses between the player's own slots and the trial panel, and steps through the trial's
 * projectiles. Init fills the list and the index that SwitchClicked walks, and both buttons share
 * one handler that differs only by direction. The choice goes to WeaponTestDriveManager, whose
 * change event the presenter listens to.
 */
#include "game/ui/level/testdrive/UIWeaponTestDriveFacade.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/SavedInt.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/ui/level/testdrive/UIProjectilePresenter.h"

namespace Logic::UI::WeaponTestDrive {

void UIWeaponTestDriveFacade::Init(Ref<Global::LevelProjectileControll>) {
  bool isInTestDrive = WeaponTestDriveManager::IsInTestDrive();
  defaultProjectilesPanel->SetActive(!isInTestDrive);
  testDriveProjectilesPanel->SetActive(isInTestDrive);
  if (!isInTestDrive) return;

  availableTypes = WeaponTestDriveManager::AvailableProjectiles();
  // A default that is not in the list must not leave a negative index; the first entry serves
  // instead.
  currentTypeIndex = std::max(0, FirstIndexOf(availableTypes, WeaponTestDriveManager::DefaultProjectile()));
  auto onClick = [this](UIProjectileSwitch::Direction direction) { SwitchClicked(direction); };
  previousProjectile->Init(onClick, UIProjectileSwitch::Direction::Previous);
  nextProjectile->Init(onClick, UIProjectileSwitch::Direction::Next);
  for (const Ref<UIProjectileSwitch>& button : {previousProjectile, nextProjectile})
    button->object.SetActive(!availableTypes.empty());
  // The presenter subscribes before the projectile is set, so it is there to hear of the change.
  currentProjectile->Init();
  WeaponTestDriveManager::SetCurrentProjectile(WeaponTestDriveManager::DefaultProjectile());
}

void UIWeaponTestDriveFacade::SwitchClicked(UIProjectileSwitch::Direction direction) {
  int count = std::ssize(availableTypes);
  // An empty list would make the remainder below divide by zero.
  if (count == 0) return;
  // Adding count keeps the sum from going negative: with 3 types, Previous from 0 gives (0 - 1 +
  // 3) % 3 = 2, and Next from 2 gives 6 % 3 = 0.
  currentTypeIndex = (currentTypeIndex + static_cast<int>(direction) + count) % count;
  WeaponTestDriveManager::SetCurrentProjectile(availableTypes[currentTypeIndex]);
  EventManager::projectileChanged();  // the one that is already loaded, too
  SoundsManager::PlaySound("Click");
}

}  // namespace Logic::UI::WeaponTestDrive
