/*
 * Counts kills and, when a drawn threshold is reached, runs an earthquake as a coroutine: smoke
 * and eruption where there is a volcano, then a chain of camera shakes in which the end of one
 * starts the next. eventState holds the phase of the whole event and keeps a second quake from
 * starting during the first, while earthquakeState says whether the force rises, holds or falls.
 * The last impulse sets FADING, and the coroutine waits for that to finish up. OnStart() must have
 * saved the camera's pose before ResetScene() puts it back.
 */
#include "game/level/weather/EarthquakeWorldEvent.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/level/LevelData.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Global::WorldEvents {

void EarthquakeWorldEvent::OnEnabled() { EventManager::enemyKilled.Add(this, &Self::OnEnemyKilled); }
void EarthquakeWorldEvent::OnDisabled() { EventManager::enemyKilled.Remove(this, &Self::OnEnemyKilled); }

void EarthquakeWorldEvent::OnStart() {
  SetSmoke(false);
  volcanoObject->SetActive(false);
  mainCamera = Camera::Main();
  mainCameraDefaultPosition = mainCamera->transform.Position();
  mainCameraDefaultRotation = mainCamera->transform.Rotation();
}

void EarthquakeWorldEvent::InitializeInLevel(Ref<LevelData> data) {
  if (!data) return;
  const EarthquakeSettings& settings = data->earthquakeSettings;
  // Leaving here keeps eventState at NONE, so kills are still counted but start nothing.
  if (!settings.enableEarthquake || settings.earthquakeRanges.empty()) return;
  currentLevelData = data;
  // The bitwise or drops a range of 0 to 0, and one with a negative bound, whose sign survives in
  // the result. A range of 3 to 8 gives 11 and is drawn.
  for (MinMaxValues range : settings.earthquakeRanges)
    if ((range.min | range.max) > 0) targetKillCounts.Draw(range.min, range.max);
  targetStrength = settings.maximumStrength;
  forceIncrease = settings.forceGraph;
  strengthForceStep = settings.graphStep;
  timeToIncreaseStrength = settings.graphStepTime;
  maximumForceDuration = settings.maxForceImpulseCount;
  damageAtMaximumForce = settings.maximumDamage;
  ChooseVolcano();
  eventState = EventState::READY;
}

void EarthquakeWorldEvent::ChooseVolcano() {
  using enum GameSeason;
  GameSeason season = currentLevelData->daySeason;
  if (season == Desert) {
    volcanoObject->SetActive(false);
    useVolcanoEffect = false;
  } else if (season == Summer || season == Autumn || season == Winter || season == Spring) {
    // at() throws if content names fewer than two states.
    volcanoStates.at(0)->SetActive(season != Autumn);
    volcanoStates.at(1)->SetActive(season == Autumn);
    useVolcanoEffect = true;
  }
}

void EarthquakeWorldEvent::OnEnemyKilled() {
  // Kills are counted during a quake too. With thresholds of 10 and 15, if the fifteenth kill
  // falls within the first quake, the first kill after its end starts the second.
  targetKillCounts.CountKill();
  if (eventState != EventState::READY && eventState != EventState::ENDED) return;
  if (!targetKillCounts.TakeReached()) return;
  // StartEvent() accepts no other state, so a call to it from elsewhere does nothing unless a
  // threshold has just been reached.
  eventState = EventState::PRE_LAUNCH;
  StartEvent();
}

void EarthquakeWorldEvent::StartEvent() {
  if (eventState != EventState::PRE_LAUNCH) return;
  eventState = EventState::LAUNCH;
  // This has to come before the new routine and the flag, since it stops earthquakeRoutine and
  // clears eventActive.
  ResetScene();
  earthquakeRoutine = StartRoutine(Earthquake());
  eventActive = true;
}

void EarthquakeWorldEvent::ForceStopEvent() {
  // The comparison relies on the order of the enumerators: everything from LAUNCH to FADING counts
  // as running.
  if (eventState < EventState::LAUNCH || eventState > EventState::FADING) return;
  eventState = EventState::ENDED;
  ResetScene();
}

Routine EarthquakeWorldEvent::Earthquake() {
  if (useVolcanoEffect) {
    co_await Seconds(pauseBeforeSmoke);
    eventState = EventState::SMOKE_EFFECT;
    SetSmoke(true);
    co_await Seconds(pauseBeforeVolcano);
    eventState = EventState::VOLCANO_EFFECT;
    volcanoObject->SetActive(true);
    SoundsManager::PlaySound(volcanoExplosionSound);
  }
  // By default the shaking starts 0.25 + 2.5 + 0.75 = 3.5 seconds after the launch with a volcano,
  // and 0.75 seconds after it without one.
  co_await Seconds(pauseBeforeEarthquake);
  eventState = EventState::EARTHQUAKE;
  // AdvanceForce() does nothing in the state NONE, so this must be set before the first impulse.
  earthquakeState = EarthquakeState::STARTED;
  Impulse();
  SoundsManager::PlayLoop(earthquakeSound, Id());
  co_await Until([this] { return eventState == EventState::FADING; });
  co_await Seconds(1.5f);
  eventState = EventState::ENDED;
  // The handle is emptied first, so that the Stop() in ResetScene() does not act on the coroutine
  // that is still running here.
  earthquakeRoutine = {};
  ResetScene();
}

void EarthquakeWorldEvent::Impulse() {
  AdvanceForce();
  if (earthquakeState == EarthquakeState::STOP) {
    eventState = EventState::FADING;
    return;
  }
  Vector3 currentStrength = targetStrength * forceIncrease.At(currentForceStep);
  Shaking how{.jolts = tweenVibration, .randomness = tweenRandomness, .fades = false};
  cameraTween = ShakePosition(mainCamera->transform, currentStrength, timeToIncreaseStrength, how);
  cameraTween.Owner(this).OnEnd([this] { Impulse(); });
  // Without an InitController the impulse shakes the camera and hurts nobody.
  if (InitController::instance) ApplyDamage();
}

// Moves the force on by one impulse. With a step of 0.2 and a maximumForceDuration of 4, the
// impulses run at 0.2, 0.4, 0.6 and 0.8, four times at 1, then at 0.8, 0.6, 0.4 and 0.2; the
// thirteenth call reaches 0 and sets STOP. The step must be above zero, or INCREASE would not end.
void EarthquakeWorldEvent::AdvanceForce() {
  using enum EarthquakeState;
  constexpr float roundingError = 1e-5f;  // steps such as 0.1 add up to neither 1 nor 0
  switch (earthquakeState) {
    case STARTED:
      currentForceStep = strengthForceStep;
      earthquakeState = INCREASE;
      break;
    case INCREASE:
      currentForceStep += strengthForceStep;
      if (currentForceStep < 1 - roundingError) break;
      earthquakeState = MAXIMUM;
      // The impulse that reaches the top is already the first of those at full force.
      currentMaximumDuration = 1;
      break;
    case MAXIMUM:
      if (currentMaximumDuration++ < maximumForceDuration) break;
      earthquakeState = DECREASE;
      currentForceStep -= strengthForceStep;
      break;
    case DECREASE:
      currentForceStep -= strengthForceStep;
      if (currentForceStep > roundingError) break;
      earthquakeState = STOP;
      currentForceStep = 0;
      break;
    default: break;
  }
}

void EarthquakeWorldEvent::SetSmoke(bool on) const {
  for (const Ref<ParticleSystem>& smoke : smokeEmitters)
    if (smoke) smoke->emitting = on;
}

void EarthquakeWorldEvent::ResetScene() {
  earthquakeRoutine.Stop();
  // The shake is ended before the camera is put back, or it could move the camera away again.
  cameraTween.Kill();
  earthquakeState = EarthquakeState::NONE;
  currentMaximumDuration = 0;
  mainCamera->transform.SetPosition(mainCameraDefaultPosition);
  mainCamera->transform.SetRotation(mainCameraDefaultRotation);
  SetSmoke(false);
  volcanoObject->SetActive(false);
  eventActive = false;
  SoundsManager::StopSound(earthquakeSound, Id());
}

}  // namespace Logic::Global::WorldEvents
