#include "game/combat/effects/EffectManager.h"

#include "game/core/pools/ObjectPools.h"
#include "game/core/util/Logger.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/time/Tween.h"

Ref<SceneObject> EffectManager::GetEffect(EffectsType type) {
  Ref<SceneObject> effect = Content::LoadTemplate("Effects/" + ToText(type));
  if (!effect) Dev::Logger::LogError("there is no effect " + ToText(type));
  return effect;
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, float delay) {
  if (Ref<SceneObject> effect = GetEffect(type))
    ObjectPools::WithInit(effect).WithPosition(position).WithAutoReturn(delay, false).GetOrCreate();
}

void EffectManager::PlayCameraShakeEffect(float strength, int vibrato, float randomness) {
  static Tween last;
  last.Complete();  // or the view would stay where that one had turned it
  if (Ref<Camera> camera = Camera::Main())
    last = ShakeRotation(camera->transform, {0, 0, strength}, 0.5f, {.jolts = vibrato, .randomness = randomness});
}
