#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"

class CapsuleCollider;
struct CustomShieldSettings;

namespace Logic::Shield {

// Least form: what an enemy's controller calls on its ice shield; no kind implements it yet.
class FrozenShield : public ShieldBase {
  FIELDS(FrozenShield, ShieldBase)

 public:
  virtual void ShowShield(Ref<CapsuleCollider> capsuleCollider, const CustomShieldSettings& customShieldSettings) = 0;

 protected:
  bool PlaysSharedHitSound() const override { return false; }
};

}  // namespace Logic::Shield
