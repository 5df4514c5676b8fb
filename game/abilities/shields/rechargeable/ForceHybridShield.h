#pragma once
#include "game/abilities/shields/rechargeable/CircleRechargable.h"

namespace Logic::Shield {

class SpinningShield;

// A rechargeable dome with spinning blades around it, which stay when the dome goes down.
class ForceHybridShield : public CircleRechargable {
 public:
  Ref<SpinningShield> spinShield;
  FIELDS(ForceHybridShield, CircleRechargable, spinShield)

  using CircleRechargable::InitShield;
  void InitShield(WeaponController& weapon) override;
  void ActivateShield() override;
  void ActivateForShop() override;
  void ForceDeactivateShield() override;  // only while the blades are out
  void ExtraForceDeactivateShield();
};

}  // namespace Logic::Shield
