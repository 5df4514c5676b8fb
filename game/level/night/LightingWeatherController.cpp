/*
 * Runs an endless loop of lightning strikes, each with its own delayed thunder. Work waits a
 * random interval and calls Show, which places the bolt, plays the particles and the background
 * flash, and starts Thunder as a routine of its own. The interval to the next strike is therefore
 * not lengthened by the thunder's delay.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/LevelLogic.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/SceneObject.h"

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

  void OnStart() override { StartWorkLighting(); }

 private:
  Routine Work();
  void Show();
  Routine Thunder(float after);
  void PlaySound();

  // The number of the latest thunder, by which the next one finds it and fades it out.
  int lastLightning = 0;
};

Routine LightingWeatherController::Work() {
  co_await Seconds(GetRandomTimeInterval());
  // The background is placed and stretched once, before the first strike; later strikes only
  // replay its animation.
  lightBackground->transform.SetPosition({});
  lightBackground->transform.SetLocalScale({9999, 9999, 0});
  for (;;) {
    Show();
    co_await Seconds(GetRandomTimeInterval());
  }
}

void LightingWeatherController::Show() {
  InfoGameplayController& field = *InfoGameplayController::instance;
  // With the default borders, a field from -50 to 50 gives x from -30 to 40. The field has to be
  // wider than 30, or the two bounds cross.
  float x = Random::Shared().Range(field.HorizontalExtendLeft() + borderExtendLeft,
                                   field.HorizontalExtendRight() - borderExtendRight);
  transform.SetPosition({x, field.VerticalExtend()});
  particle->Play();
  lightBackground->Get<Animator>()->Play("Show", 0, 0);
  StartRoutine(Thunder(delay.Random()));
}

Routine LightingWeatherController::Thunder(float after) {
  if (after > 0) co_await Seconds(after);
  // Asked after the wait, so that a bolt just before the end of the game brings no thunder after
  // it.
  if (!InfoGameplayController::instance->levelLogic->IsGameEnded) PlaySound();
}

void LightingWeatherController::PlaySound() {
  // The old number is stopped before the counter moves on: the third thunder stops number 2 and
  // plays as number 3.
  SoundsManager::StopSound(lightningSound, lastLightning, fadeDuration);
  SoundsManager::PlaySound(lightningSound.soundName, ++lastLightning, SoundRepeat::Once, lightningSound.Draw());
}
