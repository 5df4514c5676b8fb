/*
 * Declares two read-outs of the player's tower that share the search for it and the handling of
 * labels. Each instance has its own label pool and its own cached tower.
 */
#pragma once
#include "game/devtools/health/PlayerSideHandler.h"

namespace Logic::Towers {
class Tower;
}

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
  // An override only gathers readings; UpdateDebug shows them.
  virtual std::vector<HealthLabels::Reading> Read(Logic::Towers::Tower& tower) const;

 private:
  // Private, so the derived class gets the tower through Read's argument.
  Ref<Logic::Towers::Tower> playerTower;
};

// The health of the weapons on the tower.
class TowerWeaponHealthHandler : public TowerHealthHandler {
  FIELDS(TowerWeaponHealthHandler, TowerHealthHandler)

 public:
  TowerWeaponHealthHandler() { defaultTowerHealthColor = {0.39f, 0.76f, 0.78f, 1}; }
  void BlinkText(int towerWeaponIndex) { labels.Blink(towerWeaponIndex); }

 protected:
  std::vector<HealthLabels::Reading> Read(Logic::Towers::Tower& tower) const override;
};

}  // namespace DebugMode
