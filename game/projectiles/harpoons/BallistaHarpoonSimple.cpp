/*
 * Flies a bolt and settles what happens at each touch. OnTriggerEnter judges the touched object
 * first by tag, then by material, while OnTriggerStay deals with weapon parts until the bolt is
 * stuck. Whatever takes hold of it goes through the virtual ProjectileStuck, and hard material
 * goes to GlanceOff. These paths share followTrajectory, IsStuck and the tip's collider, which
 * Shoot resets for each flight and which decide whether later touches still count.
 */
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"

#include "game/combat/damage/IDamagedEntity.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/markers/StuckSource.h"
#include "game/combat/part/FlyingPart.h"
#include "game/combat/part/RouterMixWeaponPart.h"
#include "game/combat/repel/IProjectileRepeller.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/projectiles/arrows/ArrowFlight.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/renderers/TrailRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

// Handed to relatedDisabler both after a glance and after sticking, so the two kinds of rest are
// treated alike.
constexpr float secondsAtRest = 5;

void BallistaHarpoonSimple::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffect = FindPush(*this);
  CanStuck = true;
}

void BallistaHarpoonSimple::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // An earlier flight may have ended with the sprites on "Default", so a reused bolt is put back
  // on its launch layer.
  DrawIn("CatapultPart");
  ShowTrail(false);
  if (!pointEffect) return;
  // The object is made active but the effector stays off, because PushThrough later switches only
  // the effector.
  pointEffect->SetEnabled(false);
  pointEffect->object.SetActive(true);
}

void BallistaHarpoonSimple::Shoot(Vector2 shootVelocity, bool isSpent) {
  // GlanceOff may have ended the steering and disabled the tip in an earlier flight. Without these
  // two lines a reused bolt would fly unsteered and blind.
  followTrajectory = true;
  triggerCollider->SetEnabled(true);
  BaseProjectile::Shoot(shootVelocity, isSpent);
  IsStuck = false;
  ShowTrail(true);
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

void BallistaHarpoonSimple::ShowTrail(bool shown) {
  if (projectileTrail) projectileTrail->SetEnabled(shown);
}

void BallistaHarpoonSimple::OnFrame() {
  ArrowFlight::PointAlongFlight(*this);
  if (!followTrajectory) ShowTrail(false);  // it whirls: its tail would draw a ring
}

void BallistaHarpoonSimple::OnTriggerEnter(Collider& other) {
  if (!ArrowFlight::IsFlying(*this)) return;
  ReactByTag(other.object);
  // Runs even if the tag reaction has just stuck the bolt. The IsStuck test in MeetMaterial then
  // keeps it from being stuck a second time.
  MeetMaterial(other);
}

void BallistaHarpoonSimple::OnTriggerStay(Collider& other) {
  // CatapultPart has no branch in ReactByTag, since such parts are handled here. The question is
  // asked again on each call until the bolt is stuck.
  if (IsStuck || !other.object.HasTag(Tags::CatapultPart)) return;
  if (Ref<WeaponPart> part = other.Get<WeaponPart>()) ProjectileCatapultReaction(*part);
}

// The first matching tag returns, so an object with several tags gets one reaction and the order
// of the tests matters. ChipIfWreckage sees only what no test above it has claimed.
void BallistaHarpoonSimple::ReactByTag(SceneObject& met) {
  if (met.HasTag(Tags::BonusBird)) return ProjectileBird(met);
  if (met.HasTag(Tags::TowerPart)) return ProjectileTowerReaction(met);
  if (met.HasTag(Tags::Projectile)) return ProjectileProjectileReaction(met);
  if (met.HasTag(Tags::Platform)) return ProjectilePlatformReaction(met);
  if (met.HasTag(Tags::Ground)) return ProjectileGroundReaction(met);
  if (ArrowFlight::IsWoodenPet(met)) return ProjectileStuck(met);
  ChipIfWreckage(met);
}

void BallistaHarpoonSimple::MeetMaterial(Collider& other) {
  Ref<Body> holder = other.GetBody();
  Ref<IHasMaterial> thing = holder ? holder->Get<IHasMaterial>() : nullptr;
  // A trigger counts as something to hit only if it or its body has an IStuckSource. The last test
  // may use holder, because thing is null whenever holder is.
  if (!thing || (other.IsTrigger() && !other.Get<IStuckSource>() && !holder->Get<IStuckSource>())) return;
  if (thing->Material() == WeaponPartMaterial::Metal || thing->Material() == WeaponPartMaterial::Stone)
    return GlanceOff();
  if (IsStuck || !other.IsActive()) return;  // what breaks at this very touch gives it no hold
  ProjectileStuck(holder->object);
  ArrowFlight::FallWith(*this, *thing);
}

void BallistaHarpoonSimple::ProjectileCatapultReaction(WeaponPart& part) {
  // Metal is tested before the launch and the side, so it turns the bolt away even when the part
  // belongs to the bolt's own side.
  if (part.partMaterial == WeaponPartMaterial::Metal) return GlanceOff();
  if (!isLaunched) return;
  auto* router = dynamic_cast<RouterMixWeaponPart*>(&part);
  // A router counts as flying only while it says so itself. The side is not asked in this branch,
  // so a flying part of the bolt's own side is pushed aside as well.
  if (dynamic_cast<FlyingPart*>(&part) || (router && router->IsFlyingPart()) || part.Get<IProjectileRepeller>())
    PushThrough();
  else if (part.GetWeaponSide() != Side())
    ProjectileStuck(part.object);
}

// What flies gives it no hold: it shoves that aside, and tumbles on.
void BallistaHarpoonSimple::PushThrough() {
  // The exchange sets the flag and returns its old value. A second part met within the 0.25
  // seconds therefore starts no second timer, which would cut the push short or repeat it.
  if (std::exchange(effectorCalled, true)) return;
  followTrajectory = false;
  if (pointEffect) pointEffect->SetEnabled(true);
  BaseProjectile::GetProjectileDefaultDamage();  // takes its speed anew
  CallAfter(0.25f, Clock::Real, this, [this] {
    if (pointEffect) pointEffect->SetEnabled(false);
    effectorCalled = false;
    BaseProjectile::GetProjectileDefaultDamage();
  });
}

void BallistaHarpoonSimple::GlanceOff() {
  followTrajectory = false;
  // A slow bolt loses its tip, while a faster one keeps it and may still catch in what it meets
  // next. A velocity of (3, 4) has length 5 and keeps the tip; (3, 3), about 4.2, loses it.
  if (body->Velocity().Length() < 5) triggerCollider->SetEnabled(false);
  relatedDisabler->EnableClearing(secondsAtRest);
}

void BallistaHarpoonSimple::ProjectileStuck(SceneObject& target) {
  ArrowFlight::Stick(*this, triggerCollider, target, 0.01f);
  ShowTrail(false);
  // An enemy takes it along as he tips or falls, or drops it feathers first. What then points into the road lies behind
  // it. So does one that drops onto the deck out of its broken ballista, which is nobody's.
  bool isInEnemy = target.HasTag(Tags::CharacterPart) || target.HasTag(Tags::CatapultPart);
  bool isDropped = Side() == GameSide::None;
  // The whole "or" is the condition of the choice. A Player1 bolt in a catapult part goes to
  // "Default", the same bolt in the ground to "CatapultPart", and a bolt of side None to "Default"
  // whatever it struck.
  DrawIn(isDropped || (Side() == GameSide::Player1 && isInEnemy) ? "Default" : "CatapultPart");
  relatedDisabler->EnableClearing(secondsAtRest);
  Stuck();
}

void BallistaHarpoonSimple::DrawIn(const std::string& layer) {
  for (const Ref<SpriteRenderer>& picture : GetAllBelow<SpriteRenderer>()) {
    picture->sortingLayer = layer;
    picture->order = GameConsts::defaultProjectileSortingOrder;
  }
}

void BallistaHarpoonSimple::ProjectileUnstuck() {
  ComeLoose(*this);
  // The qualified name matters: the override answers 0 without reaching the base while IsStuck is
  // set.
  BaseProjectile::GetProjectileDefaultDamage();  // takes its speed anew
  physicCollider->SetEnabled(true);
  triggerCollider->SetEnabled(true);
  FrozenLook::RemoveFrom(*harpoonSprite);
  relatedDisabler->EnableClearing(-1);
  Unstuck();
}

void BallistaHarpoonSimple::ProjectileBird(SceneObject& bird) {
  // Anything else tagged BonusBird gets no reaction here, though MeetMaterial still looks at it
  // afterwards.
  if (ArrowFlight::IsWholeAirShip(bird)) ProjectileStuck(bird);
}

void BallistaHarpoonSimple::ProjectileProjectileReaction(SceneObject& projectile) {
  Ref<BaseProjectile> shot = projectile.Get<BaseProjectile>();
  if (shot && shot->Side() != Side()) followTrajectory = false;
}

void BallistaHarpoonSimple::ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) {
  ProjectileStuck(obstacle.object);
}

void BallistaHarpoonSimple::ProjectileSplashDamageReact(BaseProjectile& projectile) {
  if (projectile.Side() != Side()) ReturnToPool();
}

void BallistaHarpoonSimple::RepelInternal(RepelSettings& settings) {
  // Half a turn, made before the base handles the repel, so that the point faces back the way it
  // came: 30 degrees becomes -150.
  transform.SetLocalAngle(transform.LocalAngle() - 180);
  BaseProjectile::RepelInternal(settings);
}

void BallistaHarpoonSimple::SetFrozen(float frozenTime) {
  BaseProjectile::SetFrozen(frozenTime);
  // ReturnToPool takes the frozen look off, so a bolt already in the pool must not be given it
  // again.
  if (!IsInPool()) FrozenLook::AddTo(*harpoonSprite);
}

float BallistaHarpoonSimple::GetProjectileDefaultDamage() {
  return IsStuck ? 0 : BaseProjectile::GetProjectileDefaultDamage();
}

void BallistaHarpoonSimple::ReturnToPool() {
  FrozenLook::RemoveFrom(*harpoonSprite);
  // The level may already be gone, and then there is no list to clean. Otherwise the bolt leaves
  // both lists before it is pooled; std::erase removes all equal entries and does nothing if there
  // are none.
  if (Ref<InfoGameplayController> level = InfoGameplayController::instance) {
    std::erase(level->playerProjectiles, Ref<BaseProjectile>(this));
    std::erase(level->playerProjectileId, transform.Id());
  }
  BaseProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
