/*
 * Combines a bomb with a homing mover and with the pull of vacuum zones. The mover is added on
 * first use if the object has none. TargetProvider is handed to it at the shot, so a later change
 * here doesn't redirect the ball, and without a target the mover isn't started.
 */
#pragma once
#include "game/combat/homing/ExBezierHomingProjectile.h"
#include "game/level/objects/IAffectableByVacuumZone.h"
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A bomb that flies on a bow to the target its shooter names, and goes off on arrival.
class MagicBallProjectile : public BombProjectile, public Logic::Additional::IAffectableByVacuumZone {
 public:
  EffectManager::EffectsType trailEffect = EffectManager::EffectsType::MagicTrail;
  Extensions::ExBezierHomingProjectile::FlyingSettings FlyingSettings;
  FIELDS(MagicBallProjectile, BombProjectile, trailEffect, FlyingSettings)

  Ref<Transform> TargetProvider;  // set before the shot
  Extensions::ExBezierHomingProjectile& Mover();

  void DeactivateAllLogic() override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void SetFrozen(float frozenTime) override;
  void DetonateBomb() override;

  void OnEnterVacuumZone(Logic::Additional::VacuumZone& zone) override;
  // The mover that OnEnterVacuumZone stopped isn't started again here; what ends is the frame of
  // delay before a burst.
  void OnExitVacuumZone(Logic::Additional::VacuumZone&) override { isInVacuumZone = false; }
  bool IsInVacuumZone() const override { return isInVacuumZone; }

 protected:
  void ScaleMotion(float factor) override;
  // A push that would repel other projectiles bursts this one instead.
  void RepelInternal(RepelSettings&) override { DetonateBomb(); }

 private:
  void OnArrived(Extensions::ExBezierHomingProjectile& arrived);
  void Burst();
  void EndFlight();

  BorrowedTrail magicTrail;
  bool isInVacuumZone = false, isDetonating = false;
  RoutineHandle detonationDelayer;
};

}  // namespace Logic::Projectile
