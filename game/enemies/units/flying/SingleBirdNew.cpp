#include "game/enemies/units/flying/SingleBirdNew.h"

#include "game/characters/CharacterBase.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/units/flying/Plummet.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

void SingleBirdNew::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  animator = Get<Animator>();
}

// Its last life may have ended in frost.
void SingleBirdNew::SpawnWeapon() {
  FlyWeaponGeneric::SpawnWeapon();
  isFrozen = false;
  animator->SetEnabled(true);
}

void SingleBirdNew::FrozenAllPart() {
  if (isFrozen) return;
  PlummetFrozen(weaponParts);
  animator->SetEnabled(false);
  isFrozen = true;
  flyOnGridController->StopFly();
  for (const auto& rider : weaponCharacters) rider->SetFrozen(10, true);
}

}  // namespace Logic::Weapon
