#pragma once
#include "runtime/physics/Effectors.h"

namespace Logic::Projectile {

// Pushes apart, for a moment, what lies around the place of a hit.
class HitPulse : public Component {
  FIELDS(HitPulse, Component)

 public:
  void Begin() { StartRoutine(Push()); }
  void OnDisabled() override { Get<PointEffector>()->SetEnabled(false); }

 private:
  Routine Push() {
    Ref<PointEffector> effector = Get<PointEffector>();
    effector->SetEnabled(true);
    co_await Seconds(0.25f);
    effector->SetEnabled(false);
  }
};

}  // namespace Logic::Projectile
