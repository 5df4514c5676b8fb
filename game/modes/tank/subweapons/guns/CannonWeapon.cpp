#include "game/modes/tank/subweapons/guns/CannonWeapon.h"

#include "game/modes/tank/subweapons/aiming/AnyVisibleEnemySelector.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/firing/CooldownRecharger.h"

namespace AutomaticWeapons {

void CannonWeapon::InitializeStateMachine() {
  auto selector = std::make_shared<AnyVisibleEnemySelector>();
  Scatter scatter = MakeScatter();
  ShotStates shot = MakeShot(selector, scatter, launcherRotationSpeed);
  StateList cycle{RestingDuring(selector, launcherRotationSpeed),
                  shot.loader,
                  scatter,
                  shot.calculator,
                  shot.aimer,
                  shot.shooter,
                  std::make_shared<CooldownRecharger>(rechargeRange)};
  stateMachine = std::make_unique<AutomaticWeapons::StateMachine>(this, cycle);
}

}  // namespace AutomaticWeapons
