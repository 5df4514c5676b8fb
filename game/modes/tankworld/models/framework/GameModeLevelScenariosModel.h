#pragma once
#include <map>

#include "game/core/scenes/SpriteContainer.h"
#include "game/modes/tankworld/models/framework/IGameModeLevel.h"
#include "runtime/content/Asset.h"

class WeaponData;

namespace Logic::Global::GameMode {
class GameModeLevelScenario;

struct EnemyAtLevel {
  Ref<WeaponData> data;
  int upgrade = 0;  // counted from 0
};

// The levels of a mode in their order, and the enemies that were drawn for the one in play.
class GameModeLevelScenariosModel : public Asset {
 public:
  std::vector<Ref<Asset>> levelScenarios;  // each an IGameModeLevel
  FIELDS(GameModeLevelScenariosModel, Asset, levelScenarios)

  void Initialize() {}
  int AmountLevels() const { return static_cast<int>(levelScenarios.size()); }
  Ref<IGameModeLevel> GetLevelScenario(int levelIndex) const;

  void GenerateEnemiesAtLevel(const GameModeLevelScenario& levelScenario);
  const std::vector<EnemyAtLevel>& EnemiesOnLevel() const { return enemiesOnLevel; }

  // The template paths of these enemies and of those they bring along, and their whole and destroyed sprites.
  using SpriteDictionary = std::map<std::string, SpriteContainer>;
  std::vector<std::string> GetAllWeaponsSprites(const std::vector<EnemyAtLevel>& enemies, SpriteDictionary& full,
                                                SpriteDictionary& dest) const;

 private:
  std::vector<EnemyAtLevel> enemiesOnLevel;
};
}  // namespace Logic::Global::GameMode
