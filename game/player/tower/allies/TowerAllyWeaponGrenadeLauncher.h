/*
 * Declares the grenade thrower's part in the base's prepare loop: IsAimed settles angle and power,
 * and Shoot spends them on one grenade.
 */
#pragma once
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"

class ParticleSystem;

namespace Logic::Towers::Weapon {

// Lobs grenades from a tube on his shoulder.
class TowerAllyWeaponGrenadeLauncher : public TowerAllyWeaponThrower, public ITowerAllyCharacter {
 public:
  float aimingSpeedMultiplier = 4, shootForceMultiplier = 2, maxShootPower = 425;
  Ref<SceneObject> launcher, aimingBody;
  Ref<ParticleSystem> shootParticles;
  FIELDS(TowerAllyWeaponGrenadeLauncher, TowerAllyWeaponThrower, aimingSpeedMultiplier, shootForceMultiplier,
         maxShootPower, launcher, aimingBody, shootParticles)

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool) override { aimingBody->transform.SetRotation({}); }
  // Sets previousAngle, angle and shootPower together. Shoot reads shootPower later, and it is 0
  // until this has run.
  virtual void CalculateShootPower(Vector3 place);

 private:
  float previousAngle = 0, angle = 0, shootPower = 0;
};

}  // namespace Logic::Towers::Weapon
