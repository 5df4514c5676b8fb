#pragma once
#include "game/combat/contacts/ICommonContactsDetectorObject.h"
#include "game/core/GameSide.h"
#include "runtime/time/Tween.h"

class CommonContactsDetector;
class ParticleEmitControl;

// Flames on a piece of debris. Where that has damage data, they spread to the enemies that it touches.
class FireDebris : public Component, public ICommonContactsDetectorObject {
 public:
  Ref<ParticleEmitControl> emitControl;  // its own flames; without any it borrows some
  FIELDS(FireDebris, Component, emitControl)

  Ref<SceneObject> sourceObject() const override { return object; }
  GameSide sourceSide() const override { return GameSide::Player1; }

  void Initialize();
  void ActivateFirePart();
  void DeactivateFirePart();        // and removes itself
  void DeactivateProjectilePart();  // and keeps its flames for the next time

  void OnDisabled() override { StopCrackling(); }
  void OnDestroyed() override;

 private:
  void LeaveFlames();
  void TakeFlamesBack();
  void StopCrackling() const;

  Ref<SceneObject> fireEffect;
  Tween destroyParticleTween;
  Ref<CommonContactsDetector> contactsDetector;
};
