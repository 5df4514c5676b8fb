#include "game/level/night/LightingWeatherController.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void LightingWeatherController::OnStart() {
  StartWorkLighting();
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
}

void LightingWeatherController::OnDestroyed() { EventManager::gameEnded.Remove(this, &Self::OnGameEnded); }

Routine LightingWeatherController::Work() {
  co_await Seconds(GetRandomTimeInterval());
  lightBackground->transform.SetPosition({});
  lightBackground->transform.SetLocalScale({9999, 9999, 0});
  for (;;) {
    Show();
    co_await Seconds(GetRandomTimeInterval());
  }
}

void LightingWeatherController::Show() {
  InfoGameplayController& field = *InfoGameplayController::instance;
  float x = Random::Shared().Range(field.HorizontalExtendLeft() + borderExtendLeft,
                                   field.HorizontalExtendRight() - borderExtendRight);
  transform.SetPosition({x, field.VerticalExtend()});
  particle->Play();
  lightBackground->Get<Animator>()->Play("Show", 0, 0);
  if (canPlaySound) StartRoutine(Thunder(delay.Random()));
}

Routine LightingWeatherController::Thunder(float after) {
  if (after > 0) co_await Seconds(after);
  if (canPlaySound) PlaySound();
}

void LightingWeatherController::PlaySound() {
  SoundsManager::StopSound(lightningSound, lastLightning, fadeDuration);
  SoundsManager::PlaySound(lightningSound.soundName, ++lastLightning, SoundRepeat::Once, lightningSound.Draw());
}
