/*
 * Each time the cooldown ends, a copy of the stone template gets the booster's force, torque and
 * damage figures, is set rolling and is placed just outside the left edge of the main camera's
 * view, at the tower's ground height. The booster keeps no reference to the stone afterwards.
 */
#include "game/abilities/boosters/framework/ABoosterContinuous.h"
#include "game/core/extensions/CameraExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/projectiles/rolling/RollingStoneProjectile.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Boosters::Implementations {

// A boulder that rolls in from behind the tower, again and again.
class BoosterRollingStoneContinuous : public ABoosterContinuous {
 public:
  Ref<Projectile::RollingStoneProjectile> stoneTemplate;
  Vector2 force{10000, 0};
  float torque = 877500;
  float initialAcumulatedDamage = 100000;
  float acumulatedDamageReduceCoefficient = 1;
  float damageToBossesScaler = 1;
  FIELDS(BoosterRollingStoneContinuous, ABoosterContinuous, stoneTemplate, force, torque, initialAcumulatedDamage,
         acumulatedDamageReduceCoefficient, damageToBossesScaler)

 protected:
  void InitializeImplementation() override {}
  void DisposeImplementation() override {}
  void OnCooldownEnded() override;
};

void BoosterRollingStoneContinuous::OnCooldownEnded() {
  float ground = InfoGameplayController::instance->towerPosition->Position().y;
  Ref<Projectile::RollingStoneProjectile> stone = Copy(stoneTemplate);
  // Switched on whatever state the template is kept in.
  stone->object.SetActive(true);
  stone->Force = force;
  stone->Torque = torque;
  stone->CurrentAcumulatedDamage = initialAcumulatedDamage;
  stone->AcumlatedDamageReduceCoefficient = acumulatedDamageReduceCoefficient;
  stone->DamageToBossesScaler = damageToBossesScaler;
  stone->Roll();
  Vector2 half = stone->Bounds().Size() / 2;
  // Treats the position as the stone's centre: with a stone 2 by 2, a left edge at -10 and the
  // ground at 1, it goes to (-11, 2), so that it touches both the edge and the ground.
  stone->transform.SetPosition({ExGetBounds(*Camera::Main()).Min().x - half.x, ground + half.y, 0});
}

}  // namespace Logic::Boosters::Implementations
