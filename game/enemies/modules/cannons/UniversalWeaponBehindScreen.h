#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// A rocket battery beyond the right edge of the view, which fires only when its host calls for it.
class UniversalWeaponBehindScreen : public UniversalWeaponCannon {
  FIELDS(UniversalWeaponBehindScreen, UniversalWeaponCannon)

 public:
  void SpawnRocket(Vector3 destination);
  std::vector<Vector3> GetFlyPath(Vector3 destination) const;  // of the loaded rocket

  void StartWeaponRecharge(bool) override {}
  void RecalculateAngles() override {}
};

}  // namespace Logic::Weapon::UniversalWeapon
