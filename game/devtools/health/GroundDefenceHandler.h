/*
 * Shows health numbers over the traps it finds, searching anew at each update. It keeps no trap
 * between updates, so the base class's empty Acquire is enough.
 */
#pragma once
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/devtools/health/PlayerSideHandler.h"

namespace DebugMode {

// The health of the player's traps.
class GroundDefenceHandler : public PlayerSideHandler {
 public:
  Color defaultTowerHealthColor{1, 1, 1, 1};
  FIELDS(GroundDefenceHandler, PlayerSideHandler, defaultTowerHealthColor)

  void Initialize(Ref<HealthHandler> main) override { labels.Make(main, mostLabels, defaultTowerHealthColor); }
  // Traps that are inactive or have no health left are dropped in Show.
  void UpdateDebug() override {
    std::vector<HealthLabels::Reading> traps;
    for (const auto& trap : FindAll<Logic::Defence::GroundDefenceBase>()) traps.push_back({trap, trap->DefenceHP()});
    labels.Show(traps);
  }
};

}  // namespace DebugMode
