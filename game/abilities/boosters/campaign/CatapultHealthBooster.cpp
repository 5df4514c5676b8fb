/*
 * Scales the health of the player's weapon parts and tower parts, by 2 unless set otherwise.
 * Weapon and tower are handled apart: one that is already there is scaled at once, and for one
 * that is not the booster waits for its spawn event. Both update methods first drop that
 * subscription, and Teardown drops whichever is still waiting.
 */
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"

namespace Logic::Boosters::Implementations {

// More health for the player's weapon and tower. Those that come after a continue have their own again.
class CatapultHealthBooster : public ABooster {
 public:
  float catapultHealthScaler = 2;
  float towerHealthScaler = 2;
  FIELDS(CatapultHealthBooster, ABooster, catapultHealthScaler, towerHealthScaler)

  std::unique_ptr<IBoosterSettings> Settings() const override {
    return Figures({Gain(catapultHealthScaler), Gain(towerHealthScaler)});
  }
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  void UpdateWeapon();
  void UpdateTower();
};

void CatapultHealthBooster::Activate() {
  PlayActivationSound();
  if (InfoGameplayController::instance->playerWeaponController)
    UpdateWeapon();
  else
    Global::LevelLogic::PlayerSpawned.Add(this, &CatapultHealthBooster::UpdateWeapon);
  if (InfoGameplayController::instance->playerTower)
    UpdateTower();
  else
    Towers::Tower::PlayerTowerSpawned.Add(this, &CatapultHealthBooster::UpdateTower);
}

void CatapultHealthBooster::UpdateWeapon() {
  // Removed before the checks below, so the first spawn uses up the subscription even if no weapon
  // is found, and a later spawn is not scaled.
  Global::LevelLogic::PlayerSpawned.Remove(this, &CatapultHealthBooster::UpdateWeapon);
  Ref<PlayerWeaponController> player = InfoGameplayController::instance->playerWeaponController;
  if (!player || !player->weapon) return;
  for (const Ref<WeaponPart>& part : player->weapon->weaponParts) {
    part->componentHealth *= catapultHealthScaler;
    // The maximum is asked for after the scaling. A componentHealth of 150 is already 300 here
    // with the default scaler.
    part->SetHealth(part->GetMaxHealthWithMultiplier());
  }
}

void CatapultHealthBooster::UpdateTower() {
  Towers::Tower::PlayerTowerSpawned.Remove(this, &CatapultHealthBooster::UpdateTower);
  Ref<Towers::Tower> tower = InfoGameplayController::instance->playerTower;
  if (!tower) return;
  for (const Ref<Towers::TowerPart>& part : tower->partsTower) {
    // The maximum is raised before the repair, so that the repair works against the new value.
    part->maxHealth *= towerHealthScaler;
    part->RepairBySkill(100);
  }
}

// Matters when the booster ends before the weapon or tower has spawned, since the events would
// otherwise keep calling a booster that is gone. Health already scaled is not scaled back.
void CatapultHealthBooster::Teardown() {
  Global::LevelLogic::PlayerSpawned.Remove(this, &CatapultHealthBooster::UpdateWeapon);
  Towers::Tower::PlayerTowerSpawned.Remove(this, &CatapultHealthBooster::UpdateTower);
}

}  // namespace Logic::Boosters::Implementations
