/*
 * Declares a trap that answers hits with two sounds from its model, and that has a detector to
 * switch off when it breaks.
 */
#pragma once
#include "game/modes/tank/traps/TankModeTrapBase.h"

class TankModeDefenceTrapModel : public TankModeTrapModel {
 public:
  PlaySoundSettings damageSfx, damageSfx_2;
  FIELDS(TankModeDefenceTrapModel, TankModeTrapModel, damageSfx, damageSfx_2)
};

// A trap that a ram can break.
class TankModeDefenceTrap : public TankModeTrapBase {
 public:
  Ref<Collider> playerDetector;
  FIELDS(TankModeDefenceTrap, TankModeTrapBase, playerDetector)

  void OnTrapDestroyed() override;
  // Null when the basic model is of another type, so test the result before use.
  Ref<TankModeDefenceTrapModel> CurrentModel() const {
    return dynamic_cast<TankModeDefenceTrapModel*>(BasicModel().Get());
  }

 protected:
  void OnWeaponPartHitTrap(WeaponPart& part) override;
  void TryPlayDamageSFx() override;
};
