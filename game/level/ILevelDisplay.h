#pragma once
#include "runtime/object/Ref.h"
#include "runtime/object/Type.h"

class LevelModeContinuationSettings;

namespace Logic::Global {

// What the player sees of a level's course.
class ILevelDisplay {
 public:
  virtual ~ILevelDisplay() = default;
  virtual bool IsWaitingBoostersWindow() const { return false; }
  virtual Ref<LevelModeContinuationSettings> ContinuationSettings() const { return nullptr; }
  // The windows that come before the fight are closed.
  virtual bool QueuePassed() const = 0;
  virtual void InitProgressBar(int totalEnemyCount) = 0;
  virtual void EnemyKilled() = 0;
  // One projectile has destroyed its second, third … enemy.
  virtual void MultiKill(int number) = 0;
  // Tells the game by EventManager::EndGame, and leads on to the windows of the end.
  virtual void EndGame(bool isWin) = 0;
};
INTERFACE(ILevelDisplay)

}  // namespace Logic::Global
