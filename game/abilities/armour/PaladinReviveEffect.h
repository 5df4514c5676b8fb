#pragma once
#include <functional>

#include "runtime/object/Component.h"

class ParticleSystem;

// The light in which a paladin rises. It says when and where his wave begins.
class PaladinReviveEffect : public Component {
 public:
  Ref<Transform> wavePosition;
  float waveTriggerDelay = 2;
  FIELDS(PaladinReviveEffect, Component, wavePosition, waveTriggerDelay)

  std::function<Vector3()> FollowTarget;  // may be empty

  float Duration() const;
  Vector3 WavePosition() const;

  void OnCreated() override;
  void OnFrame() override;

 private:
  Ref<ParticleSystem> mainParticle;
};
