/*
 * Stops the dust at first, plays it after a short delay on the game clock, and then switches its
 * emission with the ground contact of the tracks module. Until Initialize has found that module,
 * OnFrame does nothing.
 */
#include "game/modes/tank/player/effects/TankModeTankMovingParticles.h"

#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Tracks.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void TankModeTankMovingParticles::Initialize() {
  tracks = Get<TankModeTankFacade>()->Platform()->FirstModule<TankModeTankModule_Tracks>();
  allParticles = particles->GetAllBelow<ParticleSystem>();
  for (const Ref<ParticleSystem>& system : allParticles) system->Stop();
  CallAfter(1, Clock::Game, this, [this] { EnableParticles(); });
}

void TankModeTankMovingParticles::EnableParticles() {
  for (const Ref<ParticleSystem>& system : allParticles) system->Play();
}

void TankModeTankMovingParticles::OnFrame() {
  // The systems are touched only when the contact changes; as the two states then differ, flipping
  // the cached one gives the new one.
  if (!tracks || tracks->IsTouchGround() == cachedTracksState) return;
  cachedTracksState = !cachedTracksState;
  for (const Ref<ParticleSystem>& system : allParticles) system->emitting = cachedTracksState;
}
