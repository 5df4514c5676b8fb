/*
 * Runs a soldier who shoots from cover, and leaves the firearm and the manner of the shot to
 * derived classes. Shooting repeats one round: aim, fire, take cover, idle through the recharge,
 * rise. Between the steps it waits until neither he nor his firearm is frozen and no forced clip
 * plays. A derived Fire can call FireFrom, which loads a projectile at a muzzle and sends it off
 * at once.
 */
#include "game/enemies/units/soldiers/EnemyIslandMarksman.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/aiming/BallisticAim.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

void EnemyIslandMarksman::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  EnemyCharacter::InitializeWeapon(projectileControl, controller);
  Firearm().SetAsLauncher();
}

void EnemyIslandMarksman::SpawnWeapon() {
  EnemyCharacter::SpawnWeapon();
  // A kinematic body isn't moved by gravity or knocks, so the firearm keeps to his pose. Set after
  // the base has spawned the parts.
  Firearm().GetRigidbody()->SetKind(BodyKind::Kinematic);
}

void EnemyIslandMarksman::StartWeaponAI() {
  shooting.Stop();
  shooting = StartRoutine(Shooting());
}

Routine EnemyIslandMarksman::Shooting() {
  SoldiersAnimator().speed = 1;
  SetPose("");
  SoldiersAnimator().Play("Up_" + std::to_string(Random::Shared().Range(1, 3)));
  co_await Seconds(1);
  while (!isDestroyed) {
    co_await While([this] { return characters.front()->IsPlayingForcedAnim(); });
    SetPose("IsAiming");
    co_await UntilAble();
    SetBodyRotation(0.5f);
    co_await Seconds(0.5f);
    // Half a second is the turn's full length, but a freeze may have paused it, so the aim is
    // checked again before the shot.
    co_await Until([this] { return CanAct() && IsWeaponActive() && IsAimSettled(); });
    Fire();

    co_await UntilAble();
    SetPose("IsTakeCover");
    co_await Seconds(SoldiersAnimator().StateLength());
    co_await UntilAble();
    SetPose("IsIdle");
    co_await Seconds(GetRechargeTime());
    co_await UntilAble();
    SetPose("IsUp");
    // He is up enough at half the clip; the next round then sets him aiming.
    co_await Seconds(SoldiersAnimator().StateLength() / 2);
    co_await UntilAble();
  }
}

bool EnemyIslandMarksman::CanAct() const {
  const Character::CharacterBase& soldier = *characters.front();
  return !isDestroyed && !soldier.IsFrozen() && !Firearm().IsFrozen() && !soldier.IsPlayingForcedAnim();
}

Routine EnemyIslandMarksman::UntilAble() {
  co_await Until([this] { return CanAct(); });
}

Animator& EnemyIslandMarksman::SoldiersAnimator() const { return *characters.front()->AnimatorController(); }

void EnemyIslandMarksman::SetPose(std::string_view pose) {
  // All four flags are written each time, so no two poses are on together. An empty name matches
  // none and clears them all.
  for (std::string_view each : {"IsTakeCover", "IsIdle", "IsAiming", "IsUp"})
    SoldiersAnimator().Set(each, each == pose);
}

// Unturned he aims to the left.
void EnemyIslandMarksman::SetBodyRotation(float duration) {
  Ref<InfoGameplayController> info = InfoGameplayController::instance;
  if (!info || info->playerCharacters.empty() || !info->playerCharacters.front() || !bodyCharacter) return;
  // The difference points from the target to him, so a target straight to the left gives an angle
  // of 0. A stupid soldier's error replaces the correction instead of adding to it, and is at
  // least 10 to either side.
  Vector2 fromTarget = bodyCharacter->transform.Position() - info->playerCharacters.front()->transform.Position();
  float correction = AimCorrection();
  if (Random& random = Random::Shared(); WeaponIsStupid())
    correction = static_cast<float>(random.Value() > 0.5f ? random.Range(-15, -10) : random.Range(10, 15));
  rotateTween = RotateTo(bodyCharacter->transform, fromTarget.Angle() + correction, duration);
}

void EnemyIslandMarksman::FireFrom(Ref<Transform> muzzle) {
  LoadProjectileToCatapult(muzzle);
  Shoot(Vector2(muzzle->Right()) * -projectileShootForceMultipliar);
}

void EnemyIslandMarksman::LoadProjectileToCatapult(Ref<Transform> muzzle) {
  projectiles = LevelProjectileControl()->GetSpecialProjectileFromAiPool(CatapultName());
  if (projectiles) projectiles->SpawnProjectileAtCatapult(GameSide(), muzzle, projectileScaleFactor);
}

void EnemyIslandMarksman::Shoot(Vector2 velocity) {
  // The member is emptied before the shot, so one projectile can't be shot twice. If the pool gave
  // none, nothing happens.
  Ref<Projectile::BaseProjectile> shot = std::exchange(projectiles, nullptr);
  if (!shot) return;
  shot->object.SetActive(true);
  InitializeProjectile(shot);
  shot->Shoot(velocity, true);
}

float EnemyIslandMarksman::GetRechargeTime() const {
  return Character::BallisticAim::Simplified(Random::Shared().Range(MinCooldown, MaxCooldown));
}

void EnemyIslandMarksman::OnCharacterFinishedDansing(Character::CharacterBase&) {
  // Puts the body back in its place after the dance, then lets an interrupted turn go on.
  bodyCharacter->transform.SetLocalPosition({});
  rotateTween.Play();
}

void EnemyIslandMarksman::PartDestroyed(bool isCritical) {
  if (!isCritical) return;
  WeaponDestroyed();
  // The ragdoll alone would count him as killed without a cry, or a word to anybody.
  characters.front()->CharacteKilled();
}

}  // namespace Logic::Weapon
