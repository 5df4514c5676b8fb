#pragma once
#include "game/core/pools/IPoolable.h"
#include "game/core/util/CancellationToken.h"
#include "runtime/object/SceneObject.h"

class ElectroshockEffect;
class SpriteRenderer;

// A bone that blinks over a part of an electrocuted stickman, and goes back to its pool by itself.
class ElectroshockPart : public Component, public IPoolable {
  FIELDS(ElectroshockPart, Component)

 public:
  // None for a part whose name no bone has.
  static Ref<ElectroshockPart> GetOrCreate(const CancellationToken& token, Ref<Transform> forPart,
                                           Ref<SpriteRenderer> forRenderer, float duration);

  Ref<SpriteRenderer> Renderer() const;
  Ref<ElectroshockEffect> Electroshock() const;

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;

 private:
  void OnEnded(ElectroshockEffect& effect);
};
