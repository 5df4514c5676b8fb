#pragma once
#include "game/abilities/shields/ShieldBase.h"
#include "runtime/time/Tween.h"

namespace Logic::Shield {

// Blades that always circle their unit, and whirl while they are switched on. Put out, they grow back by themselves.
class SpinningShield : public ShieldBase {
 public:
  Vector3 activeScale{1, 1, 1};
  Vector3 inactiveScale;
  float rotationSpeed = 100;  // degrees a second
  float activeSpeedMultiplier = 7;
  float shieldRechargeVisibleTime = 5;
  FIELDS(SpinningShield, ShieldBase, activeScale, inactiveScale, rotationSpeed, activeSpeedMultiplier,
         shieldRechargeVisibleTime)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void ActivateForShop() override;
  void Deactivate() override;
  void ShieldReact() override;
  void WeaponDestroyed() override;

  void SetRotationSide(int side) { rotationSide = side; }  // 1 is counter-clockwise
  void HideShield() { Switch(false); }
  void ShowShield() { Switch(true); }
  void StartRechargeVisibleState();
  bool IsShieldEnable() const { return isShieldEnable; }  // at its full size
  bool SwitchingActiveOn() const { return switchingActiveOn; }

  void OnEnabled() override;
  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDestroyed() override;

 private:
  void Place(int side);
  float TurnIn(float seconds) const;
  void Switch(bool on);
  Routine Switching();
  Routine Recharge();

  float rotationSpeedMultiplier = 1;
  int rotationSide = -1;
  bool isShieldEnable = false;
  bool switchingActiveOn = true;
  Vector3 targetScale;
  Tween stoppingTween, changeShieldStateTween;
  RoutineHandle switching, recharge, pulse;
};

}  // namespace Logic::Shield
