/*
 * Events from the physics world reach a flier's part here and are turned into calls on the flier
 * it belongs to. Triggers and contacts are first tested for a live flight, then sorted by the tag
 * of what was touched. A projectile goes through ProjectileReact, which settles damage, frost,
 * statistics and effects in a fixed order. Everything else ends in a collision call on the flier,
 * with a sound when it shatters. The part reaches its flier through weaponBase, so that has to be
 * set before any of these calls.
 */
#include "game/combat/part/FlyingPart.h"

#include "game/combat/part/PartReactions.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/physics/Contact.h"

GameSide FlyingPart::GetWeaponSide() const { return weaponBase ? weaponBase->GameSide() : GameSide::None; }
// The cast is to a reference, so a unit that does not implement IFlyingWeapon throws
// std::bad_cast. Callers must have made sure that weaponBase is set.
IFlyingWeapon& FlyingPart::Flier() const { return dynamic_cast<IFlyingWeapon&>(*weaponBase); }
// Both event handlers ask this first, which also gives them the unit that Flier() needs.
bool FlyingPart::IsInFlight() const { return Enabled() && weaponBase && !weaponBase->IsDestroyed(); }

void FlyingPart::ResetPart(bool resetPosition) {
  WeaponPart::ResetPart(resetPosition);
  SetPartSprite();
  SetIsDestroyed(false);
}

void FlyingPart::SetPartSprite() {
  if (IsPlayerSide(GetWeaponSide()))
    SetPlayerSprite();
  else
    SetWeaponSprite();
}

void FlyingPart::SetWeaponSprite() {
  // An index of -1 means there is no atlas sprite to wear, and then the health factor is not
  // applied either.
  if (spriteIndexInAtlas != -1)
    ScaleOrLeaveOut(Logic::Part::TryWearEnemySprite(*this, *weaponBase), Logic::Part::EnemyHealthFactor(*weaponBase));
}

void FlyingPart::SetPlayerSprite() { SetPlayerSprite(WeaponDataLoader::instance->CurrentCatapult()); }

void FlyingPart::SetPlayerSprite(int catapultIndex) {
  ScaleOrLeaveOut(Wear(Logic::Part::OwnedWeaponSprite(catapultIndex, spriteIndexInAtlas)),
                  Logic::Part::PlayerHealthFactor(catapultIndex));
}

void FlyingPart::PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool) {
  // Penetrating armor gets past a closed damage gate only. A frozen or invulnerable part ignores
  // the hit in either case.
  if (!weaponBase || isFrozen || isInvulnerability || (IsDamageGateClosed() && !isPenetrateArmor)) return;
  WeaponPart::PartHit(source, hitForce, false, false);
  Flier().WeaponHit(hitForce);
}

void FlyingPart::OnTriggerEnter(Collider& other) {
  if (IsInFlight()) PartReactions::OnEntered(*this, other);
}

void FlyingPart::OnContactEnter(const Contact& contact) {
  // The null test has to come before OnStruck, which reads the object. Debris is dealt with there
  // and goes no further.
  if (!IsInFlight() || !contact.object || PartReactions::OnStruck(*this, contact)) return;
  const SceneObject& other = *contact.object;
  if (other.HasTag(Tags::TowerPart)) {
    // Once frozen, the flier breaks on the tower and CollisionWithTower is not called.
    if (isFrozen) return Shatter();
    Flier().CollisionWithTower(other.Get<Logic::Towers::TowerPart>());
  } else if (other.HasTag(Tags::Projectile)) {
    if (auto projectile = other.Get<Logic::Projectile::BaseProjectile>()) ProjectileReact(*projectile);
  } else if (other.HasTag(Tags::ObstaclePart)) {
    Flier().CollisionWithObstacle(other.Get<Logic::Additional::Obstacle::ObstaclePart>());
  } else if (other.HasTag(Tags::CatapultPart)) {
    Ref<WeaponPart> part = other.Get<WeaponPart>();
    // Bumping into another weapon matters only to a frozen flier, and only if that weapon is the
    // first player's.
    if (isFrozen && part && part->GetWeaponSide() == GameSide::Player1) Shatter();
  } else if (other.HasTag(Tags::Ground)) {
    Shatter();
  } else if (other.HasTag(Tags::GroundDefence) || (isFrozen && other.HasTag(Tags::Platform))) {
    Flier().CollisionWithGround();
  }
}

void FlyingPart::Shatter() {
  Flier().CollisionWithGround();
  SoundsManager::PlaySound("FlyingFreezingDestroy", {.maxAmountOnScene = 1});
}

void FlyingPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  // One projectile can report several touches with the same part. Its id is kept, so only the
  // first of them counts.
  if (std::ranges::find(collidedProjectiles, projectile.Id()) != collidedProjectiles.end()) return;
  collidedProjectiles.push_back(projectile.Id());
  // Taken before the hit, so that a kill is credited only to the projectile that turned a standing
  // flier into a lost one.
  bool wasUnitLost = weaponBase->IsDestroyed();
  // The projectile may hear of this contact only when the flier has fallen, and would take it for a miss.
  auto shot = projectile.StatisticsShotToken();
  if (shot && !wasUnitLost && projectile.Side() != GetWeaponSide()) shot->Hit();
  float force = PartReactions::ForceOnce(*this, projectile);
  // A freezing projectile deals no damage through PartHit. Its force is still used for the effects
  // below.
  if (projectile.projectileType == ProjectileType::Frozen)
    Flier().FrozenAllPart();
  else
    PartHit(&projectile, force, false, false);
  projectile.ProjectileCatapultReaction(*this);
  projectile.HitInWeapon(weaponBase->object.Id(), false);
  if (!wasUnitLost && weaponBase->IsDestroyed()) projectile.EnemyKilledByProjectile(weaponBase->object.Id(), false);
  PartReactions::ShowHit(*this, projectile, force);
}

void FlyingPart::DebrisReact(SceneObject&, float hitForce) { PartReactions::TakeDebrisHit(*this, hitForce); }

void FlyingPart::FrozeAllPartsAtWeapon() {
  if (!isInvulnerability) Flier().FrozenAllPart();
}
