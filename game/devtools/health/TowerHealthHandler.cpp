/*
 * Shows health numbers for the player's tower: one class reads its blocks, and a derived one reads
 * its weapons. UpdateDebug makes sure of a tower, asks the virtual Read for the readings and shows
 * them, so the derived class changes only the source and the colour.
 */
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/devtools/health/PlayerSideHandler.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

namespace DebugMode {

// The health of the tower's blocks.
class TowerHealthHandler : public PlayerSideHandler {
 public:
  Color defaultTowerHealthColor{1, 1, 1, 1};
  FIELDS(TowerHealthHandler, PlayerSideHandler, defaultTowerHealthColor)

  void Initialize(Ref<HealthHandler> main) override { labels.Make(main, mostLabels, defaultTowerHealthColor); }
  void UpdateDebug() override;

 protected:
  void Acquire() override;
  // Called only once a tower has been found, hence the reference.
  virtual std::vector<HealthLabels::Reading> Read(Logic::Towers::Tower& tower) const;

 private:
  Ref<Logic::Towers::Tower> playerTower;
};

// The health of the weapons on the tower.
class TowerWeaponHealthHandler : public TowerHealthHandler {
  FIELDS(TowerWeaponHealthHandler, TowerHealthHandler)

 public:
  // Set in the constructor because Initialize passes the colour to the labels; a later change
  // would not reach texts already made.
  TowerWeaponHealthHandler() { defaultTowerHealthColor = {0.39f, 0.76f, 0.78f, 1}; }
  // The index is a place in the label pool, and one outside the pool makes at() throw.
  void BlinkText(int towerWeaponIndex) { labels.Blink(towerWeaponIndex); }

 protected:
  std::vector<HealthLabels::Reading> Read(Logic::Towers::Tower& tower) const override;
};

void TowerHealthHandler::UpdateDebug() {
  if (!playerTower) Acquire();
  // Without a tower, an empty list still goes to Show and hides the earlier numbers.
  labels.Show(playerTower ? Read(*playerTower) : std::vector<HealthLabels::Reading>());
}

void TowerHealthHandler::Acquire() { playerTower = Player() ? Player()->GetTower() : nullptr; }

std::vector<HealthLabels::Reading> TowerHealthHandler::Read(Logic::Towers::Tower& tower) const {
  std::vector<HealthLabels::Reading> blocks;
  for (const auto& block : tower.GetAllBelow<Logic::Towers::TowerPart>()) blocks.push_back({block, block->GetHealth()});
  return blocks;
}

std::vector<HealthLabels::Reading> TowerWeaponHealthHandler::Read(Logic::Towers::Tower& tower) const {
  std::vector<HealthLabels::Reading> parts;
  // Parts for which IsHasHealth is false get no number, whatever their CurrentHealth.
  for (const auto& part : tower.GetAllBelow<Logic::Towers::TowerWeaponPart>())
    if (part->IsHasHealth()) parts.push_back({part, part->CurrentHealth()});
  return parts;
}

}  // namespace DebugMode
