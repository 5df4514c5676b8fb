#pragma once
#include "runtime/math/Vector.h"

class TankModeEndlessLevelData;

// Writes the plan of the next endless stage over that of the last.
class IEndlessModeStageGenerator {
 public:
  virtual ~IEndlessModeStageGenerator() = default;

  // The count is of all enemies that earlier stages have placed, destroyed or not.
  virtual void GenerateStage(int wave, TankModeEndlessLevelData& levelData, int destroyedEnemiesCount,
                             Vector3 offsetFromTerrainSpawnPoint) = 0;
};
