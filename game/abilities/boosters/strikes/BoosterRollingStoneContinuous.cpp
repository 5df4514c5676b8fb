#include "game/abilities/boosters/strikes/BoosterRollingStoneContinuous.h"

#include "game/core/extensions/CameraExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Boosters::Implementations {

void BoosterRollingStoneContinuous::OnCooldownEnded() {
  float ground = InfoGameplayController::instance->towerPosition->Position().y;
  Ref<Projectile::RollingStoneProjectile> stone = Copy(stoneTemplate);
  stone->object.SetActive(true);
  stone->Force = force;
  stone->Torque = torque;
  stone->CurrentAcumulatedDamage = initialAcumulatedDamage;
  stone->AcumlatedDamageReduceCoefficient = acumulatedDamageReduceCoefficient;
  stone->DamageToBossesScaler = damageToBossesScaler;
  stone->Roll();
  Vector2 half = stone->Bounds().Size() / 2;
  stone->transform.SetPosition({ExGetBounds(*Camera::Main()).Min().x - half.x, ground + half.y, 0});
}

}  // namespace Logic::Boosters::Implementations
