/*
 * Runs a launcher's cycle, one step a frame. OnFrame first turns back for whatever bars the
 * weapon, then AdvanceCycle picks the step from weaponisRecharged, loadedProjectile and
 * weaponAimingStarted: load, draw an aim, turn, fire. The recharge runs beside this as a routine
 * and raises the first of them; WeaponShoot clears the other two, and StartWeaponRecharge lowers
 * the first again. If the operator has an animation to play before the shot, a second routine
 * plays it and fires in place of the frame step.
 */
#include "game/enemies/modules/UniversalWeaponCannon.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/damage/IFreezable.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/pools/InitializationSettings.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponCannon::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                             Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponWithProjectile::InitiazileWeapon(controll, stageBase);
  // May be null, as for a launcher that is no such part; the checks below then take it as neither
  // destroyed nor frozen.
  launcherPart = launcher->Get<IUniversalPart>();
}

void UniversalWeaponCannon::Reset() {
  UniversalWeaponWithProjectile::Reset();
  StopAndNullify(weaponRechargeRoutine);
}

void UniversalWeaponCannon::OnFrame() {
  // The host is checked first as the rest reads it. CheckLauncherDestroyed comes last because it
  // acts: it is not reached in a bubble or after the game has ended.
  if (!baseController || IsUnitInBubble() || isDestroyed || baseController->IsGameEnded() || CheckLauncherDestroyed())
    return;
  if (!isShootingWhenCharacterFrozen && IsFirstOperatorFrozen()) return;
  if (IsWeaponOverSideScreen(*launcher) || IsLeftBehindByTank(*launcher)) {
    // Lowered so that a return into view counts as a new arrival and can bring the first delay
    // again.
    isVisible = false;
    return;
  }
  if (!weaponIsActive || IsHeldUp()) return;
  RecalculateAnglesIf(isRecalculateAngleAlweys);
  if (!isVisible) NoteComingIntoView();
  // Between the top edge and the allowed offset it may recharge but not fire: with the top at 5
  // and an offset of 2, a launcher at 6 gives up its aim and draws a new one when lower.
  if (launcher->transform.Position().y >= InfoGameplayController::instance->VerticalExtend())
    weaponAimingStarted = false;
  else if (IsUnitInView(static_cast<float>(boundScreenOffsetForShooting)))
    AdvanceCycle();
}

bool UniversalWeaponCannon::CheckLauncherDestroyed() {
  if (!launcherPart || !launcherPart->IsDestroyed()) return false;
  WeaponDestroyed();
  if (isCharacterDeathWhenDestroyed) StartRoutine(StartEscapeCharacter());
  return true;
}

bool UniversalWeaponCannon::IsLauncher(const WeaponPart& part) const { return &part.object == launcher.Get(); }

bool UniversalWeaponCannon::IsLauncherBelowTopAndLeftOfEdge() const {
  InfoGameplayController& view = *InfoGameplayController::instance;
  Vector2 place = launcher->transform.Position();
  return place.y < view.VerticalExtend() && place.x < view.HorizontalExtendRight();
}

bool UniversalWeaponCannon::IsLauncherFrozen() const {
  auto* part = dynamic_cast<IFreezable*>(launcherPart.Get());
  return part && part->IsFrozen();
}

bool UniversalWeaponCannon::IsHeldUp() const {
  if (IsAllCharacterDeath() && !shootAfterCharactersDeath) return true;
  if (IsLauncherFrozen() || Time::scale == 0 || TutorialSystemManager::IsEnemyShootingDisabled()) return true;
  // Either of the two flags is enough to let it shoot on through a dance.
  return !isShootingWhenCharacterFrozen && !isShootingWhenCharacterDancing && IsAnyOperatorDancing();
}

void UniversalWeaponCannon::NoteComingIntoView() {
  isVisible = true;
  if (!firstShootDelay.isEnabled) return;
  isFirstRechargeWhenApears = true;
  StartWeaponRecharge(false);
}

void UniversalWeaponCannon::AdvanceCycle() {
  if (!weaponisRecharged) return PreloadProjectileLogic();
  if (!loadedProjectile) return LoadProjectileToWeapon();
  if (!weaponAimingStarted) return StartAiming();
  if (CheckCannonRotation() || shootWithoutRotation || adaptTrajectoryToManualTarget) return CannonShootTime();
  RotateLauncher();
}

void UniversalWeaponCannon::StartWeaponRecharge(bool isFast) {
  weaponRechargeRoutine.Stop();
  weaponisRecharged = false;
  // The exchange takes the note back even if no delay is enabled, so it serves one recharge.
  bool isFirstInView = std::exchange(isFirstRechargeWhenApears, false) && firstShootDelay.isEnabled;
  rechargeTime = ScaledRechargeTime(isFirstInView ? firstShootDelay.value.Random() : GetRechargeTime());
  if (isDelayRechargeAfterCharacterDeath && IsAllCharacterDeath()) rechargeTime *= 2;
  if (isFast) rechargeTime = 0.05f;
  if (object.IsActive()) weaponRechargeRoutine = StartRoutine(Recharge(rechargeTime));
  startRechargeTime = Time::real;
  baseController->OnWeaponRechargeStarted(*this, rechargeTime, isFast);
}

Routine UniversalWeaponCannon::Recharge(float seconds) {
  co_await UntilFreeToRecharge();
  // A negative delay splits the wait: 2 seconds with -0.5 give 1.5, the effect, then 0.5. If the
  // recharge is no longer than the delay, as 0.3, the effect comes at once and the whole 0.3
  // follows.
  if (delayShootEffect < 0) {
    if (seconds + delayShootEffect > 0) {
      co_await Seconds(seconds + delayShootEffect);
      co_await While([this] { return IsLauncherFrozen(); });
      seconds = -delayShootEffect;
    }
    PlayShootEffect();
  }
  co_await Seconds(seconds);
  co_await UntilFreeToRecharge();
  weaponisRecharged = true;
  // Cleared before the host is told, so that a recharge it starts from that call keeps its own
  // handle.
  weaponRechargeRoutine = {};
  baseController->OnWeaponRecharged(*this);
}

Routine UniversalWeaponCannon::UntilFreeToRecharge() {
  co_await While([this] { return IsLauncherFrozen(); });
  co_await While([this] { return IsFirstOperatorDancing() && !isShootingWhenCharacterDancing; });
}

void UniversalWeaponCannon::PreloadProjectileLogic() {
  // From half the recharge on, in real time: 4 seconds begun at 10 load from 12. The handle is
  // checked since weaponisRecharged is also down while the operator's animation plays.
  if (projectileSettings.isPreload && !loadedProjectile && weaponRechargeRoutine &&
      Time::real >= startRechargeTime + rechargeTime / 2)
    LoadProjectileToWeapon();
}

void UniversalWeaponCannon::LoadProjectileToWeapon() {
  // Keeps a destroyed weapon from taking up a projectile after FreeLoadedWeapon let the last one
  // go.
  if (!isDestroyed) UniversalWeaponWithProjectile::LoadProjectileToWeapon();
}

void UniversalWeaponCannon::FreeLoadedWeapon() {
  if (ProjectileRef dropped = DropLoadedProjectile()) dropped->SetAsFreeProjectile();
}

// An exact aim brings its own impulse.
void UniversalWeaponCannon::StartAiming() {
  // The limits are refreshed before an angle is drawn, and the miss comes after angle and force so
  // that they do not overwrite it.
  weaponAimingStarted = true;
  RecalculateAnglesIf(isRecalculateAnglesBeforeShoot);
  GetCannonAimingDistance();
  if (!AimsExactly()) GetCannonShootForce();
  RecalculateStupidAngles();
  SetCharacterAnimationTime();
}

void UniversalWeaponCannon::CannonShootTime() {
  if (preShootingCharacterAnimation.empty() || !FirstOperator()) return ShootDefaultOrToManualTarget();
  // Lowered so that the next frames do not start the animation again while the routine runs.
  weaponisRecharged = false;
  characterAnimationProgressRoutine = StartRoutine(ShootAfterOperatorsAnimation());
}

Routine UniversalWeaponCannon::ShootAfterOperatorsAnimation() {
  co_await While([this] { return IsFirstOperatorDancing(); });
  co_await Until([this] { return FirstOperator()->CanPlayPreShootAnimation(); });
  PlayPreshootingCharacterAnim();
  // Without a pause the animator might still report its old state, which
  // IsPreShootingAnimationOver takes for the end.
  co_await Seconds(0.1f);
  co_await While([this] { return IsLauncherFrozen(); });
  co_await Seconds(0.1f);
  co_await Until([this] { return IsPreShootingAnimationOver(); });
  co_await While([this] { return IsLauncherFrozen(); });
  co_await While([this] { return IsFirstOperatorFrozen(); });
  if (IsFirstOperatorDancing())
    weaponisRecharged = true;  // to try again after the dance
  else
    ShootDefaultOrToManualTarget();
}

void UniversalWeaponCannon::PlayPreshootingCharacterAnim() {
  // Even with a trigger the animation's name is needed, as its end is told by that name.
  if (preShootingCharacterAnimationTrigger.empty())
    FirstOperatorAnimator()->Play(preShootingCharacterAnimation);
  else
    FirstOperatorAnimator()->Trigger(preShootingCharacterAnimationTrigger);
}

// The animation of one who dies in it never ends.
bool UniversalWeaponCannon::IsPreShootingAnimationOver() const {
  Animator& animator = *FirstOperatorAnimator();
  return FirstOperator()->IsKilled() || animator.State() != preShootingCharacterAnimation ||
         animator.Progress() > preShootingAnimationNormalizedExitTime;
}

// Waits for no recharge, view or turn, and uses a projectile already loaded; an ordinary shot then
// starts the next recharge.
void UniversalWeaponCannon::WeaponShootOutside() {
  if (!loadedProjectile) LoadProjectileToWeapon();
  GetCannonAimingDistance();
  GetCannonShootForce();
  RecalculateStupidAngles();
  ShootDefaultOrToManualTarget();
}

void UniversalWeaponCannon::ShootDefaultOrToManualTarget() {
  if (ShootsAtManualTarget()) {
    Shoot(manualTargetPosition, wantedProjectileSpeed, fallbackFlyDuration, wantedRotationSpeed, maxRotationDuration,
          cannonUpAdjustment);
    return;
  }
  WeaponShoot();
  StartWeaponRecharge(false);
}

void UniversalWeaponCannon::WeaponShoot() {
  // Without preloading, a projectile taken away is replaced; a preloaded one that is gone costs
  // the shot, but the rest of the cycle goes on.
  if (!projectileSettings.isPreload && IsLoadedProjectileTakenAway()) LoadProjectileToWeapon();
  if (ProjectileRef projectile = loadedProjectile; IsProjectileAlive() && projectile) {
    if (!PlaysOwnShotSound()) PlayShotSound();
    if (delayShootEffect == 0) PlayShootEffect();
    projectile->object.SetActive(true);
    projectile->Shoot(GetShootingVelocity({}), true);
    if (hasManualTarget) projectile->SetTarget(manualTargetPosition);
    baseController->OnProjectileShooted(*this, projectile, projectileSettings.type);
    BaseShot(*this, projectile);
  }
  // The weapon still counts as recharged after this, so the caller has to start the recharge or
  // the cycle would load and fire again.
  loadedProjectile = nullptr;
  TellOperatorsOfShot();
  weaponAimingStarted = false;
}

// One that lies in the open can be knocked off.
bool UniversalWeaponCannon::IsProjectileAlive() {
  if (!projectileSettings.isPreload || !projectileSpawnPosition) return true;
  return loadedProjectile && loadedProjectile->transform.Parent() == projectileSpawnPosition;
}

void UniversalWeaponCannon::PlayShotSound() const {
  if (!soundEffectName.empty()) SoundsManager::PlaySound(soundEffectName);
}

void UniversalWeaponCannon::PlayShootEffect() {
  // The recharge routine may get here after the weapon is destroyed, hence that check.
  if (!isShootEffectEnabled || isDestroyed || effectShootType == EffectManager::EffectsType::None) return;
  Pooling::InitializationSettings effect = EffectManager::GetEffectWithInit(effectShootType);
  effect.WithPosition(projectileSpawnPosition->Position()).WithAutoReturn(3, false);
  if (isShootEffectAsChild) {
    effect.WithParent(launcher->transform);
  } else {
    // A launcher at 20 with an offset of 5, inverted and mirrored, gives -25 + 180 = 155.
    float angle = (launcher->transform.Angle() + effectAngleOffset) * (isInvertAngleEffect ? -1.0f : 1.0f);
    effect.WithRotation(Quaternion::Turn(angle + (baseController->IsMirrored() ? 180.0f : 0.0f)));
  }
  // Set last to replace the muzzle's pose; projectileSpawnPosition is still read above, so it is
  // needed either way.
  if (Ref<Transform> pose = fxTransformProvider) {
    effect.WithPosition(pose->Position()).WithLossyScale(pose->WorldScale()).WithRotation(pose->Rotation());
    if (isShootEffectAsChild) effect.WithParent(pose);
  }
  effect.GetOrCreate();
}

}  // namespace Logic::Weapon::UniversalWeapon
