#include "game/modes/tank/subweapons/guns/HingedGun.h"

namespace AutomaticWeapons {

// A salvo at one target, then a rest.
class MachineGunWeapon : public HingedGun {
 public:
  RangedFloat rechargeRange{2, 3};
  int rapidFireLength = 4;
  RangedFloat rapidFireRate{0.1f, 0.15f};  // the seconds of the turn before each further shot
  float launcherRotationDuration = 0.4f;
  FIELDS(MachineGunWeapon, HingedGun, rechargeRange, rapidFireLength, rapidFireRate, launcherRotationDuration)

 protected:
  void InitializeStateMachine() override;
};

void MachineGunWeapon::InitializeStateMachine() {
  std::vector<float> turnSeconds{launcherRotationDuration};
  while (std::ssize(turnSeconds) < rapidFireLength) turnSeconds.push_back(rapidFireRate.Random());
  CycleThroughSalvo(turnSeconds, rechargeRange);
}

}  // namespace AutomaticWeapons
