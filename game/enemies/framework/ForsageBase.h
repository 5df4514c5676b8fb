/*
 * Adds a two-stage drive to the plain ram by overriding its start, stop, freeze and destruction
 * steps. The frame and physics callbacks carry the drive forward between those calls, guided by
 * two flags and a target position.
 */
#pragma once
#include "game/enemies/framework/BatteringRamBase.h"

class ParticleEmitControl;

namespace Logic::Weapon::Ram {

// A ram with a rocket. It rolls into view and waits there; then its driver presses the button, and it hurtles at the
// tower. It turns its wheels itself, by its initialWheelMotor.
class ForsageBase : public BatteringRamBase {
 public:
  float GroundDefenceDamageMultiplier = 999, SelfGroundDefenceDamageMultiplier = 1;
  // In seconds, counted from the halt at the stop line; StartFastMoving may lengthen it.
  float DelayStayToForsage = 3;
  Ref<ParticleEmitControl> ForsageFire;
  FIELDS(ForsageBase, BatteringRamBase, GroundDefenceDamageMultiplier, SelfGroundDefenceDamageMultiplier,
         DelayStayToForsage, ForsageFire)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void StopWeaponMoving() override;
  void UnPauseWeaponMoving() override;
  void SetWheelMotorSpeed(float motorSpeed);
  // Restarts the current stage; xVel takes effect on the approach alone.
  void AddForceForAllParts(float xVel);

  void OnMovingPartFrozen() override;
  void OnCharacterFrozen() override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnMovingPartUnFrozen() override;
  void OnCharacterUnFrozen() override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;

  void OnFrame() override;
  void OnPhysicsStep() override;
  void OnDisabled() override;
  void OnDestroyed() override;

 private:
  // Sets the delay from press to ignition, and how long Ignite waits before it tries again.
  static constexpr float AnimPressButtonDuration = 0.55f;

  void Approach();
  Routine StartFastMoving();
  void PressButton();
  Routine DelaySoundPush();
  void Ignite();
  void SetPartsVelocity(float xVel);
  void ShowDriver(std::string_view state);

  // The first marks the fast stage and lasts until the next spawn; the second is true from
  // ignition to the next stop.
  bool IsFastMoving = false, IsStickmanPressedButton = false;
  // Only x is compared; the ram stops once it is left of it.
  Vector2 movingToPos;
  Tween waitAnimTween;
  RoutineHandle pause, soundPush;
};

}  // namespace Logic::Weapon::Ram
