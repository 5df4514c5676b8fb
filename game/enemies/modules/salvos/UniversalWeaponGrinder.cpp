/*
 * Drives a stone along two paths and turns it into a volley of pieces. A finished recharge starts
 * the loading path; at its end the operator presses a button, and after a delay Push sends the
 * stone down the shooting path. Its last point leads to Crush, which fires from all nozzles,
 * starts the next recharge and puts the stone back. The legs share objectStatus and
 * nextPathPointId, and broken or frozen critical parts stop or pause the movement.
 */
#include "game/enemies/modules/salvos/UniversalWeaponGrinder.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/paths/StandartPhysicsPath.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponGrinder::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
  // The paths go back before the stone does, because PutStoneAtStart reads the start point's world
  // position.
  for (const auto& path : {loadObjectPath, shootObjectPath})
    if (path) path->transform.SetLocalPosition({});
  PutStoneAtStart();
}

void UniversalWeaponGrinder::PutStoneAtStart() {
  objectStatus = Status::Stay;
  objectForCrush->SetActive(true);
  if (loadObjectPath) objectForCrush->transform.SetPosition(loadObjectPath->startPoint->Position());
}

void UniversalWeaponGrinder::StopWeaponShooting() {
  UniversalWeaponBase::StopWeaponShooting();
  objectMovingTween.Kill();
  objectRotationTween.Kill();
}

void UniversalWeaponGrinder::WeaponDestroyed() {
  UniversalWeaponBase::WeaponDestroyed();
  objectForCrush->SetActive(false);
  StopWeaponShooting();
}

void UniversalWeaponGrinder::OnPartDestroyed() {
  if (IsMechanismDestroyed()) WeaponDestroyed();
}

void UniversalWeaponGrinder::OnDisabled() {
  // The push is timed by a tween and not by a routine, so it is ended here by hand.
  shootDelayTween.Kill();
  UniversalWeaponBase::OnDisabled();
}

void UniversalWeaponGrinder::StartWeaponRecharge(bool isFastSpawnShoot) {
  rechargeTime = isFastSpawnShoot ? 0.05f * SimplifiedRechargeFactor() : StandardRechargeTime();
  BeginRecharge(WeaponRecharge(rechargeTime), rechargeTime, isFastShoot);
}

Routine UniversalWeaponGrinder::WeaponRecharge(float time) {
  if (IsMechanismDestroyed()) co_return;
  co_await Seconds(time);
  // Asked again after the wait, as a critical part may have broken in the meantime.
  if (IsMechanismDestroyed()) co_return;
  weaponisRecharged = true;
  weaponRechargeRoutine = {};
  OnWeaponRecharged();
}

void UniversalWeaponGrinder::StartObjectMoving(Status status) {
  if (!Enabled() || isDestroyed || IsMechanismDestroyed() || status == Status::Stay) return;
  Ref<Additional::StandartPhysicsPath> path = PathOf(status);
  if (!path || path->Points.empty()) return Dev::Logger::LogError("[Universal Grinder] Physics path not found", object);
  nextPathPointId = 0;
  objectStatus = status;
  StartObjectMovingTween(*path);
  objectRotationTween.Kill();
  objectRotationTween =
      Spin(objectForCrush->transform, -30, 0.1f).Ease(Ease::Linear).Loops(Tween::Endless, Tween::AddingUp);
  // A part may have frozen before these tweens existed, and OnPartFrozen could not pause them
  // then.
  PauseIfFrozen();
}

void UniversalWeaponGrinder::StartObjectMovingTween(const Additional::StandartPhysicsPath& path) {
  // Ends the speed curve of the previous leg; a new one has to be set after this call.
  movingLastChangedParamsPoint = nullptr;
  // The leg is measured between path points, not from where the stone is. A leg of 6 units at
  // speed 3 takes 2 seconds.
  Vector3 from =
      (nextPathPointId == 0 ? *path.startPoint : path.Points[nextPathPointId - 1]->transform).LocalPosition();
  Vector3 to = path.Points[nextPathPointId]->transform.LocalPosition();
  objectMovingTween.Kill();
  objectMovingTween = MoveLocalTo(objectForCrush->transform, to, Distance(from, to) / path.speed)
                          .Ease(Ease::Linear)
                          .Owner(this)
                          .OnEnd([this] { EndLeg(); });
}

// Counts the reached point and picks what follows: the next leg, the button after loading, or the
// crushing after the push. With three points, reaching the second leaves nextPathPointId at 2, so
// the last leg begins and the rotation ends.
void UniversalWeaponGrinder::EndLeg() {
  if (IsMechanismDestroyed() || !object.IsActive()) return;
  const Additional::StandartPhysicsPath& path = *PathOf(objectStatus);
  Ref<Additional::PhysicsPathPoint> reached = path.Points[nextPathPointId++];
  if (nextPathPointId == path.Points.size()) {
    if (objectStatus == Status::Shooting) return Crush();
    StartRoutine(OnStoneReachedDestination());
    return;
  }
  StartObjectMovingTween(path);
  // Comes after StartObjectMovingTween, which would otherwise wipe the point just stored.
  if (reached->IsChangeParams && reached->EndPoint) {
    movingLastChangedParamsPoint = reached;
    movingDistanceBetweenPoints =
        Distance(Vector2(reached->transform.Position()), Vector2(reached->EndPoint->transform.Position()));
    movingSpeedCurve = reached->SpeedCurve;
  }
  if (nextPathPointId + 1 == path.Points.size()) objectRotationTween.Kill();
}

// Bends the speed of a leg by the curve of the point it began at. With 2 of 8 units gone the curve
// is read at 0.25. A zero distance is turned away, as it would be divided by.
void UniversalWeaponGrinder::OnPhysicsStep() {
  if (!objectMovingTween.IsPlaying() || !movingLastChangedParamsPoint || movingDistanceBetweenPoints == 0) return;
  float gone = Distance(Vector2(movingLastChangedParamsPoint->transform.Position()),
                        Vector2(objectForCrush->transform.Position()));
  objectMovingTween.TimeScale(movingSpeedCurve.At(gone / movingDistanceBetweenPoints));
}

Routine UniversalWeaponGrinder::OnStoneReachedDestination() {
  // A frozen or dancing operator holds up the push. One who is dead or missing does not: just the
  // button animation is left out.
  co_await While([this] { return IsFirstOperatorFrozen() || IsFirstOperatorDancing(); });
  Ref<Animator> animator = FirstOperatorAnimator();
  if (animator && !FirstOperator()->IsKilled() && animator->HasState("PushButton")) animator->Play("PushButton");
  shootDelayTween = CallAfter(delayBeforeShoot, Clock::Real, this, [this] { Push(); });
}

void UniversalWeaponGrinder::Push() {
  pushMechanismAnimator->Play("PushMechanism");
  StartObjectMoving(Status::Shooting);
}

void UniversalWeaponGrinder::Crush() {
  ShootObjectCrushedParts();
  StartWeaponRecharge(false);
  PutStoneAtStart();
}

void UniversalWeaponGrinder::ShootObjectCrushedParts() {
  // The projectile field holds one piece at a time, so each nozzle loads and shoots before the
  // next one loads.
  for (int nozzle = 0; nozzle < std::ssize(crushedPartsShootPositions); nozzle++) {
    LoadProjectileToCannon(nozzle);
    Shoot(Vector2(crushedPartsShootPositions[nozzle]->Right()) * -projectileShootForceMultipliar);
  }
}

void UniversalWeaponGrinder::LoadProjectileToCannon(int index) {
  if (isDestroyed) return;
  Random& chance = Random::Shared();
  projectile = projectileControll->GetSpecialProjectileFromAiPool(weaponName, projectileType);
  if (projectile) {
    // The scale list needs two entries, the lower bound and the upper; at() throws if one is
    // lacking.
    projectile->SpawnProjectileAtCatapult(GameSide::AI, crushedPartsShootPositions.at(index),
                                          chance.Range(crushedPartsScale.at(0), crushedPartsScale.at(1)));
    if (int looks = static_cast<int>(projectileSpritesForReplace.size()))
      projectile->GetBelow<SpriteRenderer>(Inactive::Include)->sprite =
          projectileSpritesForReplace[chance.Range(0, looks)];
  } else {
    GameMessages::Report("[Grinder] Cannot load projectile " + Name() + " -> " + ToText(projectileType));
  }
  baseController->OnProjectileSpawnedAtLauncher(*this, projectile, projectileType);
}

void UniversalWeaponGrinder::Shoot(Vector2 shootVelocity) {
  // Taking the piece out of the field keeps it from being shot twice. If the pool gave none, the
  // operators are still told of a shot.
  if (Ref<Projectile::BaseProjectile> piece = std::exchange(projectile, nullptr)) {
    SoundsManager::PlaySound(soundEffectName);
    piece->object.SetActive(true);
    // Both multipliers work together: 1.5 and 2 give a factor of 3, while a product of exactly 1
    // adds no entry.
    float factor = damageMultipliers.Multiplier() * HostDamageMultiplier();
    if (factor != 1) piece->ContactsDetector->damagesData->AllDamageMultipliers.Set(Id(), factor);
    piece->Shoot(shootVelocity, true);
    baseController->OnProjectileShooted(*this, piece, projectileType);
  }
  TellOperatorsOfShot();
  weaponAimingStarted = false;
}

void UniversalWeaponGrinder::PauseIfFrozen() {
  if (!IsMechanismFrozen()) return;
  objectMovingTween.Pause();
  objectRotationTween.Pause();
}

void UniversalWeaponGrinder::OnPartUnFrozen(WeaponPart&) {
  // With two critical parts frozen, the first to thaw changes nothing; the stone moves on after
  // the second.
  if (IsMechanismFrozen()) return;
  objectMovingTween.Play();
  objectRotationTween.Play();
}

bool UniversalWeaponGrinder::IsMechanismDestroyed() const {
  // One broken part is enough. Null entries are skipped, and an empty list never counts as
  // destroyed.
  return std::ranges::any_of(criticalParts, [](const auto& part) { return part && part->IsDestroyed(); });
}

bool UniversalWeaponGrinder::IsMechanismFrozen() const {
  return std::ranges::any_of(criticalParts, [](const auto& part) { return part && part->IsFrozen(); });
}

}  // namespace Logic::Weapon::UniversalWeapon
