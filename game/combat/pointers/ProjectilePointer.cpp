/*
 * Predicts from a shell's velocity and gravity when it will cross the player's height, and looks
 * for the ground along its path there. If there is ground, a marker is taken from the pool and a
 * tween grows it for as long as the flight lasts. The tween's end and the destructor both lead to
 * Dispose, which gives the marker back. The velocity is read in the constructor, so the shell must
 * have been shot before.
 */
#include "game/combat/pointers/ProjectilePointer.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"
#include "game/core/math/Kinematics.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

namespace {
float PlayersHeight() {
  auto level = TankModeLevelLogic::Instance;
  if (Helper::IsActiveScene(SceneIndex::TankMode) && level) return level->CurrentPlayerTank->Center().y;
  return InfoGameplayController::instance->towerPosition->Position().y;
}

// The ray starts 3 units before the crossing, so that ground a little above the player's height is
// met as well; 27 of its 30 units lie beyond.
RayHit GroundAhead(Vector2 crossing, Vector2 velocity) {
  Physics::Setting findsStart(Physics::findsStart, true);
  return Physics::Ray(crossing - velocity.Normalized() * 3, velocity, 30,
                      {.layers = Layers::Mask({"Ground"}), .triggers = false});
}
}  // namespace

ProjectilePointer::ProjectilePointer(Logic::Weapon::UniversalWeapon::UniversalWeaponBase& weapon,
                                     Logic::Projectile::BaseProjectile& projectile, Ref<SceneObject> markerTemplate) {
  // Tested ahead of the early returns, so that a wrong template shows with any weapon.
  if (!markerTemplate->Get<IProjectileTargetPointer>()) throw std::invalid_argument("markerTemplate is no pointer");
  if (!dynamic_cast<Logic::Weapon::UniversalWeapon::UniversalWeaponCannon*>(&weapon) ||
      projectile.Get<Logic::Projectile::ProjectileTargetSetter>())
    return;

  const Body& body = *projectile.GetBody();
  Vector2 place = body.Position(), velocity = body.Velocity(), fall = Physics::gravity * body.GravityScale();
  float height = PlayersHeight(), time = Utils::Physics::GetTime(height - place.y, velocity.y, fall.y);
  // From velocity (10, 0) with a fall of (0, -10), a height 20 below is crossed after 2 seconds,
  // 20 to the right, at a velocity of (10, -20).
  RayHit ground = GroundAhead({place.x + velocity.x * time + fall.x * time * time / 2, height}, velocity + fall * time);
  if (!ground) return;

  marker = ObjectPools::GetOrCreate(markerTemplate);
  Ref<IProjectileTargetPointer> pointer = marker->Get<IProjectileTargetPointer>();
  pointer->Point(0, ground.place, ground.normal);
  tween = Tween::Make(marker, time, [pointer](float share) { pointer->Point(share); }).OnEnd([this] { Dispose(); });
}

void ProjectilePointer::Dispose() {
  tween.Kill();
  if (!marker) return;
  marker->Get<IProjectileTargetPointer>()->Deactivate();
  // Emptying the marker first makes a second Dispose harmless, as when the destructor follows the
  // tween's end.
  ObjectPools::Return(std::exchange(marker, nullptr));
}
