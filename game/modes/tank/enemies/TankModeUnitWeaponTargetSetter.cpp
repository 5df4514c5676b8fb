/*
 * On enabling, subscribes one handler per weapon below the unit to the weapon's prepare event and
 * switches that weapon to a manual target. When the event fires, the handler passes on its weapon,
 * and the searcher stored under the weapon's name supplies the point. Disabling undoes both, but
 * keeps the handlers and searchers for the next enabling.
 */
#include "game/modes/tank/enemies/TankModeUnitWeaponTargetSetter.h"

#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/object/Search.h"

bool TankModeUnitWeaponTargetSetter::IsBoss() const {
  auto unit = Get<Logic::Weapon::WeaponGeneric>();
  return unit && unit->CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

void TankModeUnitWeaponTargetSetter::OnEnabled() {
  // The search is repeated only while nothing has been found, so a weapon added later gets no
  // handler.
  if (weaponPrepareHandlers.empty()) FindWeapons();
  for (PrepareHandler& handler : weaponPrepareHandlers) {
    if (!handler.weapon) continue;
    // The event is given the handler's address, which holds because a std::list does not move its
    // elements.
    handler.weapon->WeaponPrepareShootingEvent().Add(&handler, &PrepareHandler::Call);
    handler.weapon->SetHasManualTarget(true);
  }
}

void TankModeUnitWeaponTargetSetter::OnDisabled() {
  for (PrepareHandler& handler : weaponPrepareHandlers) {
    if (!handler.weapon) continue;
    handler.weapon->WeaponPrepareShootingEvent().Remove(&handler, &PrepareHandler::Call);
    handler.weapon->SetHasManualTarget(false);
  }
}

void TankModeUnitWeaponTargetSetter::FindWeapons() {
  auto unit = Get<Logic::Weapon::WeaponGeneric>();
  for (const Ref<Weapon>& weapon : GetAllBelow<Weapon>(Inactive::Include)) {
    weaponPrepareHandlers.push_back({*this, weapon});
    const std::string& name = weapon->WeaponName();
    // Weapons of the same name share one entry, built from the same unit and name.
    targetSearcher[name] = IsBoss() ? std::make_shared<TankModeBossUnitWeaponTargetSearcher>(unit, name)
                                    : std::make_shared<TankModeUnitWeaponTargetSearcher>(unit, name);
  }
}

// Between a lost tank and the next, it keeps the place that it had.
void TankModeUnitWeaponTargetSetter::OnWeaponPrepareShooting(Weapon& weapon) {
  if (TankModeLevelLogic::Instance->CurrentPlayerTank)
    weapon.SetManualTargetPosition(targetSearcher.at(weapon.WeaponName())->GetTargetPosition());
}
