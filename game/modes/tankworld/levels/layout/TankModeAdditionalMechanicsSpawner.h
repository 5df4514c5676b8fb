/*
 * Keeps a level's trap settings and the zones that they are dealt to. The zones are empty until
 * they are filled, and filling them again replaces them, so references taken from Zones() do not
 * outlast it. Their offsets are ready only after Generate.
 */
#pragma once
#include "game/modes/tankworld/levels/layout/MechanicsZone.h"
#include "game/modes/tankworld/models/leveldata/Probabilities.h"

// Deals the traps of a level out to its zones.
class TankModeAdditionalMechanicsSpawner {
 public:
  using Placement = TankModeAdditionalMechanicModel::Placement;

  explicit TankModeAdditionalMechanicsSpawner(TankModeAdditionalMechanicsSettings settings)
      : settings(std::move(settings)) {}

  void Generate();
  void FillZones();
  void FillZoneByMechanicPlacement(Placement place);

  const TankModeAdditionalMechanicsSettings& Settings() const { return settings; }
  const std::vector<MechanicsZone>& Zones() const { return zones; }
  int AmountZones() const { return static_cast<int>(zones.size()); }

 private:
  MechanicsZone::Mechanics DrawMechanics(Placement place) const;

  TankModeAdditionalMechanicsSettings settings;
  std::vector<MechanicsZone> zones;
};
