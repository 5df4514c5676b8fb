/*
 * Runs the particles and sounds of a shield piece. Its owner sets the duration, calls Activate
 * when the piece appears and Deactivate when it ends; the loop is also stopped on destruction.
 */
#include "game/abilities/skills/barriers/MovingShieldFacade.h"

#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Skills {

void MovingShieldFacade::SetDuration(float seconds) {
  duration = seconds;
  UpdateDuration();
}

void MovingShieldFacade::UpdateDuration() {
  // Stopped before the times change, so that the new run starts with them.
  mainParticleSystem->Stop();
  for (const Ref<ParticleSystem>& system : toOverrideLifetimeAndDuration) {
    system->duration = duration;
    system->life = {duration, duration};
  }
  mainParticleSystem->Play();
}

void MovingShieldFacade::Activate() {
  SoundsManager::PlaySound(spawnSfx);
  InvokeDelayed(this, 0.3f, [this] { SoundsManager::PlayLoop(movingFx, object.Id()); });
}

void MovingShieldFacade::Deactivate() {
  StopHumming();
  // Of a piece that never appeared there is nothing to fade.
  if (object.IsActive()) {
    // Let go of the piece, which is destroyed at once, so that the particles have 5 seconds to
    // fade.
    mainParticleSystem->transform.SetParent(nullptr);
    Destroy(mainParticleSystem->object, 5);
  }
  Destroy(object);
}

void MovingShieldFacade::StopHumming() { SoundsManager::StopSound(movingFx, object.Id()); }

}  // namespace Logic::Skills
