#include "game/modes/tank/subweapons/guns/MachineGunWeapon.h"

namespace AutomaticWeapons {

void MachineGunWeapon::InitializeStateMachine() {
  std::vector<float> turnSeconds{launcherRotationDuration};
  while (std::ssize(turnSeconds) < rapidFireLength) turnSeconds.push_back(rapidFireRate.Random());
  CycleThroughSalvo(turnSeconds, rechargeRange);
}

}  // namespace AutomaticWeapons
