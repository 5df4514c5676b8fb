/*
 * Drives a fan module from a tower slot and stands in for the owner that the module expects.
 * Through the second base it answers the module's questions about side, survival and game state.
 */
#pragma once
#include "game/enemies/modules/IUniversalWeaponBase.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"

namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponFan;
}

namespace Logic::Towers {

// The special weapon that turns its fan module to an enemy, and blows his shots back.
class TowerSpecialFan : public TowerSpecialControlBase, public Logic::Weapon::UniversalWeapon::IUniversalWeaponBase {
  FIELDS(TowerSpecialFan, TowerSpecialControlBase)

 public:
  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;
  void StartWeaponShooting() override;
  void StopWeaponShooting() override;

  Ref<Logic::Weapon::WeaponGeneric> GetWeaponGeneric() override { return nullptr; }
  // The sign of the world scale decides, so a flip on a parent counts: -1 is mirrored, 1 is not.
  bool IsMirrored() const override { return transform.WorldScale().x < 0; }
  bool IsGameEnded() const override { return false; }
  bool IsBaseWeaponDestroyed() const override { return !object.IsActive(); }

 protected:
  // The slot closes whichever way the game ended.
  void OnGameEnded(bool) override { CloseSlot(); }

 private:
  static Ref<Transform> FindTarget();
  Routine Blow();

  Ref<Logic::Weapon::UniversalWeapon::UniversalWeaponFan> fanWeapon;
};

}  // namespace Logic::Towers
