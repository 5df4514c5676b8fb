#pragma once
#include "game/modes/tank/subweapons/aiming/Target.h"
#include "game/modes/tank/subweapons/machine/State.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace AutomaticWeapons {

// Looks once a second for a part in view, of any enemy. It keeps that for the states after it.
class AnyVisibleEnemySelector : public State, public ITargetSelector {
 public:
  bool IsFound() const override;
  const std::optional<AutomaticWeapons::Target>& Target() const override { return target; }
  virtual void SearchTarget();
  virtual bool IsTargetFound() const { return IsFound() && target->IsActive(); }
  static bool IsTargetInsideCameraView(Vector2 point);

 protected:
  void OnEntering() override;
  void OnExiting() override {}

 private:
  Routine Search();
  bool Scan();
  void TryUnit(Logic::Weapon::WeaponGeneric& unit, const TargetDeactivationToken& token);
  void TryPart(SceneObject& part, const TargetDeactivationToken& token);

  std::optional<AutomaticWeapons::Target> target;
  RoutineHandle searching;
};

}  // namespace AutomaticWeapons
