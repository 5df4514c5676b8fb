#include "game/combat/projectile/BaseProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/level/statistics/StatisticController.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

using Global::PlayerShotsStatisticUpdater;

void BaseProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> owner) {
  if (isInitializedInPool) return;
  isInitializedInPool = true;
  controller = owner;
  initialParent = transform.Parent();
  body = Get<Body>();
  spriteRenderer = Get<SpriteRenderer>();
  for (const Ref<Collider>& collider : GetAll<Collider>())
    if (!physicCollider && !collider->IsTrigger()) physicCollider = collider;
  relatedDisabler = View::ObjectDisabler::Of(object);
  defaultGravityScale = body->GravityScale();
  initialContinuous = body->Continuous();
  ContactsDetector = Get<ProjectileContactsDetector>();
  if (ContactsDetector) ContactsDetector->Initialize(*this);
  ChangeLaunchedSide(GameSide::None);
  object.SetActive(false);
}

void BaseProjectile::ChangeLaunchedSide(GameSide side) {
  launchedSide = cachedLaunchSide = side;
  if (spriteRenderer && side != GameSide::Player2) spriteRenderer->order = GameConsts::defaultProjectileSortingOrder;
  bool isEnemy = side == GameSide::AI || side == GameSide::Player2;
  object.SetLayer(Layers::Number(isEnemy ? "EnemyProjectileLayer" : "PlayerProjectileLayer"));
}

void BaseProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  PlayerShotsStatisticUpdater::ForceUnregisterProjectile(*this);  // of the last flight
  isInPool = false;
  useId++;
  ForgetFlight();
  // These may still be asked for when it is back in its pool.
  tags.Reset();
  hitWeapons.clear();
  destroyedWeapons.clear();

  object.SetTag(Tags::Projectile);
  relatedDisabler->DisableClearing();
  ChangeLaunchedSide(side);
  if (physicCollider) physicCollider->SetEnabled(false);
  body->SetSimulated(true);
  body->SetKind(BodyKind::Kinematic);
  body->SetDrag(0);
  body->SetMass(static_cast<float>(defaultMass) * scaleFactor);
  body->SetGravityScale(defaultGravityScale);

  transform.SetParent(nullptr);
  transform.SetLocalScale(Vector3{1, 1, 1} * scaleFactor);
  transform.SetParent(spawnPosition);
  transform.SetRotation(spawnPosition->Rotation());
  transform.SetPosition(spawnPosition->Position());
  if (IsPlayerSide(side)) InfoGameplayController::instance->projectile = object;
  object.SetActive(true);
  if (ContactsDetector) ContactsDetector->ResetData();
}

void BaseProjectile::ForgetFlight() {
  isLaunched = isLaunchedFromPlayer = isAdditionalProjectile = isHitWithProjectile = IsStuck = IsOnGround = false;
  IsCanOutOfScreen = isCanOutOfScreen;
  ReturnToPoolWhenAutOfScreen = true;
  DamageMultiplierSpecial = RuntimeDamageMultiplier = 1;
  step = 0;
  characterPartHitsID.clear();
  hitTimes.clear();
  CustomTags.clear();
  ProjectileInitializators.clear();
}

void BaseProjectile::LeaveLauncher(Vector2 impulse) {
  transform.SetParent(nullptr);
  body->SetKind(BodyKind::Dynamic);
  body->SetVelocity({});
  body->ApplyImpulse(impulse);
}

void BaseProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  bool isThrown = shootVelocity.SquaredLength() > 1e-10f;
  if (!isThrown && IsPlayerSide(launchedSide)) SetStatisticsShotToken(PlayerShotsStatisticUpdater::DummyShotToken());
  // One of them may add another.
  for (size_t i = 0; i < ProjectileInitializators.size(); i++) ProjectileInitializators[i]->Init(object);
  useId++;
  if (launchedSide == GameSide::AI) InfoGameplayController::instance->enemysProjectiles.push_back(this);

  LeaveLauncher(shootVelocity);
  PreviousFrameVelocity = previousVelocity = shootVelocity / body->Mass();
  previousPosition = body->Position();
  previousRotation = body->Angle();
  previousLaunchSide = launchedSide;
  CountPlayerShot(isSpent);
  if (!object.IsActive()) return;

  isLaunched = true;
  if (physicCollider) physicCollider->SetEnabled(true);
  if (isThrown && trail && IsPlayTrailEffect) trail->Play();
  if (isThrown && rotationAllowed) body->ApplyTorque(static_cast<float>(multiplierSpeedRotation * defaultMass));
  Guarded("BaseShot", [&] { BaseShot(this); });
  Guarded("BaseShotAny", [&] { BaseShotAny(this); });
}

void BaseProjectile::CountPlayerShot(bool isSpent) {
  if (launchedSide != GameSide::Player1 || isAdditionalProjectile || !IsOfflineFight()) return;
  if (IsNeedRechargeShootCooldown && isLaunchedFromPlayer && controller)
    controller->ProjectileShooted(launchedSide, isSpent);
  auto& flying = InfoGameplayController::instance->playerProjectiles;
  Ref<BaseProjectile> self = this;
  if (std::find(flying.begin(), flying.end(), self) == flying.end()) flying.push_back(self);
}

void BaseProjectile::ProjectileFallAfterDestor(Vector2 velocity, float torqueForce, bool isSpent) {
  followTrajectory = false;
  LeaveLauncher(velocity);
  if (IsPlayerSide(launchedSide) && !isAdditionalProjectile && isLaunchedFromPlayer && controller)
    controller->ProjectileShooted(launchedSide, isSpent);
  if (!object.IsActive()) return;
  isLaunched = true;
  // Until it has left the wreck it would only push that apart.
  colliderSwitch = StartRoutine(SwitchOnCollider(1));
  body->ApplyTorque(static_cast<float>(defaultMass) * torqueForce);
}

Routine BaseProjectile::SwitchOnCollider(float delay) {
  co_await RealSeconds(delay);
  if (physicCollider) physicCollider->SetEnabled(true);
}

void BaseProjectile::OnPhysicsStep() {
  previousVelocity = body->Velocity();
  previousPosition = body->Position();
  previousRotation = body->Angle();
  previousLaunchSide = launchedSide;
  if (isLaunched) SampleVelocity();
  if (ReturnToPoolWhenAutOfScreen) CheckOutOfScreen();
}

void BaseProjectile::SampleVelocity() {
  if (step < 2) {
    step++;
    return;
  }
  PreviousFrameVelocity = body->Velocity();
  step = 0;
}

void BaseProjectile::CheckOutOfScreen() {
  InfoGameplayController& info = *InfoGameplayController::instance;
  float x = transform.Position().x;
  if (!IsCanOutOfScreen && (x > info.HorizontalExtendRight() || x < info.HorizontalExtendLeft())) ReturnToPool();
}

float BaseProjectile::GetProjectileDefaultDamage() {
  if (!body) return 0;
  float speed = PreviousFrameVelocity.Length();
  // A hit that cost it more than a third of its speed was not meant to stop it: it breaks what it hits and flies on.
  if (speed / 1.5f > body->Velocity().Length() && !IsStuck) {
    step--;
    if (body->Kind() == BodyKind::Dynamic) body->SetVelocity(PreviousFrameVelocity);
  }
  PreviousFrameVelocity = body->Velocity();
  return speed * DamageMultiplierSpecial * RuntimeDamageMultiplier;
}

void BaseProjectile::HitInObject(int objectId) { hitTimes[objectId] = Time::game; }

bool BaseProjectile::IsHittedInObject(int objectId) const {
  auto hit = hitTimes.find(objectId);
  return hit != hitTimes.end() && Time::game < hit->second + 1;
}

void BaseProjectile::HitInWeapon(int weaponId, bool isCharacter) {
  if (!IsPlayerSide(launchedSide) || std::count(hitWeapons.begin(), hitWeapons.end(), weaponId)) return;
  if (isCharacter) Global::StatisticController::Instance().amountCharacterHit++;
  hitWeapons.push_back(weaponId);
}

void BaseProjectile::EnemyKilledByProjectile(int weaponId) {
  if (launchedSide != GameSide::Player1 || std::count(destroyedWeapons.begin(), destroyedWeapons.end(), weaponId))
    return;
  destroyedWeapons.push_back(weaponId);
  int count = static_cast<int>(destroyedWeapons.size());
  if (count < 2 || !controller) return;
  controller->MultiKill(count);
  EventManager::TriggerEvent(GameEventType::ON_MULTIKILL_HAPPENED, {{"amount", count}});
}

void BaseProjectile::CheckProjectileForDestruction(BaseProjectile& otherProjectile) {
  // Two that meet touch each other: an enemy's ball leaves the reckoning to what it has met.
  bool isEnemysBall = otherProjectile.projectileType == ProjectileType::Steel && otherProjectile.Side() == GameSide::AI;
  if (isEnemysBall || otherProjectile.Side() == Side() || !controller || !controller->levelLogic) return;
  for (const BaseProjectile* one : {this, &otherProjectile})
    if (!one->isLaunched || one->isHitWithProjectile || one->relatedDisabler->IsClearing()) return;
  isHitWithProjectile = otherProjectile.isHitWithProjectile = true;
  controller->levelLogic->PayForKill(GameConsts::projectileDestroyReward);
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                             {{"task", GameTaskType::ProjectileToProjectileHit}, {"value", 1}});
}

void BaseProjectile::SetStatisticsShotToken(const std::shared_ptr<Global::IShotToken>& token) {
  if (shotToken == token) return;
  shotToken = token ? token->GetSingleUseToken() : nullptr;
  Guarded("StatisticsTokenChanged", [&] { StatisticsTokenChanged(this); });
  Guarded("StatisticsTokenChangedAny", [&] { StatisticsTokenChangedAny(this); });
}

void BaseProjectile::ReturnToPool() {
  if (isMarkedForDestruction) return Destroy(Ref<SceneObject>(object));
  if (isInPool) return;
  isInPool = true;
  ForgetFlight();
  if (InfoGameplayController::instance) {
    std::erase(InfoGameplayController::instance->enemysProjectiles, Ref<BaseProjectile>(this));
    std::erase(InfoGameplayController::instance->playerProjectiles, Ref<BaseProjectile>(this));
  }

  object.SetActive(false);
  relatedDisabler->DisableClearing();
  transform.SetParent(initialParent);
  if (controller) transform.SetPosition(controller->transform.Position());
  transform.SetLocalScale({1, 1, 1});
  GameSide lastSide = launchedSide;
  ChangeLaunchedSide(GameSide::None);
  cachedLaunchSide = lastSide;
  body->SetDrag(0);
  body->SetLocks({});
  body->SetContinuous(initialContinuous);

  EventManager::projectileReturnedToPool(this);
  PlayerShotsStatisticUpdater::SheduleUnregisteringProjectile(this);
  if (ObjectPools::IsFromPool(object)) ObjectPools::Return(object);
  FireReturnedEvent();
}

void BaseProjectile::FireReturnedEvent() {
  Guarded("BaseReturned", [&] { BaseReturned(this); });
  Guarded("BaseReleacedAny", [&] { BaseReleacedAny(this); });
}

void BaseProjectile::ReturnToPool(float delay) { StartRoutine(ReturnLater(delay)); }

Routine BaseProjectile::ReturnLater(float delay) {
  co_await Seconds(delay);
  ReturnToPool();
}

void BaseProjectile::OnDisabled() { colliderSwitch.Stop(); }

void BaseProjectile::OnDestroyed() {
  PlayerShotsStatisticUpdater::ForceUnregisterProjectile(*this);
  Guarded("BaseDestroyed", [&] { BaseDestroyed(this); });
  Guarded("BaseDestroyedAny", [&] { BaseDestroyedAny(this); });
}

}  // namespace Logic::Projectile
