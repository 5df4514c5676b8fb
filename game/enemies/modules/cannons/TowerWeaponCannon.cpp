#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::UniversalWeapon {

// The cannon of a tower, whose barrel others animate.
class TowerWeaponCannon : public UniversalWeaponCannon {
 public:
  Ref<Animator> barrelAnimator;
  FIELDS(TowerWeaponCannon, UniversalWeaponCannon, barrelAnimator)
};

}  // namespace Logic::Weapon::UniversalWeapon
