#pragma once
#include "game/data/records/endless/EndlessModeScenario.h"
#include "game/data/records/level/LevelBonuses.h"
#include "game/data/records/level/LevelWeather.h"
#include "game/modes/tankworld/models/framework/IGameModeLevel.h"

namespace Logic::Global::GameMode {
// A level that is one wave, drawn by chance as those of the endless mode are.
class GameModeLevelScenario : public Asset, public IGameModeLevel {
 public:
  EndlessModeScenarioWave data;
  Ref<EndlessModeEnemyTypization> typization;
  int amountStarsForWin = 3;
  bool isRainEnabled = false;
  std::vector<LevelWindSettings> windSettings;
  std::string windParticlesPath;
  BonusSpawnSettings birdSettings;
  FIELDS(GameModeLevelScenario, Asset, data, typization, amountStarsForWin, isRainEnabled, windSettings,
         windParticlesPath, birdSettings)

  int AmountStarsForWin() const override { return amountStarsForWin; }
  // Empty when no kind of enemy has a candidate.
  std::vector<Ref<WeaponData>> GetEnemyList(int maxLevel) const { return data.DrawEnemies(*typization, maxLevel); }
  Ref<WeaponData> GetEnemyBoss(const std::vector<std::string>& alreadySpawned, int maxLevel) const;
};
}  // namespace Logic::Global::GameMode
