/*
 * Declares a gun whose two shot routines take turns by the state of its front wheel, with the
 * wheels locked whenever a part freezes.
 */
#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"

// The joints are only held through Ref here, so the header does without their full type.
class WheelJoint;

namespace Logic::Weapon::Ballista {

// A heavy gun on wheels that nobody aims: it points as it stands, fires with one power, and rolls back from each shot.
class EnemyIslandBombarda : public IslandLauncher {
 public:
  float damageMultiplier = 1;
  std::vector<Ref<WheelJoint>> wheels;
  Ref<WeaponPart> frontWheel;
  FIELDS(EnemyIslandBombarda, IslandLauncher, damageMultiplier, wheels, frontWheel)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void WeaponDestroyed() override;
  void RecalculateAimingAngles(float bottomOffset, float topOffset, bool needInvert) override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void OnPartFrozen(WeaponPart&) override { WheelStop(true); }
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnFrame() override;

 private:
  Routine ShootDelay();
  Routine ShootAfterFrontWheelDestroy();
  // Tested by the shot routines after their pauses, as a freeze or a break may have come in
  // between.
  bool CanFire() const { return !IsLauncherFrozen() && !isDestroyed && IsWeaponActive(); }
  void WheelStop(bool stop);
  Body& Barrel() const { return *ballistaLauncher->Get<Body>(); }

  // Read once at initialization, before SpawnWeapon gives the barrel its fighting mass.
  float initialLauncherMass = 0;
  // Set at the first loss of the front wheel, and cleared by each spawn.
  bool isFrontWheelBrocken = false;
};

}  // namespace Logic::Weapon::Ballista
