/*
 * Drives the particle systems below one root by the mover's acceleration. They are stopped at
 * creation and play after EnableParticles; from then on each frame reads rate and speed from the
 * two curves. The end of the game stops them and holds the updates back until the level is
 * continued.
 */
#include "game/modes/tank/player/effects/TankModeTankEngineParticles.h"

#include "game/core/events/EventManager.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void TankModeTankEngineParticles::OnCreated() {
  mover = Get<TankModeTankMover>();
  // Inactive systems are gathered too, so those switched on later also follow the curves.
  allParticles = particles->GetAllBelow<ParticleSystem>(Inactive::Include);
  DisableParticles();
}

void TankModeTankEngineParticles::OnEnabled() {
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  EventManager::continueLevel.Add(this, &Self::OnLevelContinued);
}

void TankModeTankEngineParticles::OnDisabled() {
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  EventManager::continueLevel.Remove(this, &Self::OnLevelContinued);
}

void TankModeTankEngineParticles::EnableParticles() {
  for (const Ref<ParticleSystem>& system : allParticles)
    if (system) system->Play();
}

void TankModeTankEngineParticles::DisableParticles() {
  for (const Ref<ParticleSystem>& system : allParticles)
    if (system) system->Stop();
}

void TankModeTankEngineParticles::OnFrame() {
  if (!particles || !particles->IsPlaying() || isGameEnded) return;
  // Without a mover the curves are read at 0, their value for a tank at rest.
  float time = mover ? mover->NormalizedAccelerationTime() : 0;
  float speed = startSpeedByAcceleration.At(time);
  for (const Ref<ParticleSystem>& system : allParticles) {
    if (!system) continue;
    system->rate = emissionRateByAcceleration.At(time);
    system->speed = {speed, speed};
  }
}

void TankModeTankEngineParticles::OnGameEnded(bool) {
  isGameEnded = true;
  DisableParticles();
}
