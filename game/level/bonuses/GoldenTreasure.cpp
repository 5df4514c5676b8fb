/*
 * Takes a treasure through a cycle of hidden, shown and burst, with two flags that keep a step
 * from being taken twice. InitializeTreasure must come first, as it stores the enemy through which
 * DestroyTreasure pays the reward.
 */
#include "game/level/bonuses/GoldenTreasure.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/core/Tags.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Additional {

void GoldenTreasure::InitializeTreasure(Ref<EnemyWeaponController> enemy) {
  enemyController = enemy;
  debris->InitPart(0, WeaponPartMaterial::Metal, nullptr);
  debris->ForceDeactivate();
  object.SetActive(false);
}

void GoldenTreasure::ActivateTreasure() {
  if (!std::exchange(IsActivated, true)) object.SetActive(true);
}

void GoldenTreasure::OnTriggerEnter(Collider& other) {
  if (other.object.HasTag(Tags::Projectile)) DestroyTreasure();
}

void GoldenTreasure::DestroyTreasure() {
  // IsDestroyed matters only while this call runs, when it stops a nested call from paying twice.
  // Afterwards both flags are false again, and IsActivated turns later touches away.
  if (!IsActivated || std::exchange(IsDestroyed, true)) return;
  debris->ForceDeactivate();
  debris->ActivateDebris(nullptr, false);
  enemyController->RecieveTreasureReward();
  DeactivateTreasure();
}

void GoldenTreasure::DeactivateTreasure() {
  if (!IsActivated) return;
  // With both flags cleared, ActivateTreasure can show the same object again.
  IsActivated = IsDestroyed = false;
  object.SetActive(false);
}

}  // namespace Logic::Additional
