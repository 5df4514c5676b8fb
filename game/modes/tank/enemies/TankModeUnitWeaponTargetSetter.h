#pragma once
#include <list>
#include <map>

#include "game/enemies/modules/IWeaponSupportManualTarget.h"
#include "game/modes/tank/enemies/TankModeUnitWeaponTargetSearcher.h"

// Points each weapon of its unit at a new place near the tank, just before each shot.
class TankModeUnitWeaponTargetSetter : public Component {
  FIELDS(TankModeUnitWeaponTargetSetter, Component)

 public:
  using Weapon = Logic::Weapon::UniversalWeapon::IWeaponSupportManualTarget;

  bool IsBoss() const;
  void OnWeaponPrepareShooting(Weapon& weapon);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  // A weapon does not say who it is when it prepares a shot.
  struct PrepareHandler {
    TankModeUnitWeaponTargetSetter& setter;
    Ref<Weapon> weapon;

    void Call() { setter.OnWeaponPrepareShooting(*weapon); }
  };

  void FindWeapons();

  std::list<PrepareHandler> weaponPrepareHandlers;
  std::map<std::string, std::shared_ptr<TankModeUnitWeaponTargetSearcher>> targetSearcher;
};
