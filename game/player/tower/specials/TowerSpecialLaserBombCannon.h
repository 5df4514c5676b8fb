#pragma once
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"

namespace Logic::Towers {

// The special weapon that gathers light at its muzzle, and shoots it as a bomb.
class TowerSpecialLaserBombCannon : public TowerSpecialAimedWeapon {
 public:
  float minShootingAngle = -45, maxShootingAngle = 40;
  FIELDS(TowerSpecialLaserBombCannon, TowerSpecialAimedWeapon, minShootingAngle, maxShootingAngle)

 protected:
  void CalculateAttackAngle() override;
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void OnGameEnded(bool) override { CloseSlot(); }
};

}  // namespace Logic::Towers
