#pragma once
#include "game/combat/contacts/ICommonContactsDetectorObject.h"
#include "game/core/GameSide.h"
#include "game/core/caching/CachedValues.h"
#include "game/core/pools/IPoolable.h"

class CommonContactsDetector;
class ParticleEmitControl;

// A flying drop of acid. The detector beside it, listed first, etches what it touches; the drop ends there.
class AcidParticle : public Component, public IPoolable, public ICommonContactsDetectorObject {
 public:
  Ref<SceneObject> acidEffect;  // stays behind to fade
  Ref<ParticleEmitControl> emitControl;
  bool isFromProjectile = false;  // which throws it; any other leaps by itself
  FIELDS(AcidParticle, Component, acidEffect, emitControl, isFromProjectile)

  float acidDurationTime = 0, acidDamagePerSecond = 0;
  GameSide side = GameSide::None;
  Ref<CommonContactsDetector> contactsDetector;

  Ref<SceneObject> sourceObject() const override { return object; }
  GameSide sourceSide() const override { return side; }

  void InitializeParticle(GameSide side);
  void InitializeParticle(GameSide side, float duration, float dps);
  void ActivateAcidPart();                  // upwards, by chance
  void ActivateAcidPart(Vector3 velocity);  // half as fast
  void DeactivateAcidPart();

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnCreated() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void BindDetector();
  void CachePlacement(Ref<Transform> of);
  void Leave(float secondsUntilItTouches);
  bool PassesThrough(const SceneObject& other) const;

  bool deactivateCalled = false;
  CachedValues cache;
};
