#pragma once
#include "game/core/util/CancellationToken.h"
#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

// Blinks the sprite of its object for a time, and then switches the object off.
class ElectroshockEffect : public Component {
  FIELDS(ElectroshockEffect, Component)

 public:
  Event<ElectroshockEffect&> Ends;  // may come twice in a row

  void PlayElectroshockerEffect(float duration, const CancellationToken& token);
  bool IsPlaying() const { return isPlaying; }

  void OnDisabled() override { Stop(); }

 private:
  Routine Blink();
  void Stop();

  bool isPlaying = false;
  RoutineHandle timer, effect;
  CancellationToken cancellationToken;
};
