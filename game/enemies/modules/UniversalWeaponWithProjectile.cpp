/*
 * Loads projectiles from the pools onto a launcher and fires them on an arc to a given place.
 * Shoot has PrepareManualShot find the pull of gravity, works out a velocity and passes it to
 * ShootProjectile, whose tween takes the projectile and ends in FinishManualShot. Between these
 * steps the projectile and velocity live in a shared SequenceTarget, which a caller may still
 * change. loadedProjectile is the one waiting on the launcher; as pools reuse projectiles,
 * loadedUse tells whether it is still this module's.
 */
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/math/Kinematics.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/LevelProjectileControll.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponWithProjectile::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
}

void UniversalWeaponWithProjectile::StartWeaponShooting(bool isFast) {
  UniversalWeaponBase::StartWeaponShooting(isFast);
  // Makes the next RecalculateAnglesIf work the angles out whatever it is asked.
  isFirstShoot = true;
}

void UniversalWeaponWithProjectile::LoadProjectileToWeapon() {
  const ProjectileSettings& settings = projectileSettings;
  // Stones come from a pool that is asked without a weapon name, other types from one asked by
  // name and type.
  loadedProjectile = settings.type == ProjectileType::Stone
                         ? projectileControll->GetProjectileFromAIPool()
                         : projectileControll->GetSpecialProjectileFromAiPool(weaponName, settings.type);
  if (Projectile::BaseProjectile* projectile = loadedProjectile.Get()) {
    if (settings.PlayTrailEffect.isEnabled) projectile->IsPlayTrailEffect = settings.PlayTrailEffect.value;
    projectile->SpawnProjectileAtCatapult(GameSide::AI, projectileSpawnPosition, settings.scaleFactor);
    projectile->object.SetActive(settings.isPreload);
    if (auto* rocket = dynamic_cast<Projectile::SelfDirectedRocketProjectile*>(projectile))
      rocket->SetAsStupid(isStupid);
    OverrideProjectileData(*projectile);
    if (settings.isPreload) projectile->transform.SetLocalAngles({0, 0, settings.preloadRotationOffset});
    // Remembered for IsLoadedProjectileTakenAway: a different UseId later means that the
    // projectile has been given out again.
    loadedUse = projectile->UseId();
  }
  // Told even when the pool gave nothing, so the receiver has to reckon with an empty projectile.
  baseController->OnProjectileSpawnedAtLauncher(*this, loadedProjectile, settings.type);
}

Ref<Projectile::BaseProjectile> UniversalWeaponWithProjectile::ParkOwnProjectile(Ref<Transform> holder) {
  // Prepared much like a loaded one, but loadedProjectile and loadedUse stay untouched and the
  // controller is not told: the caller has to keep track of it.
  ProjectileRef projectile = projectileControll->GetSpecialProjectileFromAiPool(weaponName, projectileSettings.type);
  if (!projectile) return nullptr;
  projectile->SpawnProjectileAtCatapult(GameSide::AI, holder, projectileSettings.scaleFactor);
  projectile->object.SetActive(projectileSettings.isPreload);
  OverrideProjectileData(*projectile);
  if (projectileSettings.isPreload) projectile->transform.SetLocalAngle(projectileSettings.preloadRotationOffset);
  return projectile;
}

void UniversalWeaponWithProjectile::OverrideProjectileData(Projectile::BaseProjectile& projectile) {
  Projectile::ProjectileDamagesData& damage = *projectile.ContactsDetector->damagesData;
  for (const auto& change : projectileSettings.overrideData) damage.OverrideData(change);
  // Both factors multiply, so 1.5 and 2 give 3. A product of 1 is not entered at all.
  float factor = damageMultipliers.Multiplier() * HostDamageMultiplier();
  if (factor != 1) damage.AllDamageMultipliers.Set(Id(), factor);
}

Ref<Projectile::BaseProjectile> UniversalWeaponWithProjectile::PeekProjectile() const {
  return projectileControll->PeekSpecialProjectileFromAiPool(weaponName, projectileSettings.type);
}

bool UniversalWeaponWithProjectile::IsLoadedProjectileTakenAway() const {
  // While it hangs on the spawn position it counts as ours without further checks. Elsewhere it is
  // lost once it lies in its pool or has begun another use.
  return loadedProjectile && loadedProjectile->transform.Parent() != projectileSpawnPosition &&
         (loadedProjectile->IsInPool() || loadedProjectile->UseId() != loadedUse);
}

Ref<Projectile::BaseProjectile> UniversalWeaponWithProjectile::DropLoadedProjectile() {
  // Forgotten first, or the lines below would let fall a projectile that another weapon may be
  // holding.
  if (IsLoadedProjectileTakenAway()) loadedProjectile = nullptr;
  ProjectileRef dropped = std::exchange(loadedProjectile, nullptr);
  if (!dropped) return nullptr;
  // One that was not preloaded is still hidden. The empty impulse then only releases it.
  dropped->object.SetActive(true);
  dropped->Shoot({}, true);
  dropped->ChangeLaunchedSide(GameSide::None);
  Body& body = *dropped->GetBody();  // the light ones would hang in the air, where a shot flies straight
  body.SetGravityScale(std::max(body.GravityScale(), GameConsts::defaultProjectileGravityScale));
  return dropped;
}

void UniversalWeaponWithProjectile::ShootDefaultOrToManualTarget() {
  if (ShootsAtManualTarget())
    Shoot(manualTargetPosition, wantedProjectileSpeed, fallbackFlyDuration, {});
  else
    WeaponShoot();
}

UniversalWeaponWithProjectile::ShotTween UniversalWeaponWithProjectile::Shoot(Vector2 targetPosition,
                                                                              float shootVelocityMagnitude,
                                                                              float fallbackProjectileFlyDuration,
                                                                              Initializer initializer) {
  std::optional<Vector2> pull = PrepareManualShot();
  if (!pull) return {};
  Vector2 start = projectileSpawnPosition->Position(), velocity;
  // Where no arc reaches the target at this speed, the flight time decides instead. That call
  // prepares the shot again: a preloaded projectile is reused, a hidden one fetched and weighed a
  // second time.
  if (!Utils::Physics::TryGetVelocity(start, targetPosition, shootVelocityMagnitude, *pull, true, velocity))
    return Shoot(targetPosition, fallbackProjectileFlyDuration, std::move(initializer));
  return ShootProjectile(velocity, std::move(initializer));
}

UniversalWeaponWithProjectile::ShotTween UniversalWeaponWithProjectile::Shoot(Vector2 targetPosition,
                                                                              float projectileFlyDuration,
                                                                              Initializer initializer) {
  std::optional<Vector2> pull = PrepareManualShot();
  if (!pull) return {};
  Vector2 start = projectileSpawnPosition->Position();
  return ShootProjectile(Utils::Physics::GetVelocity(start, targetPosition, projectileFlyDuration, *pull),
                         std::move(initializer));
}

// A hidden projectile is only weighed: the launcher may turn for a long time before the shot takes its own.
std::optional<Vector2> UniversalWeaponWithProjectile::PrepareManualShot() {
  if (!loadedProjectile || IsLoadedProjectileTakenAway()) LoadProjectileToWeapon();
  if (!loadedProjectile) return {};
  // Read before the projectile may go back to its pool. After that loadedProjectile is empty, and
  // ShootProjectile fetches another when the shot is due.
  Vector2 pull = GravityOn(*loadedProjectile);
  if (!projectileSettings.isPreload) std::exchange(loadedProjectile, nullptr)->ReturnToPool();
  return pull;
}

Vector2 UniversalWeaponWithProjectile::GravityOn(const Projectile::BaseProjectile& projectile) {
  return Physics::gravity * projectile.GetBody()->GravityScale();
}

float UniversalWeaponWithProjectile::ImpulseDownTo(Vector2 target, const Projectile::BaseProjectile& shot,
                                                   Vector2 direction) {
  Vector2 way = target - Vector2(shot.transform.Position());
  // across is the way along the direction until the target's x is reached, drop how far gravity
  // must pull the shot below that line by then.
  float across = std::fabs(way.x / direction.x), drop = across * direction.y - way.y;
  if (way.y >= 0 || drop <= 0) return INFINITY;
  // Speed is across divided by the fall time, the root of 2 * drop / gravity. A target 20 across
  // and 10 below a level shot, with gravity 5, is reached after 2 at speed 10; mass 2 makes that
  // an impulse of 20.
  return across * std::sqrt(GravityOn(shot).Length() / (2 * drop)) * shot.GetBody()->Mass();
}

UniversalWeaponWithProjectile::ShotTween UniversalWeaponWithProjectile::ShootProjectile(Vector2 velocity,
                                                                                        Initializer initializer) {
  // Shared by both steps and the returned tween, so a change of velocity by the caller reaches the
  // shot.
  auto shot = std::make_shared<SequenceTarget>(SequenceTarget{loadedProjectile, velocity});
  auto takeProjectile = [this, shot] {
    // Runs when the tween gets here, not when it is built. An empty target takes what is loaded by
    // now, or loads something first.
    if (!shot->Projectile) {
      if (!loadedProjectile) LoadProjectileToWeapon();
      shot->Projectile = loadedProjectile;
    }
    // From here on the shot alone holds the projectile, and the module is free to load the next.
    loadedProjectile = nullptr;
  };
  Tween steps = Tween::Sequence().Owner(this).Call(takeProjectile);
  steps.Call([this, shot, initializer] { FinishManualShot(*shot, initializer); });
  return {AsScaled(steps, &PauseStack::GetSlowmoInverceScaler), shot};
}

// A module that was destroyed while it turned has dropped the projectile already.
void UniversalWeaponWithProjectile::FinishManualShot(const SequenceTarget& shot, const Initializer& initializer) {
  if (ProjectileRef projectile = shot.Projectile; projectile && !projectile->IsLaunched()) {
    projectile->object.SetActive(true);
    InitProjectileInManualShot(projectile);
    if (initializer) initializer(projectile);
    // Shoot takes an impulse: a velocity of 12 and a mass of 0.5 make 6.
    projectile->Shoot(shot.ShootVelocity * projectile->GetBody()->Mass(), true);
    if (hasManualTarget) projectile->SetTarget(manualTargetPosition);
    baseController->OnProjectileShooted(*this, projectile, projectileSettings.type);
    ManualShot(projectile);
  }
  // Done even when no projectile was left to fire, so that the module starts a new aim in any
  // case.
  TellOperatorsOfShot();
  weaponAimingStarted = false;
  ManualWeaponShoot();
}

bool UniversalWeaponWithProjectile::IsTrajectoryPointInPlayerZone(const Body& body, Vector2 pos, Vector2 velocity,
                                                                  int steps) {
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), bottom = view.VerticalExtendBottom();
  // The path is followed in slices of a physics step. With a step of 0.02 and 8 iterations each is
  // 0.0025 long, and 1500 of them look 3.75 seconds ahead.
  float time = Time::step / Physics::velocityIterations, damping = 1 - time * body.Drag();
  Vector2 fall = Physics::gravity * (body.GravityScale() * time * time), move = velocity * time;
  for (int step = 0; step < steps; step++) {
    // Gravity is added before the drag, and the point moves by the new value; the starting point
    // itself is not tested.
    move = (move + fall) * damping;
    pos += move;
    if (Helper::IsPointInPlayerZone(pos)) return true;
    // Past the left or lower edge the search ends. Above the view it goes on, since the body may
    // still come down on the player.
    if (pos.x < left || pos.y < bottom) break;
  }
  return false;
}

}  // namespace Logic::Weapon::UniversalWeapon
