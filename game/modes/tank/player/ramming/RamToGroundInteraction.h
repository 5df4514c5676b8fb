#pragma once
#include "runtime/object/Component.h"

class ParticleSystem;

// Lets a ram plough through the ground in place of stopping the tank, and shows the earth that it throws.
class RamToGroundInteraction : public Component {
 public:
  static constexpr float VelocityTreshold = 2, SqrVelocityTreshold = VelocityTreshold * VelocityTreshold;

  Ref<ParticleSystem> fx;
  FIELDS(RamToGroundInteraction, Component, fx)

  void OnCreated() override;
  void OnContactEnter(const Contact& contact) override;
  void OnPhysicsStep() override;

 private:
  bool IsScraping() const;

  Ref<Collider> shape;
  int groundLayer = 0;
};
