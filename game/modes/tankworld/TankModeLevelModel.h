#pragma once
#include "runtime/content/Asset.h"

namespace Logic::Global::GameMode::TankMode {
// Least form: knows how far the player has come; nothing is saved yet.
class TankModeLevelModel : public Asset {
  FIELDS(TankModeLevelModel, Asset)

 public:
  int LastOpenedLevel() const { return lastOpenedLevel; }
  bool IsLevelCompleted(int index) const { return index >= 0 && index < lastOpenedLevel; }
  void SetLastOpenedLevel(int level) { lastOpenedLevel = level; }

 private:
  int lastOpenedLevel = 0;
};
}  // namespace Logic::Global::GameMode::TankMode
