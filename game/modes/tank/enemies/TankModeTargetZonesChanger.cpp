/*
 * Passes the target layout that an enemy carries on to the zones on the same object. It looks for
 * such a layout whenever an enemy spawns, and again among the enemies already present when the
 * player spawns. Both ways meet in CheckEnemyZonesCustomizer, which hands a customizer it finds to
 * ChangeTargetZones.
 */
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/modes/tank/enemies/TankModeTargetZonesCustomizer.h"
#include "runtime/object/Component.h"
#include "runtime/object/Search.h"

class Hashtable;
class TankModeTargetZones;

// Gives the target zones beside it the layout that an enemy brings.
class TankModeTargetZonesChanger : public Component {
  FIELDS(TankModeTargetZonesChanger, Component)

 public:
  void CheckEnemyZonesCustomizer(EnemyWeaponController& enemy);
  void ChangeTargetZones(const TankModeTargetZonesCustomizer& customizer);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnEnemySpawned(const Hashtable& args);
  void OnPlayerSpawned(const Hashtable&);

  Ref<TankModeTargetZones> targetZones;
};

void TankModeTargetZonesChanger::OnCreated() { targetZones = Get<TankModeTargetZones>(); }

void TankModeTargetZonesChanger::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_ENEMY_SPAWNED, this, &Self::OnEnemySpawned);
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeTargetZonesChanger::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_ENEMY_SPAWNED, this, &Self::OnEnemySpawned);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeTargetZonesChanger::OnEnemySpawned(const Hashtable& args) {
  if (auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController")) CheckEnemyZonesCustomizer(*enemy);
}

// Enemies that came before the tank have already sent their spawn event, so a listener enabled
// since then would have missed them. If several active ones bring a layout, the last in the list
// holds.
void TankModeTargetZonesChanger::OnPlayerSpawned(const Hashtable&) {
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys)
    if (enemy && enemy->object.IsActive()) CheckEnemyZonesCustomizer(*enemy);
}

void TankModeTargetZonesChanger::CheckEnemyZonesCustomizer(EnemyWeaponController& enemy) {
  // The customizer may sit on a child of the enemy. An enemy without one leaves the current layout
  // as it is.
  if (auto customizer = enemy.GetBelow<TankModeTargetZonesCustomizer>()) ChangeTargetZones(*customizer);
}

void TankModeTargetZonesChanger::ChangeTargetZones(const TankModeTargetZonesCustomizer& customizer) {
  // The ranges are taken by value, so the zones keep their layout even after the enemy and its
  // customizer are gone.
  if (targetZones) targetZones->OverrideZonesParams(customizer.targetType, customizer.zoneRange);
}
