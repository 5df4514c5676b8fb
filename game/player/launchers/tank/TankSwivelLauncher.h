/*
 * Keeps a swivelling launcher in step with a hull that tilts. While a drag turns it,
 * RotateLauncher holds it within limits shifted by the hull's angle; in other frames OnFrame
 * restores the angle to the hull that the last aim left. The hull is the body its hinge connects
 * to, so InitializeWeapon must have run first.
 */
#pragma once
#include "game/player/launchers/tank/TankLauncher.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon {

// A cannon or a ballista on a tank. Its angle counts from the tilting hull, and its dots end at the ground.
template <class TowerLauncher>
class TankSwivelLauncher : public TankLauncher<TowerLauncher> {
 public:
  Ref<Transform> ForcePoint() const override { return this->projectilePosition; }
  Ref<Body> Launcher() const override { return this->Swivel().template Get<Body>(); }

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override {
    TankLauncher<TowerLauncher>::InitializeWeapon(projectileControl, controller);
    launcherJoint = this->Swivel().template Get<HingeJoint>();
  }

  void Shoot() override {
    // The recoil is sent before the tower's Shoot, while the projectile is still there to test; an
    // empty launcher gives none.
    if (this->projectile) this->LauncherShoot(this->shootPower);
    TowerLauncher::Shoot();
  }

  void OnFrame() override {
    // Cleared before the tower's OnFrame, so that it is set afterwards only if RotateLauncher ran
    // in this frame.
    bool wasAiming = std::exchange(isAiming, false);
    TowerLauncher::OnFrame();
    if (!this->CanBeControlled() || isAiming) return;
    Transform& swivel = this->Swivel().transform;
    // The first frame after a drag stores the angle: hull 10 and swivel 40 give -30. When the hull
    // then tilts to 15, the swivel is set to 45.
    if (wasAiming) lastLauncherLocalRotation = HullAngle() - swivel.Angle();
    swivel.SetAngle(HullAngle() - lastLauncherLocalRotation);
  }

 protected:
  void ShootByItself() override { Shoot(); }

  void RotateLauncher() override {
    isAiming = true;
    float lowest = this->minLauncherRotate + HullAngle(), highest = this->maxLauncherRotate + HullAngle();
    this->TurnWithin(lowest, highest);
    this->PoseCrew(InverseLerp(lowest, highest, this->angleToRotate));
  }

  void DrawAimPoint(int aimStep, Vector2 shootVector, Vector2 aimPos) override {
    // Relies on the steps coming in rising order. If dot 3 meets the ground, lastAimStep becomes
    // 2, and dot 4 is hidden without a ray because it is beyond 3.
    if (aimStep > lastAimStep + 1 || Physics::Ray(aimPos, {1, 0}, 1, {.layers = Layers::Mask({"Ground"})})) {
      lastAimStep = std::min(lastAimStep, aimStep - 1);
      return this->catapultAim.at(aimStep)->SetActive(false);
    }
    lastAimStep = aimStep;
    TowerLauncher::DrawAimPoint(aimStep, shootVector, aimPos);
  }

 private:
  // DeltaAngle makes the angle signed, so a hull at 350 counts as -10 and the limits do not jump
  // by a full turn.
  float HullAngle() const { return DeltaAngle(0, launcherJoint->ConnectedBody()->transform.Angle()); }

  Ref<HingeJoint> launcherJoint;
  int lastAimStep = 0;    // the last dot above the ground
  bool isAiming = false;  // the drag has turned it in this frame
  float lastLauncherLocalRotation = 0;
};

}  // namespace Logic::Weapon
