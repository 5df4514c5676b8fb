/*
 * Makes a flier choose a new evasion vector each time the grid is updated, until an update finds
 * it on the screen. From then on it no longer listens, unless it is enabled again.
 */
#include "game/modes/tank/enemies/TankModeFlyOnGridPathRecalculator.h"

#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/enemies/modules/pathfind/TankModePathFindFlyGrid.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "runtime/object/Search.h"

void TankModeFlyOnGridPathRecalculator::OnCreated() {
  weapon = Get<Logic::Weapon::SimpleWeaponGeneric>();
  flyController = Get<Logic::Pathfind::FlyOnGridController>();
}

void TankModeFlyOnGridPathRecalculator::OnEnabled() {
  // Subscribes only with both components present, so OnGridUpdated can use them without asking.
  if (weapon && flyController && TankModeLevelLogic::Instance)
    Logic::Pathfind::TankModePathFindFlyGrid::GridUpdated.Add(this, &Self::OnGridUpdated);
}

void TankModeFlyOnGridPathRecalculator::OnGridUpdated() {
  // A boss stays subscribed but is left to its own course.
  if (weapon->CheckAbilities(WeaponSpecialAbilities::IsBoss)) return;
  weapon->IsInScreen() ? Unhook() : flyController->GetNextEvasionVector();
}

void TankModeFlyOnGridPathRecalculator::Unhook() {
  Logic::Pathfind::TankModePathFindFlyGrid::GridUpdated.Remove(this, &Self::OnGridUpdated);
}
