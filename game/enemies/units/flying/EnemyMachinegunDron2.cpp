#include "game/enemies/units/flying/EnemyMachinegunDron2.h"

#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Weapon {

void EnemyMachinegunDron2::StartFlying(Vector3 flyPosition, float startFlyingOffsetX) {
  EnemyMachinegunDron::StartFlying(flyPosition, startFlyingOffsetX);
  engineParticle->Play();
}

void EnemyMachinegunDron2::OnFrame() {
  EnemyMachinegunDron::OnFrame();
  bool isRising = Time::frame > 0 && transform.Position().y > stopingPos.y;
  tilt.Kill();
  tilt = RotateTo(engine, isRising ? -20.0f : 20.0f, 0.3f);
  stopingPos = transform.Position();
}

void EnemyMachinegunDron2::FrozenAllPart() {
  EnemyMachinegunDron::FrozenAllPart();
  engineParticle->Stop();
}

}  // namespace Logic::Weapon
