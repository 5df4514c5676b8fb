/*
 * Puts a homing mover in charge of a bomb's flight and bursts the ball on arrival or contact. The
 * methods that end or interrupt the flight stop the mover as well as calling the base, or it would
 * go on steering the ball. isDetonating admits one detonation per flight, and ReturnToPool clears
 * it.
 */
#include "game/projectiles/bombs/MagicBallProjectile.h"

#include "game/core/util/CoroutineExtensions.h"

namespace Logic::Projectile {

Extensions::ExBezierHomingProjectile& MagicBallProjectile::Mover() {
  auto mover = Get<Extensions::ExBezierHomingProjectile>();
  return mover ? *mover : object.Add<Extensions::ExBezierHomingProjectile>();
}

void MagicBallProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BombProjectile::Shoot(shootVelocity, isSpent);
  magicTrail.Attach(EffectManager::GetEffectWithInit(trailEffect).WithPosition(transform.Position()).GetOrCreate(),
                    transform);
  magicTrail.Launch(GameSide::Player1);

  Extensions::ExBezierHomingProjectile& mover = Mover();
  mover.TargetProvider = TargetProvider;
  mover.settings = FlyingSettings;
  // Removed before it is added, because a ball that went back to the pool without arriving still
  // has the last flight's handler, which would then be called twice.
  mover.ArrivedDestinationPoint.Remove(this, &MagicBallProjectile::OnArrived);
  mover.ArrivedDestinationPoint.Add(this, &MagicBallProjectile::OnArrived);
  if (TargetProvider) mover.Fly();  // with nowhere to go it would arrive, and burst, on its launcher
}

void MagicBallProjectile::OnArrived(Extensions::ExBezierHomingProjectile& arrived) {
  arrived.ArrivedDestinationPoint.Remove(this, &MagicBallProjectile::OnArrived);
  DetonateBomb();
}

// Suction gets a frame in which to take it away first.
void MagicBallProjectile::DetonateBomb() {
  if (IsStuck || !IsCanDetonate || std::exchange(isDetonating, true)) return;
  if (!isInVacuumZone) return Burst();
  detonationDelayer = InvokeSkipOneFrame(this, [this] { Burst(); });
}

void MagicBallProjectile::Burst() {
  // Named with its class to reach the base, since a plain call would come back to the override
  // above, where isDetonating stops it.
  BombProjectile::DetonateBomb();
  Mover().Stop();
}

void MagicBallProjectile::OnEnterVacuumZone(Logic::Additional::VacuumZone&) {
  isInVacuumZone = true;
  Mover().Stop();
}

void MagicBallProjectile::SetFrozen(float frozenTime) {
  BombProjectile::SetFrozen(frozenTime);
  EndFlight();
}

void MagicBallProjectile::DeactivateAllLogic() {
  BombProjectile::DeactivateAllLogic();
  Mover().Stop();
}

void MagicBallProjectile::ScaleMotion(float factor) {
  BombProjectile::ScaleMotion(factor);
  Mover().TimeScaler *= factor;
}

void MagicBallProjectile::EndFlight() {
  magicTrail.GiveBack();
  Mover().Stop();
}

void MagicBallProjectile::ReturnToPool() {
  EndFlight();
  BombProjectile::ReturnToPool();
  isInVacuumZone = isDetonating = false;
  // A burst still waiting for its frame must not go off in the pool or on the next flight.
  detonationDelayer.Stop();
}

}  // namespace Logic::Projectile
