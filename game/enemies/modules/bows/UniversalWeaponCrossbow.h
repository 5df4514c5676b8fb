#pragma once
#include "game/enemies/modules/UniversalWeaponCannon.h"

namespace Logic::Weapon::UniversalWeapon {

// Its operator lays in arrow after arrow; then it draws its two arms and looses them all at once.
class UniversalWeaponCrossbow : public UniversalWeaponCannon {
 public:
  bool isLauncherParentRotation = false;        // it turns twice as fast
  std::vector<Ref<Transform>> porjectilesPos;   // an arrow leaves from each
  Ref<HingeJoint> topCrossbow, bottomCrossbow;  // drawn, the bottom arm is at its lower limit
  std::vector<Ref<SceneObject>> arrows;         // those that are seen lying on it
  Ref<Animator> arrowsBox;
  float rechargeAnimSpeed = 1;
  FIELDS(UniversalWeaponCrossbow, UniversalWeaponCannon, isLauncherParentRotation, porjectilesPos, topCrossbow,
         bottomCrossbow, arrows, arrowsBox, rechargeAnimSpeed)

  bool isShooting = false;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void LoadProjectileToWeapon() override;
  void WeaponShoot() override;
  void WeaponDestroyed() override;
  void OnFrame() override;

 private:
  bool MayWork();
  Routine QueueShooting();
  void OnSetArrowEventHandler(Character::CharacterBase&);
  void OnSetArrowBoxEventHandler(Character::CharacterBase&);
  void FireVolley();
  void Relax();
  void DeactivateArrow() const;
  void DriveArms(float topSpeed) const;
  void PlayOnOperator(std::string_view state, float speed) const;

  size_t index = 0, arrowsIndex = 0;
  bool isCanShoot = false;
  RoutineHandle shootingRoutine;
};

}  // namespace Logic::Weapon::UniversalWeapon
