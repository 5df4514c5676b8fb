#include "game/modes/tank/subweapons/aiming/DirectShootCalculator.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/math/Kinematics.h"
#include "game/modes/tank/subweapons/aiming/SpreadRadiusRange.h"
#include "game/modes/tank/subweapons/aiming/Target.h"
#include "game/modes/tank/subweapons/firing/IProjectileLoader.h"
#include "game/modes/tank/subweapons/machine/StateMachine.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/object/Layers.h"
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

// From below, a shot at who stands on an island would end in its rock. A quick one just over the rim meets what is
// tall; over a man's head it would fly on, so he gets a slower one that comes down on his upper half.
static Vector2 OverRim(Vector2 velocity, Vector2 from, Vector2 to, float gravity) {
  using namespace Logic::Towers::Gunnery;
  constexpr float steepest = 75, upperHalf = 2.2f, slowest = 0.3f;
  float flat = velocity.Angle(), clear = ClearBearing(from, to), far = Distance(from, to);
  Vector2 underside{0, -0.4f};  // of a ball: it would strike a rim that its middle passes
  if (to.x <= from.x || IsLobClear(from + underside, to + underside, flat)) return velocity;
  PhysicsFilter enemies{.layers = Layers::Mask({"EnemyWeaponLayer", "Character"}), .triggers = false};
  float rise = clear - Bearing(from, to);
  Vector2 quick = Direction(flat + rise) * velocity.Length();
  if (rise > 0 && Physics::Ray(from + Direction(clear) * (0.7f * far), Direction(clear), 0.6f * far, enemies))
    return quick;
  for (float angle = flat + 1; angle < steepest; angle++) {
    if (!IsLobClear(from, to, angle)) continue;
    Vector2 way = to - from, direction = Direction(angle + 1);  // a shot is thicker than a line
    float drop = std::max(way.x * direction.y / direction.x - way.y - upperHalf, 0.01f);
    float speed = way.x / direction.x * std::sqrt(gravity / (2 * drop));
    if (speed < slowest * velocity.Length()) break;  // a bullet hardly falls, and would crawl through the air
    return direction * std::min(velocity.Length(), speed);
  }
  return quick;
}

// What is out of reach gets the throw that arrives in one second, however fast that is.
Calculations DirectShootCalculator::Calculate(Vector2 launchPosition, Vector2 targetPosition, ProjectileOptions,
                                              Vector2 acceleration, AngleRestrictor restrictor) {
  Vector2 aim = targetPosition + accuracy->TargetOffset(), velocity;
  if (!Utils::Physics::TryGetVelocity(launchPosition, aim, shootMagnitude.Random(), acceleration, true, velocity))
    velocity = Utils::Physics::GetVelocity(launchPosition, aim, 1, acceleration);
  velocity = OverRim(velocity, launchPosition, targetPosition, acceleration.Length());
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
