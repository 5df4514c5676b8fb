/*
 * Listens for the destruction of the obstacle parts it is given and reports one step of progress
 * at the first, after which its flag makes it ignore the others.
 */
#include "game/meta/progression/achievements/AchievementBlockConstructionDestroy.h"

#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

void AchievementBlockConstructionDestroy::Add(Ref<SceneObject> obj) {
  Ref<TankModeObstaclePart> part = obj->Get<TankModeObstaclePart>();
  if (!part) return;
  targets.push_back(part);
  part->OnDestroyedAction.Add(this, &AchievementBlockConstructionDestroy::OnPartDestroyed);
}

void AchievementBlockConstructionDestroy::Dispose() {
  // The list is emptied as it is taken, so a second call, such as the destructor's, finds nothing
  // to do. The listeners have to go before this object does, because they were added with its
  // address.
  for (const Ref<TankModeObstaclePart>& part : std::exchange(targets, {}))
    if (part) part->OnDestroyedAction.Remove(this, &AchievementBlockConstructionDestroy::OnPartDestroyed);
}

void AchievementBlockConstructionDestroy::OnPartDestroyed() {
  if (std::exchange(anyPartDestroyed, true)) return;
  if (auto achievements = Logic::Global::AchievementManager::instance)
    achievements->AchievementProgress(AchievementType::TM_ConstructionDestroyed, AchievementRegion::AllGame, 1);
}
