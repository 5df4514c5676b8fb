#pragma once
#include "game/combat/effects/FrozenLook.h"
#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Additional {

// The machine that feeds a shield. Frost changes only its look.
class ShieldGenerator : public Component {
  FIELDS(ShieldGenerator, Component)

 public:
  void SetFrozen(float duration) {
    thawing.Stop();
    FrozenLook::AddTo(object);
    thawing = InvokeDelayed(this, duration, [this] { UnFrozen(); });
  }
  void UnFrozen() { FrozenLook::RemoveFrom(object); }

 private:
  RoutineHandle thawing;
};

}  // namespace Logic::Additional
