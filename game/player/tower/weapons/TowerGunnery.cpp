/*
 * Helpers that the tower's weapons share to pick enemies, work out an aim and send off
 * projectiles. A straight shot takes its angle from ClearBearing. A lob takes one from LobAngle,
 * which tests candidates with LaunchSpeed and IsLobClear, and the caller then asks LaunchSpeed for
 * the matching speed. Angles are in degrees, and the platforms of the level are the obstacles that
 * the aim avoids.
 */
#include "game/player/tower/weapons/TowerGunnery.h"

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InputManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Towers::Gunnery {

bool IsInputActive() { return InputManager::instance->IsInputActive(); }

bool HasEnemies() { return !InfoGameplayController::instance->enemys.empty(); }

Ref<Logic::Weapon::WeaponGeneric> AnyEnemy() {
  Ref<EnemyWeaponController> enemy = AnyOf(InfoGameplayController::instance->enemys);
  // With no enemy listed the result is null, so callers must check it even after HasEnemies.
  return enemy ? enemy->weapon : nullptr;
}

std::vector<Ref<Character::CharacterBase>> CrewOf(const Logic::Weapon::WeaponGeneric& enemy) {
  if (auto* crewed = dynamic_cast<const ICharacterInWeapon*>(&enemy)) return crewed->GetAllCharacters();
  return {};
}

float Bearing(Vector2 from, Vector2 to) { return std::atan2(to.y - from.y, to.x - from.x) * RadiansToDegrees; }

bool IsBarred(Vector2 from, float bearing, float way) {
  PhysicsFilter islands{.layers = Layers::Mask({"Platform"}), .triggers = false};
  return static_cast<bool>(Physics::Ray(from, Direction(bearing), way, islands));
}

float ClearBearing(Vector2 from, Vector2 to) {
  constexpr int highestRise = 20;
  float straight = Bearing(from, to), way = Distance(from, to);
  // Tries the straight line first, then lifts it one degree at a time. If a rise of 3 is the first
  // clear one, the result is 4 above straight. When all are barred up to 20, the shot goes
  // straight anyway.
  for (int rise = 0; rise <= highestRise; rise++)
    if (!IsBarred(from, straight + static_cast<float>(rise), way))
      return straight + static_cast<float>(rise > 0 ? rise + 1 : 0);  // a shot is thicker than a ray
  return straight;
}

float Depression(Vector2 from, Vector2 to) {
  // Positive when the target lies lower, on either side: 10 down and 10 across give 45. A higher
  // target gives a negative angle.
  return std::atan2(from.y - to.y, std::fabs(to.x - from.x)) * RadiansToDegrees;
}

bool IsLobClear(Vector2 from, Vector2 to, float angle) {
  constexpr int pieces = 12;
  Vector2 way = to - from, last = from;
  // Climb is the height that the starting direction alone would reach above the target's column,
  // and drop is what gravity must take off it.
  float climb = way.x * std::tan(angle * DegreesToRadians), drop = climb - way.y;
  if (drop <= 0) return false;  // it would have to fall upwards
  PhysicsFilter islands{.layers = Layers::Mask({"Platform"}), .triggers = false};
  for (int piece = 1; piece <= pieces; piece++) {
    float share = static_cast<float>(piece) / pieces;
    // The fall grows with the square of the share. For a way of 20 across and 10 down at angle 0,
    // the middle point lies 2.5 below the start, and the last lands on the target.
    Vector2 next = from + Vector2{way.x, climb - drop * share} * share;
    if (Physics::Line(std::exchange(last, next), next, islands)) return false;
  }
  return true;
}

float LobAngle(Vector2 from, Vector2 to, float fastest) {
  constexpr float steepest = 75, step = 3;
  // The highest draw is 25 degrees, and a lower target allows flatter ones: a depression of 45
  // gives between -20 and 25. A level target gives 25.
  float drawn = -Random::Shared().Range(-25.0f, Depression(from, to) - 25);
  // The search only works for targets to the right, so others keep the drawn angle.
  if (to.x <= from.x) return drawn;
  for (float angle = drawn; angle <= steepest; angle += step)
    if (LaunchSpeed(from, to, angle) <= fastest && IsLobClear(from, to, angle))
      return angle > drawn ? angle + step : drawn;  // a shot is thicker than a line
  return drawn;
}

float LaunchSpeed(Vector2 from, Vector2 to, float angle) {
  float radians = angle * DegreesToRadians, across = to.x - from.x;
  // The time of the fall from the aimed line to the target, squared. The absolute value keeps the
  // root real when the target lies above that line.
  float squaredTime = std::fabs(2 * (from.y + across * std::tan(radians) - to.y) / 9.81f);
  // The floor prevents a division by zero when the barrel points exactly at the target. The cosine
  // turns the speed across into speed along the barrel.
  return across / std::sqrt(std::max(squaredTime, 1e-6f)) / std::cos(radians);
}

Ref<Projectile::BaseProjectile> TakeProjectile(const TowerWeapon& weapon) {
  return InfoGameplayController::instance->levelLogic->projectileControl->GetProjectileFromTowerWeaponsPool(
      weapon.projectileType);
}

Ref<Projectile::BaseProjectile> Load(TowerWeapon& weapon, Transform& muzzle) {
  Ref<Projectile::BaseProjectile> projectile = TakeProjectile(weapon);
  // The pool may have nothing to give, and callers get that null passed on.
  if (!projectile) return nullptr;
  projectile->SpawnProjectileAtCatapult(GameSide::Player1, muzzle, 1);
  weapon.InitProjectile(*projectile);
  return projectile;
}

void Fire(Projectile::BaseProjectile& projectile, Vector2 impulse) {
  // The token is set before the shot, so the projectile already carries the dummy one when it
  // flies.
  projectile.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  projectile.Shoot(impulse, true);
}

void FireAhead(Projectile::BaseProjectile& projectile, float power) {
  Fire(projectile, Vector2(projectile.transform.Right()) * power);
}

// What feels for the tower or is a dome still counts.
void LetPass(const SceneObject& thing, const SceneObject& obstacle) {
  // Colliders that are switched off are included, so the pair still ignores each other if one is
  // enabled later.
  for (const Ref<Collider>& met : obstacle.GetAllBelow<Collider>(Inactive::Include))
    for (const Ref<Collider>& own : thing.GetAllBelow<Collider>(Inactive::Include))
      if (!met->IsTrigger() && !own->IsTrigger()) own->Ignore(*met);
}

void LetPassDefences(const SceneObject& thing) {
  // Unlike LetPass, this makes no exception for triggers. It covers only the defences that stand
  // now, so later ones need another call.
  for (const auto& defence : InfoGameplayController::instance->spawnedGroundDefences)
    for (const Ref<Collider>& obstacle : defence->GetAllBelow<Collider>(Inactive::Include))
      for (const Ref<Collider>& own : thing.GetAllBelow<Collider>(Inactive::Include)) own->Ignore(*obstacle);
}

}  // namespace Logic::Towers::Gunnery
