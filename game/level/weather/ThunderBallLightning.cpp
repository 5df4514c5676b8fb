/*
 * Flies a ball along a random curve and ends it in one of two ways. Arrival or a touch goes
 * through ExplodeBallLightning() to a wave, while a shot of the side None or Player1 removes the
 * ball without one. Both ways end in DestroyLightning(), which hands the ball back to the
 * ThunderWorldEvent for another flight. Initialize() must come first, since that return goes
 * through thunderControl.
 */
#include "game/level/weather/ThunderBallLightning.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"
#include "game/combat/trails/ProjectileFireZone.h"
#include "game/core/Tags.h"
#include "game/level/objects/EMPWave.h"
#include "game/level/weather/ThunderWorldEvent.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Global::WorldEvents::Thunder {

static bool LetsBallsPass(const Collider& other) {
  for (const char* tag :
       {Tags::BallLightning, Tags::FreezingWaveSkill, Tags::WaveSkill, Tags::SawTeeth, Tags::CheckingCapsule})
    if (other.object.HasTag(tag)) return true;
  return other.Get<ChainPartProjectile>() || other.Get<Projectile::Additional::ProjectileFireZone>();
}

void ThunderBallLightning::Initialize(Ref<ThunderWorldEvent> control) {
  thunderControl = control;
  ballEmpWave->Initialize();
}

void ThunderBallLightning::SpawnLightning(Vector3 from, Vector3 to, float duration) {
  if (ballIsActive) return;
  transform.SetPosition(from);
  ballIsActive = true;
  ballExploded = false;
  // The last flight may have ended with the particles hidden and the wave shown, so both are set
  // back.
  ballParticle->SetActive(true);
  ballEmpWave->object.SetActive(false);
  targetMovementPosition = to;
  targetMovementDuration = duration;
  object.SetActive(true);
  StartMovement();
}

void ThunderBallLightning::StartMovement() {
  Random& random = Random::Shared();
  Vector3 from = transform.Position(), to = targetMovementPosition, middle = (from + to) / 2;
  // The two points in between stay in their own halves. From (-10, 0) to (10, 4), early lies
  // within x -10 to 0 and y -3 to 2, and late within x 0 to 10 and y 2 to 7.
  Vector3 early{random.Range(from.x, middle.x), random.Range(from.y - 3, middle.y)};
  Vector3 late{random.Range(middle.x, to.x), random.Range(middle.y, to.y + 3)};
  movementTween.Kill();
  movementTween = MoveAlong(transform, PathShape::Smooth, {early, late, to}, targetMovementDuration);
  movementTween.Ease(Ease::Linear).OnEnd([this] { StopBallMovement(); });
}

void ThunderBallLightning::OnTriggerEnter(Collider& other) {
  if (ballExploded || !ballIsActive || other.UsedByEffector()) return;
  if (auto shot = other.Get<Projectile::BaseProjectile>(); shot && other.object.HasTag(Tags::Projectile)) {
    // A shot of another side does nothing, and the ball flies on.
    if (shot->Side() == GameSide::None || shot->Side() == GameSide::Player1) DestroyLightningWithoutEMP();
  } else if (!LetsBallsPass(other)) {
    ExplodeBallLightning();
  }
}

void ThunderBallLightning::StopBallMovement() {
  movementTween.Kill();
  ExplodeBallLightning();
}

void ThunderBallLightning::ExplodeBallLightning() {
  // Arrival and a touch may both ask for the burst; only the first starts the routine.
  if (!std::exchange(ballExploded, true)) StartRoutine(Explosion());
}

Routine ThunderBallLightning::Explosion() {
  movementTween.Kill();
  co_await NextFrame();
  ballParticle->SetActive(false);
  ballEmpWave->Activate();
  // The wave needs this time to grow before DestroyLightning() switches it off.
  co_await Seconds(ballEmpWave->triggerIncreaseTime + 0.4f);
  DestroyLightning();
}

void ThunderBallLightning::DestroyLightning() {
  // Each flight is reported once only. A second report would lower the storm's count again and put
  // the same ball into the pool twice.
  if (!std::exchange(ballIsActive, false)) return;
  ballEmpWave->object.SetActive(false);
  object.SetActive(false);
  movementTween.Kill();
  thunderControl->BallDestroyed(this);
}

void ThunderBallLightning::DestroyLightningWithoutEMP() {
  if (!ballIsActive) return;
  ballExploded = true;
  DestroyLightning();
  EffectManager::PlayEffect(EffectManager::EffectsType::BallLightningExplosion, transform.Position(), 3, false);
}

}  // namespace Logic::Global::WorldEvents::Thunder
