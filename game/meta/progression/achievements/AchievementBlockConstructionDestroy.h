#pragma once
#include "game/meta/progression/AchievementManager.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

// Watches the obstacles of one block of the ground, and counts their construction when the first of them is destroyed.
class AchievementBlockConstructionDestroy {
 public:
  AchievementBlockConstructionDestroy() = default;
  AchievementBlockConstructionDestroy(const AchievementBlockConstructionDestroy&) = delete;
  ~AchievementBlockConstructionDestroy() { Dispose(); }

  // Objects that are no obstacles are passed over.
  void Add(const SceneObject& obj) {
    Ref<TankModeObstaclePart> part = obj.Get<TankModeObstaclePart>();
    if (!part) return;
    targets.push_back(part);
    part->OnDestroyedAction.Add(this, &AchievementBlockConstructionDestroy::Report);
  }

  void Dispose() {
    for (const Ref<TankModeObstaclePart>& part : std::exchange(targets, {}))
      if (part) part->OnDestroyedAction.Remove(this, &AchievementBlockConstructionDestroy::Report);
  }

 private:
  void Report() {
    if (std::exchange(anyPartDestroyed, true)) return;
    Logic::Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_ConstructionDestroyed,
                                                                      AchievementRegion::AllGame, 1);
  }

  std::vector<Ref<TankModeObstaclePart>> targets;
  bool anyPartDestroyed = false;
};
