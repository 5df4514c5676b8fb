#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"

class CapsuleCollider;
class WeaponController;
struct CustomShieldSettings;

namespace Logic::Shield {

// Least form: what an enemy's controller calls on its ice shield; no kind implements it yet.
class FrozenShield : public ShieldBase {
  FIELDS(FrozenShield, ShieldBase)

 public:
  virtual void InitShield(WeaponController& controller) = 0;
  virtual void ShowShield(Ref<CapsuleCollider> capsuleCollider, const CustomShieldSettings& customShieldSettings) = 0;
  void Deactivate() override = 0;
};

}  // namespace Logic::Shield
