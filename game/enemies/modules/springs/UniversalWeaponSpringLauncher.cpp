#include "game/enemies/modules/springs/UniversalWeaponSpringLauncher.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon::UniversalWeapon {

bool UniversalWeaponSpringLauncher::IsProjectileAlive() {
  if (!projectileSettings.isPreload || !springMechanismJoint) return true;
  return loadedProjectile && loadedProjectile->transform.Parent().Get() == &springMechanismJoint->transform;
}

bool UniversalWeaponSpringLauncher::IsInCameraBounds() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = launcher->transform.Position();
  return place.y > view.VerticalExtendBottom() && place.y < view.VerticalExtendTop() &&
         place.x > view.HorizontalExtendLeft() && place.x < view.HorizontalExtendRight();
}

}  // namespace Logic::Weapon::UniversalWeapon
