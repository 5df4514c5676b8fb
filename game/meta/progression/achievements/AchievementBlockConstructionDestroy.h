#pragma once
#include "runtime/object/SceneObject.h"

class TankModeObstaclePart;

// Watches the obstacles of one block of the terrain: the first that breaks counts as a construction destroyed.
class AchievementBlockConstructionDestroy {
 public:
  AchievementBlockConstructionDestroy() = default;
  AchievementBlockConstructionDestroy(const AchievementBlockConstructionDestroy&) = delete;
  ~AchievementBlockConstructionDestroy() { Dispose(); }

  void Add(Ref<SceneObject> obj);
  void Dispose();

 private:
  void OnPartDestroyed();

  std::vector<Ref<TankModeObstaclePart>> targets;
  bool anyPartDestroyed = false;
};
