/*
 * Adds to the generic flier a freeze that stops the whole bird at once. FrozenAllPart, guarded by
 * isFrozen, hands the parts to PlummetFrozen, halts the wings and the flight and freezes the
 * riders. SpawnWeapon clears that flag and switches the animator back on, so the same object can
 * serve again.
 */
#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/units/flying/Plummet.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

// A ridden bird. Frost takes it whole, wings and rider, wherever it is.
class SingleBirdNew : public FlyWeaponGeneric {
  FIELDS(SingleBirdNew, FlyWeaponGeneric)

 public:
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void FrozenAllPart() override;

 private:
  Ref<Animator> animator;
};

void SingleBirdNew::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                     ::WeaponController& controller) {
  FlyWeaponGeneric::InitializeWeapon(projectileControl, controller);
  // SpawnWeapon and FrozenAllPart both use this, so initialization has to come first.
  animator = Get<Animator>();
}

// Its last life may have ended in frost.
void SingleBirdNew::SpawnWeapon() {
  FlyWeaponGeneric::SpawnWeapon();
  isFrozen = false;
  animator->SetEnabled(true);
}

void SingleBirdNew::FrozenAllPart() {
  // A second call must not start the fall and the riders' freeze over again.
  if (isFrozen) return;
  PlummetFrozen(weaponParts);
  animator->SetEnabled(false);
  isFrozen = true;
  flyOnGridController->StopFly();
  for (const auto& rider : weaponCharacters) rider->SetFrozen(10, true);
}

}  // namespace Logic::Weapon
