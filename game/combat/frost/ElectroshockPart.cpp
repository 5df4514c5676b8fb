#include "game/combat/frost/ElectroshockPart.h"

#include "game/data/records/SpriteSheet.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

Ref<ElectroshockPart> ElectroshockPart::GetOrCreate(const CancellationToken& token, Ref<Transform> forPart,
                                                    Ref<SpriteRenderer> forRenderer, float duration) {
  Ref<Sprite> bone = SpriteSheet("Stickman/skeleton").GetSprite(forPart->Name());
  if (!bone) return nullptr;
  SceneObject& object = SceneObject::Create("Electroshock", forPart);
  SpriteRenderer& look = object.Add<SpriteRenderer>();
  look.sprite = bone;
  look.sortingLayer = forRenderer->sortingLayer;
  look.order = forRenderer->order + 10;
  ElectroshockPart& flash = object.Add<ElectroshockPart>();
  flash.StartRoutine(flash.Blink(duration, token));
  return flash;
}

Routine ElectroshockPart::Blink(float duration, CancellationToken token) {
  double end = Time::game + duration;
  for (bool isShown = true; Time::game < end && !token.IsCancellationRequested(); isShown = !isShown) {
    Get<SpriteRenderer>()->SetEnabled(isShown);
    co_await Seconds(isShown ? 0.1f : 0.05f);
  }
  object.SetActive(false);
}

void ElectroshockPart::OnDisabled() { Destroy(Ref<SceneObject>(object)); }
