#pragma once
#include "game/abilities/armour/ArmourModuleBase.h"
#include "game/combat/damage/IDamageSource.h"

class EnemyWeaponController;

// Again and again it sends a shadow across an enemy that stands still, to slash its parts, its crew and its shields.
class NinjaArmourModule : public ArmourModuleBase, public IDamageSource {
  FIELDS(NinjaArmourModule, ArmourModuleBase)

 public:
  float damage = 0;  // of one slash

  void OnEnabled() override { attacks = StartRoutine(Attacking()); }
  void OnDisabled() override;

 private:
  static constexpr float durationHitEffect = 0.65f;
  static constexpr float offsetX = 1, offsetY = 0.28f;

  Routine Attacking();
  Routine Attack(Ref<EnemyWeaponController> unit);
  std::vector<Vector3> PathAcross(const EnemyWeaponController& unit) const;
  void Strike(Ref<EnemyWeaponController> unit);

  Ref<SceneObject> ninja;
  RoutineHandle attacks;
};
