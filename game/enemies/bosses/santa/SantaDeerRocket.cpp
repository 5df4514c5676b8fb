/*
 * Gives a deer its two lives: in harness the boss steers its body, and broken loose it flies a
 * curved route and blows up on the first solid or hostile thing it meets. Initialize has to run
 * first, as it finds the components and records the parent and drags that ResetRocket puts back.
 * StartFlying sets isFlyToTower, which opens React to contacts and triggers alike; isDetonated
 * closes it again, so one flight gives one blast. SetFrozen takes the body off its route and
 * leaves it to physics.
 */
#include "game/enemies/bosses/santa/SantaDeerRocket.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/paths/FollowTweenPathByPhysics.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "runtime/physics/joints/Joint.h"

namespace Logic::Projectile {

void SantaDeerRocket::Initialize() {
  physicsMove = Get<Additional::FollowTweenPathByPhysics>();
  // The path follower may already be on the object, but FrozenLook is added on each call, so
  // Initialize is meant to run once.
  if (!physicsMove) physicsMove = object.Add<Additional::FollowTweenPathByPhysics>();
  physicsMove->SetBaseController(this);
  pointEffector = GetBelow<PointEffector>(Inactive::Include);
  frozenComp = object.Add<FrozenLook>();
  initialParent = transform.Parent();
  initialDrag = weaponPart->GetRigidbody()->Drag();
  // The first link speaks for the whole chain: ResetRocket gives its values to all links. The list
  // must not be empty, or at(0) throws.
  initialChainSegmentDrag = chainSegments.at(0)->Drag();
  initialChainSegmentAngularDrag = chainSegments.at(0)->SpinDrag();
  ResetRocket();
}

// Undoes StartFlying, SetFrozen and Detonate in one go: parent, joints, drags and flags return to
// the harnessed state.
void SantaDeerRocket::ResetRocket() {
  isFrozen = isFlyToTower = isDetonated = false;
  physicsMove->StopMoving();
  SetDrags(initialDrag, initialChainSegmentDrag, initialChainSegmentAngularDrag);
  frozenComp->SetEnabled(false);
  weaponPart->SetEnabled(true);
  pointEffector->SetEnabled(false);
  triggerCollider->SetEnabled(false);
  transform.SetParent(initialParent);
  weaponPart->GetRigidbody()->SetFullContacts(false);
  for (const Ref<Joint>& joint : connectToSleighJoints) joint->SetEnabled(true);
}

void SantaDeerRocket::SetDrags(float drag, float chainDrag, float chainSpinDrag) {
  weaponPart->GetRigidbody()->SetDrag(drag);
  for (const Ref<Body>& link : chainSegments) {
    link->SetDrag(chainDrag);
    link->SetSpinDrag(chainSpinDrag);
  }
}

bool SantaDeerRocket::IsHarnessed() const { return !isFlyToTower && !weaponPart->IsDestroyed() && object.ActiveSelf(); }

bool SantaDeerRocket::IsAnyPartDestroyedForFlyToTower() const {
  // Null entries are skipped, and an empty list gives false.
  return std::ranges::any_of(destroyPartsForFlyToTower, [](const auto& part) { return part && part->IsDestroyed(); });
}

void SantaDeerRocket::StartFlying() {
  constexpr float drawnFacingLeft = 180;
  Ref<Body> body = weaponPart->GetRigidbody();
  // Out of the sleigh's hierarchy, or the boss would carry the rocket along with its own moves.
  transform.SetParent(nullptr);
  body->SetFullContacts(true);
  weaponPart->SetEnabled(false);
  isFlyToTower = true;
  for (const Ref<Joint>& joint : connectToSleighJoints) joint->SetEnabled(false);
  // A frozen deer gets no route and simply drops, yet isFlyToTower is set, so it still goes off
  // where it lands.
  if (!isFrozen)
    physicsMove->SetPath(GetRoutePoints())
        .SetSpeed(flyToTowerSpeed)
        .SetFollowRotation(drawnFacingLeft)
        .SetBodyType(BodyKind::Kinematic)
        .StartMoving(body, 1);
  body->Stop();
}

std::vector<Vector3> SantaDeerRocket::GetRoutePoints() const {
  Vector3 start = transform.Position();
  float edge = InfoGameplayController::instance->HorizontalExtendLeft(), end = edge + 5;
  auto height = static_cast<float>(Random::Shared().Range(-12, 0));
  // The height of the arc grows with the way to go, up to 12. From x 30 with the edge at -10, the
  // end is -5 and the way 35, so the rise lies between 3 and 7 and the top of the arc is at x 10.
  float rise = Random::Shared().Range(3.0f, std::min(std::fabs(end - start.x) / 5, 12.0f));
  return {start, {(edge + start.x) / 2, start.y + rise, 0}, {end, height, 0}};
}

void SantaDeerRocket::SetFrozen() {
  isFrozen = true;
  frozenComp->SetEnabled(true);
  physicsMove->StopMoving();
  // StartFlying made the body kinematic, and a kinematic body would not fall. Zero drag then lets
  // deer and chain drop freely.
  weaponPart->GetRigidbody()->SetKind(BodyKind::Dynamic);
  SetDrags(0, 0, 0);
  for (const Ref<Body>& link : chainSegments) link->SetVelocity({});
}

void SantaDeerRocket::OnContactEnter(const Contact& contact) {
  if (contact.object) React(*contact.object);
}

void SantaDeerRocket::OnTriggerEnter(Collider& other) { React(other.object); }

void SantaDeerRocket::React(const SceneObject& met) {
  if (!isFlyToTower || isDetonated) return;
  Ref<BaseProjectile> shot = met.HasTag(Tags::Projectile) ? met.Get<BaseProjectile>() : nullptr;
  bool isSolid = met.HasTag(Tags::Ground) || met.HasTag(Tags::Shield) || met.HasTag(Tags::CatapultPart) ||
                 met.HasTag(Tags::TowerPart) || met.HasTag(Tags::CharacterPart);
  // Solid things count whatever their side; a projectile counts if it belongs to the other side.
  if (!isSolid && !(shot && shot->Side() != weaponPart->GetWeaponSide())) return;
  physicsMove->StopMoving();
  Detonate();
}

void SantaDeerRocket::Detonate() {
  // Set before any damage is dealt, so a contact raised by the blast cannot start a second one.
  isDetonated = true;
  Vector2 place = transform.Position();
  float radius = triggerCollider->Radius();
  auto found = Physics::OverlapCircle(place, radius, {.layers = ~Layers::Mask({"EnemyWeaponLayer"})});
  // Bounds the work of a crowded blast: 30 finds stay 30, 120 become 50, and 400 become 100.
  found.resize(found.size() < 200 ? std::min<size_t>(found.size(), 50) : found.size() / 4);
  for (const Ref<Collider>& collider : found) {
    if (!collider) continue;
    // Falls off evenly from the centre: with radius 3 and multiplier 10, a thing 1 unit away takes
    // 20. The distance runs to the collider's position, so a wide one that only reaches in with
    // its rim can come out at zero or less and is spared.
    float damage = (radius - (Vector2(collider->transform.Position()) - place).Length()) * damageMultiplier;
    if (damage > 0) Hurt(collider->object, damage);
  }
  EffectManager::PlayEffect(EffectManager::EffectsType::Explosion, place, 3.0f);
  pointEffector->SetEnabled(true);
  weaponPart->CheckStuckedProjectiles();
  weaponPart->SetIsDestroyed(true);  // or the end of the sleigh would break it once more
  weaponPart->object.SetActive(false);
}

void SantaDeerRocket::Hurt(const SceneObject& target, float damage) {
  if (target.HasTag(Tags::CatapultPart)) {
    Ref<WeaponPart> part = target.Get<WeaponPart>();
    if (part && part->GetWeaponSide() != weaponPart->GetWeaponSide()) part->PartHit(this, damage, false, false);
  } else if (target.HasTag(Tags::ObstaclePart)) {
    if (auto part = target.Get<Additional::Obstacle::ObstaclePart>()) part->PartHit(damage);
  } else if (target.HasTag(Tags::TowerPart)) {
    if (auto block = target.Get<Towers::TowerPart>()) block->HitValueCheck(damage, false);
  }
}

void SantaDeerRocket::OnDisabled() {
  // Null if the object is disabled before Initialize has run.
  if (physicsMove) physicsMove->StopMoving();
}

}  // namespace Logic::Projectile
