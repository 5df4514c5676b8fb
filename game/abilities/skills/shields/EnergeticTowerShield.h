#pragma once
#include "game/abilities/skills/shields/ShieldBase.h"
#include "runtime/time/Tween.h"

class Animator;

namespace Logic::Shield {

// Owns a dome, and is told its health.
class IShieldController {
 public:
  virtual ~IShieldController() = default;
  virtual void OnShieldChangeHealth(float actualHealth, float maxHealth) = 0;
};
INTERFACE(IShieldController)

// The dome of energy over the player's tower. It stands until its health is gone.
// Least form: it opens, takes hits and closes; its base is to be FrozenShield, and it does not flicker under an EMP
// wave.
class EnergeticTowerShield : public ShieldBase {
 public:
  Vector3 activeScale{2.66f, 3.99f, 0};
  Ref<Animator> generatorAnimator, shieldAnimator;
  FIELDS(EnergeticTowerShield, ShieldBase, activeScale, generatorAnimator, shieldAnimator)

  void DisableShieldObject() { object.SetActive(false); }
  OPERATIONS(Component, DisableShieldObject)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void ActivateForShop() override {}
  void Deactivate() override;
  void ShieldReact() override;

 protected:
  bool PlaysSharedHitSound() const override { return false; }
  bool HasGeneratorEffects() const override { return true; }

 private:
  Ref<IShieldController> shieldController;
  bool isActive = false;
};

}  // namespace Logic::Shield
