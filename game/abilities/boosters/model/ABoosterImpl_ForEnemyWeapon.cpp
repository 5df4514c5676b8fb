/*
 * Offers the enemies already in the game to the base class, then those announced by the spawn
 * event, until it is disposed of.
 */
#include "game/abilities/boosters/model/ABoosterImpl_ForEnemyWeapon.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"

namespace Logic::Boosters::Implementations::Model {

void ABoosterImpl_ForEnemyWeapon::Activate() {
  // Ends an earlier subscription, so that a second Activate does not listen twice. The qualified
  // name keeps an override in a derived class from running here.
  ABoosterImpl_ForEnemyWeapon::Dispose();
  EventManager::AddListener(GameEventType::ON_ENEMY_SPAWNED, this, &ABoosterImpl_ForEnemyWeapon::OnSpawned);
  // Goes through a copy, so an effect may change the list of enemies without breaking the loop.
  for (const Ref<EnemyWeaponController>& enemy : std::vector(InfoGameplayController::instance->enemys)) Offer(enemy);
}

void ABoosterImpl_ForEnemyWeapon::Dispose() {
  EventManager::RemoveListener(GameEventType::ON_ENEMY_SPAWNED, this, &ABoosterImpl_ForEnemyWeapon::OnSpawned);
}

void ABoosterImpl_ForEnemyWeapon::OnSpawned(const Hashtable& message) {
  Offer(message.Get<Ref<WeaponController>>("enemyWeaponController"));
}

}  // namespace Logic::Boosters::Implementations::Model
