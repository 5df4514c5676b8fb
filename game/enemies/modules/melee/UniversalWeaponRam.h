#pragma once
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "runtime/physics/joints/Joint.h"

class AreaEffector;
class SliderJoint;
class SpringJoint;

namespace Logic::Weapon::UniversalWeapon {

class RamContactsDetector;

// A beam on a slider. It strikes to the upper limit, hurts and pushes what it meets, and draws back to the lower one.
class UniversalWeaponRam : public UniversalWeaponBase, public ICollisionDetector, public ISpringAttachPartsController {
 public:
  INNER_ENUM(State, Stay = 0, Attack = 1, Return = 2)

  Ref<WeaponPart> ramPart;
  Ref<SliderJoint> ramSlider;
  Ref<SpringJoint> ramSpring;  // holds it back until its first strike
  std::vector<Ref<WeaponPart>> attachedToStringParts;
  int attackForce = 1500;  // the speed of the slider's motor
  float pushDamage = 500;
  float stayDamage = 25;  // in each physics step in which it leans on something
  float effectorWorkDuration = 0.35f;
  FIELDS(UniversalWeaponRam, UniversalWeaponBase, ramPart, ramSlider, ramSpring, attachedToStringParts, attackForce,
         pushDamage, stayDamage, effectorWorkDuration)

  void ShootRamOutside();  // on its host's order
  void ShootRam(bool autoShoot);

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void StartWeaponRecharge(bool isFastShoot) override;
  void FreeLoadedWeapon() override {}
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnFrame() override;

  const std::vector<Ref<WeaponPart>>& GetAttachedToStringParts() const override { return attachedToStringParts; }
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;

 private:
  Routine Recharge(float seconds);
  Routine Strike();
  Routine UntilRamThaws();
  void Drive(int speed);
  void Repel(bool on);
  static void Hurt(Collider& other, float damage);

  State state = State::Stay;
  Ref<AreaEffector> effector;
  Ref<RamContactsDetector> ramContactsDetector;
  std::optional<JointMotor> ramCurrentMotor;  // while it is frozen
};

}  // namespace Logic::Weapon::UniversalWeapon
