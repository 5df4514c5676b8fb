#pragma once
#include "game/core/util/CancellationToken.h"
#include "runtime/object/Component.h"

class SpriteRenderer;

// A bone that blinks over a part of an electrocuted stickman.
// Least form: it blinks by itself, and comes from no pool.
class ElectroshockPart : public Component {
  FIELDS(ElectroshockPart, Component)

 public:
  // None for a part whose name no bone has.
  static Ref<ElectroshockPart> GetOrCreate(const CancellationToken& token, Ref<Transform> forPart,
                                           Ref<SpriteRenderer> forRenderer, float duration);

  void OnDisabled() override;

 private:
  Routine Blink(float duration, CancellationToken token);
};
