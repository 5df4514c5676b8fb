/*
 * Lays a pooled bone sprite over a stickman part, lets the electroshock effect blink it, and gives
 * it back to the pool when the effect ends. GetOrCreate dresses the sprite, subscribes OnEnded and
 * then starts the blinking, so that an early end is still heard. OnEnded and the return hook both
 * drop the subscription, which keeps a reused object from hearing an old ending.
 */
#include "game/combat/frost/ElectroshockPart.h"

#include "game/combat/effects/EffectsCollection.h"
#include "game/combat/frost/ElectroshockEffect.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

Ref<ElectroshockPart> ElectroshockPart::GetOrCreate(const CancellationToken& token, Ref<Transform> forPart,
                                                    Ref<SpriteRenderer> forRenderer, float duration) {
  // The bone is looked up by the part's name before the pool is touched, so a part without one
  // costs no pooled object.
  Ref<Sprite> bone = SpriteSheet("Stickman/skeleton").GetSprite(forPart->Name());
  if (!bone) return nullptr;

  Ref<ElectroshockPart> flash = EffectsCollection::Instance()
                                    .ElectroshockPart()
                                    .EffectData()
                                    ->Builder()
                                    .WithParent(forPart)
                                    .WithLocalPosition({})
                                    .WithLocalRotation({})
                                    .WithLocalScale({1, 1, 1})
                                    .GetOrCreate()
                                    ->Get<ElectroshockPart>();
  SpriteRenderer& look = *flash->Renderer();
  look.sprite = bone;
  look.sortingLayer = forRenderer->sortingLayer;
  // A part at order 5 gets its bone at order 15.
  look.order = forRenderer->order + 10;

  ElectroshockEffect& blinking = *flash->Electroshock();
  blinking.Ends.Add(flash.Get(), &ElectroshockPart::OnEnded);
  blinking.PlayElectroshockerEffect(duration, token);
  if (!blinking.IsPlaying()) flash->OnEnded(blinking);  // on a hidden part it would never end
  return flash;
}

Ref<SpriteRenderer> ElectroshockPart::Renderer() const { return Get<SpriteRenderer>(); }

Ref<ElectroshockEffect> ElectroshockPart::Electroshock() const { return Get<ElectroshockEffect>(); }

void ElectroshockPart::OnEnded(ElectroshockEffect& effect) {
  effect.Ends.Remove(this, &ElectroshockPart::OnEnded);
  // The short delay lets GetOrCreate still hand out a flash that ended at once.
  ObjectPools::ReturnDelayedUnscaled(object, 0.01f);
}

void ElectroshockPart::InitOnGotFromPool() {
  Renderer()->sprite = nullptr;
  Got();
}

void ElectroshockPart::DisposeOnReturnedToPool() {
  // Needed when the object goes back before its effect has ended, for then OnEnded has not run.
  Electroshock()->Ends.Remove(this, &ElectroshockPart::OnEnded);
  Renderer()->sprite = nullptr;
  Returned();
}
