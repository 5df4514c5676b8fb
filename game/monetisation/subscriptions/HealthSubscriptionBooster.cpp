/*
 * Raises the health of the player's weapon, tower and tank while the perk is active. Activate
 * treats the three separately: what stands now is scaled at once, and for what is absent a spawn
 * listener is added, which scales each one that arrives until Deactivate removes it. The scaling
 * multiplies the stored values in place and no original value is kept, so there is nothing to
 * restore from.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/monetisation/subscriptions/ASubscriptionBooster.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"

class Hashtable;

// Makes a subscriber's weapon, tower and tank sturdier: those that stand now, or else each that comes.
class HealthSubscriptionBooster : public ASubscriptionBooster {
 public:
  // Factors on the maximum health: 1.1 adds a tenth, so 100 becomes 110.
  float catapultHealthScaler = 1.1f, towerHealthScaler = 1.1f, tankHealthScaler = 1.1f;
  FIELDS(HealthSubscriptionBooster, ASubscriptionBooster, catapultHealthScaler, towerHealthScaler, tankHealthScaler)

  void Activate() override;
  void Deactivate() override;  // what is scaled stays so

 private:
  void UpdatePlayerWeaponHealth();
  void UpdatePlayerTowerHealth();
  void UpdatePlayerTankHealth(const Hashtable& args);
  static void Strengthen(Ref<PlayerWeaponController> controller, float scaler);
};

void HealthSubscriptionBooster::Activate() {
  Deactivate();  // a second purchase must not scale each spawn twice
  // Outside a level this is null, and weapon and tower then both wait for their spawn events.
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (level && level->playerWeaponController)
    UpdatePlayerWeaponHealth();
  else
    Logic::Global::LevelLogic::PlayerSpawned.Add(this, &HealthSubscriptionBooster::UpdatePlayerWeaponHealth);

  if (level && level->playerTower)
    UpdatePlayerTowerHealth();
  else
    Logic::Towers::Tower::PlayerTowerSpawned.Add(this, &HealthSubscriptionBooster::UpdatePlayerTowerHealth);

  if (TankModeLevelLogic::Instance && TankModeLevelLogic::Instance->CurrentPlayerTank)
    UpdatePlayerTankHealth({});
  else
    EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this,
                              &HealthSubscriptionBooster::UpdatePlayerTankHealth);
}

void HealthSubscriptionBooster::Deactivate() {
  Logic::Global::LevelLogic::PlayerSpawned.Remove(this, &HealthSubscriptionBooster::UpdatePlayerWeaponHealth);
  Logic::Towers::Tower::PlayerTowerSpawned.Remove(this, &HealthSubscriptionBooster::UpdatePlayerTowerHealth);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this,
                               &HealthSubscriptionBooster::UpdatePlayerTankHealth);
}

void HealthSubscriptionBooster::UpdatePlayerWeaponHealth() {
  if (Ref level = InfoGameplayController::instance) Strengthen(level->playerWeaponController, catapultHealthScaler);
}

void HealthSubscriptionBooster::UpdatePlayerTowerHealth() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (!level || !level->playerTower) return;
  for (Ref<Logic::Towers::TowerPart> part : level->playerTower->partsTower) {
    // The maximum is raised before the repair, so that the repair works against the new value.
    part->maxHealth *= towerHealthScaler;
    part->RepairBySkill(100);
  }
}

void HealthSubscriptionBooster::UpdatePlayerTankHealth(const Hashtable&) {
  Ref<TankModeLevelLogic> level = TankModeLevelLogic::Instance;
  // Checked again here because the spawn event can also call this, and it carries no promise that
  // a tank exists.
  if (level && level->CurrentPlayerTank) Strengthen(level->CurrentPlayerTank->WeaponController(), tankHealthScaler);
}

// Shared by weapon and tank, which differ only in the scaler. It must run once per spawned weapon,
// since the factor compounds: two runs at 1.1 turn 100 into 121.
void HealthSubscriptionBooster::Strengthen(Ref<PlayerWeaponController> controller, float scaler) {
  if (!controller || !controller->weapon) return;
  for (Ref<WeaponPart> part : controller->weapon->weaponParts) {
    part->componentHealth *= scaler;
    // Set after the scaling, so the part is filled to its maximum as it now stands; a damaged part
    // is thereby healed as well.
    part->SetHealth(part->GetMaxHealthWithMultiplier());
  }
}
