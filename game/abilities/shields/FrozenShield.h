#pragma once
#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/controller/CustomShieldSettings.h"

class CapsuleCollider;
class ParticleSystem;

namespace Logic::Shield {

// A shell of ice over an enemy that stands still. It freezes what touches it, until its health is gone.
class FrozenShield : public ShieldBase {
 public:
  Ref<SceneObject> frozenShieldDestroy;  // may be none
  Ref<ParticleSystem> frozenShieldEffect;
  Ref<SceneObject> frozenStartShowingObject;
  FIELDS(FrozenShield, ShieldBase, frozenShieldDestroy, frozenShieldEffect, frozenStartShowingObject)

  void ShowShield(Ref<CapsuleCollider> capsuleCollider, const CustomShieldSettings& customShieldSettings);
  void Activate(bool) override { SetInvulnerability(true); }
  void ActivateForShop() override {}
  void Deactivate() override;
  void ShieldReact() override;
  void ProjectileReact(SceneObject& collision) override;

  void OnDisabled() override { Deactivate(); }

 protected:
  virtual Routine ShowingShieldEfect(Ref<CapsuleCollider> capsuleCollider, CustomShieldSettings customShieldSettings);
  bool PlaysSharedHitSound() const override { return false; }
  void SetInvulnerability(bool state);

 private:
  void ShowShell(bool shown);

  RoutineHandle forming;
  bool isBroken = false;
};

}  // namespace Logic::Shield
