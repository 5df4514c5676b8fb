#pragma once
#include "game/modes/tank/subweapons/guns/HingedGun.h"

class Animator;

namespace AutomaticWeapons {

struct OverheatEndsEventArgs;
struct OverheatEventArgs;
struct ShotEventArgs;

// Spins up, and sends arrow after arrow at one target until that is gone or the gun is too hot. Its clip says when an
// arrow is in place.
class ArrowGunWeapon : public HingedGun {
 public:
  RangedFloat rapidFireRatationDuration{0.1f, 0.15f};
  float heatTreshold = 15, oneShotHeat = 1, heatCooldown = 0.6f;
  float spinSpeed = 10;                            // the speed of its clip at full spin
  float spinAcceleration = 10, spinSlowdown = 10;  // in a tenth of a second
  float launcherRotationDuration = 0.4f;
  Ref<Animator> animator;
  Ref<SceneObject> arrowPreview;
  FIELDS(ArrowGunWeapon, HingedGun, rapidFireRatationDuration, heatTreshold, oneShotHeat, heatCooldown, spinSpeed,
         spinAcceleration, spinSlowdown, launcherRotationDuration, animator, arrowPreview)

  void AnimationCallback_Shoot();
  void AnimationCallback_CancelShoot();
  OPERATIONS(HingedGun, AnimationCallback_Shoot, AnimationCallback_CancelShoot)

 protected:
  void InitializeLauncher() override;
  void InitializeStateMachine() override;

 private:
  StateList SpunShot(const ShotStates& shot, const Scatter& scatter);
  std::shared_ptr<IState> MakeRapidFire(const Selector& selector);

  bool IsCanShoot() const { return currentSpinSpeed >= spinSpeed; }
  bool IsAnimationTriggered() const { return shotTrigger; }
  void StartSpin() { currentSpinAcceleration = spinAcceleration; }
  void StopSpin() { currentSpinAcceleration = -spinSlowdown; }
  void Spin();

  void OnShot(const ShotEventArgs&);
  void OnOverheated(const OverheatEventArgs&) { StopSpin(); }
  void OnOverheatEnds(const OverheatEndsEventArgs&) { StartSpin(); }

  float currentSpinSpeed = 0, currentSpinAcceleration = 0;
  bool shotTrigger = false;
};

}  // namespace AutomaticWeapons
