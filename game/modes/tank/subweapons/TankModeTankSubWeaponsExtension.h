#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tank/subweapons/AutomaticWeapon.h"

// Least form: names the mounts, and lists the sub-weapons that stand in them; it makes none yet.
class TankModeTankSubWeaponsExtension : public Component, public ITankModeTankModuleExtension {
 public:
  std::vector<Ref<Transform>> subWeaponsSlots;
  FIELDS(TankModeTankSubWeaponsExtension, Component, subWeaponsSlots)

  void Initialize(TankModeTankModule&, Ref<TankModeTankData>, int) override {
    for (const Ref<Transform>& slot : subWeaponsSlots)
      if (auto weapon = slot->GetBelow<AutomaticWeapons::AutomaticWeapon>()) weaponList.push_back(weapon);
  }
  const std::vector<Ref<AutomaticWeapons::AutomaticWeapon>>& WeaponList() const { return weaponList; }

 private:
  std::vector<Ref<AutomaticWeapons::AutomaticWeapon>> weaponList;
};
