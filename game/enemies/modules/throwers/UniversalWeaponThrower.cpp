/*
 * Adapts the cannon to a man who throws by hand. His body stands in for the launcher, and each
 * throw is given a target, his own choice if nobody has ordered one. The cannon code then works
 * out the velocity, which is turned into his sector just before the projectile leaves. The shot
 * event hides the preview, plays the animation and lets the projectile return to its pool again.
 */
#include "game/enemies/modules/throwers/UniversalWeaponThrower.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon::UniversalWeapon {

void UniversalWeaponThrower::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                              Ref<IUniversalWeaponBase> stageBase) {
  // There has to be a first operator. If he has no body part, his own transform takes its place;
  // either way the launcher is set before the cannon is initialised.
  const auto& parts = FirstOperator()->PartList();
  auto body = std::ranges::find_if(parts, [](const auto& part) { return part->IsBody(); });
  bodyPart = body == parts.end() ? FirstOperator()->transform : (*body)->transform;
  launcher = bodyPart->object;
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  ManualShot.Remove(this, &UniversalWeaponThrower::OnShot);
  ManualShot.Add(this, &UniversalWeaponThrower::OnShot);
}

void UniversalWeaponThrower::OnFrame() {
  // Set again before the cannon's own work, so that a change made between frames does not last.
  adaptTrajectoryToManualTarget = true;
  UniversalWeaponCannon::OnFrame();
}

void UniversalWeaponThrower::StartWeaponRecharge(bool isFast) {
  adaptTrajectoryToManualTarget = true;
  UniversalWeaponCannon::StartWeaponRecharge(isFast);
  TriggerOperator(reloadTrigger);
}

void UniversalWeaponThrower::LoadProjectileToWeapon() {
  UniversalWeaponCannon::LoadProjectileToWeapon();
  // A projectile held in the hand must not go back to the pool because the man is off screen.
  // OnShot lifts this a second after the throw.
  if (projectileSettings.isPreload && loadedProjectile && loadedProjectile->object.IsActive())
    loadedProjectile->ReturnToPoolWhenAutOfScreen = false;
}

void UniversalWeaponThrower::ShootDefaultOrToManualTarget() {
  RotateCannonToVelocityDirection = [this](SequenceTarget& shot) {
    return InternalRotateCannonToVelocityDirectionImpl(shot);
  };
  // His own choice is stored as if it were an order, so hasManualTarget alone can't tell them
  // apart. If the position still equals ownTarget, nobody has given another and he picks anew; an
  // order to a different place is kept.
  if (!hasManualTarget || ownTarget == manualTargetPosition)
    ownTarget = manualTargetPosition = GetDefaultTargetPosition();
  hasManualTarget = adaptTrajectoryToManualTarget = true;
  UniversalWeaponCannon::ShootDefaultOrToManualTarget();
}

// Somewhere about the player's crew; well short of it, if he is to miss.
Vector2 UniversalWeaponThrower::GetDefaultTargetPosition() const {
  const auto& players = InfoGameplayController::instance->playerCharacters;
  Vector2 crew = players.empty() || !players.front() ? AimPoint(0.5f) : Vector2(players.front()->transform.Position());
  // With the crew at x = -10 the target lies between -10 and 2, or between 8 and 16 if he is to
  // miss.
  return crew + Vector2{isStupid ? Random::Shared().Range(18.0f, 26.0f) : Random::Shared().Range(0.0f, 12.0f), 0};
}

Tween UniversalWeaponThrower::InternalRotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) {
  // A reference, so the turned velocity is the one that the shot uses.
  Vector2& velocity = sequenceTarget.ShootVelocity;
  float from = FromUp(MinDirection()), turn = DeltaAngle(from, FromUp(MaxDirection()));
  // Only the direction changes, the speed stays. With no adjustment and a sector of 90 the limits
  // are 45 and -45 degrees: a throw straight up has the share 0.5, and 45 - 90 * 0.5 gives 0
  // again.
  velocity = Vector2{0, velocity.Length()}.Rotated(from + turn * ShareOfSector(velocity));
  return RotateCannonToVelocityDirectionImpl(sequenceTarget);
}

float UniversalWeaponThrower::ShareOfSector(Vector2 direction) const {
  return InverseLerp(FromUp(MinDirection()), FromUp(MaxDirection()), FromUp(direction));
}

void UniversalWeaponThrower::OnShot(ProjectileRef projectile) {
  if (projectilePreview) projectilePreview->SetActive(false);
  TriggerOperator(shotTrigger);
  // The delay gives the projectile time to come into view before leaving the screen counts again.
  InvokeDelayed(projectile, 1, [projectile] { projectile->ReturnToPoolWhenAutOfScreen = true; });
}

void UniversalWeaponThrower::TriggerOperator(const std::string& trigger) const {
  if (Ref<Animator> animator = FirstOperatorAnimator(); animator && !trigger.empty()) animator->Trigger(trigger);
}

}  // namespace Logic::Weapon::UniversalWeapon
