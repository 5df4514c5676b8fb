#pragma once
#include "game/abilities/skills/shields/rechargeable/CircleRechargable.h"
#include "runtime/time/Gradient.h"

class ParticleSystem;

namespace Logic::Shield {

// A rechargeable dome that bursts in a wave as it goes down. The colour of its sparks tells how near that is.
class CircleDemolition : public CircleRechargable {
 public:
  Ref<ParticleSystem> healthIndicator;
  Gradient healthIndicatorGradient;
  FIELDS(CircleDemolition, CircleRechargable, healthIndicator, healthIndicatorGradient)

  void ShieldHit(float damage) override;
  void DeactivateShield() override;

 protected:
  void UpdateRechargeTick(float speedMulti) override;

 private:
  void FireWave();
  void Indicate(float spentShare);
};

}  // namespace Logic::Shield
