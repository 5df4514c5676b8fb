/*
 * Steers a projectile after its shot. A routine searches the enemies' parts, and their crews if
 * need be, until something lies within the aiming cone; OnPhysicsStep then bends the velocity
 * towards that fixed point until the timer runs out. A contact or a disabled component ends the
 * steering. The two sides share closestTargetFound, isFindingTarget and the timer.
 */
#include "game/combat/homing/HomingProjectile.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

namespace Logic::Projectile::Extensions {

void HomingProjectile::OnCreated() {
  projectile = Get<BaseProjectile>();
  projectile->BaseShot.Add(this, &HomingProjectile::OnShot);
}

void HomingProjectile::OnShot(Ref<BaseProjectile>) {
  // A new shot replaces a search that still runs, so two never write the same target.
  targetFinder.Stop();
  targetFinder = StartRoutine(FindTarget());
}

Routine HomingProjectile::FindTarget() {
  co_await AfterPhysicsStep();
  isFindingTarget = true;
  timer = duration;
  do {
    SearchOnce();
    // At least one step is waited, even for a setting of 0, or the loop would spin without letting
    // the game go on.
    co_await AfterPhysicsStep(std::max(skipFixedFrames, 1));
  } while (isFindingTarget && !closestTargetFound);
}

void HomingProjectile::SearchOnce() {
  const Body& body = *projectile->GetBody();
  // The mean of its velocity now and five steps on.
  Search search{body.Position(), body.Velocity() + Physics::gravity * body.GravityScale() * (2.5f * Time::step)};
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys) {
    if (!enemy || enemy->IsWeaponDestroyed) continue;
    for (const Ref<WeaponPart>& part : enemy->weapon->weaponParts)
      if (part && !part->IsDestroyed() && part->object.IsActive()) Consider(search, part->transform.Position());

    auto* crew = dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get());
    // Crews count only while no target is found, so a part found earlier, even on another enemy,
    // rules them out. Parts of later enemies can still win.
    if (closestTargetFound || !crew) continue;
    for (const Ref<Character::CharacterBase>& character : crew->GetAllCharacters()) ConsiderCrew(search, *character);
  }
}

void HomingProjectile::ConsiderCrew(Search& search, const Character::CharacterBase& character) {
  Ref<Character::CharacterPart> part = character.Body();
  // Without a body, the first part in the list that exists stands in.
  for (const auto& other : character.partList)
    if (!part) part = other;
  if (part) Consider(search, part->transform.Position());
}

void HomingProjectile::Consider(Search& search, Vector2 candidate) {
  Vector2 way = candidate - search.from;
  // The sector spans both sides: 25 degrees allow less than 12.5 to the left or right.
  if (std::fabs(SignedAngle(search.direction, way)) >= aimingSector / 2) return;
  // The cross product with a unit vector is the distance from the flight line. For direction (1,
  // 0) and way (20, 3) it is 3, so 9 is compared with the best square so far; how far ahead the
  // part lies does not count.
  float offTheLine = search.direction == Vector2{} ? way.x : Cross(search.direction.Normalized(), way);
  if (offTheLine * offTheLine >= search.best) return;
  search.best = offTheLine * offTheLine;
  closestTarget = candidate;
  closestTargetFound = true;
  // The steering time starts at the find, not at the shot.
  timer = duration;
}

void HomingProjectile::OnPhysicsStep() {
  if (!isFindingTarget || !closestTargetFound) return;
  timer -= Time::step;
  if (timer <= 0) {
    isFindingTarget = false;
    return;
  }
  Body& body = *projectile->GetBody();
  Vector2 pull = (closestTarget - body.Position()).Normalized() * aimingSpeed;
  float speed = body.Velocity().Length();
  // Scaling back to the old speed makes the pull turn the flight without hastening it: (40, 0)
  // with a pull of (0, 5) becomes about (39.7, 5). Slow projectiles, or those with a pull above
  // half their speed, are left alone.
  if (speed > 30 && speed >= 2 * pull.Length()) body.SetVelocity((body.Velocity() + pull).Normalized() * speed);
}

}  // namespace Logic::Projectile::Extensions
