#pragma once
#include "game/abilities/shields/ShieldBase.h"
#include "runtime/time/Tween.h"

namespace Logic::Shield {

// A dome that grows when it is switched on, pulses when it is hit, and shrinks away.
class CircleShield : public ShieldBase {
 public:
  Vector3 activeScale{1, 1, 1};
  Vector3 inactiveScale;
  FIELDS(CircleShield, ShieldBase, activeScale, inactiveScale)

  Event<Ref<CircleShield>> Deactivating;

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void ActivateForShop() override;
  void Deactivate() override;
  void ShieldReact() override;
  void WeaponDestroyed() override;

  bool IsUp() const { return isActive; }

 protected:
  Vector3 targetScale;
  bool switchingOn = false;
  bool isActive = false;

 private:
  void Switch(bool on);
  void StopSwitching();
  Routine Switching();

  RoutineHandle switching, pulse;
  Tween scaling;
};

}  // namespace Logic::Shield
