/*
 * Puts a visible aiming movement before the throw: a trigger, then an animator parameter that runs
 * from the start of the sector to the throw's share of it. The throw's direction is not changed
 * here.
 */
#include "game/enemies/modules/throwers/UniversalWeaponThrowerWithAiming.h"

#include "runtime/animation/Animator.h"

namespace Logic::Weapon::UniversalWeapon {

Tween UniversalWeaponThrowerWithAiming::RotateCannonToVelocityDirectionImpl(SequenceTarget& sequenceTarget) {
  float turn = DeltaAngle(FromUp(sequenceTarget.ShootVelocity), FromUp(MinDirection()));
  // The time grows with the turn up to a cap: 45 degrees at a speed of 90 take 0.5 seconds. A
  // speed of zero is replaced by 1 to avoid dividing by it.
  float seconds = std::min(std::fabs(turn / (Approximately(wantedRotationSpeed, 0) ? 1 : wantedRotationSpeed)),
                           maxRotationDuration);
  auto pose = [this](float share) {
    if (Ref<Animator> animator = FirstOperatorAnimator()) animator->Set(aimingFloatParameter, share);
  };
  return Tween::Sequence()
      .Call([this] { TriggerOperator(aimingTrigger); })
      .Append(TweenValue(0.0f, ShareOfSector(sequenceTarget.ShootVelocity), seconds, pose));
}

}  // namespace Logic::Weapon::UniversalWeapon
