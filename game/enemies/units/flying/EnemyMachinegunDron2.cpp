/*
 * Adds a jet to the drone: its particles run from the start of the flight until frost stops them,
 * and its engine leans by comparing the height with that of the last frame.
 */
#include "game/enemies/units/flying/EnemyMachinegunDron.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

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
};

void EnemyMachinegunDron2::StartFlying(Vector3 flyPosition, float startFlyingOffsetX) {
  EnemyMachinegunDron::StartFlying(flyPosition, startFlyingOffsetX);
  engineParticle->Play();
}

void EnemyMachinegunDron2::OnFrame() {
  EnemyMachinegunDron::OnFrame();
  // Level flight counts as sinking. So does a frame of no length, but the engine then does not
  // turn at all.
  bool isRising = Time::frame > 0 && transform.Position().y > stopingPos.y;
  // A frame of 0.03 seconds covers a tenth of the way, so an engine at 20 that begins to rise goes
  // to 16.
  engine->SetAngle(LerpAngle(engine->Angle(), isRising ? -20.0f : 20.0f, Time::frame / 0.3f));
  stopingPos = transform.Position();
}

void EnemyMachinegunDron2::FrozenAllPart() {
  EnemyMachinegunDron::FrozenAllPart();
  engineParticle->Stop();
}

}  // namespace Logic::Weapon
