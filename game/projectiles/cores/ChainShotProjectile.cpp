/*
 * Flies two balls joined by a chain as one shot. The parent takes the launcher's calls, and on its
 * first Shoot after a spawn it throws its child, which for an upward shot leaves on a lower path.
 * The links are reset at the spawn, at the shot and on the return to the pool. Each frame the
 * parent looks for a link whose hinge is gone, and one such link lets the whole chain go. Both
 * balls are of the same class, so steps meant for the parent test the child pointer or
 * isChildProjectile.
 */
#include "game/projectiles/cores/ChainShotProjectile.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/ground/EnemyKamikaze.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/ProjectileDestructible.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/DistanceJoint.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Projectile {

// The child is handed this ball's currentControl, so it is set up after the base call.
void ChainShotProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  chainShotProjectile->InitProjectileAsChild(*this);
  for (const Ref<ChainPartProjectile>& link : chainParts) link->InitPart();
}

// Calls the base version by name, since the override would reach for a child that this ball does
// not have.
void ChainShotProjectile::InitProjectileAsChild(ChainShotProjectile& parent) {
  BaseProjectile::InitProjectileInPool(parent.currentControl);
  pointEffector = FindPush(*this);
  parentProjectile = parent;
  isChildProjectile = true;
}

void ChainShotProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactorProjectile);
  // Clearing childProjectilesLaunched is what lets the next Shoot throw the child again.
  childProjectilesLaunched = isDestroyed = false;
  pointEffector->SetEnabled(false);
  StartRoutine(DelayCheckBreak());
  ResetChainPart();
}

Routine ChainShotProjectile::DelayCheckBreak() {
  // Raised although nothing has broken: the flag makes CheckChainBreack return early, so a missing
  // hinge goes unnoticed for 0.2 seconds.
  isChainBreack = true;
  co_await Seconds(0.2f);
  isChainBreack = false;
}

// Undoes a break: the joint between the balls comes back on, and each link that still exists is
// reset, shown and stopped. The child runs this too on its return, where the null test skips the
// joint.
void ChainShotProjectile::ResetChainPart() {
  if (chainShotProjectile) chainShotProjectile->Get<DistanceJoint>()->SetEnabled(true);
  for (const Ref<ChainPartProjectile>& link : chainParts) {
    if (!link) continue;
    link->ResetPart();
    link->object.SetActive(true);  // a loose one has been cleared away
    link->rigidbody->Stop();
  }
}

void ChainShotProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  ResetChainPart();
  Vector2 impulse = shootVelocity * shootForceMultiplier;
  float y = shootVelocity.y;
  // The exchange lets one spawn throw the child once, however often Shoot is called.
  if (!isChildProjectile && !std::exchange(childProjectilesLaunched, true)) {
    // With a shot of {100, 40} and a multiplier of 2 the impulse is {200, 80}; the child gets 80 -
    // 60 = 20 upward.
    chainShotProjectile->ShootChild(impulse - Vector2{0, 1.5f * y}, body->Mass(), body->GravityScale());
    chainShotProjectile->SetStatisticsShotToken(StatisticsShotToken());
  }
  // The same shot of 40 upward lifts the parent by 44, to 124. A y of -10 takes the factor 1.5 and
  // gives -20 - 15 = -35, while below -200 nothing is added.
  float lift = y > 0.3f ? 1.1f : y >= -200 ? 1.5f : 0;
  BaseProjectile::Shoot(impulse + Vector2{0, lift * y}, isSpent);
  // Fired while it lasts, the balls are sped up here, and slow links would drag them down.
  if (SlowMotion::IsOn() && Side() == GameSide::Player1)
    for (const Ref<ChainPartProjectile>& link : chainParts) link->OnSlowMotionStarted();
  if (object.IsActive()) StartRoutine(DelaySetBreackForce());
}

Routine ChainShotProjectile::DelaySetBreackForce() {
  co_await Seconds(0.2f);
  isChainBreack = false;  // a cannon hides its shell, which ends the wait that began at the loading
  for (const Ref<ChainPartProjectile>& link : chainParts) link->SetBreackForceForHingeJoin();
}

// Launches the child by hand rather than through Shoot, taking side, place, mass and gravity from
// the parent so that both balls fall alike.
void ChainShotProjectile::ShootChild(Vector2 shootVelocity, float mass, float scale) {
  UnFrozen();
  StopIgnoreSlowMotion();
  BaseProjectile::SpawnProjectileAtCatapult(parentProjectile->Side(), nullptr, 1);
  relatedDisabler->DisableClearing();
  // Let go first, so that the position and local scale set below are no longer relative to the
  // parent's.
  transform.SetParent(nullptr);
  ChangeLaunchedSide(parentProjectile->Side());
  transform.SetPosition(parentProjectile->transform.Position());
  transform.SetLocalScale({scaleFactorProjectile, scaleFactorProjectile, 1});
  pointEffector->SetEnabled(false);
  isDestroyed = false;
  object.SetActive(true);
  // An impulse moves a dynamic body only, and its effect depends on the mass, so both are set
  // before it. Stop clears any old speed, which would otherwise be added to the new.
  body->SetKind(BodyKind::Dynamic);
  body->SetMass(mass);
  body->SetGravityScale(scale);
  body->Stop();
  body->ApplyImpulse(shootVelocity);
  PreviousFrameVelocity = body->Velocity();
  isLaunched = true;
  StartIgnoreSlowMotion();
}

float ChainShotProjectile::GetProjectileDefaultDamage() {
  // Counted for each ball: a base damage of 40 gives 30 at the default multiplier of 1.
  return BaseProjectile::GetProjectileDefaultDamage() * 0.75f * damageMultiplier;
}

void ChainShotProjectile::ProjectileCatapultReaction(WeaponPart&) {
  if (!isDestroyed && isLaunched && object.IsActive()) StartRoutine(Pulse(pointEffector, 0.2f));
}

void ChainShotProjectile::CheckChainBreack() {
  auto isLoose = [](const Ref<ChainPartProjectile>& link) { return !link->Get<HingeJoint>(); };
  // With no links none_of is true, so a ball with an empty list leaves before the child pointer is
  // used.
  if (isChainBreack || std::ranges::none_of(chainParts, isLoose)) return;
  for (const Ref<ChainPartProjectile>& link : chainParts) link->SetParent();
  chainShotProjectile->Get<DistanceJoint>()->SetEnabled(false);
  // Keeps the break and its sound from repeating each frame; the waits after a spawn or a shot
  // lower it again.
  isChainBreack = true;
  SoundsManager::PlaySound("ChainshotProjectile");
}

void ChainShotProjectile::OnContactEnter(const Contact& contact) {
  if (isDestroyed) return;
  if (IsHardLanding(contact, Tags::Platform)) SoundsManager::PlaySound("StoneSplash", {.volume = 0.5f});
  PassThroughPartner(contact);
}

// Works from both ends, since one ball knows its child and the other its parent. Testing ball
// first keeps a null pointer on either side from matching.
bool ChainShotProjectile::IsPartner(const SceneObject& other) const {
  Ref<ChainShotProjectile> ball = other.Get<ChainShotProjectile>();
  return ball && (ball == parentProjectile || ball == chainShotProjectile);
}

void ChainShotProjectile::PassThroughPartner(const Contact& contact) {
  if (contact.object && IsPartner(*contact.object))
    physicCollider->Ignore(*contact.object->Get<BaseProjectile>()->physicCollider);
}

void ChainShotProjectile::OnTriggerEnter(Collider& other) {
  if (isDestroyed) return;
  SceneObject& met = other.object;
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(Tags::CharacterPart)) return CatchOnKamikaze(met);
  ChipIfWreckage(met);
}

void ChainShotProjectile::CatchOnKamikaze(const SceneObject& limb) {
  Ref<Character::CharacterPart> hit = limb.Get<Character::CharacterPart>();
  if (chainParts.empty() || !hit || !hit->CharacterController()) return;
  if (!dynamic_cast<EnemyKamikaze*>(hit->CharacterController()->ParentWeapon().Get())) return;
  // Only the hinge is removed here; CheckChainBreack then finds the loose link and frees the rest
  // of the chain.
  if (Ref<HingeJoint> hinge = chainParts.front()->Get<HingeJoint>()) Destroy(Ref<Component>(hinge));
}

void ChainShotProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  // The two balls may touch each other without breaking.
  if (!projectile.Get<BaseProjectile>() || IsPartner(projectile)) return;
  if (ProjectileDestructible::BreaksOn(object, projectile)) DestroyProjectile();
}

void ChainShotProjectile::DestroyProjectile() {
  if (std::exchange(isDestroyed, true)) return;
  SoundsManager::PlaySound("StoneBroke");
  ReturnToPool();
}

void ChainShotProjectile::ReflectProjectile(Shield::ShieldBase& shield) {
  BaseProjectile::ReflectProjectile(shield);
  for (const Ref<ChainPartProjectile>& link : chainParts) {
    if (link->rigidbody->Kind() == BodyKind::Static) continue;
    velocityDirectionX = -1;
    Vector2 back = -link->rigidbody->Velocity();
    // Turns the link round and keeps its sideways speed between 40 and 90: 20 to the right becomes
    // 40 to the left, and 120 becomes 90.
    back.x = Sign(back.x) * std::clamp(std::fabs(back.x), 40.0f, 90.0f);
    if (IsAddRandomVelocityReflect)
      back += Vector2{back.x * Random::Shared().Range(0.0f, 1.0f), back.y * Random::Shared().Range(-1.0f, 1.0f)} / 20;
    link->rigidbody->SetVelocity(back);
  }
}

void ChainShotProjectile::RepelInternal(RepelSettings& settings) {
  if (chainShotProjectile) chainShotProjectile->object.SetLayer(Layers::Number("EnemyProjectileLayer"));
  settings.velocityScaler = Vector2{};
  settings.additionalVelocity = Vector2{-repelForce, 0};
  BaseProjectile::RepelInternal(settings);
  // Copied after the base call, so that the child gets the velocity this body has then.
  if (chainShotProjectile) chainShotProjectile->body->SetVelocity(body->Velocity());
  ChainPartRepel();
}

void ChainShotProjectile::ChainPartRepel() {
  // A third of the balls' push: about 33 to the left at the default force of 100.
  for (const Ref<ChainPartProjectile>& link : chainParts) link->rigidbody->SetVelocity({-repelForce / 3, 0});
}

// Each ball returns by itself; the child's place is below its parent.
void ChainShotProjectile::ReturnToPool() {
  if (IsInPool() && !isMarkedForDestruction) return;
  // The mark is passed on before the base call, so that the child's own return sees it as well.
  if (chainShotProjectile && isMarkedForDestruction) chainShotProjectile->isMarkedForDestruction = true;
  BaseProjectile::ReturnToPool();
  if (parentProjectile) transform.SetPosition(parentProjectile->transform.Position());
  if (chainShotProjectile) {
    Global::PlayerShotsStatisticUpdater::SheduleUnregisteringProjectile(chainShotProjectile);
    chainShotProjectile->FireReturnedEvent();
  }
  ResetChainPart();
}

// The child is detached from the parent when it is shot, so it and the links are destroyed here by
// name. Links may already be gone, hence the test.
void ChainShotProjectile::OnDestroyed() {
  if (chainShotProjectile) Destroy(Ref<SceneObject>(chainShotProjectile->object));
  for (const Ref<ChainPartProjectile>& link : chainParts)
    if (link) Destroy(Ref<SceneObject>(link->object));
  BaseProjectile::OnDestroyed();
}

}  // namespace Logic::Projectile
