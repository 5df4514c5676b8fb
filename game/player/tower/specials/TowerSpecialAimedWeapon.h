#pragma once
#include "game/core/sound/SoundName.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"

namespace Logic::Towers {

// A special weapon that picks a target, turns to it and shoots, again and again. A kind says how it loads and launches.
class TowerSpecialAimedWeapon : public TowerSpecialControlBase {
 public:
  float rotationSpeed = 1.75f;  // degrees a frame
  SoundName shootSoundEffect = "TowerSpecialBallista_1";
  FIELDS(TowerSpecialAimedWeapon, TowerSpecialControlBase, rotationSpeed, shootSoundEffect)

  void StartWeaponShooting() override;
  void StopWeaponShooting() override;

 protected:
  virtual Routine LoadAndLaunch() = 0;
  Routine Ready();

 private:
  Routine BallistaAimingAndLaunch();
  bool WeaponCanShoot() const;
  bool KeepsTarget();

  RoutineHandle aiming;
};

}  // namespace Logic::Towers
