#include "game/modes/tank/subweapons/aiming/DirectShootCalculator.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/math/Kinematics.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/aiming/Target.h"
#include "game/modes/tank/subweapons/firing/IProjectileLoader.h"
#include "game/modes/tank/subweapons/machine/StateMachine.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/physics/Physics.h"

namespace AutomaticWeapons {

DirectShootCalculator::DirectShootCalculator(RangedFloat shootMagnitude, AngleRestrictor angleRestrictor,
                                             std::shared_ptr<ITargetSelector> targetSelector,
                                             std::shared_ptr<IProjectileLoader> projectileLoader,
                                             std::shared_ptr<IAccuracyOffset> accuracy)
    : shootMagnitude(shootMagnitude),
      angleRestrictor(angleRestrictor),
      loader(Required(projectileLoader, "projectileLoader")),
      selector(Required(targetSelector, "targetSelector")),
      accuracy(accuracy ? accuracy : std::make_shared<DummyAccuracy>()) {}

void DirectShootCalculator::OnEntering() {
  if (!selector->IsFound()) return machine->PlayState(-1);
  if (!loader->CachedResult()) return machine->Stalled();
  Body& shot = *loader->CachedResult()->GetBody();
  cachedResult = Calculate(loader->ProjectilePosition(), selector->Target()->Position(),
                           {shot.Mass(), shot.GravityScale()}, Physics::gravity * shot.GravityScale(), angleRestrictor);
  InternalExit();
}

// What is out of reach gets the throw that arrives in one second, however fast that is.
Calculations DirectShootCalculator::Calculate(Vector2 launchPosition, Vector2 targetPosition, ProjectileOptions,
                                              Vector2 acceleration, AngleRestrictor restrictor) {
  Vector2 aim = targetPosition + accuracy->TargetOffset(), velocity;
  if (!Utils::Physics::TryGetVelocity(launchPosition, aim, shootMagnitude.Random(), acceleration, true, velocity))
    velocity = Utils::Physics::GetVelocity(launchPosition, aim, 1, acceleration);
  using namespace Logic::Towers::Gunnery;
  float rise = ClearBearing(launchPosition, aim) - Bearing(launchPosition, aim);  // over the rim of an island
  if (rise > 0) velocity = Direction(velocity.Angle() + rise) * velocity.Length();
  return DecomposeShootVelocity(ClampShootingVelocity(velocity, restrictor));
}

Vector2 DirectShootCalculator::ClampShootingVelocity(Vector2 velocity, AngleRestrictor restrictor) {
  float angle = velocity.Angle(), allowed = std::clamp(angle, restrictor.Min, restrictor.Max);
  return allowed == angle ? velocity : Direction(allowed) * velocity.Length();
}

Calculations DirectShootCalculator::DecomposeShootVelocity(Vector2 velocity) {
  float speed = velocity.Length();
  return {velocity.Angle(), speed, speed > 1e-5f ? velocity / speed : Vector2()};
}

}  // namespace AutomaticWeapons
