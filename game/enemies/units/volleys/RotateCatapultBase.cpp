/*
 * Counts the spoons and men of a wheel and wrecks it when either run out or a critical part
 * breaks. InitializeWeapon gives the slot lists their size and SpawnWeapon only refills them, so
 * it has to run first. A spoon's place in launchers is also its slot in the other lists.
 */
#include "game/enemies/units/volleys/RotateCatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::Rotate {

void RotateCatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  animatorController = Get<Animator>();
  loadedProjectiles.assign(projectilePositions.size(), nullptr);
  isLauncherEnabled.assign(projectilePositions.size(), false);
  for (const Ref<SceneObject>& launcher : launchers) launcher->Get<WeaponPart>()->SetAsLauncher();
  for (const auto& man : weaponCharacters) man->InitCharacter(*this);
}

void RotateCatapultBase::SpawnWeapon() {
  turnMultipliers.Clear();
  // Kinematic bodies are moved by the animation and not by forces. WeaponDestroyed makes them
  // dynamic, so that the spoons of a wreck fall.
  SetLaunchersKind(BodyKind::Kinematic);
  WeaponGeneric::SpawnWeapon();
  isLauncherEnabled.assign(isLauncherEnabled.size(), true);
  for (const auto& man : weaponCharacters) man->ResetCharacter();
  launcherCount = static_cast<int>(launchers.size());
  characterCount = static_cast<int>(weaponCharacters.size());
}

void RotateCatapultBase::SetLaunchersKind(BodyKind kind) {
  for (const Ref<SceneObject>& launcher : launchers) launcher->Get<Body>()->SetKind(kind);
}

// The slot is emptied, for its pool may hand the projectile to another weapon.
void RotateCatapultBase::FreeLoadedCatapult(int launcherIndex) {
  // Index -1 empties all slots, index 2 only the third. Slots without a projectile are passed
  // over.
  for (int slot = 0; slot < std::ssize(loadedProjectiles); slot++)
    if (loadedProjectiles[slot] && (launcherIndex == -1 || launcherIndex == slot))
      std::exchange(loadedProjectiles[slot], nullptr)->Shoot({}, true);
}

void RotateCatapultBase::LauncherDestroyed(SceneObject& launcher) {
  // For a launcher that is not in the list, find gives the list's size, which the test below turns
  // away when both lists are equally long.
  auto slot = std::ranges::find(launchers, Ref<SceneObject>(launcher)) - launchers.begin();
  if (slot < std::ssize(isLauncherEnabled)) {
    isLauncherEnabled[slot] = false;
    FreeLoadedCatapult(static_cast<int>(slot));
  }
  if (--launcherCount <= 0) WeaponDestroyed();
}

void RotateCatapultBase::CharacterKilled(Character::CharacterBase& /*character*/) {
  if (--characterCount <= 0) WeaponDestroyed();
}

void RotateCatapultBase::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void RotateCatapultBase::WeaponDestroyed() {
  // The flag is raised before anything else, so a dead man or spoon reported during the steps
  // below, or later, cannot wreck the wheel twice.
  if (std::exchange(isDestroyed, true)) return;
  animatorController->SetEnabled(false);
  FreeLoadedCatapult(-1);
  SetLaunchersKind(BodyKind::Dynamic);
  for (const auto& man : weaponCharacters) man->CatapultDestroyed(false);
  WeaponGeneric::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Rotate
