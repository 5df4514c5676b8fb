#pragma once
#include "runtime/object/SceneObject.h"

// An emitter of the acid mist: what its particles touch is eaten. Bosses are spared.
class AcidAreaPart : public Component {
  FIELDS(AcidAreaPart, Component)

 public:
  void Activate(float multiplier);
  void Deactivate() { partActive = false; }

  void OnParticleHit(SceneObject& other) override;

 private:
  bool partActive = false;
  float damageMultiplier = 1;
};
