/*
 * Sorts what enters the trigger by its tag and sends it to one of three reactions: for loose
 * wreckage, obstacle pieces or projectiles. Depending on the reaction and on immidiateDestruction,
 * the thing goes at once or an ObjectDisabler gets a delay for it. The side of the protected
 * weapon also counts, both for what is spared and for how long wreckage stays.
 */
#include "game/level/objects/ClearZone.h"

#include "game/combat/controller/WeaponController.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IDetonatingProjectile.h"
#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/props/SceneGround.h"
#include "game/level/props/SpentDebris.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/harpoons/ArrowPierceProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {
namespace {

constexpr float fastWreckageDelay = 0.2f, wreckageDelayAtPlayer = 0.5f;

// Clothes count only when they have a dynamic body; the other tags are enough by themselves.
bool IsLooseWreckage(const SceneObject& thing) {
  if (thing.HasTag(Tags::Clothes)) {
    Ref<Body> body = thing.Get<Body>();
    return body && body->Kind() == BodyKind::Dynamic;
  }
  return thing.HasTag(Tags::DestroyedGroundDefence) || thing.HasTag(Tags::DestroyedProjectilePart) ||
         thing.HasTag(Tags::DestroyedCatapultPart);
}

// These still have work to do where they land, so they never vanish at once.
bool WorksOnAfterLanding(ProjectileType type) {
  using enum ProjectileType;
  return type == Bomb || type == Frozen || type == MegaRocket || ProjectileTypeExtensions::IsHarpoon(type);
}

}  // namespace

void ClearZone::OnCreated() {
  if (!Get<Body>()) object.Add<Body>().SetKind(BodyKind::Kinematic);
}

// For the AI and Player2 the zone moves to the enemy weapon layer. Null or another side leaves the
// layer as it was.
void ClearZone::SetProtectingWeapon(Ref<WeaponController> weapon) {
  protectingWeapon = weapon;
  if (weapon && (weapon->weaponSide == GameSide::AI || weapon->weaponSide == GameSide::Player2))
    object.SetLayer(Layers::Number("EnemyWeaponLayer"));
}

bool ClearZone::IsIgnoreProjectile(const Projectile::BaseProjectile& projectile) const {
  return std::ranges::count(ignoreProjectiles, projectile.projectileType) > 0;
}

// The first match wins. A solid thing without a tag is only reported and stays where it is.
void ClearZone::OnTriggerEnter(Collider& other) {
  SceneObject& thing = other.object;
  if (!other.IsTrigger() && SceneGround::LacksTag(thing))  // blasts and fields need none
    GameMessages::Warn("Object " + thing.Name() + " has no tag!");
  else if (IsLooseWreckage(thing))
    DebrisReact(thing);
  else if (thing.HasTag(Tags::DestroyedObstaclePart))
    ObstacleDebrisReact(thing);
  else if (thing.HasTag(Tags::Projectile) && !isIgnoreProjectile)
    ProjectileReact(thing.Get<Projectile::BaseProjectile>());
}

// A delayed zone calls OnEnterClearZone even if the projectile has no disabler. An immediate one
// returns it to the pool, unless it still works after landing or the zone protects a weapon that
// belongs to neither player.
void ClearZone::ProjectileReact(Ref<Projectile::BaseProjectile> projectile) {
  if (!projectile || LetsPass(*projectile)) return;
  if (!immidiateDestruction) {
    if (projectile->relatedDisabler) projectile->relatedDisabler->EnableClearing(Delay(fastDestroyTime));
    projectile->OnEnterClearZone();
  } else if (!WorksOnAfterLanding(projectile->projectileType) && (!protectingWeapon || ProtectsPlayer())) {
    projectile->ReturnToPool();
  }
}

bool ClearZone::LetsPass(const Projectile::BaseProjectile& projectile) const {
  GameSide side = projectile.GetLaunchedSide();
  return projectile.Get<Projectile::IDetonatingProjectile>() || IsIgnoreProjectile(projectile) ||
         projectile.Get<Projectile::ArrowPierceProjectile>() || (isTowerClearZone && side == GameSide::Player1) ||
         (protectingWeapon && side == protectingWeapon->weaponSide);
}

// A delayed zone that protects a player's weapon waits a fixed 0.5 seconds, whatever isFastDestroy
// says. In an immediate zone everything but projectile parts is first kept as spent debris, then
// switched off.
void ClearZone::DebrisReact(SceneObject& piece) {
  if (!immidiateDestruction)
    return View::ObjectDisabler::Of(piece)->EnableClearing(ProtectsPlayer() ? wreckageDelayAtPlayer
                                                                            : Delay(fastWreckageDelay));
  Ref<WeaponDebrisParticle> debris = piece.Get<WeaponDebrisParticle>();
  if (!piece.HasTag(Tags::DestroyedProjectilePart))
    KeepAsSpentDebris(piece.transform, debris ? debris->GetWeaponGeneric() : nullptr);
  debris ? debris->ForceDeactivate() : piece.SetActive(false);
}

// Obstacle pieces get a delay even in an immediate zone.
void ClearZone::ObstacleDebrisReact(SceneObject& piece) {
  View::ObjectDisabler::Of(piece)->EnableClearing(Delay(fastWreckageDelay));
}

bool ClearZone::ProtectsPlayer() const {
  return protectingWeapon &&
         (protectingWeapon->weaponSide == GameSide::Player1 || protectingWeapon->weaponSide == GameSide::Player2);
}

// With the default fields a shot waits 0.75 seconds in a fast zone, and otherwise a random time
// between 3 and 5.
float ClearZone::Delay(float whenFast) const {
  return isFastDestroy ? whenFast : Random::Shared().Range(minTime, maxTime);
}

}  // namespace Logic::Additional
