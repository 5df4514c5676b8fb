/*
 * Adapts the marker of event maps to the tank mode by overriding where its progress comes from,
 * which scene it opens and how a level is selected.
 */
#pragma once
#include "game/meta/progression/event/map/GameEventMainMapMarker.h"

namespace Logic::Global::GameMode {
// A level of the tank on its map.
class TankModeMainMapMarker : public GameEvents::GameEventMainMapMarker {
  FIELDS(TankModeMainMapMarker, GameEventMainMapMarker)

 public:
  std::string TransitionToScene() const override;
  void OnClickPlateLevel(int index) override;
  // Fixed answers: no tank level is combustible or has a dark mode.
  bool IsLevelCombustible() const override { return false; }
  bool IsLevelHasDarkMode() const override { return false; }
  int GetLevelStatistics(int level) const override;
  int GetLastLevel() const override;
  int GetAmountLevels() const override;
};
}  // namespace Logic::Global::GameMode
