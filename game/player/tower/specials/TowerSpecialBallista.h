/*
 * Declares a ballista that takes its aiming from the base class and adds a bowstring and an
 * optional bolt sprite.
 */
#pragma once
#include "game/player/tower/specials/TowerSpecialAimedWeapon.h"

class Bowstring;
class Sprite;

namespace Logic::Towers {

// The special weapon that shoots bolts.
class TowerSpecialBallista : public TowerSpecialAimedWeapon {
  FIELDS(TowerSpecialBallista, TowerSpecialAimedWeapon)

 public:
  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override;

 protected:
  Routine LoadAndLaunch() override;
  void SpawnProjectile() override;
  void LaunchProjectile() override;
  void FreeLoadedProjectile(bool saveVelocity) override;

 private:
  // InitializeWeaponControl sets both, so they are not listed in FIELDS.
  Ref<Bowstring> bowString;
  Ref<Sprite> changeSprite;
};

}  // namespace Logic::Towers
