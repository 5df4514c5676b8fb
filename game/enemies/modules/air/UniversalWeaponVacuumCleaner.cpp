/*
 * Catches flying shots in a suction intake and, once enough are caught, turns them into a lump of
 * rubbish for the operator to load into a mortar. OnFrame aims the launcher and then switches
 * suction on; contacts relayed from the intake end in OnDetectProjectile, which counts them up to
 * StartPressing. From there routines and tweens take over: press, slide the lump out, hand it to
 * the operator. Suction clears weaponisRecharged and OnProjectilePutInMortar starts the next
 * recharge, which keeps OnFrame from beginning a new cycle halfway. vacuumState records the stage,
 * so that a thaw knows what to resume.
 */
#include "game/enemies/modules/air/UniversalWeaponVacuumCleaner.h"

#include "game/characters/operators/eased/EnemyIslandVacuumCleanerCharacter.h"
#include "game/combat/part/IUniversalPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/objects/VacuumZone.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/statistics/IShotToken.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {

namespace {
constexpr const char* suctionSound = "EnemyVacuumCleaner_Pull";
using Carrier = Character::EnemyIslandVacuumCleanerCharacter;
}  // namespace

// The relay below the intake passes its contacts to this object's OnDetectChild methods, where the
// shots are counted.
void UniversalWeaponVacuumCleaner::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                    Ref<IUniversalWeaponBase> stageBase) {
  if (auto relay = vacuumCleanerInput->GetBelow<ChildToParentCollision>()) relay->AddBaseController(this);
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  launcherAnimator = launcher->Get<Animator>();
}

// Goes back to idle from whatever stage the last cycle reached. The tweens are killed so that an
// old lump does not go on sliding, and the animator is enabled because a freeze may have left it
// off.
void UniversalWeaponVacuumCleaner::Reset() {
  UniversalWeaponCannon::Reset();
  amountCollectedProjectiles = 0;
  vacuumState = State::None;
  visualCreatedRubbish->object.SetActive(false);
  for (const Tween& tween : {rubbishProjectileMovingTween, launcherRotatingTween, rubbishProjectileRotatingTween})
    tween.Kill();
  DeactivateVacuumCleaner();
  SetCompressionWorking(false);
  launcherAnimator->SetEnabled(true);
  isFirstShoot = true;
}

void UniversalWeaponVacuumCleaner::OnFrame() {
  if (!MayWork()) return;
  // The exchange lets this branch run once per cycle: it sets the flag and works out the angles,
  // and later frames turn the launcher until it is on target. ActivateVacuumCleaner clears the
  // flag again.
  if (!std::exchange(weaponAimingStarted, true)) {
    RecalculateAnglesIf(isRecalculateAnglesBeforeShoot);
    GetCannonAimingDistance();
    if (!isSuperAccuracy) GetCannonShootForce();
    SetCharacterAnimationTime();
  } else if (CheckCannonRotation() && !IsUnitInBubble()) {
    // OnPartUnFrozen reads this stage to tell an interrupted suction from an idle weapon.
    vacuumState = State::Vacuuming;
    ActivateVacuumCleaner();
  } else {
    TurnLauncherBy(rotationSpeed);
  }
}

bool UniversalWeaponVacuumCleaner::MayWork() const {
  if (!baseController || isDestroyed || baseController->IsGameEnded() || IsWeaponOverSideScreen(*launcher))
    return false;
  // isActive closes the gate while suction runs, so the launcher holds its aim instead of aiming
  // anew.
  if (!weaponIsActive || IsStoppedByCrewDeath() || IsLauncherFrozen() || Time::scale == 0 || isActive) return false;
  return !IsStoppedByOperators() && weaponisRecharged;
}

void UniversalWeaponVacuumCleaner::ActivateVacuumCleaner() {
  weaponAimingStarted = weaponisRecharged = false;
  // A thaw may call this while suction is already on, when it was another part that froze; the
  // check keeps the loop from being started twice.
  if (!isActive) SoundsManager::PlayLoop(suctionSound, Id());
  SetSuction(true);
}

void UniversalWeaponVacuumCleaner::DeactivateVacuumCleaner() {
  SetSuction(false);
  SoundsManager::StopSound(suctionSound, Id());
}

void UniversalWeaponVacuumCleaner::SetSuction(bool on) {
  isActive = on;
  vacuumZone->vacuumCollider->SetEnabled(on);
  SetParticleStateEmission(on);
  // The two colliders swap: while sucking, the partial one leaves the intake open for shots,
  // otherwise the full one closes it. After each call exactly one of them is on.
  partialVacuumCleanerCollider->SetEnabled(on);
  fullVacuumCleanerCollider->SetEnabled(!on);
  vacuumCleanerInput->Get<Collider>()->SetEnabled(on);
}

void UniversalWeaponVacuumCleaner::SetParticleStateEmission(bool state) const {
  for (const Ref<ParticleSystem>& draught : vacuumParticles) draught->emitting = state;
}

void UniversalWeaponVacuumCleaner::OnDetectChildCollision2D(SceneObject& child, const Contact& collision) {
  if (!collision.other->UsedByEffector()) OnDetectChildTrigger2D(child, *collision.other);
}

void UniversalWeaponVacuumCleaner::OnDetectChildTrigger2D(SceneObject&, Collider& collider) {
  // Once StartPressing has switched suction off, further contacts are dropped here, so the next
  // cycle counts from zero.
  if (isActive) OnDetectProjectile(Additional::VacuumZone::ProjectileOf(collider));
}

void UniversalWeaponVacuumCleaner::OnDetectProjectile(ProjectileRef projectile) {
  // A shot that touches twice is counted once, because after the first contact it is already in
  // the pool. Fire streams are neither counted nor returned.
  if (!projectile || !projectile->IsLaunched() || projectile->IsInPool() ||
      projectile->projectileType == ProjectileType::FireStream)
    return;
  if (auto token = projectile->StatisticsShotToken()) token->Hit();
  projectile->ReturnToPool();
  // With the default limit of 5, the fifth shot raises the count from 4 to 5 and starts the press.
  if (++amountCollectedProjectiles >= maxAmountCollectedProjectiles) StartPressing();
}

void UniversalWeaponVacuumCleaner::StartPressing() {
  vacuumState = State::GeneratingProjectile;
  amountCollectedProjectiles = 0;
  DeactivateVacuumCleaner();
  // Another kind of operator fails the cast and is skipped; the press runs all the same.
  if (auto* carrier = dynamic_cast<Carrier*>(FirstOperator().Get())) {
    carrier->SetCharacterAnimationTime(0.5f);
    carrier->isIgnoreAttackRotating = true;
  }
  SetCompressionWorking(true);
  // With a delay of 2 seconds the animation gets speed 0.5 and the launcher turns to 0 in 1.6
  // seconds, 0.4 before the delay is over. The delay must not be zero, as it is the divisor here.
  launcherAnimator->Set("speed", 1 / delayBeforeRubbishProjectileMoving);
  launcherRotatingTween =
      RotateTo(launcher->transform, 0, 0.8f * delayBeforeRubbishProjectileMoving).Ease(Ease::Linear);
  pressing = StartRoutine(DelayToMovingRubbishProjectile());
}

void UniversalWeaponVacuumCleaner::SetCompressionWorking(bool state) const {
  launcherAnimator->Set("isPressing", state);
  for (const auto& steam : compressionParticles->GetAllBelow<ParticleSystem>(Inactive::Include))
    steam->emitting = state;
}

// After the delay comes a wait for a thaw, then a check whether the weapon or launcher broke in
// the meantime. The turn may still be unfinished, since a freeze pauses it, so its end is awaited
// before the lump leaves.
Routine UniversalWeaponVacuumCleaner::DelayToMovingRubbishProjectile() {
  co_await Seconds(delayBeforeRubbishProjectileMoving);
  co_await While([this] { return IsLauncherFrozen(); });
  if (isDestroyed || launcherPart->IsDestroyed()) co_return;
  co_await launcherRotatingTween.End();
  SetCompressionWorking(false);
  StartMovingRubishProjectile();
}

void UniversalWeaponVacuumCleaner::StartMovingRubishProjectile() {
  Transform& lump = visualCreatedRubbish->transform;
  rubbishProjectileMovingTween.Kill();
  rubbishProjectileRotatingTween.Kill();
  // The start is a world position but the goal below is a local one, so the lump and the second
  // marker need the same parent for it to arrive there.
  lump.SetPosition(rubbishProjectilePositions.at(0)->Position());
  lump.SetAngles({});
  // Each loop adds -20 in 0.1 seconds, which makes -200 a second, until the end of the slide kills
  // it.
  rubbishProjectileRotatingTween = Spin(lump, -20, 0.1f).Ease(Ease::Linear).Loops(Tween::Endless, Tween::AddingUp);
  rubbishProjectileMovingTween =
      MoveLocalTo(lump, rubbishProjectilePositions.at(1)->LocalPosition(), durationRubbishProjectileMoving);
  rubbishProjectileMovingTween.Owner(this).OnEnd([this] {
    rubbishProjectileRotatingTween.Kill();
    if (!isDestroyed) StartRoutine(OnCharacterTakeProjectileFromLauncher());
  });
  lump.object.SetActive(true);
}

Routine UniversalWeaponVacuumCleaner::OnCharacterTakeProjectileFromLauncher() {
  co_await While([this] { return IsFirstOperatorFrozen(); });
  co_await While([this] { return IsFirstOperatorDancing(); });
  if (auto* carrier = dynamic_cast<Carrier*>(FirstOperator().Get())) carrier->StartMovingProjectileToMortar();
  vacuumState = State::LoadingProjectileToMortar;
}

// No projectile leaves this weapon, so the shot is reported with a null one and type None; the
// recharge then leads to the next cycle.
void UniversalWeaponVacuumCleaner::OnProjectilePutInMortar() {
  baseController->OnProjectileShooted(*this, nullptr, ProjectileType::None);
  StartWeaponRecharge(false);
  vacuumState = State::None;
}

// DeactivateVacuumCleaner leaves vacuumState alone, so a frozen intake can resume later. The turn
// is paused whichever part froze.
void UniversalWeaponVacuumCleaner::OnPartFrozen(WeaponPart&) {
  if (IsLauncherFrozen()) {
    DeactivateVacuumCleaner();
    launcherAnimator->SetEnabled(false);
  }
  launcherRotatingTween.Pause();
}

// The part that thaws need not be the intake, and may be a wreck's.
void UniversalWeaponVacuumCleaner::OnPartUnFrozen(WeaponPart&) {
  if (isDestroyed || IsLauncherFrozen()) return;
  launcherAnimator->SetEnabled(true);
  if (vacuumState == State::Vacuuming) ActivateVacuumCleaner();
  // Without a press under way there is no turn to resume and no steam to switch on.
  if (!pressing) return;
  launcherRotatingTween.Play();
  SetCompressionWorking(true);
}

// Suction has to end with the weapon, or a wreck would go on swallowing shots.
void UniversalWeaponVacuumCleaner::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  DeactivateVacuumCleaner();
}

}  // namespace Logic::Weapon::UniversalWeapon
