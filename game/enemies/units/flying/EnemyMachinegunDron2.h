#pragma once
#include "game/enemies/units/flying/EnemyMachinegunDron.h"

class ParticleSystem;

namespace Logic::Weapon {

// A drone on a jet, which it tilts as it climbs and sinks.
class EnemyMachinegunDron2 : public EnemyMachinegunDron {
 public:
  Ref<Transform> engine;
  Ref<ParticleSystem> engineParticle;
  FIELDS(EnemyMachinegunDron2, EnemyMachinegunDron, engine, engineParticle)

  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void FrozenAllPart() override;
  void OnFrame() override;

 private:
  Vector3 stopingPos;  // where it was a frame ago
  Tween tilt;
};

}  // namespace Logic::Weapon
