#pragma once
#include "game/enemies/modules/UniversalWeaponBase.h"

namespace Logic::Weapon::UniversalWeapon {

// A ball whose lightning knocks away the first shot of the player's that comes near. Then it has to recharge.
class UniversalWeaponTesla : public UniversalWeaponBase {
 public:
  float activeDistance = 20;
  Ref<WeaponPart> teslaBall;
  Ref<Transform> teslaPos;  // where the lightning starts, if not in the ball
  FIELDS(UniversalWeaponTesla, UniversalWeaponBase, activeDistance, teslaBall, teslaPos)

  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override {}
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too

 private:
  void CheckDistanceToProjectile();
  void CheckDistanceToAllyWeapons();
  bool IsThreat(const Projectile::BaseProjectile& shot) const;
  bool IsInReach(const Transform& target) const;
  void LightingEffect(Transform& target);
  Routine CannonRecharge(float rechargeTime);
  void GameEnded(bool /*isWin*/) { isGameEnded = true; }
  void GameContinued() { isGameEnded = false; }

  bool isGameEnded = false;
};

}  // namespace Logic::Weapon::UniversalWeapon
