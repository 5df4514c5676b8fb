/*
 * Declares a drone that replaces its base's entrance with a path given from outside and draws a
 * beam while it supports its boss. It receives hits and freezing through the group part interface,
 * so the shell speaks for the whole drone. Two flags steer it: one draws the beam each frame, the
 * other marks that support has begun.
 */
#pragma once
#include "game/combat/part/IGroupPartController.h"
#include "game/enemies/units/flying/EnemyMachinegunDron.h"

class Laser;
class ParticleSystem;

namespace Logic::Weapon {

class EnemyBossPyramide;

// The pyramid's drone. The boss sends it out along a path; once in view it heals him, and charges his crystal.
class EnemyExtraBug : public EnemyMachinegunDron, public IGroupPartController {
 public:
  float crystalChargePeriod = 1, bossHealPeriod = 1;
  float bossHealValue = 300, crystalChargeAmountPerPeriod = 25;
  float startMovingDuration = 3;
  // Without a destination no beam is drawn, though the support itself goes on.
  Ref<Transform> startLaserPos, rayHitDestination;
  Ref<Laser> laser;
  Ref<ParticleSystem> tailParticle;
  FIELDS(EnemyExtraBug, EnemyMachinegunDron, crystalChargePeriod, bossHealPeriod, bossHealValue,
         crystalChargeAmountPerPeriod, startMovingDuration, startLaserPos, rayHitDestination, laser, tailParticle)

  void StartMovingByPathWithDelay(float delay, std::vector<Vector3> path, float startFlyingOffsetX);
  // The offset is accepted but has no effect on the path.
  void StartMovingByPath(std::vector<Vector3> path, float startFlyingOffsetX = 0);
  // Only raises the flag; ShowBeam switches the object on in a later frame.
  void EnableLaser() { isLaserActive = true; }
  void DisableLaser();

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnBubbleStateChanged(bool state) override;
  // Left empty so that the drone moves only when it is given a path.
  void StartFlying(Vector3, float) override {}
  void OnSpawnedAsChild(Ref<Transform> parent) override { transform.SetParent(parent); }

  void OnPartHit(WeaponPart& part, float hitForce) override;
  // Losing a part changes nothing here, as OnPartHit decides when the drone is destroyed.
  void OnPartDestroyed(WeaponPart&) override {}
  void OnPartFrozen(WeaponPart& part, float duration) override;

  void OnFrame() override;

 private:
  Routine LeaveAfter(float delay, std::vector<Vector3> path);
  void JoinGrid();
  void ShowBeam();
  Routine Support(float period, void (EnemyBossPyramide::*give)(float), float amount);
  void ShelterGroupParts(bool isSafe);
  void LeaveBoss();
  void StopFlight();

  Ref<Animator> animator;
  Tween startMovingTween;
  bool isLaserActive = false;
  bool isFlewFromOverScreen = false;  // its support has begun
};

}  // namespace Logic::Weapon
