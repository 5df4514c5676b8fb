#pragma once
#include "game/abilities/boosters/defences/GroundDefencePart.h"
#include "game/devtools/health/PlayerSideHandler.h"


namespace DebugMode {

// The health of the player's traps.
class GroundDefenceHandler : public PlayerSideHandler {
 public:
  Color defaultTowerHealthColor{1, 1, 1, 1};
  FIELDS(GroundDefenceHandler, PlayerSideHandler, defaultTowerHealthColor)

  void Initialize(Ref<HealthHandler> main) override { labels.Make(main, mostLabels, defaultTowerHealthColor); }
  void UpdateDebug() override {
    std::vector<HealthLabels::Reading> parts;
    for (const auto& part : FindAll<Logic::Part::GroundDefencePart>()) parts.push_back({part, part->Health()});
    labels.Show(parts);
  }
};

}  // namespace DebugMode
