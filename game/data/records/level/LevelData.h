#pragma once
#include <map>

#include "game/core/scenes/SpriteContainer.h"
#include "game/core/values/OptionalField.h"
#include "game/data/records/level/LevelBonuses.h"
#include "game/data/records/level/LevelWave.h"
#include "game/data/records/level/LevelWeather.h"

class Battlefield;

// A level as it is played: its waves of enemies, its weather, its gifts.
class LevelData : public Asset {
 public:
  std::string levelName = "Day ";
  std::string backgroundSpritePath;
  std::string cloudAtlasPath;
  std::string grassLayer_1_SpritePath;
  std::string grassLayer_2_SpritePath;
  GameSeason daySeason = GameSeason::Summer;
  Ref<Battlefield> battlefield;   // in place of its season's
  std::string windParticlesPath;  // for seasons that have no wind of their own
  bool isRainEnable = false;
  bool isBackgroundInteractiveEnable = true;
  ::DarkModeContainer darkModeContainer;
  EarthquakeSettings earthquakeSettings;
  LevelFogSettings levelFogSettings;
  LevelThunderSettings levelThunderSettings;
  ::LootBoxContainer LootBoxContainer;
  std::vector<ProjectileType> enemyProjectiles{ProjectileType{}};  // stones
  float pauseAtStart = 1;
  OptionalField<int> MinGoldForLevel{100, false};  // a first win earns at least so much
  BonusSpawnSettings birdSettings;
  std::vector<LevelWave> waves;
  std::vector<LevelWindSettings> windSettings;
  bool overrideAccuracy = false;
  int accuracyForTwo = 33;  // percent of shots that hit, for two stars
  int accuracyForThree = 66;
  FIELDS(LevelData, Asset, levelName, backgroundSpritePath, cloudAtlasPath, grassLayer_1_SpritePath,
         grassLayer_2_SpritePath, daySeason, battlefield, windParticlesPath, isRainEnable,
         isBackgroundInteractiveEnable, darkModeContainer, earthquakeSettings, levelFogSettings, levelThunderSettings,
         LootBoxContainer, enemyProjectiles, pauseAtStart, MinGoldForLevel, birdSettings, waves, windSettings,
         overrideAccuracy, accuracyForTwo, accuracyForThree)

  void OnLoaded() override;  // each entry of a wave must say who comes

  // The template that shows its wind.
  std::string WindParticlesName() const;
  int GetTotalWeaponCount() const;
  // Entries, not units.
  int GetTotalBossCount() const;
  // How many units of this template path one wave may have alive at once; -1 for a level without waves.
  int GetSpecificWeaponCount(const std::string& weaponName) const;
  // The template path of every enemy, each once, in the order in which they first appear. Those that others bring along
  // are among them. The dictionaries get their whole and destroyed sprites, by template path and upgrade: "Ram2".
  using SpriteDictionary = std::map<std::string, SpriteContainer>;
  std::vector<std::string> GetAllWeaponsForLevel(SpriteDictionary& fullDictionary,
                                                 SpriteDictionary& destDictionary) const;
  // Adds one enemy to those three, and whom it brings along.
  static void GatherWeapon(SpriteDictionary& fullDictionary, SpriteDictionary& destDictionary,
                           std::vector<std::string>& names, const WeaponData& enemy, int upgrade);
};
