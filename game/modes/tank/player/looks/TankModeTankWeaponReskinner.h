#pragma once
#include "runtime/object/Component.h"

class TankModeWeaponData;
class WeaponPartShop;

// Shows a main weapon in the garage at the player's level of it, or at another.
class TankModeTankWeaponReskinner : public Component {
 public:
  Ref<TankModeWeaponData> data;
  std::vector<Ref<WeaponPartShop>> weaponParts;  // all below it, unless content names them
  FIELDS(TankModeTankWeaponReskinner, Component, data, weaponParts)

  int Upgrade() const;
  void Reskin() { Reskin(Upgrade()); }
  void Reskin(int upgrade);
  void FindParts();

  void OnCreated() override;
};
