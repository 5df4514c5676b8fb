#pragma once
#include "runtime/object/SceneObject.h"

class EffectData;
class IDamagedEntity;

// Lets the IDamagedEntity on its object suffer damage in every frame for a time. A second run is ignored.
class DotDamageReceiver : public Component {
 public:
  Ref<EffectData> damageFx;
  FIELDS(DotDamageReceiver, Component, damageFx)

  void SetImposeEffect(float duration, float damagePerSecond);
  void ForceStop();
  void LaunchDotTimer(float duration, float damagePerSecond);
  void DisableEffect();

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual bool CanSetImposeEffect() const = 0;
  virtual void PlayFX();
  virtual void DestroyFX();
  void OnDotTimerOver() { DisableEffect(); }

  Ref<SceneObject> damageFxInstance;

 private:
  bool isEffectImposed = false;
  Ref<IDamagedEntity> damagedEntity;
  RoutineHandle damageRoutine;
};

// Acid eats everything.
class AcidDotDamageReceiver : public DotDamageReceiver {
  FIELDS(AcidDotDamageReceiver, DotDamageReceiver)

 protected:
  bool CanSetImposeEffect() const override { return true; }
};

// Fire takes no hold on metal and stone.
class FireDotDamageReceiver : public DotDamageReceiver {
  FIELDS(FireDotDamageReceiver, DotDamageReceiver)

 protected:
  bool CanSetImposeEffect() const override;
};
