#include "game/modes/tank/subweapons/guns/HingedGun.h"

namespace AutomaticWeapons {

// One aimed shot, then a rest.
class CannonWeapon : public HingedGun {
 public:
  RangedFloat rechargeRange{2, 3};
  float launcherRotationSpeed = 0.4f;  // the seconds that a turn takes
  FIELDS(CannonWeapon, HingedGun, rechargeRange, launcherRotationSpeed)

 protected:
  void InitializeStateMachine() override;
};

void CannonWeapon::InitializeStateMachine() { CycleThroughSalvo({launcherRotationSpeed}, rechargeRange); }

}  // namespace AutomaticWeapons
