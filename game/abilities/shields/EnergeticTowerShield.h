#pragma once
#include "game/abilities/shields/FrozenShield.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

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
class EnergeticTowerShield : public FrozenShield {
 public:
  Vector3 activeScale{2.66f, 3.99f, 0};
  Ref<Animator> generatorAnimator, shieldAnimator;
  FIELDS(EnergeticTowerShield, FrozenShield, activeScale, generatorAnimator, shieldAnimator)

  void DisableShieldObject() { object.SetActive(false); }
  void OnEmpHitEffectEnded();
  OPERATIONS(Component, DisableShieldObject, OnEmpHitEffectEnded)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void Deactivate() override;
  void ShieldReact() override;
  void ProjectileReact(SceneObject& collision) override;

  void OnDisabled() override { SetInvulnerability(false); }

 protected:
  Routine ShowingShieldEfect(Ref<CapsuleCollider>, CustomShieldSettings) override { co_return; }
  bool HasGeneratorEffects() const override { return true; }

 private:
  Ref<IShieldController> shieldController;
  bool isActive = false;
  MaskInteraction usualMask = MaskInteraction::Inside;  // an EMP wave lifts it
  RoutineHandle pulse;
};

}  // namespace Logic::Shield
