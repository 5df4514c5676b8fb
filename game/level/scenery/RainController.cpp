#include "game/level/scenery/RainController.h"

#include "game/core/events/EventManager.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void RainController::OnEnabled() {
  if (calmVelocities.empty())
    for (const Ref<ParticleSystem>& drops : particlesForChangeVelocity)
      calmVelocities.push_back(Vector2{drops->speed.from, 0}.Rotated(drops->heading));
  EventManager::windForceChange.Add(this, &RainController::ForceChange);
  SoundsManager::PlayLoop(sound, object.Id());
}

void RainController::OnDisabled() {
  EventManager::windForceChange.Remove(this, &RainController::ForceChange);
  SoundsManager::StopSound(sound, object.Id());
}

void RainController::ForceChange(Vector2 force) {
  for (size_t i = 0; i < calmVelocities.size(); i++) {
    Vector2 velocity = calmVelocities[i] + force;
    ParticleSystem& drops = *particlesForChangeVelocity[i];
    drops.heading = velocity.Angle();
    drops.speed = {velocity.Length(), velocity.Length()};
    drops.startAngle = {drops.heading + 90, drops.heading + 90};
  }
}
