#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

namespace Logic::Additional {
class EMPWave;
}
namespace Logic::Global::WorldEvents {
class ThunderWorldEvent;
}

namespace Logic::Global::WorldEvents::Thunder {

// Drifts across the field, and bursts into a wave that puts shields out. A shot of the player defuses it.
class ThunderBallLightning : public Component {
 public:
  Ref<Additional::EMPWave> ballEmpWave;
  Ref<SceneObject> ballParticle;
  FIELDS(ThunderBallLightning, Component, ballEmpWave, ballParticle)

  void Initialize(Ref<ThunderWorldEvent> control);
  void SpawnLightning(Vector3 from, Vector3 to, float duration);
  void StopBallMovement();
  void ExplodeBallLightning();
  void DestroyLightning();
  void DestroyLightningWithoutEMP();

  void OnTriggerEnter(Collider& other) override;

 private:
  void StartMovement();
  Routine Explosion();

  Ref<ThunderWorldEvent> thunderControl;
  Vector3 targetMovementPosition;
  float targetMovementDuration = 0;
  bool ballIsActive = false, ballExploded = false;
  Tween movementTween;
};

}  // namespace Logic::Global::WorldEvents::Thunder
