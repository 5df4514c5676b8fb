/*
 * Restarts the first module's catapult arm after a thaw, and puts the first crew member into the
 * aiming pose when a projectile appears at a catapult. Both handlers find out by a cast whether a
 * catapult is involved, and add nothing for other modules.
 */
#include "game/characters/CharacterBase.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/modules/catapults/UniversalWeaponCatapult.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// A catapult whose long arm is swung by a weight.
class EnemyIslandCounterweight : public SimpleWeaponGeneric {
  FIELDS(EnemyIslandCounterweight, SimpleWeaponGeneric)

 public:
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnProjectileSpawnedAtLauncher(UniversalWeaponBase& weapon, Ref<Projectile::BaseProjectile>,
                                     ProjectileType) override;
};

// An arm that has fallen asleep in the ice would not feel its motor.
void EnemyIslandCounterweight::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  auto* catapult = dynamic_cast<UniversalWeapon::UniversalWeaponCatapult*>(listOfWeapons.front().Get());
  // The spoon is recognised by its scene object, so the thaw of another part leaves the motor
  // alone.
  if (!catapult || &catapult->weaponSpoon->object != &part.object) return;
  part.Get<HingeJoint>()->useMotor = true;
  part.GetRigidbody()->WakeUp();
}

void EnemyIslandCounterweight::OnProjectileSpawnedAtLauncher(UniversalWeaponBase& weapon,
                                                             Ref<Projectile::BaseProjectile>, ProjectileType) {
  if (!dynamic_cast<UniversalWeapon::UniversalWeaponCatapult*>(&weapon) || weaponCharacters.empty()) return;
  Animator& animator = *weaponCharacters.front()->AnimatorController();
  // A crew member whose animator lacks this state keeps the current animation.
  if (animator.HasState("Stickman_aiming")) animator.Play("Stickman_aiming");
}

}  // namespace Logic::Weapon
