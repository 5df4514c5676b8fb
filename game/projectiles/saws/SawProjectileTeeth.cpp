/*
 * Turns the contacts of a saw's edge into calls on the saw, timed cuts and pushes on debris.
 * OnTriggerEnter sorts what it meets by tag into three lists: contactList tells the saw whether a
 * target is still touched, OnFrame cuts what is in contactPointTriggers, and OnPhysicsStep pushes
 * what is in collisionRepelBodies. OnTriggerExit takes entries out again. InitializeTeeth must
 * come first, because the callbacks use relatedProjectile without a test.
 */
#include "game/projectiles/saws/SawProjectileTeeth.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/PauseStack.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/projectiles/common/Habits.h"
#include "game/projectiles/saws/SawExplosiveProjectile.h"
#include "game/projectiles/saws/SawMobileProjectile.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void SawProjectileTeeth::InitializeTeeth(SawSimpleProjectile& saw, int timesToHitPart) {
  relatedProjectile = saw;
  maxTimesToHitPart = timesToHitPart;
  // With this set, OnTriggerEnter handles only loose debris and weapon parts, so a mobile saw is
  // never told of ground, towers, defences or obstacles.
  teethTriggersDisabled = dynamic_cast<SawMobileProjectile*>(&saw) != nullptr;
  ResetTeeth();
}

void SawProjectileTeeth::ResetTeeth() {
  collidedList.clear();
  contactPointTriggers.clear();
  contactList.clear();
  collisionRepelBodies.clear();
}

// The cast is unchecked and holds because InitializeTeeth accepts only saws; whoever sets the
// public relatedProjectile directly must keep to that.
SawSimpleProjectile& SawProjectileTeeth::Projectile() const {
  return static_cast<SawSimpleProjectile&>(*relatedProjectile);
}

GameSide SawProjectileTeeth::GetLaunchedSide() const {
  return relatedProjectile ? relatedProjectile->Side() : GameSide::None;
}

Ref<BaseProjectile> SawProjectileTeeth::GetBaseProjectile(SceneObject& partToHit) {
  // A new id starts at 0. With a limit of 1 the first request sees 0 and gets the saw, the second
  // sees 1 and gets none, until ResetTeeth clears the map.
  return collidedList[partToHit.Id()]++ < maxTimesToHitPart ? relatedProjectile : nullptr;
}

bool SawProjectileTeeth::GetIsInContact(SceneObject& other) const {
  return std::ranges::count(contactList, Ref(other)) > 0;
}

void SawProjectileTeeth::OnTriggerEnter(Collider& other) {
  SceneObject& met = other.object;
  SawSimpleProjectile& saw = Projectile();
  Vector2 place = transform.Position();
  auto touch = [&] { return AddUnique(contactList, Ref(met)); };

  // Debris is tested ahead of the mobile saw's filter, so all saws fling it. It gets a push of
  // double strength on entry and weaker ones from OnPhysicsStep after that.
  if (met.HasTag("DestroyedCatapultPart") && other.GetBody()) {
    AddUnique(collisionRepelBodies, Ref(other));
    TryRepelPart(other, 2);
  } else if (teethTriggersDisabled && !met.HasTag("CatapultPart")) {
    return;
  } else if (HasAnyTag(met, {"Ground", "Platform"})) {
    // Only a newly listed object counts, so a second collider of the same ground does not ask the
    // saw to stick again.
    if (touch()) saw.ProjectileStuckInGround(met);
  } else if (met.HasTag("TowerPart") && touch()) {
    BeginCutting(other);
    saw.ProjectileStuckInTower(met);
  } else if (met.HasTag("GroundDefence")) {
    BeginCutting(other);
    touch();
    saw.GroundDefencePartHit(met.Get<Part::GroundDefencePart>(), place);
  } else if (met.HasTag("CatapultPart")) {
    BeginCutting(other);
    touch();
    saw.CatapultPartHit(met.Get<WeaponPart>(), place);
  } else if (met.HasTag("ObstaclePart")) {
    touch();
    saw.ObstaclePartHit(met.Get<Logic::Additional::Obstacle::ObstaclePart>(), place);
    // Only the explosive saw tries to stick in an obstacle, which for it means going off.
    if (dynamic_cast<SawExplosiveProjectile*>(&saw)) saw.ProjectileStuckInTower(met);
  }
}

void SawProjectileTeeth::OnTriggerExit(Collider& other) {
  std::erase(collisionRepelBodies, Ref(other));
  std::erase(contactPointTriggers, Ref(other));
  // Obstacles stay listed until ResetTeeth, so an explosive saw that has already left one still
  // passes the contact test after its pause.
  if (!other.object.HasTag("ObstaclePart")) std::erase(contactList, Ref(other.object));
}

void SawProjectileTeeth::BeginCutting(Collider& other) {
  // The first cut falls at once on entry; the timer in OnFrame governs the later ones.
  if (AddUnique(contactPointTriggers, Ref(other))) Cut(other);
}

void SawProjectileTeeth::Cut(Collider& other) const {
  relatedProjectile->ContactsDetector->DetectObject(ContactSource::HitTrigger, other, -1);
}

float SawProjectileTeeth::DamageTickRateDeltaTime() const {
  // Scaled by the spin that is left: at half the spin of the shot and a slow motion factor of 1, a
  // tick rate of 0.1 means a cut every 0.2 seconds. At no spin the timer stands still.
  return Time::frame * PauseStack::SlowmoInverceScaler() * Projectile().NormalizedAngularVelocity();
}

void SawProjectileTeeth::OnFrame() {
  // A stuck saw is kinematic, so its timed cuts end here.
  if (contactPointTriggers.empty() || relatedProjectile->GetBody()->Kind() != BodyKind::Dynamic) return;
  damageTimer += DamageTickRateDeltaTime();
  if (damageTimer < damageTickRate) return;
  damageTimer = 0;

  // Over a copy: what breaks leaves the list at once.
  contactPointTriggers = NotNull(contactPointTriggers);
  for (const Ref<Collider>& other : std::vector(contactPointTriggers))
    if (other) Cut(*other);
}

void SawProjectileTeeth::OnPhysicsStep() {
  // Stops at the first piece it can push, so one step moves at most one piece and the saw takes at
  // most one recoil from here.
  for (const Ref<Collider>& debris : collisionRepelBodies)
    if (TryRepelPart(debris, 1)) return;
}

// Half along the rim and half across it.
bool SawProjectileTeeth::TryRepelPart(Ref<Collider> other, float scalerOtherForce) const {
  Ref<Body> debris = other ? other->GetBody() : nullptr;
  if (!debris || debris->Kind() != BodyKind::Dynamic) return false;

  Body& saw = *relatedProjectile->GetBody();
  Vector2 outwards = (other->NearestPoint(saw.Position()) - saw.Position()).Normalized();
  // For debris at angle 0 and a spin of 10, the way is 0 + 90 + 45 = 135 degrees and the force 3.
  // At a spin of -10 the way is 45 degrees, but the negative spin turns the force round to 225,
  // the mirror image.
  Vector2 way = Direction(outwards.Angle() + 90 + (saw.Spin() >= 0 ? 45 : -45)) * outwards.Length();
  Vector2 force = way * saw.Spin() * 0.3f, place = saw.Position() + outwards;
  debris->ApplyForceAt(force * scalerOtherForce, place);
  // The recoil is half the unscaled force, so the scaler changes only what the debris gets.
  saw.ApplyForceAt(force * -0.5f, place);
  return true;
}

}  // namespace Logic::Projectile
