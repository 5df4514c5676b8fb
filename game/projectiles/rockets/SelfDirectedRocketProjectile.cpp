/*
 * Carries one pooled rocket through a homing flight. Shoot starts a delayed routine, which lays a
 * route and gives it to the path follower, and the follower then steers the body. When the path is
 * completed or a shield is met, isRotationToVelocity goes up, and the physics step turns the
 * rocket along its own velocity instead. The delay, the tween's time scale and that flag belong to
 * a single flight, so the spawn must reset them before the next Shoot.
 */
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"

#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/paths/FollowTweenPathByPhysics.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void SelfDirectedRocketProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  using Follower = Logic::Additional::FollowTweenPathByPhysics;
  RocketProjectile::InitProjectileInPool(projectileControll);
  physicsMove = Get<Follower>();
  if (!physicsMove) physicsMove = object.Add<Follower>();
  physicsMove->SetBaseController(this);
  // The configured delay is kept because a launcher may overwrite the field: with 1 here and 0.2
  // set for one flight, the next spawn brings back 1.
  defaultDelayToFlyInPlayer = delayToFlyInPlayer;
  reactTrigger->SetEnabled(false);
  // Null entries go first, since the loop dereferences each one and pairs flames with emitControl
  // by index. Three entries with one null give two flames.
  std::erase(emitControl, nullptr);
  flames.resize(emitControl.size());
  for (size_t i = 0; i < flames.size(); i++) {
    flames[i].Bind(emitControl[i], transform);
    emitControl[i]->object.SetActive(true);
    emitControl[i]->InitializeParticle(Side());
  }
}

void SelfDirectedRocketProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                             float scaleFactor) {
  // A launcher has to change the delay after this call and before Shoot, which passes it on by
  // value. SetAsStupid also has to come after it, but counts until the route is laid.
  delayToFlyInPlayer = defaultDelayToFlyInPlayer;
  tweenTimeScale = 1;
  isStupid = false;
  RocketProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  // A flag left up from the last flight would make StartFlyInPlayer give up after its delay, and
  // the rocket would never home.
  isRotationToVelocity = false;
  if (trailParticle) trailParticle->object.SetActive(false);
  reactTrigger->SetEnabled(false);
  for (OwnTrail& flame : flames) flame.Recall();
}

void SelfDirectedRocketProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  RocketProjectile::Shoot(shootVelocity, isSpent);
  if (object.IsActive()) {
    // An older routine is stopped first, or two of them could each start a path for the same body.
    pendingFlight.Stop();
    pendingFlight = StartRoutine(StartFlyInPlayer(delayToFlyInPlayer));
  }
  reactTrigger->SetEnabled(true);
}

Routine SelfDirectedRocketProjectile::StartFlyInPlayer(float delay) {
  co_await Seconds(delay);
  // Things may have changed during the wait. A rocket that is frozen, has gone off, or has met a
  // shield by now gets no path.
  if (IsFrozen() || isRotationToVelocity || isDetonated) co_return;
  // The first point of a fixed route gives way to where the rocket is now, so that it doesn't jump
  // back: (0,0), (5,8), (20,3) flown from (2,1) becomes (2,1), (5,8), (20,3).
  if (!movingPath.empty()) movingPath.front() = transform.Position();
  std::vector<Vector3> route = movingPath.empty() ? GetRoutePoints() : movingPath;
  if (route.empty()) co_return;
  // Slow motion may have begun during the delay, before there was a tween to speed up, so the
  // stored scale is handed over here.
  movingTween = physicsMove->SetPath(route)
                    .SetSpeed(flyInPlayerSpeed)
                    .SetFollowRotation(followRotation)
                    .StartMoving(body, tweenTimeScale);
  // One on a route that it was given stays on the side of who sent it: at the tower's enemies, say.
  if (movingPath.empty()) ChangeLaunchedSide(SideOnLaunch());
  if (trailParticle) trailParticle->object.SetActive(true);
  SoundsManager::PlayLoop(rocketFlyingSound, object.Id());
}

// Shuffles a copy of the tower's blocks and takes the first that suits, which makes the choice
// random. The conditions are only a preference: if no block meets them, the last of the shuffled
// ones is taken. Null comes back only when no block is active.
Ref<SceneObject> SelfDirectedRocketProjectile::PickTarget() const {
  InfoGameplayController& level = *InfoGameplayController::instance;
  std::vector<Ref<SceneObject>> blocks = level.towerParts;
  std::erase_if(blocks, [](Ref<SceneObject> block) { return !block || !block->IsActive(); });
  if (blocks.empty()) return nullptr;
  Shuffle(blocks);
  auto available = std::ranges::find_if(blocks, [&](Ref<SceneObject> block) {
    Vector2 place = block->transform.Position();
    return place.x >= level.HorizontalExtendLeft() && !(isStupid && Helper::IsPointInPlayerZone(place));
  });
  return available == blocks.end() ? blocks.back() : *available;
}

// Builds a curve of three points: the rocket, a raised middle and the target. An empty result
// means that there is no target, and the caller then starts no path.
std::vector<Vector3> SelfDirectedRocketProjectile::GetRoutePoints() const {
  Ref<SceneObject> target = PickTarget();
  if (!target) return {};
  Vector3 from = transform.Position(), to = target->transform.Position();
  float across = std::fabs(to.x - from.x);
  // This is the upper limit of the rise over the rocket's own height. At 50 across, a target below
  // 0 or a start above 0 gives min(10, 10) = 10, and otherwise it is min(50, 20) = 20.
  float highest = to.y < 0 || from.y > 0 ? std::min(across / 5, 10.0f) : std::min(across, 20.0f);
  // The middle is taken from the level's left edge, not from the target: an edge at -30 and a
  // rocket at 40 give 5, whichever block was picked.
  float middle = (InfoGameplayController::instance->HorizontalExtendLeft() + from.x) / 2;
  return {from, {middle, from.y + Random::Shared().Range(3.0f, highest), 0}, to};
}

void SelfDirectedRocketProjectile::OnPhysicsStep() {
  RocketProjectile::OnPhysicsStep();
  if (isRotationToVelocity) FaceAlongFlight(*body, followRotation);
}

void SelfDirectedRocketProjectile::OnTweenPathCompleted() {
  isRotationToVelocity = true;
  StopFlyingSound();
}

// Shields are tested before anything else because touching one ends the steering but sets off no
// blast here. Own weapon parts, wreckage and the debris layer are passed over, and a rocket that
// has gone off ignores further contacts.
void SelfDirectedRocketProjectile::OnContactEnter(const Contact& contact) {
  constexpr int debrisLayer = 14;
  if (isDetonated || !contact.object) return;
  SceneObject& met = *contact.object;
  if (met.HasTag(Tags::Shield)) return OnDetectShield();
  if (IsOwnWeaponPart(met) || HasAnyTag(met, {Tags::DestroyedObstaclePart, Tags::DestroyedCatapultPart})) return;
  if (met.Layer() != debrisLayer) DetonateBomb();
}

void SelfDirectedRocketProjectile::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Shield)) OnDetectShield();
}

void SelfDirectedRocketProjectile::OnDetectShield() {
  isRotationToVelocity = true;
  physicsMove->StopMoving();
}

// The velocity is taken from the body's angle before the half turn: at 90 degrees and speed 35 it
// is (0, 35). Turning first could send the rocket the opposite way. A static body gets no
// velocity. Only a castle reflector ends the path here.
void SelfDirectedRocketProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (dynamic_cast<Shield::EnergeticTowerShield*>(&shield)) DetonateBomb();
  if (body->Kind() != BodyKind::Static) body->SetVelocity(Vector2{flyInPlayerSpeed, 0}.Rotated(body->Angle()));
  transform.SetLocalAngle(transform.LocalAngle() - 180);
  RocketProjectile::ProjectileShieldReaction(shield);
  if (!IsCastleReflector(shield.shieldType)) return;
  physicsMove->StopMoving();
  isRotationToVelocity = true;
}

// The push goes along world x whatever the rocket's angle, and the path is dropped so that it
// can't lead the rocket back to its target.
void SelfDirectedRocketProjectile::RepelInternal(RepelSettings& settings) {
  RocketProjectile::RepelInternal(settings);
  body->SetVelocity({20, 0});
  StopMoving();
}

void SelfDirectedRocketProjectile::SelectForTeleport(SceneObject& initiator) {
  RocketProjectile::SelectForTeleport(initiator);
  StopMoving();
}

// Ends both stages of a flight, the waiting routine and the running path. Without the first stop,
// a rocket repelled or teleported during its delay would still set off for the tower.
void SelfDirectedRocketProjectile::StopMoving() {
  pendingFlight.Stop();
  movingTween.Kill();
  physicsMove->StopMoving();
}

// The waiting routine is left alone, since it asks IsFrozen itself when its delay is over.
void SelfDirectedRocketProjectile::SetFrozen(float frozenTime) {
  RocketProjectile::SetFrozen(frozenTime);
  if (physicsMove->IsMoving()) physicsMove->StopMoving();
  DisconnectEffects();
  StopFlyingSound();
}

void SelfDirectedRocketProjectile::DetonateBomb() {
  // Contacts before the launch must not set it off.
  if (!isLaunched) return;
  RocketProjectile::DetonateBomb();
  movingTween.Kill();
  StopFlyingSound();
}

void SelfDirectedRocketProjectile::ReturnToPool() {
  DisconnectEffects();
  RocketProjectile::ReturnToPool();
  StopMoving();
  reactTrigger->SetEnabled(false);
  StopFlyingSound();
}

void SelfDirectedRocketProjectile::StartIgnoreSlowMotion() {
  RocketProjectile::StartIgnoreSlowMotion();
  // The tween runs against the slowed clock: at a time scale of 0.25 it gets 4, and 4 * 0.25 is
  // full speed again. At 0 the old scale stays, as there is nothing to divide by.
  if (Time::scale > 0) SetTweenTimeScale(1 / Time::scale);
}

void SelfDirectedRocketProjectile::StopIgnoreSlowMotion() {
  RocketProjectile::StopIgnoreSlowMotion();
  SetTweenTimeScale(1);
}

void SelfDirectedRocketProjectile::SetTweenTimeScale(float scale) {
  if (Side() != GameSide::Player1) return;
  tweenTimeScale = scale;
  movingTween.TimeScale(scale);
}

// The handlers are named as BaseProjectile's methods, and the removal has to use that same type to
// match them. Afterwards slow motion no longer reaches this rocket through these events.
void SelfDirectedRocketProjectile::RemoveEvents() {
  EventManager::slowMotionStarted.Remove<BaseProjectile>(this, &BaseProjectile::StartIgnoreSlowMotion);
  EventManager::slowMotionEnded.Remove<BaseProjectile>(this, &BaseProjectile::StopIgnoreSlowMotion);
}

void SelfDirectedRocketProjectile::DisconnectEffects() {
  for (OwnTrail& flame : flames) flame.LeaveBehind();
}

void SelfDirectedRocketProjectile::StopFlyingSound() { SoundsManager::StopSound(rocketFlyingSound, object.Id()); }

void SelfDirectedRocketProjectile::OnDestroyed() {
  RocketProjectile::OnDestroyed();
  for (OwnTrail& flame : flames) flame.OnProjectileDestroyed();
  // A rocket destroyed before its init has no follower yet, and the sound manager may already be
  // gone when a scene is torn down.
  if (physicsMove) physicsMove->DestroyObject();
  if (SoundsManager::instance) StopFlyingSound();
}

}  // namespace Logic::Projectile
