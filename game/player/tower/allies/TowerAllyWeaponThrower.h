#pragma once
#include "game/player/tower/allies/TowerAllyWeaponController.h"

class FrozenCharacterPart;
class PartFrozenDependency;
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Towers::Weapon {

// An ally who needs an enemy before he shoots: he finds one, aims, and holds still while he is frozen.
class TowerAllyWeaponThrower : public TowerAllyWeaponController {
 public:
  bool isNeedAiming = false;
  FIELDS(TowerAllyWeaponThrower, TowerAllyWeaponController, isNeedAiming)

  void InitializeControl(TowerWeapon& towerWeapon) override;
  void Kill() override;
  void OnPartFrozen(TowerWeaponPart& part, float duration) override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  bool IsCanStartRecharge() const override { return !isFlyingThing; }
  Routine LoopPrepareShooting() override;
  void Shoot() override;
  void OnRepaired() override;
  virtual bool IsTargetFound() const { return target && target->IsActive(); }
  virtual Routine SearchTarget();
  virtual Routine IsAimed();
  virtual void SetFrozen(float duration);
  virtual void OnUnFrozenWeapon() {}
  virtual void OnGameEnded(bool /*isWin*/) {}

  void ResetTarget() { target = nullptr; }
  static bool IsTargetInsideCameraView(const Transform& place);
  bool CanShoot() const;  // he lives, and has a target
  float BearingFrom(const SceneObject& body, int least, int most) const;
  Routine Thawed();
  // Hands on the share of the turn in each frame. Frost holds it up; slow motion does not.
  Routine Turn(float speed, std::function<void(float)> show);

  Ref<SceneObject> target;
  bool isFlyingThing = false, isFrozen = false, isDestroy = false;

 private:
  void PickTargetOn(Logic::Weapon::WeaponGeneric& enemy);
  Routine StayFrozen(float duration);
  void ShowFrost();
  void ReleaseFrost();

  Ref<PartFrozenDependency> frozenDependency;
  std::vector<Ref<FrozenCharacterPart>> frozenParts;
  RoutineHandle frost;
};

}  // namespace Logic::Towers::Weapon
