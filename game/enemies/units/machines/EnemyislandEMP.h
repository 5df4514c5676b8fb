#pragma once
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "runtime/time/Tween.h"

class Animator;

namespace Logic::Additional {
class EMPWave;
}
namespace Logic::Shield {
class SpinningShield;
}

namespace Logic::Weapon {

// Two coils that slide together; when they meet, a pulse puts out every shield on the field.
class EnemyislandEMP : public SimpleWeaponGeneric {
 public:
  float startEMPMechanismXPos = 1.45f, endEMPMechanismXPos = 1;  // of the first coil; the second mirrors it
  float movingEMPDuration = 2;
  float rechargeTime = 5;  // in real time, from the pulse
  float timeToStartEMPElementRotating = 3;
  Ref<Additional::EMPWave> empWave;
  Ref<Shield::SpinningShield> shield;
  std::vector<Ref<WeaponPart>> empMechanismParts;   // frost on one holds the cycle, its loss ends it
  std::vector<Ref<WeaponPart>> empMechanism;        // the two coils
  std::vector<Ref<Animator>> empMechanismAnimator;  // and what turns in them
  Ref<SceneObject> empEffect;
  Ref<Animator> spoolAnim;
  FIELDS(EnemyislandEMP, SimpleWeaponGeneric, startEMPMechanismXPos, endEMPMechanismXPos, movingEMPDuration,
         rechargeTime, timeToStartEMPElementRotating, empWave, shield, empMechanismParts, empMechanism,
         empMechanismAnimator, empEffect, spoolAnim)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;

  void OnFrame() override;

 private:
  void ActivateEMP();
  void OnEMPActivated();
  void DeactivateEMP();
  void OnEMPDeactivated();
  Routine TimerToStartRotatingEMP();
  void OnFrozenEMPMechanism();
  void OnUnFrozenEMPMechanism();

  bool IsWeaponReadyToDestroy() const;
  bool IsMechanismFrozen() const;
  bool IsMechanismBroken() const;
  void Slide(float x, Ease ease, std::function<void()> arrived);
  void SetRotorSpeed(float speed);
  void StopMechanism();

  bool isEMPActivated = false;  // from the charge until the coils rest again
  bool isRecharged = false;
  double rechargeTimer = 0;
  std::vector<Tween> empMechanismTweens;
};

}  // namespace Logic::Weapon
