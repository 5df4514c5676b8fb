/*
 * Carries a projectile through its repeated lives: set-up, parking on a launcher, flight and
 * return to the pool. InitProjectileInPool has to come first, since it finds the body and notes
 * the defaults that later steps restore. SpawnProjectileAtCatapult clears the last flight and
 * holds the body kinematic; Shoot, DropBomb or ProjectileFallAfterDestor makes it dynamic and sets
 * isLaunched, on which velocity sampling and slow-motion handling depend. ReturnToPool takes it
 * off the lists, undoes temporary changes and tells the listeners. The launched side decides about
 * layer, statistics and slow motion on the way.
 */
#include "game/combat/projectile/BaseProjectile.h"

#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/combat/projectile/addons/IslandsPassed.h"
#include "game/combat/projectile/addons/ProjectileTargetSetter.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "runtime/Log.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/PassedBy.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

using Global::PlayerShotsStatisticUpdater;

namespace {
// Compares squares, which spares the root: the limit is an impulse of length 0.00001. Anything
// shorter counts as letting go, not as a throw.
bool IsThrow(Vector2 impulse) { return impulse.SquaredLength() >= 1e-10f; }

const char* ProjectileLayerOf(GameSide side) {
  // Player2 shares the layer of the AI in every scene. None falls through to a player's layer.
  if (side == GameSide::AI || side == GameSide::Player2) return "EnemyProjectileLayer";
  return IsActiveScene(SceneIndex::MultiplayerScene) ? "PlayerUnitProjectileLayer" : "PlayerProjectileLayer";
}
}  // namespace

void BaseProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  // A second run would subscribe to the slow-motion events again and take changed values for the
  // defaults.
  if (isInitializedInPool) return;
  RuntimeDamageMultiplier = 1;
  InitializeContactsDetector(Get<ProjectileContactsDetector>());
  currentControl = projectileControll;
  body = Get<Body>();
  spriteRenderer = Get<SpriteRenderer>();
  // The first collider that is no trigger is the solid one; triggers stay as they are when it is
  // switched.
  for (const Ref<Collider>& collider : GetAll<Collider>())
    if (!physicCollider && !collider->IsTrigger()) physicCollider = collider;
  relatedDisabler = View::ObjectDisabler::Of(object);
  ChangeLaunchedSide(GameSide::None);
  initialParent = transform.Parent();
  object.SetActive(false);
  defaultGravityScale = body->GravityScale();
  EventManager::slowMotionStarted.Add(this, &BaseProjectile::StartIgnoreSlowMotion);
  EventManager::slowMotionEnded.Add(this, &BaseProjectile::StopIgnoreSlowMotion);
  isInitializedInPool = true;
  frozenDependency = Get<PartFrozenDependency>();
  cachedCollisionDetectionMode = body->Continuous();
  initialFollowTrajectory = followTrajectory;
}

void BaseProjectile::InitializeContactsDetector(Ref<ProjectileContactsDetector> contactsDetector) {
  ContactsDetector = contactsDetector;
  if (ContactsDetector) ContactsDetector->Initialize(*this);
}

void BaseProjectile::InitProjectileForShop() {
  body = Get<Body>();
  ChangeLaunchedSide(GameSide::Player1);
  object.SetActive(false);
}

void BaseProjectile::ChangeLaunchedSide(GameSide side) {
  // Runs before the side is set, because it needs the old one: when the AI takes over a player's
  // projectile, the launcher's damage doubling is taken back.
  if (IsPlayerSide(launchedSide) && side == GameSide::AI && ContactsDetector)
    for (const std::shared_ptr<IInitializator>& step : ProjectileInitializators)
      if (auto* own = dynamic_cast<Boosters::Implementations::Model::LauncherDamageDoubler*>(step.get()))
        own->TakeBack(object);
  SetGameSide(side);
  if (spriteRenderer && side != GameSide::Player2) spriteRenderer->order = GameConsts::defaultProjectileSortingOrder;
  object.SetLayer(Layers::Number(ProjectileLayerOf(side)));
  IslandsPassed::Close(object);
}

void BaseProjectile::SpawnProjectileForShop(Ref<Transform> spawnPosition, float scaleFactor) {
  isAdditionalProjectile = isLaunched = false;
  body->SetKind(BodyKind::Kinematic);
  PlaceOn(*spawnPosition, {scaleFactor, scaleFactor, 0});
  object.SetActive(true);
}

void BaseProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  isInPool = false;
  // Raised here and again in Shoot, so whoever noted the number can tell one use of the same
  // object from the next.
  useId++;
  ReturnToPoolWhenAutOfScreen = true;
  RuntimeDamageMultiplier = 1;
  tags.Reset();
  CustomTags.clear();
  ProjectileInitializators.clear();
  object.SetTag(Tags::Projectile);
  IsStuck = IsInMagneticField = isHitWithProjectile = isLaunchedFromPlayer = isIgnoringSlowMotion = false;
  isReflected = isLaunched = false;
  reflectedFrom = GameSide::None;
  IsCanDetonate = true;
  velocityDirectionX = 1;
  followTrajectory = initialFollowTrajectory;
  body->SetGravityScale(defaultGravityScale);
  ResetDetector();
  // Without a spawn position the state is reset, but the projectile keeps its place and side.
  if (spawnPosition) Park(side, *spawnPosition, scaleFactor);
  cahcedLaunchSide = launchedSide;
  PlayerShotsStatisticUpdater::ForceUnregisterProjectile(*this);  // of the last flight
}

void BaseProjectile::ResetDetector() {
  if (!ContactsDetector) return;
  ContactsDetector->ResetData();
  ContactsDetector->damagesData->ResetVariables();
}

void BaseProjectile::Park(GameSide side, Transform& spawnPosition, float scaleFactor) {
  IsCanOutOfScreen = isCanOutOfScreen;
  body->SetSimulated(true);
  body->SetKind(BodyKind::Kinematic);
  body->SetDrag(0);
  if (Ref<PassedBy> passed = Get<PassedBy>()) passed->layers = {};
  relatedDisabler->DisableClearing();
  ChangeLaunchedSide(side);

  DestroyedWeponsIDs.clear();
  hitWeaponIDs.clear();
  // A hit that sends it back to its pool is noted only afterwards.
  CharacterPartHitsID.clear();
  lastHittedWeaponPartId.clear();
  step = 0;

  // Placed while it may still be asleep, so that its components wake at the launcher and not where
  // it lay before.
  PlaceOn(spawnPosition, Vector3{1, 1, 1} * scaleFactor);
  if (IsPlayerSide(side)) InfoGameplayController::instance->projectile = object;
  object.SetActive(true);
  ResetDetector();  // again, for what its components did on waking
}

// Its size is that in the world, whatever the launcher's.
void BaseProjectile::PlaceOn(Transform& spawnPosition, Vector3 scale) {
  // Stays off until the launch, or the projectile would push against its launcher.
  if (physicCollider) physicCollider->SetEnabled(false);
  // Without a parent the local scale is the one in the world, so the scale is set between the two
  // changes of parent.
  transform.SetParent(nullptr);
  transform.SetLocalScale(scale);
  if (&spawnPosition != &transform) transform.SetParent(spawnPosition);  // a skill parks it where it is
  transform.SetRotation(spawnPosition.Rotation());
  transform.SetPosition(spawnPosition.Position());
  // The mass grows in line with the scale: a default of 2 at a scale of 1.5 gives 3.
  body->SetMass(static_cast<float>(defaultMass) * scale.x);
}

// The position is fixed at the call; with a delay, the setter still gets this one and not where
// the target has moved since.
void BaseProjectile::SetTarget(Vector2 position) {
  Ref<ProjectileTargetSetter> setter = Get<ProjectileTargetSetter>();
  if (!setter) return;
  if (setter->DelayAfterShootToSetTarget <= 0) return setter->SetManualTarget(position);
  InvokeDelayed(this, setter->DelayAfterShootToSetTarget, [setter, position] { setter->SetManualTarget(position); });
}

// Runs the initializators, launches, counts the shot and then reports it. The initializators are
// walked by index and each pointer is copied, because an addition may move the vector's storage
// during the loop.
void BaseProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  // What was broken on its launcher lies in the pool: thrown from there, it would come out of the empty sky.
  if (isInPool) return object.SetActive(false);
  // A player's projectile that is let go without a throw gets the dummy token in place of a real
  // shot's.
  if (!IsThrow(shootVelocity) && IsPlayerSide(launchedSide))
    SetStatisticsShotToken(PlayerShotsStatisticUpdater::DummyShotToken());
  // One of them may add another.
  for (size_t i = 0; i < ProjectileInitializators.size(); i++)
    if (std::shared_ptr<IInitializator> initializator = ProjectileInitializators[i]) initializator->Init(object);
  useId++;
  if (launchedSide == GameSide::AI) {
    JoinFlyingProjectiles(InfoGameplayController::instance->enemysProjectiles);
    IslandsPassed::Open(object);
  }

  LeaveLauncher(shootVelocity);
  // The body starts from rest, so impulse over mass is its speed: 30 on a mass of 2 gives 15. It
  // is noted at once, so that a hit before the first sample has a speed to reckon with.
  PreviousFrameVelocity = shootVelocity / body->Mass();
  RecordStep(PreviousFrameVelocity);
  CountPlayerShot(isSpent);
  // The calls before may have switched the projectile off, and then it must not count as launched.
  if (!object.IsActive()) return;

  isLaunched = true;
  ActivatePhysicCollider();
  if (IsThrow(shootVelocity) && rotationAllowed)
    body->ApplyTorque(static_cast<float>(multiplierSpeedRotation * defaultMass));
  // Needs isLaunched, so it comes after that. A shot in the middle of a slow motion has missed the
  // starting event and catches up here.
  StartIgnoreSlowMotion();
  Guarded("BaseShot", [&] { BaseShot(this); });
  Guarded("BaseShotAny", [&] { BaseShotAny(this); });
}

void BaseProjectile::LeaveLauncher(Vector2 impulse) {
  transform.SetParent(nullptr);
  // Impulses act on a dynamic body only, so the kind changes first. The old velocity is cleared so
  // that the impulse alone sets the speed.
  body->SetKind(BodyKind::Dynamic);
  body->SetVelocity({});
  body->ApplyImpulse(impulse);
}

void BaseProjectile::JoinFlyingProjectiles(std::vector<Ref<BaseProjectile>>& flying) {
  Ref<BaseProjectile> self = this;
  if (!std::ranges::count(flying, self)) flying.push_back(self);
}

// Offline, only Player1's main projectiles count; in multiplayer those of either player do,
// additional ones included. The control hears of a shot only if it came from the player and needs
// a recharge, but the projectile joins the list in both cases.
void BaseProjectile::CountPlayerShot(bool isSpent) {
  bool isOwnShot = launchedSide == GameSide::Player1 && !isAdditionalProjectile && IsOfflineFight();
  bool isDuelShot = IsPlayerSide(launchedSide) && IsActiveScene(SceneIndex::MultiplayerScene);
  if (!isOwnShot && !isDuelShot) return;
  if (IsNeedRechargeShootCooldown && isLaunchedFromPlayer && currentControl)
    currentControl->ProjectileShooted(launchedSide, isSpent);
  JoinFlyingProjectiles(InfoGameplayController::instance->playerProjectiles);
}

// Unlike Shoot, this runs no initializators and fires no shot events. The collider follows after
// the given real seconds, and until then the bomb cannot push anything.
void BaseProjectile::DropBomb(Vector2 shootVelocity, float delayDetonationActive, float multiplierRotationForce) {
  if (physicCollider) physicCollider->SetEnabled(false);
  LeaveLauncher(shootVelocity);
  CountPlayerDrop(true);
  if (!object.IsActive()) return;
  isLaunched = true;
  SwitchOnColliderAfter(delayDetonationActive);
  if (IsThrow(shootVelocity) && rotationAllowed)
    body->ApplyTorque(static_cast<float>(defaultMass) * multiplierRotationForce);
}

// The first argument acts as an impulse: 10 on a mass of 2 gives a speed of 5. Following a
// trajectory is switched off, as it would fight the fall; the next spawn restores it.
void BaseProjectile::ProjectileFallAfterDestor(Vector2 velocity, float torqueForce, bool isSpent) {
  followTrajectory = false;
  LeaveLauncher(velocity);
  CountPlayerDrop(isSpent);
  if (!object.IsActive()) return;
  isLaunched = true;
  SwitchOnColliderAfter(1);  // until it has left the wreck it would only push that apart
  body->ApplyTorque(static_cast<float>(defaultMass) * torqueForce);
}

void BaseProjectile::CountPlayerDrop(bool isSpent) {
  if (IsPlayerSide(launchedSide) && !isAdditionalProjectile && isLaunchedFromPlayer && currentControl)
    currentControl->ProjectileShooted(launchedSide, isSpent);
}

// Counted in real time, so a slow motion does not stretch the wait. A new call replaces the one
// that is pending.
void BaseProjectile::SwitchOnColliderAfter(float realSeconds) {
  delayEnablePhysicsColliderTween.Kill();
  delayEnablePhysicsColliderTween = CallAfter(realSeconds, Clock::Real, this, [this] { ActivatePhysicCollider(); });
}

void BaseProjectile::ActivatePhysicCollider() {
  if (physicCollider) physicCollider->SetEnabled(true);
}

void BaseProjectile::OnPhysicsStep() {
  if (!body) return;  // no pool has set it up
  // Recorded before the correction below and before a possible return to the pool, so the record
  // holds the state at the start of this step.
  RecordStep(body->Velocity());
  if (isLaunched) {
    // The body's own gravity scale has only grown by the same factor as its speed, which is too
    // little to keep the path. At a time scale of 0.5 both are doubled; this adds the doubled pull
    // once more, and the fourfold pull fits a doubled speed.
    if (isIgnoringSlowMotion && body->Kind() == BodyKind::Dynamic)
      body->SetVelocity(body->Velocity() + Physics::gravity * Time::step * body->GravityScale());
    SampleVelocity();
  }
  if (ReturnToPoolWhenAutOfScreen) CheckOutOfScreen();
}

void BaseProjectile::RecordStep(Vector2 velocity) {
  previousFixedUpdateVelocity = velocity;
  previousFixedUpdatePosition = body->Position();
  previousFixedUpdateRotation = body->Angle();
  previousFixedUpdateLaunchSide = launchedSide;
}

// Takes a sample on the third call: step goes from 0 to 1 to 2, and then the velocity is read and
// step returns to 0. Two samples in a row below the rest speed mean that the projectile has come
// to a halt.
void BaseProjectile::SampleVelocity() {
  if (step < 2) {
    step++;
    return;
  }
  constexpr float rest = 3;
  bool wasAtRest = PreviousFrameVelocity.Length() < rest;
  PreviousFrameVelocity = body->Velocity();
  step = 0;
  if (!wasAtRest || PreviousFrameVelocity.Length() >= rest || launchedSide != GameSide::Player1) return;
  // One that lies on the ground, is stuck or is frozen may rest; any other has halted in mid-air
  // or on something else.
  if (!IsOnGround && !IsStuck && !isFrozen && body->Kind() == BodyKind::Dynamic) IslandsPassed::FallOut(object);
}

void BaseProjectile::CheckOutOfScreen() {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info) return;
  float x = transform.Position().x;
  if (IsActiveScene(SceneIndex::TankMode)) {
    Ref<Camera> camera = info->Camera();
    // Size times aspect is half the width of the view: a size of 5 at an aspect of 2 allows 10
    // units to either side. Height is not tested in either mode, so a high shot may come down
    // again.
    if (std::fabs(x - camera->transform.Position().x) > camera->size * Screen::Aspect()) ReturnToPool();
  } else if (!IsCanOutOfScreen && (x > info->HorizontalExtendRight() || x < info->HorizontalExtendLeft())) {
    ReturnToPool();
  }
}

// Called by the event and by Shoot, so each condition is tested here. The flag keeps the speed
// from being raised twice.
void BaseProjectile::StartIgnoreSlowMotion() {
  if (!isLaunched || launchedSide != GameSide::Player1 || isIgnoringSlowMotion) return;
  if (!InitController::instance || !InitController::instance->isSlowmotionActive) return;
  // In a pause there is no speed that could be kept.
  if (body->Kind() != BodyKind::Dynamic || Time::scale <= 0) return;
  isIgnoringSlowMotion = true;
  // Kept because the time scale may have changed by the end, and the undoing needs the same
  // factor.
  savedSlowMotionScale = Time::scale;
  // At a time scale of 0.25 the factor is 4.
  ScaleMotion(1 / savedSlowMotionScale);
}

void BaseProjectile::StopIgnoreSlowMotion() {
  if (!isIgnoringSlowMotion) return;
  isIgnoringSlowMotion = false;
  ScaleMotion(savedSlowMotionScale);
}

// Faster and as much lighter, so that it pushes no harder.
void BaseProjectile::ScaleMotion(float factor) {
  // Momentum stays the same: a mass of 2 at speed 10 becomes 0.5 at 40, which is 20 both times.
  // Mass and gravity scale change for any kind of body, so they can be undone even if it has
  // stopped being dynamic.
  body->SetMass(body->Mass() / factor);
  body->SetGravityScale(body->GravityScale() * factor);
  if (body->Kind() != BodyKind::Dynamic) return;
  body->SetVelocity(body->Velocity() * factor);
  body->SetSpin(body->Spin() * factor);
}

// More than a getter: it may give the body its speed back, and it renews the sample. Damage
// follows the speed before the hit. With 15 sampled and 8 left, 15 / 1.5 = 10 is more than 8, so
// the body flies on at 15; with 12 left it keeps 12. The damage is reckoned from 15 in both cases.
float BaseProjectile::GetProjectileDefaultDamage() {
  if (!body) return 0;
  float speed = PreviousFrameVelocity.Length();
  // A hit that cost it more than a third of its speed was not meant to stop it: it breaks what it hits and flies on.
  if (speed / 1.5f > body->Velocity().Length() && !IsStuck) {
    // Puts the next sample off by one step.
    step--;
    if (body->Kind() == BodyKind::Dynamic) body->SetVelocity(PreviousFrameVelocity);
  }
  PreviousFrameVelocity = body->Velocity();
  return speed * DamageMultiplierSpecial * RuntimeDamageMultiplier;
}

// A later hit on the same object overwrites the time, so the windows below start anew.
void BaseProjectile::HitInObject(int objectId) { lastHittedWeaponPartId[objectId] = Time::game; }

bool BaseProjectile::IsHittedInObject(int objectId) const { return HasHitWithin(1, objectId); }

bool BaseProjectile::HasJustHit(int objectId) const { return HasHitWithin(0.1f, objectId); }

// A hit at 5.0 counts for a window of 1 second until just before 6.0. An object that was not hit
// has no entry and gives false.
bool BaseProjectile::HasHitWithin(float seconds, int objectId) const {
  auto hit = lastHittedWeaponPartId.find(objectId);
  return hit != lastHittedWeaponPartId.end() && Time::game < hit->second + seconds;
}

// Each weapon is noted once per flight, however often it is struck; Park empties the list.
void BaseProjectile::HitInWeapon(int catapultID, bool isCharacter) {
  if (!IsPlayerSide(launchedSide) || std::ranges::count(hitWeaponIDs, catapultID)) return;
  if (isCharacter && !IsActiveScene(SceneIndex::MultiplayerScene))
    Global::StatisticController::Instance().amountCharacterHit++;
  hitWeaponIDs.push_back(catapultID);
}

void BaseProjectile::EnemyKilledByProjectile(int catapultID, bool /*good*/) {
  if (launchedSide != GameSide::Player1 || std::ranges::count(DestroyedWeponsIDs, catapultID)) return;
  if (isReflected)
    Global::AchievementManager::Instance().AchievementProgress(AchievementType::ReflectKill,
                                                               AchievementRegion::OneRound, 1);
  DestroyedWeponsIDs.push_back(catapultID);
  int count = static_cast<int>(DestroyedWeponsIDs.size());
  // Reported from the second weapon on, with the running total: three kills in one flight report 2
  // and then 3.
  if (count < 2 || !currentControl) return;
  currentControl->MultiKill(count);
  EventManager::TriggerEvent(GameEventType::ON_MULTIKILL_HAPPENED, {{"amount", count}});
}

// Keeps a single-use token drawn from the given one, and null clears it. Passing the very token
// that is held changes nothing and tells nobody.
void BaseProjectile::SetStatisticsShotToken(const std::shared_ptr<Global::IShotToken>& token) {
  if (statisticsShotToken == token) return;
  statisticsShotToken = token ? token->GetSingleUseToken() : nullptr;
  Guarded("StatisticsTokenChanged", [&] { StatisticsTokenChanged(this); });
  Guarded("StatisticsTokenChangedAny", [&] { StatisticsTokenChangedAny(this); });
}

// Null when the ray meets nothing.
Ref<SceneObject> BaseProjectile::GetRaycastHit(Vector2 hitPosition, Vector2 direction, float distance, int layerMask) {
  Ref<Collider> collider = GetRaycastHitCollider(hitPosition, direction, distance, layerMask);
  return collider ? &collider->object : nullptr;
}

Ref<Collider> BaseProjectile::GetRaycastHitCollider(Vector2 hitPosition, Vector2 direction, float distance,
                                                    int layerMask) {
  return Physics::Ray(hitPosition, direction, distance, {.layers = layerMask}).collider;
}

std::vector<Ref<Collider>> BaseProjectile::GetRaycastAllHitColliders(Vector2 hitPosition, Vector2 direction,
                                                                     float distance, int layerMask) {
  std::vector<Ref<Collider>> colliders;
  for (const RayHit& hit : Physics::RayAll(hitPosition, direction, distance, {.layers = layerMask}))
    colliders.push_back(hit.collider);
  return colliders;
}

void BaseProjectile::ReturnToPool(float delay) {
  InvokeDelayed(this, delay, [this] { ReturnToPool(); });
}

void BaseProjectile::ReturnToPool() {
  if (isMarkedForDestruction) return Destroy(Ref<SceneObject>(object));
  if (isInPool && !object.ActiveSelf()) return;  // two things that it met at once both send it back
  isInPool = true;
  ForgetFlight();
  // Takes the side away but keeps the last one in cahcedLaunchSide, so the listeners called
  // further down can still learn who shot.
  GoHome();
  SetIsFrozen(false);
  RestoreLook();
  // The mass and gravity scale must lose their slow-motion factor before the body is used again.
  StopIgnoreSlowMotion();
  lastHittedWeaponPartId.clear();
  unfreezing.Stop();
  CustomTags.clear();
  ProjectileInitializators.clear();

  EventManager::projectileReturnedToPool(this);
  PlayerShotsStatisticUpdater::SheduleUnregisteringProjectile(this);
  if (ObjectPools::IsFromPool(object)) ObjectPools::Return(object);
  FireReturnedEvent();
  body->SetContinuous(cachedCollisionDetectionMode);
}

void BaseProjectile::ForgetFlight() {
  CharacterPartHitsID.clear();
  // Without a controller there are no lists to leave, but the flags below still have to be
  // cleared.
  if (Ref<InfoGameplayController> info = InfoGameplayController::instance) {
    std::erase(info->enemysProjectiles, Ref<BaseProjectile>(this));
    std::erase(info->playerProjectiles, Ref<BaseProjectile>(this));
    std::erase(info->playerProjectileId, transform.Id());
  }
  isLaunchedFromPlayer = isLaunched = canIgnoreShields = isMortarProjectile = false;
  IsOnGround = IsIgnoreGroundDisabler = isAdditionalProjectile = false;
  IsCanOutOfScreen = isCanOutOfScreen;
}

void BaseProjectile::GoHome() {
  object.SetActive(false);
  if (relatedDisabler) relatedDisabler->DisableClearing();
  transform.SetParent(initialParent);
  if (currentControl) transform.SetPosition(currentControl->transform.Position());
  transform.SetLocalScale({1, 1, 1});
  // ChangeLaunchedSide is about to set None, so the side is saved first and written back to the
  // cached field after.
  GameSide lastSide = launchedSide;
  ChangeLaunchedSide(GameSide::None);
  cahcedLaunchSide = lastSide;
  body->SetDrag(0);
  body->SetLocks({});
}

void BaseProjectile::RestoreLook() {
  FrozenLook::RemoveFrom(object);
  for (const Ref<AdditionalProjectile>& mark : GetAll<AdditionalProjectile>()) {
    Destroy(Ref<Component>(mark));
    if (spriteRenderer) spriteRenderer->order = -30;
  }
}

void BaseProjectile::FireReturnedEvent() {
  Guarded("BaseReturned", [&] { BaseReturned(this); });
  Guarded("BaseReleacedAny", [&] { BaseReleacedAny(this); });
}

// A collider that was due to come on must not do so while the projectile is switched off.
void BaseProjectile::OnDisabled() { delayEnablePhysicsColliderTween.Kill(); }

void BaseProjectile::OnDestroyed() {
  // The events hold this object as their receiver, so it has to leave them before it is gone.
  EventManager::slowMotionStarted.Remove(this, &BaseProjectile::StartIgnoreSlowMotion);
  EventManager::slowMotionEnded.Remove(this, &BaseProjectile::StopIgnoreSlowMotion);
  PlayerShotsStatisticUpdater::ForceUnregisterProjectile(*this);
  Guarded("BaseDestroyed", [&] { BaseDestroyed(this); });
  Guarded("BaseDestroyedAny", [&] { BaseDestroyedAny(this); });
}

}  // namespace Logic::Projectile
