/*
 * Narrows the spring piston in two ways: its working area becomes the whole view rectangle, and a
 * preloaded projectile counts as present just while it hangs on the piston. The loading and firing
 * cycle itself is inherited.
 */
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/modules/springs/UniversalWeaponBalk.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

// A spring piston that works only in full view, and notices when its load has been knocked off.
class UniversalWeaponSpringLauncher : public UniversalWeaponBalk {
  FIELDS(UniversalWeaponSpringLauncher, UniversalWeaponBalk)

 protected:
  bool IsProjectileAlive() override;
  bool IsInCameraBounds() const override;
};

// SeatProjectile makes the load a child of the piston, so another parent means that it has come
// off. Without preloading or a joint there is nothing to check, and the answer is true.
bool UniversalWeaponSpringLauncher::IsProjectileAlive() {
  if (!projectileSettings.isPreload || !springMechanismJoint) return true;
  return loadedProjectile && loadedProjectile->transform.Parent().Get() == &springMechanismJoint->transform;
}

// The comparisons are strict: a launcher exactly on an edge is outside.
bool UniversalWeaponSpringLauncher::IsInCameraBounds() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = launcher->transform.Position();
  return place.y > view.VerticalExtendBottom() && place.y < view.VerticalExtendTop() &&
         place.x > view.HorizontalExtendLeft() && place.x < view.HorizontalExtendRight();
}

}  // namespace Logic::Weapon::UniversalWeapon
