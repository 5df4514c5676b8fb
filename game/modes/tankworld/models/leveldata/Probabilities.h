/*
 * Plain records for weighted draws, filled from content and read by whoever lays out a level. Each
 * pairs a thing with a weight that is 0 unless content sets it, so a row without a weight adds
 * nothing to the sum of weights. The names in RECORD stand in the order of the row, the thing
 * before its weight.
 */
#pragma once
#include "game/data/records/endless/EndlessModeEnemyTypization.h"
#include "game/modes/tank/enemies/ZoneType.h"
#include "game/modes/tankworld/models/TankModeAdditionalMechanicModel.h"

namespace QuickTerrain2D {
class NoiseList;
}
class TankModeGroundUnitSettings;

// The rows of the tables that a level is drawn from: each a thing and its weight, ["Middle", 3].

struct NoiseListProbabilities {
  Ref<QuickTerrain2D::NoiseList> noise;
  int probability = 0;
  RECORD(noise, probability)
};

struct CustomBlockProbabilities {
  Ref<QuickTerrain2D::CustomBlock> customBlock;
  int probability = 0;
  RECORD(customBlock, probability)
};

struct EnemyTypesProbabilities {
  EndlessModeEnemyType type = EndlessModeEnemyType::Easy;
  int probability = 0;
  RECORD(type, probability)
};

struct ShootZoneProbabilities {
  ZoneType zoneType = ZoneType::Red;
  int probability = 0;
  RECORD(zoneType, probability)
};

struct TankModeGroundUnitSettingsProbabilities {
  Ref<TankModeGroundUnitSettings> settings;
  int probability = 0;
  RECORD(settings, probability)
};

// Upgrade() turns the content's count into one from 0: a row that says 3 gives 2.
struct TankModeAdditionalMechanicsProbabilities {
  Ref<TankModeAdditionalMechanicModel> mechanicModel;
  int probability = 0;
  int amount = 1;
  int upgrade = 0;  // content counts from 1
  RECORD(mechanicModel, probability, amount, upgrade)

  int Upgrade() const { return upgrade - 1; }
};

// Zero zones is the default, whatever mechanics are listed.
struct TankModeAdditionalMechanicsSettings {
  int amountZones = 0;
  std::vector<TankModeAdditionalMechanicsProbabilities> mechanics;
  RECORD(amountZones, mechanics)
};
