#pragma once
#include "game/player/launchers/catapults/PlayerCatapultBase.h"

class CannonShootForceIndicator;
class ParticleSystem;

namespace Logic::Weapon::Catapult {

// Throws a blade that spins up while it is held; sparks and a bar show how far. The limits of its hinge are [0, swing].
class Player_Saw_Catapult : public PlayerCatapultBase {
 public:
  SoundName shotSound;
  Ref<CannonShootForceIndicator> indicator;
  Ref<SceneObject> chargeEffect;
  FIELDS(Player_Saw_Catapult, PlayerCatapultBase, shotSound, indicator, chargeEffect)

  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;
  void ProjectileChargeState(float value);  // 0 to 1
  void OnFrame() override {
    if (CanBeControlled()) AndroidControl();
  }

 protected:
  using PlayerCatapultBase::Aiming;
  void Aiming() override;
  void SetSpoonRotation() override { angleToRotateSpoon[0] = spoonDefaultRotation[0] + DrawnAngle(); }
  void LoadProjectileToCatapult(int spoonIndex) override;
  void SetEmissionState(bool state);

 private:
  Vector2 ShootVector() const;

  std::vector<Ref<ParticleSystem>> modules;
};

}  // namespace Logic::Weapon::Catapult
