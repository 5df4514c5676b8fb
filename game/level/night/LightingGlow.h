#pragma once
#include "runtime/object/SceneObject.h"

// Sheet lightning that flickers behind the silhouette of the land.
class LightingGlow : public Component {
 public:
  float minIntervalValue = 2, maxIntervalValue = 4;
  float borderExtend = 10;  // kept free at both edges, and 10 more at the player's
  FIELDS(LightingGlow, Component, minIntervalValue, maxIntervalValue, borderExtend)

  void StartWorkLighting() { StartRoutine(Work()); }
  float GetRandomTimeInterval() const;

  void OnStart() override;

 private:
  void FindPositions();
  Routine Work();
  void Show();

  std::vector<Vector2> positionsSpawn;
};
