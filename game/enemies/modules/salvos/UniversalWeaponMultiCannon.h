#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon whose shot is followed by one from each of its other holders, every one a little harder.
class UniversalWeaponMultiCannon : public UniversalWeaponCannon {
 public:
  float delayBetweenShoots = 0.1f;
  float maxShootForceMultiplier = 1;  // counts only with a fixed direction
  float shootForceMultiplierStep = 0.05f;
  std::vector<Ref<Transform>> additionalProjectilePosition;
  Vector3 loadProjectileMoving{-1, 0, 0};  // where each projectile slides on its holder
  FIELDS(UniversalWeaponMultiCannon, UniversalWeaponCannon, delayBetweenShoots, maxShootForceMultiplier,
         shootForceMultiplierStep, additionalProjectilePosition, loadProjectileMoving)

  const std::vector<ProjectileRef>& AdditionalProjectiles() const { return additionalProjectiles; }
  bool IsAllProjectilesShooted() const;

  void FreeLoadedWeapon() override;
  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void LoadProjectileToWeapon() override;
  void OnDisabled() override;

 protected:
  void PreloadProjectileLogic() override;
  void CannonShootTime() override;

 private:
  Tween SlideIn(ProjectileRef projectile) const;
  void StopSliding();
  void WakeMainProjectile();
  Routine ShootAllProjectiles();
  bool Holds(size_t slot) const;
  ProjectileRef TakeOut(size_t slot);  // ready to fly, if there is one
  void ShootAdditional(size_t slot);

  std::vector<ProjectileRef> additionalProjectiles;  // one a holder
  float startShootForce = 0;
  std::vector<Tween> projectileTweens;  // the last is the main projectile's
};

}  // namespace Logic::Weapon::UniversalWeapon
