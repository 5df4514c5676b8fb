/*
 * Replaces the cannon's lob with a straight shot and leaves the firing loop to the base class. The
 * plan takes a random power and a clear bearing, and each shot first plays the animation and then
 * calls the base Shoot after a short delay.
 */
#include "game/player/tower/weapons/CannonAimingT.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

namespace Logic::Towers {

// Shoots straight at its enemy, once its string has snapped.
class DartThrowerAimingT : public CannonAimingT {
  FIELDS(DartThrowerAimingT, CannonAimingT)

 public:
  void InitializeControl(TowerWeapon& weapon) override;

 protected:
  void CalculateShootPower(Vector3 target) override;
  void Shoot() override;

 private:
  Ref<Animator> animator;
};

void DartThrowerAimingT::InitializeControl(TowerWeapon& weapon) {
  CannonAimingT::InitializeControl(weapon);
  // May follow the start of the loop, since that waits before its first shot.
  animator = Get<Animator>();
}

void DartThrowerAimingT::CalculateShootPower(Vector3 target) {
  Random& chance = Random::Shared();
  shootPower = chance.Range(minShootPower, maxShootPower);
  previousAngle = angle;
  if (!std::exchange(targetSelected, true)) {
    angle = chance.Range(minAimingAngle, maxAimingAngle);
    return;
  }
  angle = Gunnery::ClearBearing(cannonLauncher->transform.Position(), target);
  if (chance.Chance(missChance)) angle += static_cast<float>(chance.Range(-10, -15));
  // Clamped after the miss, so that even a spoiled aim stays within the mount's limits.
  angle = std::clamp(angle, minAimingAngle, maxAimingAngle);
}

void DartThrowerAimingT::Shoot() {
  if (!isAlive || !Gunnery::IsInputActive()) return;
  animator->Play("Recharge", 0, 0.0f);
  // The base Shoot checks isAlive and input again, so a weapon stopped during the 0.15 seconds
  // does not fire.
  CallAfter(0.15f, Clock::Game, this, [this] { CannonAimingT::Shoot(); });
}

}  // namespace Logic::Towers
