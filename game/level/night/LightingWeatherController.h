#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;

// Lightning in the night sky, every few seconds, and its thunder a little later.
class LightingWeatherController : public Component {
 public:
  PlaySoundSettings lightningSound;
  RangedFloat delay{0.5f, 0.7f};  // of the thunder
  float fadeDuration = 1.5f;      // of the one before
  float minIntervalValue = 2, maxIntervalValue = 4;
  float borderExtendLeft = 20, borderExtendRight = 10;  // no bolt strikes so near the edges
  Ref<SceneObject> lightBackground;                     // lights the whole view
  Ref<ParticleSystem> particle;
  FIELDS(LightingWeatherController, Component, lightningSound, delay, fadeDuration, minIntervalValue, maxIntervalValue,
         borderExtendLeft, borderExtendRight, lightBackground, particle)

  void StartWorkLighting() { StartRoutine(Work()); }
  float GetRandomTimeInterval() const { return Random::Shared().Range(minIntervalValue, maxIntervalValue); }

  void OnStart() override;
  void OnDestroyed() override;

 private:
  Routine Work();
  void Show();
  Routine Thunder(float after);
  void PlaySound();
  void OnGameEnded(bool /*isWin*/) { canPlaySound = false; }

  bool canPlaySound = true;
  int lastLightning = 0;
};
