/*
 * Runs an arrow from loading to clearing. OnTriggerEnter is the hub: while the arrow flies, a
 * touch goes to ReactByTag, then to MeetMaterial, and lastly to DestroyProjectile, which starts
 * the clearing countdown. Hits on weapon parts come in through ProjectileCatapultReaction instead,
 * and StickInto is the common end of hits that hold. Loading clears isDestroyed, so that the next
 * first touch can start the countdown again.
 */
#include "game/projectiles/arrows/ArrowProjectile.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/abilities/GroundDefenceType.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Projectile {

void ArrowProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  CanStuck = true;
}

void ArrowProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDestroyed = false;
  triggerCollider->SetEnabled(true);
}

void ArrowProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  BaseProjectile::Shoot(shootVelocity, isSpent);
  ArrowFlight::JoinOwnSide(*this);
  trail->SetActive(true);
  triggerCollider->SetEnabled(true);
  IsStuck = false;
  followTrajectory = true;
}

// The shot comes after this call, so the delay can't be tied to the flight.
void ArrowProjectile::DisablePhysics() {
  Get<BoxCollider>()->SetEnabled(false);
  // Set beforehand so that a touch in this half second starts no clearing: DestroyProjectile finds
  // the flag already true.
  isDestroyed = true;
  body->SetKind(BodyKind::Dynamic);
  CallAfter(0.5f, Clock::Real, this, [this] {
    Get<BoxCollider>()->SetEnabled(true);
    isDestroyed = false;
  });
}

void ArrowProjectile::DestroyProjectile() {
  // The exchange returns the old value, so later touches don't restart the countdown.
  if (!std::exchange(isDestroyed, true)) relatedDisabler->EnableClearing(delayReturnToPool);
}

void ArrowProjectile::OnPhysicsStep() {
  BaseProjectile::OnPhysicsStep();
  // The drawing points left, so its x axis is kept half a turn away from the flight.
  ArrowFlight::PointAlongFlight(*this, 180);
}

float ArrowProjectile::GetProjectileDefaultDamage() {
  float damage = BaseProjectile::GetProjectileDefaultDamage() / (Helper::IsMultiplayer() ? 4 : 8);
  // A base damage of 120 gives 15, or 30 in multiplayer. Zero or less becomes 10.
  return damage > 0 ? damage : 10;
}

// The room that its own unit takes and the reach of a shot's push stop no arrow.
void ArrowProjectile::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this) || other.UsedByEffector() || other.object.HasTag(::Tags::CheckingCapsule)) return;
  // Tags come first and materials second; then the clearing begins whatever was met, even if
  // nothing held the arrow.
  ReactByTag(other);
  ArrowFlight::MeetMaterial(*this, *triggerCollider, other, [this](SceneObject& holder) { StickInto(holder); });
  DestroyProjectile();
}

void ArrowProjectile::ReactByTag(Collider& other) {
  SceneObject& met = other.object;
  if (met.HasTag(::Tags::BonusBird)) return ProjectileBirdReaction(met);
  if (met.HasTag(::Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(::Tags::Platform)) return ProjectilePlatformReaction(met);
  if (met.HasTag(::Tags::DestroyedProjectilePart) || met.HasTag(::Tags::DestroyedCatapultPart))
    followTrajectory = false;
  // From now on the arrow passes through this piece of wreckage instead of knocking against it.
  if (met.HasTag(::Tags::DestroyedCatapultPart)) physicCollider->Ignore(other);

  Ref<Part::GroundDefencePart> trap = met.Get<Part::GroundDefencePart>();
  if (trap && trap->defence && trap->defence->type == GroundDefenceType::Saw) ReturnToPool(0.1f);
  bool isStickman = met.HasTag(::Tags::CharacterPart) && met.Get<Character::CharacterPart>();
  if (isStickman || ArrowFlight::IsScenery(met) || ArrowFlight::IsWoodenPet(met)) StickInto(met);
}

void ArrowProjectile::StickInto(SceneObject& target) {
  ArrowFlight::Stick(*this, triggerCollider, target);
  ArrowFlight::BiteInto(*this, *triggerCollider, target);
  // The trail goes out after the same moment that Stick waits by default, and is left alone if the
  // arrow has been used again.
  ArrowFlight::LaterInThisFlight(*this, 0.05f, [this] { trail->SetActive(false); });
  body->SetFullContacts(true);
}

void ArrowProjectile::ProjectileCatapultReaction(WeaponPart& part) {
  if (isLaunched && part.partMaterial != WeaponPartMaterial::Metal) StickInto(part.object);
}

void ArrowProjectile::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) DestroyProjectile();
}

void ArrowProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  if (!ArrowFlight::TurnOver(*this, projectile)) return;
  // Wipes the old speed, so that it has no part in where the push along negative x sends the
  // arrow.
  body->SetVelocity({});
  body->ApplyForce({-60, 0});
  // Its body can still knock against things for half a second, and then collides no more.
  ArrowFlight::LaterInThisFlight(*this, 0.5f, [this] { physicCollider->SetEnabled(false); });
}

void ArrowProjectile::ProjectileBirdReaction(SceneObject& bird) {
  if (ArrowFlight::IsWholeAirShip(bird)) StickInto(bird);
}

void ArrowProjectile::ProjectilePlatformReaction(SceneObject& platform) {
  relatedDisabler->EnableClearing(-1);
  StickInto(platform);
}

void ArrowProjectile::ProjectileUnstuck() {
  // The arrow is set loose before its speed is taken. Then both colliders that Stick switched off
  // come back, so it can hit again on its way down.
  ComeLoose(*this);
  GetProjectileDefaultDamage();  // takes its speed anew
  physicCollider->SetEnabled(true);
  triggerCollider->SetEnabled(true);
  FrozenLook::RemoveFrom(object);
  relatedDisabler->EnableClearing(-1);
}

}  // namespace Logic::Projectile
