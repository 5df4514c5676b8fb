#include "game/modes/tank/subweapons/guns/CannonWeapon.h"

namespace AutomaticWeapons {

void CannonWeapon::InitializeStateMachine() { CycleThroughSalvo({launcherRotationSpeed}, rechargeRange); }

}  // namespace AutomaticWeapons
