#pragma once
#include "game/abilities/armour/ArmourModuleBase.h"

namespace Logic::Projectile {
class BaseProjectile;
}

// A battery on its wearer's back. Its lightning throws one shot back at the enemy, and then it recharges.
class TeslaArmourModule : public ArmourModuleBase {
  FIELDS(TeslaArmourModule, ArmourModuleBase)

 public:
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  static constexpr float offsetX = 8, offsetY = 3;

  void DressBattery();
  void ScaleGlows(float scale, float seconds);
  void CheckProjectiles();
  bool CanStrike(const Logic::Projectile::BaseProjectile& shot) const;
  void Strike(Logic::Projectile::BaseProjectile& shot);
  Routine Recharging();
  void CheckFrost();

  Vector2 teslaCentrePos;  // of the circle that it guards
  Ref<SceneObject> teslaBattery, batteryParticle, bodyParticle, teslaBackpack;
};
