/*
 * Declares a ground enemy that also answers for its shield through IShieldedEnemyWeapon. The
 * weapon callbacks drive the shield, while the shield's own callbacks are left empty, so control
 * runs one way, from gun to shield.
 */
#pragma once
#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class Animator;
namespace Logic::Weapon::UniversalWeapon {
class UniversalShieldSliderCover;
}
namespace Logic::Weapon::UniversalWeapon {
class UniversalWeaponMachinegunCover;
}

namespace Logic::Weapon {

// Fires its salvos from under a shield, and is bare while it reloads. Without its gun the shield comes and goes by
// itself.
class EnemyGroundTurtle : public GroundWeaponGeneric, public Shield::IShieldedEnemyWeapon {
  FIELDS(EnemyGroundTurtle, GroundWeaponGeneric)

 public:
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void OnArrivedToDestination() override;
  void OnWeaponRechargeStarted(UniversalWeaponBase& weapon, float rechargeTime, bool isFastShoot) override;
  void OnWeaponCoverReadyToOpen(UniversalWeaponBase& weapon) override;
  void PartDestroyed(bool isCritical) override;

  int ChargesLeft() const override;
  void ShieldDefenceActivated() override {}
  void ShieldDefenceDeactivated() override {}
  void ShieldDefenceHitted(bool) override {}
  // The interface asks for this and for GetWeaponGeneric as well; both pass the question on to the
  // ground weapon's own version.
  bool IsBaseWeaponDestroyed() const override { return GroundWeaponGeneric::IsBaseWeaponDestroyed(); }
  Ref<WeaponGeneric> GetWeaponGeneric() override { return GroundWeaponGeneric::GetWeaponGeneric(); }

 private:
  void SetLever(std::string_view lever, bool isPulled) const;

  // Looked up below this object in InitializeWeapon. It may stay null, so the callbacks test it
  // before use.
  Ref<UniversalWeapon::UniversalShieldSliderCover> universalShield;
  Ref<UniversalWeapon::UniversalWeaponMachinegunCover> machinegunCover;
  // True from the gun's first recharge report until its cover is ready to open.
  bool isAlreadyRecharging = false;
};

}  // namespace Logic::Weapon
