#include "game/modes/tank/subweapons/guns/MachineGunWeapon.h"

#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/firing/CooldownRecharger.h"

namespace AutomaticWeapons {

void MachineGunWeapon::InitializeStateMachine() {
  auto selector = std::make_shared<AnyVisibleEnemySelector>();
  Scatter scatter = MakeScatter();
  ShotStates first = MakeShot(selector, scatter, launcherRotationDuration);
  StateList cycle{RestingDuring(selector, launcherRotationDuration),
                  first.loader,
                  scatter,
                  first.calculator,
                  first.aimer,
                  first.shooter};
  for (int shots = 1; shots < rapidFireLength; shots++) {
    ShotStates next = MakeShot(selector, scatter, rapidFireRate.Random());
    cycle.insert(cycle.end(), {next.loader, next.calculator, next.aimer, next.shooter});
  }
  cycle.push_back(std::make_shared<CooldownRecharger>(rechargeRange));
  stateMachine = std::make_unique<AutomaticWeapons::StateMachine>(this, cycle);
}

}  // namespace AutomaticWeapons
