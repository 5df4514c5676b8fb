// What shields, repellers, frost, magnets, nets and other projectiles do to any projectile.
#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/repel/RepelSettings.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/LevelGold.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CircleCollider.h"

namespace Logic::Projectile {

// Shields that destroy send it home, frost asks to freeze it, reflectors throw it back.
// BaseShieldReacted also fires for types that no case names, but not when MeetsShield refuses. For
// a destroyer it comes after ReturnToPool, so a listener can't count on a projectile in flight.
void BaseProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  if (!MeetsShield(shield)) return;
  switch (shield.shieldType) {
    case ShieldType::DestroyerFull:
    case ShieldType::DestroyerSpin:
    case ShieldType::DestroyerSpoon:
    case ShieldType::DestroyerFullRecharge:
    case ShieldType::TowerEnergeticFull:
    case ShieldType::DemolitionDestroyerFullRecharge:
    case ShieldType::DestroyerHybrid:
    case ShieldType::TankMode_ShieldBlue_HalfSphere:
    case ShieldType::TankMode_ShieldBlue_Layered:
    case ShieldType::TankMode_ShieldBlue_Spin:
    case ShieldType::TankMode_ShieldBlue_Full: ReturnToPool(); break;

    case ShieldType::FrozenFull: ProjectileFrozenFullShieldReaction(); break;

    case ShieldType::ReflectorFull:
    case ShieldType::ReflectorSpin:
    case ShieldType::ReflectorSpoon:
    case ShieldType::ReflectorFullRecharge:
    case ShieldType::TankMode_ShieldRed_HalfSphere:
    case ShieldType::TankMode_ShieldRed_Layered:
    case ShieldType::TankMode_ShieldRed_Spin:
    case ShieldType::TankMode_ShieldRed_Full:
      ValidateReflectedShotToken(shield.gameSide);
      // Must come before the side changes, since TurnBack reads the old side to know which way is
      // back. An AI shot at x = -60 is turned to +60; were it Player1's already, -60 would pass
      // for homeward and it would fly on into the shield.
      ReflectProjectile(shield);
      ChangeLaunchedSide(shield.gameSide);
      isReflected = true;
      reflectedFrom = shield.gameSide;
      break;
    default: break;
  }
  BaseShieldReacted(this);
}

bool BaseProjectile::MeetsShield(const Shield::ShieldBase& shield) const {
  // A shield of no side stops nobody, and a side's own shield lets its shots through.
  if (shield.gameSide == GameSide::None || shield.gameSide == launchedSide) return false;
  if (IsStuck && !CustomTags.HasTag<Shield::ShieldBase::ReactWithShieldEvenIfProjectileIsStuck>()) return false;
  // One that can stick counts as lying still once it no longer follows its flight and its collider
  // is off or missing.
  bool liesStill = CanStuck && !followTrajectory && !(physicCollider && physicCollider->Enabled());
  return !liesStill && !shield.IsProjectileCanPenetrateShield(projectileType);
}

// What a player's shield knocks off a launcher was never a shot of theirs.
void BaseProjectile::ValidateReflectedShotToken(GameSide side) {
  if (IsPlayerSide(side) && !isLaunched && !statisticsShotToken)
    SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
}

void BaseProjectile::ProjectileFrozenFullShieldReaction() {
  SetFrozen(GameConsts::frozenDuration);
  // Set even where SetFrozen refuses, as for one already frozen; UnFrozen itself doesn't turn it
  // on again.
  followTrajectory = false;
}

void BaseProjectile::ReflectProjectile(Shield::ShieldBase& shield) {
  if (body->Kind() != BodyKind::Static) TurnBack();
  // Scales what TurnBack has already clamped, so the final x may lie outside 40 to 90.
  body->SetVelocity(body->Velocity() * shield.ReflectedVelocityScaler().Random());
}

// Towards where it came from, fast enough to get there.
void BaseProjectile::TurnBack() {
  Vector2 velocity = body->Velocity();
  // Both axes flip together. Player1's shots are taken to fly towards positive x: (100, 20)
  // becomes (-100, -20), and the clamp then holds x to -90. One already heading home keeps its
  // direction, and so does one without a side.
  if (launchedSide != GameSide::None) {
    velocityDirectionX = launchedSide == GameSide::Player1 ? 1 : -1;
    if (velocity.x * static_cast<float>(velocityDirectionX) > 0) velocity = -velocity;
  }
  velocity.x = Sign(velocity.x) * std::clamp(std::fabs(velocity.x), 40.0f, 90.0f);
  // Adds up to a twentieth to x, away from zero, and shifts y either way by up to a twentieth of
  // its own: an x of -90 ends between -90 and -94.5.
  if (IsAddRandomVelocityReflect) {
    velocity.x += Random::Shared().Range(0.0f, velocity.x / 20);
    velocity.y += Random::Shared().Range(-velocity.y / 20, velocity.y / 20);
  }
  body->SetVelocity(velocity);
}

// Starts the count afresh instead of adding to it: after a call with 2, IgnoreShieldsUsed answers
// true, true, then false, whatever was left before.
void BaseProjectile::SetCanIgnoreShield(int ignoreTimes) {
  canIgnoreShields = true;
  curreTimesCanIgnore = 0;
  maxTimesCanIgnore = ignoreTimes;
  if (ContactsDetector) ContactsDetector->damagesData->SetTempHasShieldPenetratingDamage(true);
}

bool BaseProjectile::IgnoreShieldsUsed(int /*chargeCount*/) { return curreTimesCanIgnore++ < maxTimesCanIgnore; }

void BaseProjectile::DisableIgnoringShields() {
  // This raises the penetrating damage flag again, so the flags are cleared after it, not before.
  // With a limit of 0 the next IgnoreShieldsUsed already answers false.
  SetCanIgnoreShield(0);
  if (!ContactsDetector) return;
  ProjectileDamagesData& damages = *ContactsDetector->damagesData;
  damages.SetTempHasShieldPartPenetratingDamage(false);
  damages.SetTempHasShieldPenetrating(false);
  damages.SetTempHasShieldPenetratingDamage(false);
}

// Works on its own copy of the settings: what an override of RepelInternal changes in it reaches
// the shield check and the listeners, not the caller. Repelled fires even if the body wasn't
// dynamic and nothing moved.
void BaseProjectile::Repel(RepelSettings settings) {
  RepelInternal(settings);
  if (settings.disableIgnoringShields) DisableIgnoringShields();
  Repelled(this, settings);
}

void BaseProjectile::RepelInternal(RepelSettings& settings) {
  if (!body || body->Kind() != BodyKind::Dynamic) return;
  if (settings.changeLaunchgedSize) ChangeLaunchedSide(settings.changedLaunchSize);
  Vector2 scaler = settings.velocityScaler.Random();
  // Rounds down, also below zero: 0.7 becomes 0 and stops that axis, -0.3 becomes -1 and mirrors
  // it.
  if (settings.integerVelocityScaler) scaler = {std::floor(scaler.x), std::floor(scaler.y)};
  body->SetVelocity(body->Velocity() * scaler + settings.additionalVelocity.Random());
  if (settings.addTorque) {
    float torque = settings.torque.Random();
    body->ApplyTorque(settings.randomizeTorqueSign && Random::Shared().Chance(0.5f) ? -torque : torque);
  }
  if (settings.restoreGravityScale) body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
  if (statisticsShotToken) statisticsShotToken->Hit();
}

// Frost may reach one that has just gone back to its pool. Its next flight would begin frozen, without engine or fuse.
void BaseProjectile::SetFrozen(float frozenTime) {
  // A second frost doesn't prolong the first: frozen for a time of 3 and met again at 2, it still
  // thaws at 3.
  if (isInPool || isFrozen || (ContactsDetector && ContactsDetector->damagesData->HasFrozenIgnore)) return;
  if (body->Kind() != BodyKind::Static) body->SetVelocity({});
  FrozenLook::AddTo(object);
  SetIsFrozen(true);
  unfreezing = InvokeDelayed(this, frozenTime, [this] { UnFrozen(); });
  if (frozenDependency) frozenDependency->FreezeDependencies(frozenTime);
}

void BaseProjectile::UnFrozen() {
  SetIsFrozen(false);
  FrozenLook::RemoveFrom(object);
  if (frozenDependency) frozenDependency->UnfreezeDependency();
}

// Listeners are told only of a change, and after it, so they can ask IsFrozen which way it went.
void BaseProjectile::SetIsFrozen(bool value) {
  if (std::exchange(isFrozen, value) != value) Frozen(this);
}

void BaseProjectile::ChangeLaunchedSideSafely(GameSide side) {
  const auto* circle = dynamic_cast<CircleCollider*>(physicCollider.Get());
  if (!circle) return;
  int ownWeapons = Layers::Mask({launchedSide == GameSide::Player1 ? "PlayerWeaponLayer" : "EnemyWeaponLayer"});
  // One weapon found is enough to refuse. Nothing here tries again later, so the caller has to ask
  // anew.
  if (Physics::OverlapCircle(transform.Position(), circle->Radius(), {.layers = ownWeapons, .most = 1}).empty())
    ChangeLaunchedSide(side);
}

void BaseProjectile::DeactivateAllLogic() {
  if (statisticsShotToken) statisticsShotToken->Hit();
  // A second magnet would take the layer that the first has given it for its own.
  if (!IsInMagneticField) savedLayer = Layers::Name(object.Layer());
  object.SetTag(Tags::Untagged);
  object.SetLayer(Layers::Number("Platform"));
  body->SetVelocity({});
  body->SetGravityScale(GameConsts::defaultProjectileGravityScale);
  IsStuck = IsInMagneticField = true;
  followTrajectory = IsCanDetonate = isEngineEnabled = false;
  relatedDisabler->DisableClearing();
  if (physicCollider) physicCollider->SetEnabled(false);
}

// Gives back only the tag, the layer and its freedom. Gravity, followTrajectory, detonation,
// engine, collider and clearing stay as DeactivateAllLogic left them; a release that needs them
// must set them itself.
void BaseProjectile::ActivateAllLogic() {
  IsStuck = IsInMagneticField = false;
  object.SetTag(Tags::Projectile);
  if (!savedLayer.empty()) object.SetLayer(Layers::Number(savedLayer));
}

void BaseProjectile::SetIsCatch() {
  if (!IsCanCatchInGrid) return;
  Ref<SceneObject> netted = Global::ProjectileController::instance->TypeToData(projectileType)->GetPrefabInGrid();
  if (!netted) return;
  // What hangs in the net is a separate copy, made first, while the position is still that of the
  // catch. This one then goes home for its next shot.
  Copy(netted, transform.Position(), {})->Get<Body>()->ApplyTorque(500);
  ReturnToPool();
}

namespace {
int MidairReward() { return AnubisArmourModule::GoldForPlayer(GameConsts::projectileDestroyReward); }

void PayForMidairHit() {
  LevelGold::PayForKill(MidairReward());
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                             {{"task", GameTaskType::ProjectileToProjectileHit}, {"value", 1}});
}
}  // namespace

void BaseProjectile::CheckProjectileForDestruction(BaseProjectile& otherProjectile) {
  // Two that meet touch each other: an enemy's ball leaves the reckoning to what it has met.
  bool isEnemysBall = otherProjectile.projectileType == ProjectileType::Steel && otherProjectile.Side() == GameSide::AI;
  if (isEnemysBall || otherProjectile.projectileType == ProjectileType::ScarabBomb) return;
  if (otherProjectile.Side() == Side()) return;
  // Both must be launched, unpaid and not yet being cleared away. Outside multiplayer, when each
  // reports the other, the first call marks both and the second ends here, so one meeting pays
  // once.
  for (const BaseProjectile* one : {this, &otherProjectile})
    if (!one->relatedDisabler || one->relatedDisabler->ClearStarted() || one->isHitWithProjectile || !one->isLaunched)
      return;

  Global::StatisticController::Instance().mpProjectileDestroyed++;
  if (IsActiveScene(SceneIndex::MultiplayerScene)) return;
  Global::AchievementManager::Instance().AchievementProgress(AchievementType::ProjectileMidairKill,
                                                             AchievementRegion::OneRound, 1);
  // Marked before the test drive check, so a meeting there is used up too, without gold or task
  // progress.
  isHitWithProjectile = otherProjectile.isHitWithProjectile = true;
  if (!WeaponTestDriveManager::IsInTestDrive()) PayForMidairHit();
}

}  // namespace Logic::Projectile
