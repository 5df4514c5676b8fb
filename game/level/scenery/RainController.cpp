/*
 * While enabled, it plays the rain's loop and listens for the wind and for a level that goes on
 * after a loss. Each change of wind is added to the calm velocity noted at the first enabling, and
 * the result sets the heading, speed and angle of the drops.
 */
#include "game/core/events/EventManager.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Component.h"

// Lets the rain be heard, and the wind drive it.
class RainController : public Component {
 public:
  PlaySoundSettings sound;
  std::vector<Ref<ParticleSystem>> particlesForChangeVelocity;
  FIELDS(RainController, Component, sound, particlesForChangeVelocity)

  void ForceChange(Vector2 force);

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void StartSound() { SoundsManager::PlayLoop(sound, object.Id()); }

  std::vector<Vector2> calmVelocities;
};

void RainController::OnEnabled() {
  // Noted only once: ForceChange overwrites speed and heading, so a later reading would take wind
  // for calm.
  if (calmVelocities.empty())
    for (const Ref<ParticleSystem>& drops : particlesForChangeVelocity)
      calmVelocities.push_back(Vector2{drops->speed.from, 0}.Rotated(drops->heading));
  EventManager::windForceChange.Add(this, &RainController::ForceChange);
  EventManager::continueLevel.Add(this, &RainController::StartSound);  // a loss has silenced all that was heard
  StartSound();
}

void RainController::OnDisabled() {
  EventManager::windForceChange.Remove(this, &RainController::ForceChange);
  EventManager::continueLevel.Remove(this, &RainController::StartSound);
  SoundsManager::StopSound(sound, object.Id());
}

void RainController::ForceChange(Vector2 force) {
  // The two lists match by index. Each force starts from calm, so it replaces the last one instead
  // of adding to it: calm (0, -10) with force (10, 0) gives (10, -10), a speed of about 14.1.
  for (size_t i = 0; i < calmVelocities.size(); i++) {
    Vector2 velocity = calmVelocities[i] + force;
    ParticleSystem& drops = *particlesForChangeVelocity[i];
    drops.heading = velocity.Angle();
    drops.speed = {velocity.Length(), velocity.Length()};
    drops.startAngle = {drops.heading + 90, drops.heading + 90};
  }
}
