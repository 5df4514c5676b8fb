/*
 * Flies a thrown hammer through its target and back to the thrower, and deals out its blows on the
 * way. OnProjectileShooted builds the path, starts the flight and the spin, and enters the hammer
 * in the level's towerAllyProjectiles. A repel replaces the flight with a shorter one to the same
 * end. When a flight ends, ThingCompletedPath returns the hammer to its pool first and then tells
 * the thrower on parentController, which must therefore be set before the shot.
 */
#include "game/player/tower/allies/AllyHammerProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/player/tower/allies/TowerAllyWeaponTrajectoryThrower.h"
#include "game/projectiles/bombs/ScarabBombProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Towers::Weapon {

std::vector<Vector3> AllyHammerProjectile::GetFlyingPath(Ref<SceneObject> target) const {
  // FlyThrough reads points.back(), so even without a target the list must not be empty.
  if (!target) return std::vector<Vector3>(3);
  Vector3 ahead = (target->transform.Position() - transform.Position()).Normalized();
  // From (0, 0, 0) at a target at (10, 0, 0), the default fields give (15, 0, 0), then (15, 5, 0),
  // then (2, 0, 0), just in front of the start.
  Vector3 beyond = target->transform.Position() + ahead * offsetFromTarget;
  return {beyond, beyond + Vector3{0, endArcDiametr, 0}, transform.Position() + ahead * 2};
}

void AllyHammerProjectile::OnProjectileShooted(Ref<SceneObject> target) {
  FlyThrough(GetFlyingPath(target));
  // Leaving before joining keeps the hammer in the list once, however often it is thrown.
  LeaveLevelList();
  InfoGameplayController::instance->towerAllyProjectiles.push_back(this);
  rotationTween.Kill();
  // Each loop adds a quarter turn, so at 0.2 seconds a loop a full turn takes 0.8 seconds.
  rotationTween = Spin(transform, -90, rotationDuration).Ease(Ease::Linear).Loops(Tween::Endless, Tween::AddingUp);
}

// The way to the first point is not counted in the time.
void AllyHammerProjectile::FlyThrough(const std::vector<Vector3>& points) {
  float length = 0;
  // Legs of 5 and about 13.9 at a speed of 3 make a flight of about 6.3 seconds.
  for (size_t i = 1; i < points.size(); i++) length += Distance(points[i - 1], points[i]);
  pathEnd = points.back();
  tweenMovingPath.Kill();
  tweenMovingPath =
      MoveAlong(transform, PathShape::Smooth, points, length / flyingThingSpeed)
          .Ease(Ease::Linear)
          .Owner(this)
          .OnUpdate([this] {
            parentController->Get<TowerAllyWeaponTrajectoryThrower>()->OnThingPathMovingUpdate(tweenMovingPath);
          })
          .OnEnd([this] { ThingCompletedPath(); });
}

void AllyHammerProjectile::OnProjectileRepel() {
  // Tested before the base method sets the flag, so only the first repel of a throw bends the
  // path. The hammer is lifted by endArcDiametr and then heads for the stored pathEnd.
  if (!isProjectilePushOff && tweenMovingPath.IsActive())
    FlyThrough({transform.Position() + Vector3{0, endArcDiametr, 0}, pathEnd});
  AllyProjectile::OnProjectileRepel();
}

void AllyHammerProjectile::ThingCompletedPath() {
  rotationTween.Kill();
  OnProjectileReturnedToPool();
  parentController->Get<TowerAllyWeaponTrajectoryThrower>()->OnProjectileCompletedPath();
}

void AllyHammerProjectile::OnProjectileReturnedToPool() {
  LeaveLevelList();
  AllyProjectile::OnProjectileReturnedToPool();
}

void AllyHammerProjectile::LeaveLevelList() {
  // OnDestroyed also comes through here, when the level's controller may already be gone. Entries
  // whose hammer no longer exists are swept out as well.
  if (auto level = InfoGameplayController::instance)
    std::erase_if(level->towerAllyProjectiles, [this](const auto& flying) { return !flying || flying.Get() == this; });
}

void AllyHammerProjectile::OnDetectWeaponPart(WeaponPart& part) {
  part.PartHit(this, DamageMultiplier * hitDamageToWeapon, false, false);
}

void AllyHammerProjectile::OnDetectCharacter(Character::CharacterBase& character) {
  character.CharacterHit(DamageMultiplier * hitDamageToCharacter);
}

void AllyHammerProjectile::OnDetectProjectile(Projectile::BaseProjectile& projectile) {
  if (projectile.Side() == GameSide::Player1) return;
  // The shot is thrown back with 20 to 70 percent of its speed: 10 to the right becomes 2 to 7 to
  // the left.
  if (Ref<Body> body = projectile.GetBody(); body && body->Kind() == BodyKind::Dynamic)
    body->SetVelocity(body->Velocity() * -Random::Shared().Range(0.2f, 0.7f));
  // Too heavy to be set off by one blow.
  if (auto dung = projectile.Get<Projectile::ScarabBombProjectile>()) return dung->TakeDamage(hitDamageToWeapon);
  if (auto charge = projectile.Get<Projectile::IDetonatingProjectile>()) charge->DetonateProjectile();
}

void AllyHammerProjectile::OnDetectShield(Shield::ShieldBase& shield) {
  shield.ShieldHit(DamageMultiplier * hitDamageToShield);
  shield.ShieldReact();
}

void AllyHammerProjectile::OnDetectBonus(Additional::BaseBonus& bonus) { bonus.OnProjectileHit(nullptr); }

}  // namespace Logic::Towers::Weapon
