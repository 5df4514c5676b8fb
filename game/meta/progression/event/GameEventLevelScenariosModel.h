#pragma once
#include "runtime/content/Asset.h"

class WeaponData;

namespace Logic::Global::GameEvents {
// Least form: holds the enemies of the event's level that is played; nothing draws them yet.
class GameEventLevelScenariosModel : public Asset {
  FIELDS(GameEventLevelScenariosModel, Asset)

 public:
  struct EnemyAtLevel {
    Ref<WeaponData> data;
    int upgrade = 0;
  };
  int AmountLevels() const { return 0; }
  const std::vector<EnemyAtLevel>& EnemiesOnLevel() const { return enemiesOnLevel; }

 private:
  std::vector<EnemyAtLevel> enemiesOnLevel;
};
}  // namespace Logic::Global::GameEvents
