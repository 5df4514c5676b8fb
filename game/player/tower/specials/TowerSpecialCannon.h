#pragma once
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"

class Animator;

namespace Logic::Towers {

// The special weapon that shoots frost, once its barrel has spun up.
class TowerSpecialCannon : public TowerSpecialAimedWeapon {
 public:
  float frozenTime = 5, maxBarrelAnimSpeed = 5;
  Ref<Animator> barrelAnim;
  FIELDS(TowerSpecialCannon, TowerSpecialAimedWeapon, frozenTime, maxBarrelAnimSpeed, barrelAnim)

  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;
  void StopWeaponShooting() override;

 protected:
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void OnGameEnded(bool) override { CloseSlot(); }

 private:
  Tween spinUp;
};

}  // namespace Logic::Towers
