#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

class Bowstring;

namespace Logic::Weapon::UniversalWeapon {

// A cannon with a string, which is drawn as it loads and snaps as it fires.
class UniversalWeaponBallista : public UniversalWeaponCannon {
 public:
  Ref<Bowstring> bowString;
  FIELDS(UniversalWeaponBallista, UniversalWeaponCannon, bowString)

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void WeaponDestroyed() override;
};

}  // namespace Logic::Weapon::UniversalWeapon
