#include "game/modes/tank/traps/defences/TankModeCatcherTrap.h"

#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/traps/defences/TankModePileElement.h"

void TankModeCatcherTrap::OnWeaponPartHitTrap(WeaponPart& part) {
  if (part.GetWeaponSide() == GameSide::Player1) GiveWay();
}

void TankModeCatcherTrap::GiveWay() {
  OnTrapDestroyed();
  for (const auto& element : pileElements)
    if (element) element->Activate();
}

void TankModeCatcherStopper::OnCreated() {
  health = catcher->BasicModel()->health;
  catcher->OnDestroyedAction.Add(this, &Self::OnCatcherDestroyed);
}
