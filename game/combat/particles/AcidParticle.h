#pragma once
#include "game/core/GameSide.h"
#include "runtime/object/Component.h"

// Least form: a drop of acid knows whose it is and how strong; it doesn't fly yet.
class AcidParticle : public Component {
  FIELDS(AcidParticle, Component)

 public:
  float acidDurationTime = 0, acidDamagePerSecond = 0;
  GameSide side = GameSide::None;

  void InitializeParticle(GameSide owner) { side = owner; }
  void InitializeParticle(GameSide owner, float duration, float dps) {
    side = owner;
    acidDurationTime = duration;
    acidDamagePerSecond = dps;
  }
};
