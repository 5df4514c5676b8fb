#pragma once
#include "game/core/sound/PlaySoundSettings.h"
#include "runtime/object/SceneObject.h"

class ParticleSystem;

namespace Logic::Skills {

// The look and the sound of one piece of a barrier. What stops the shots is another component's business.
class MovingShieldFacade : public Component {
 public:
  Ref<ParticleSystem> mainParticleSystem;
  std::vector<Ref<ParticleSystem>> toOverrideLifetimeAndDuration;  // these last as long as it does
  PlaySoundSettings movingFx, spawnSfx;
  FIELDS(MovingShieldFacade, Component, mainParticleSystem, toOverrideLifetimeAndDuration, duration, movingFx, spawnSfx)

  float Duration() const { return duration; }
  void SetDuration(float seconds);
  void UpdateDuration();
  void Activate();
  void Deactivate();

  void OnCreated() override { UpdateDuration(); }
  void OnDestroyed() override { StopHumming(); }

 private:
  void StopHumming();

  float duration = 5;
};

}  // namespace Logic::Skills
