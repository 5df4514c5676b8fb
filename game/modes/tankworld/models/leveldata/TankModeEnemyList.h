/*
 * Groups enemies under one enemy type and gives read access to them by index or as a whole list.
 */
#pragma once
#include "game/data/records/endless/EndlessModeEnemyTypization.h"
#include "game/modes/tankworld/terrain/noise/NoiseList.h"

struct TankModeEnemyData {
  Ref<WeaponData> enemyData;
  TankModeLandscapeType landscapeType{};  // the grounds that it fits
  // Starts as five zeros; content may replace the list.
  std::vector<int> appearLevelByUpgrade = std::vector<int>(5);
  RECORD(enemyData, landscapeType, appearLevelByUpgrade)
};

// The enemies of one kind that the tank may meet.
struct TankModeEnemyList {
  std::string listName;
  EndlessModeEnemyType enemyType = EndlessModeEnemyType::Middle;
  std::vector<TankModeEnemyData> enemyList;
  RECORD(listName, enemyType, enemyList)

  int Length() const { return static_cast<int>(enemyList.size()); }
  // An index out of range throws instead of reading past the end.
  const TankModeEnemyData& operator[](int index) const { return enemyList.at(index); }
  // A reference into this record, valid while the record lives.
  const std::vector<TankModeEnemyData>& GetAll() const { return enemyList; }
};
