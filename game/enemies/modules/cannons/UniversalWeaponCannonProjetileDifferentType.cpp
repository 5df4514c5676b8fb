/*
 * Runs an enemy cannon that goes round a list of projectile kinds, one per shot. OnFrame takes one
 * step at a time: wait for the recharge, load from the pool, draw an aim, turn the barrel, then
 * start the delayed shot and the recharge side by side. Both are routines, and Fire ends the shot
 * by launching the projectile, letting go of it and moving on to the next kind. cannonProjectile,
 * weaponAimingStarted and weaponisRecharged carry the state between frames, so code that breaks
 * off a shot has to leave them in step.
 */
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/values/ExtraValuesCollection.h"
#include "game/enemies/modules/ShotEffect.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon {

// A cannon that fires several kinds of projectile in turn, each a while after it has taken aim.
class UniversalWeaponCannonProjetileDifferentType : public UniversalWeaponBase, public IHasDamageMultipliers {
 public:
  bool isDelayRechargeAfterCharacterDeath = false;
  float bottomViewportOffset = 0.3f, topViewportOffset = 0.7f;  // of its aim, as shares of the view's height
  float rotationSpeed = 0.75f;                                  // degrees a frame
  float delayShoot = 1;

  // One of each for every kind
  std::vector<ProjectileSettings> projectileSettings;
  // Read with at() by the index of the kind, as effectShootTypes is, so three kinds need three
  // entries; a list that is too short throws.
  std::vector<float> shootForceMultipliers{1};
  std::vector<EffectManager::EffectsType> effectShootTypes{EffectManager::EffectsType::CannonShoot};

  bool isShootEffectEnabled = true, isShootEffectAsChild = false, isInvertAngleEffect = false;
  bool needInvertAngles = false;  // a hinge counts against the angle of its object
  // The barrel isn't turned and the shot doesn't wait for it. The hinge isn't read either, so the
  // aim is clamped to the launcher bounds as they were set.
  bool shootWithoutRotation = false;
  // Otherwise the bounds are measured at the first aiming after StartWeaponShooting and kept for
  // later shots.
  bool isRecalculateAnglesBeforeShoot = false;
  Ref<WeaponPart> cannonLauncher;                     // with a hinge
  std::vector<Ref<WeaponPart>> partsCanStopShooting;  // while they are frozen
  Ref<Transform> projectilePosition;
  float minLauncherBound = 0, maxLauncherBound = 0;  // what the hinge allows
  FIELDS(UniversalWeaponCannonProjetileDifferentType, UniversalWeaponBase, isDelayRechargeAfterCharacterDeath,
         shootForceMultipliers, bottomViewportOffset, topViewportOffset, rotationSpeed, delayShoot, projectileSettings,
         effectShootTypes, isShootEffectEnabled, isShootEffectAsChild, isInvertAngleEffect, needInvertAngles,
         shootWithoutRotation, isRecalculateAnglesBeforeShoot, cannonLauncher, partsCanStopShooting, projectilePosition,
         minLauncherBound, maxLauncherBound)

  ExtraValuesCollection* DamageMultipliers() override { return &damageMultipliers; }
  bool IsPartsCanStopShootingFrozen() const;

  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override;
  void StartWeaponShooting(bool isFastShoot) override;
  void Reset() override;
  void OnFrame() override;

 protected:
  virtual void RecalculateAngles();
  virtual void OverrideProjectileData(Projectile::BaseProjectile& projectile);
  virtual void GetCannonShootForce();
  virtual void CannonShoot();
  virtual bool CheckLauncherDestroyed();  // and if so, the module is destroyed too
  void LoadProjectileToCannon();
  Vector2 GetShootingVelocity(size_t projectileId, Vector2 direction) const;  // an impulse
  bool CheckCannonRotation() const;

 private:
  const ProjectileSettings& Kind() const { return projectileSettings.at(indexProjectileType); }
  bool MayWork();
  Routine CannonRecharge(float time);
  void StartAiming();
  void DrawAim();
  void RecalculateStupidAngles();
  Routine DelayShoot();
  void Fire();
  bool IsProjectileTakenAway() const;

  // Held from loading until Fire or FreeLoadedWeapon lets go of it. While it is set, OnFrame loads
  // no other.
  Ref<Projectile::BaseProjectile> cannonProjectile;
  float minBound = 0, maxBound = 0;  // where the player is
  float cannonRotationAngle = 0, cannonShootForce = 0;
  float rechargeTime = 0;
  double startRechargeTime = 0;  // in real time
  size_t indexProjectileType = 0;
  bool isFirstShoot = false;
  RoutineHandle delayedShot;
  ExtraValuesCollection damageMultipliers;
};

void UniversalWeaponCannonProjetileDifferentType::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
  indexProjectileType = 0;
  StopAndNullify(weaponRechargeRoutine);
}

void UniversalWeaponCannonProjetileDifferentType::StartWeaponShooting(bool isFast) {
  isFirstShoot = true;
  UniversalWeaponBase::StartWeaponShooting(isFast);
}

void UniversalWeaponCannonProjetileDifferentType::StartWeaponRecharge(bool isFast) {
  // A recharge still running would otherwise set weaponisRecharged early, on the old time.
  weaponRechargeRoutine.Stop();
  weaponisRecharged = false;
  rechargeTime = isFast ? 0.05f * SimplifiedRechargeFactor() : StandardRechargeTime();
  if (isDelayRechargeAfterCharacterDeath && IsAllCharacterDeath()) rechargeTime *= 2;
  weaponRechargeRoutine = StartRoutine(CannonRecharge(rechargeTime));
  startRechargeTime = Time::real;
  baseController->OnWeaponRechargeStarted(*this, rechargeTime, isFast);
}

Routine UniversalWeaponCannonProjetileDifferentType::CannonRecharge(float time) {
  co_await WaitThawed(cannonLauncher, time);
  weaponisRecharged = true;
  weaponRechargeRoutine = {};
}

void UniversalWeaponCannonProjetileDifferentType::OnFrame() {
  if (!MayWork()) return;
  Transform& barrel = cannonLauncher->transform;
  // Here the aim is dropped, so the cannon draws a new one when it comes back. A shot already
  // waiting in DelayShoot isn't stopped.
  if (!IsBelowTopAndLeftOfEdge(barrel)) {
    weaponAimingStarted = false;
  } else if (!weaponisRecharged) {
    // A preloaded kind is loaded halfway through the recharge, after 2 of 4 seconds. The recharge
    // starts together with the shot's delay, so the last projectile may still be waiting; once
    // Fire has let go of it, the index is on the next kind.
    if (Kind().isPreload && !cannonProjectile && Time::real >= startRechargeTime + rechargeTime / 2)
      LoadProjectileToCannon();
  } else if (!cannonProjectile) {
    LoadProjectileToCannon();
  } else if (!weaponAimingStarted) {
    StartAiming();
  } else if (!CheckCannonRotation() && !shootWithoutRotation) {
    // With a target 30 degrees away and a speed of 0.75, 38 frames bring the barrel to 28.5,
    // within the 2 degrees that CheckCannonRotation allows.
    barrel.SetLocalAngle(MoveTowardsAngle(barrel.LocalAngle(), cannonRotationAngle, rotationSpeed));
  } else if (!delayedShot) {
    // Not reached again while a delayed shot is pending, even if the recharge is the shorter of
    // the two.
    CannonShoot();
    StartWeaponRecharge(false);
  }
}

bool UniversalWeaponCannonProjetileDifferentType::MayWork() {
  if (!baseController || isDestroyed || baseController->IsGameEnded()) return false;
  if (!isShootingWhenCharacterFrozen && IsFirstOperatorFrozen()) return false;
  // CheckLauncherDestroyed acts as well as tests. Coming after the check above, it may deal with a
  // launcher lost during the first operator's freeze only after the thaw.
  if (CheckLauncherDestroyed() || IsPartsCanStopShootingFrozen() || !weaponIsActive) return false;
  if ((IsAllCharacterDeath() && !shootAfterCharactersDeath) || cannonLauncher->IsFrozen()) return false;
  return isShootingWhenCharacterFrozen || !IsAnyOperatorDancing();
}

bool UniversalWeaponCannonProjetileDifferentType::CheckLauncherDestroyed() {
  if (!cannonLauncher->IsDestroyed()) return false;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) StartRoutine(StartEscapeCharacter());
  return true;
}

bool UniversalWeaponCannonProjetileDifferentType::IsPartsCanStopShootingFrozen() const {
  return std::ranges::any_of(partsCanStopShooting, [](const auto& part) { return part->IsFrozen(); });
}

void UniversalWeaponCannonProjetileDifferentType::LoadProjectileToCannon() {
  cannonProjectile = projectileControll->GetSpecialProjectileFromAiPool(weaponName, Kind().type);
  if (cannonProjectile) {
    cannonProjectile->SpawnProjectileAtCatapult(GameSide::AI, projectilePosition, Kind().scaleFactor);
    // A kind without preload sits hidden in the barrel until Fire shows it.
    cannonProjectile->object.SetActive(Kind().isPreload);
    OverrideProjectileData(*cannonProjectile);
    if (Kind().isPreload) cannonProjectile->transform.SetLocalAngles({0, 0, Kind().preloadRotationOffset});
  }
  // Reported even when the pool gave nothing; the projectile passed is then null.
  baseController->OnProjectileSpawnedAtLauncher(*this, cannonProjectile, Kind().type);
}

void UniversalWeaponCannonProjetileDifferentType::OverrideProjectileData(Projectile::BaseProjectile& projectile) {
  for (const auto& change : Kind().overrideData) projectile.ContactsDetector->damagesData->OverrideData(change);
}

// A pool hands its projectiles round: one that has waited long may be another weapon's by now.
bool UniversalWeaponCannonProjetileDifferentType::IsProjectileTakenAway() const {
  return cannonProjectile && cannonProjectile->transform.Parent() != projectilePosition;
}

void UniversalWeaponCannonProjetileDifferentType::FreeLoadedWeapon() {
  // Stopped first, or the waiting routine would go on to Fire after the cannon had been emptied.
  delayedShot.Stop();
  // One that another weapon has taken is only forgotten. The cannon's own is shown, launched with
  // a zero impulse and set to GameSide::None.
  if (cannonProjectile && !IsProjectileTakenAway()) {
    cannonProjectile->object.SetActive(true);
    cannonProjectile->Shoot({}, true);
    cannonProjectile->ChangeLaunchedSide(GameSide::None);
  }
  cannonProjectile = nullptr;
  weaponAimingStarted = false;
}

void UniversalWeaponCannonProjetileDifferentType::StartAiming() {
  if (std::exchange(isFirstShoot, false) || isRecalculateAnglesBeforeShoot) RecalculateAngles();
  weaponAimingStarted = true;
  DrawAim();
  RecalculateStupidAngles();
}

void UniversalWeaponCannonProjetileDifferentType::RecalculateAngles() {
  if (!Enabled()) return;
  if (!shootWithoutRotation) {
    JointLimits limits = cannonLauncher->Get<HingeJoint>()->limits;
    // Negation swaps the ends: limits of -10 to 30 become -30 to 10.
    minLauncherBound = needInvertAngles ? -limits.upper : limits.lower;
    maxLauncherBound = needInvertAngles ? -limits.lower : limits.upper;
  }
  auto angleTo = [this](float height) {
    const Transform& barrel = cannonLauncher->transform;
    // Points from the aim point to the barrel, so away from the target; the negative force turns
    // the shot round.
    Vector2 back = Vector2(barrel.Position()) - UniversalWeaponCannon::AimPoint(height);
    // The barrel's angle less its local angle is that of its parent, so the result can be compared
    // with LocalAngle. With min outside max, the upper bound wins if the two are crossed.
    return std::min(std::max(DeltaAngle(barrel.Angle() - barrel.LocalAngle(), back.Angle()), minLauncherBound),
                    maxLauncherBound);
  };
  std::tie(minBound, maxBound) = std::minmax({angleTo(bottomViewportOffset), angleTo(topViewportOffset)});
}

void UniversalWeaponCannonProjetileDifferentType::DrawAim() {
  // Keeps a tenth of a degree from either end: bounds of 10 and 30 give 10.1 to 29.9. DeltaAngle
  // then folds the angle into half a turn either way.
  cannonRotationAngle = DeltaAngle(0, Random::Shared().Range(minBound + 0.1f, maxBound - 0.1f));
  GetCannonShootForce();
}

void UniversalWeaponCannonProjetileDifferentType::GetCannonShootForce() {
  cannonShootForce = Random::Shared().Range(-625.0f, -525.0f);
  if (!cannonProjectile) return;
  float most = UniversalWeaponCannon::MostForce(*cannonProjectile, maxBound);
  // Both forces are negative, so max takes the weaker. A draw of -600 with a most of 900 and a
  // multiplier of 2 gives -450, which the multiplier brings back to 900 in size at launch.
  cannonShootForce = std::max(cannonShootForce, -most / shootForceMultipliers.at(indexProjectileType));
}

// One that is to miss looks for a shot beside the player's weapon, but not for ever.
void UniversalWeaponCannonProjetileDifferentType::RecalculateStupidAngles() {
  if (!isStupid || shootWithoutRotation || !cannonProjectile) return;
  const Body& body = *cannonProjectile->GetBody();
  Vector2 seat = projectilePosition->LocalPosition();
  // Up to 101 aims are tested; if all of them lead into the player's zone, the last one drawn is
  // used untested.
  for (int tries = 0; tries < 101; tries++) {
    Vector2 way = Direction(cannonRotationAngle);
    // Estimates the start for an angle the barrel has not reached yet: the seat's x runs along the
    // aim, while its y is simply added upright.
    Vector2 start = Vector2(cannonLauncher->transform.Position()) + way * seat.x + Vector2{0, seat.y};
    // An impulse divided by the mass is a velocity: -600 on a mass of 20 gives 30, against way.
    Vector2 velocity = GetShootingVelocity(indexProjectileType, way) / body.Mass();
    if (!UniversalWeaponWithProjectile::IsTrajectoryPointInPlayerZone(body, start, velocity, 1500)) return;
    if (isRecalculateAnglesBeforeShoot) RecalculateAngles();
    DrawAim();
  }
}

Vector2 UniversalWeaponCannonProjetileDifferentType::GetShootingVelocity(size_t projectileId, Vector2 direction) const {
  // An empty direction, as Fire passes, stands for the projectile's own right axis at that moment,
  // so cannonProjectile must be set.
  if (direction.SquaredLength() < 1e-10f) direction = cannonProjectile->transform.Right();
  return direction * cannonShootForce * shootForceMultipliers.at(projectileId);
}

bool UniversalWeaponCannonProjetileDifferentType::CheckCannonRotation() const {
  return cannonLauncher && std::fabs(DeltaAngle(cannonLauncher->transform.LocalAngle(), cannonRotationAngle)) < 2;
}

void UniversalWeaponCannonProjetileDifferentType::CannonShoot() {
  if (object.IsActive()) delayedShot = StartRoutine(DelayShoot());
}

Routine UniversalWeaponCannonProjetileDifferentType::DelayShoot() {
  if (cannonProjectile) {
    baseController->OnProjectileShooted(*this, cannonProjectile, Kind().type);
    co_await Seconds(delayShoot);
    co_await While([this] { return IsPartsCanStopShootingFrozen(); });
    co_await While([this] { return cannonLauncher->IsFrozen(); });
    co_await While([this] { return IsFirstOperatorFrozen(); });
    Fire();
  }
  // Cleared only after Fire, since a new aim would overwrite the force that Fire still has to use.
  weaponAimingStarted = false;
}

void UniversalWeaponCannonProjetileDifferentType::Fire() {
  SoundsManager::PlaySound("CannonShoot");
  Transform& barrel = cannonLauncher->transform;
  if (isShootEffectEnabled)
    PlayShotEffect(effectShootTypes.at(indexProjectileType), *projectilePosition, barrel, isShootEffectAsChild,
                   isInvertAngleEffect ? -barrel.Angle() : barrel.Angle());
  // If it was taken during the delay, another of the same kind is loaded in its place. If the pool
  // has none, the shot ends with its sound and effect alone, and the kind doesn't advance.
  if (IsProjectileTakenAway()) LoadProjectileToCannon();
  if (!cannonProjectile) return;

  cannonProjectile->object.SetActive(true);
  float factor = damageMultipliers.Multiplier() * HostDamageMultiplier();
  if (factor != 1) cannonProjectile->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), factor);
  cannonProjectile->Shoot(GetShootingVelocity(indexProjectileType, {}), true);
  cannonProjectile = nullptr;
  // Wraps round: with three kinds it goes 0, 1, 2 and then 0 again.
  indexProjectileType = (indexProjectileType + 1) % projectileSettings.size();
}

}  // namespace Logic::Weapon::UniversalWeapon
