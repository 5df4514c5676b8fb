#pragma once
#include "runtime/content/Asset.h"

class WeaponData;

ENUM(EndlessModeEnemyType, Easy = 1, Middle = 11, Hard = 21, Elite = 31, Boss = 41)

struct EndlessModeEnemyData {
  Ref<WeaponData> enemyData;
  int enemyAppearLevel = 0;  // from this day of the campaign on, counted from 0
  RECORD(enemyData, enemyAppearLevel)

  // It has a record, and its art is on the device.
  bool IsAvailable() const;
};

struct EndlessModeEnemyList {
  EndlessModeEnemyType enemyType = EndlessModeEnemyType::Middle;
  std::vector<EndlessModeEnemyData> enemyList;
  RECORD(enemyType, enemyList)
};

// The units that generated waves are drawn from, by kind. Which of them may come follows the player's progress in the
// campaign: ordinary ones lag behind it, and the elite are those of any kind that he has met last.
class EndlessModeEnemyTypization : public Asset {
 public:
  std::vector<EndlessModeEnemyList> enemyLists;
  FIELDS(EndlessModeEnemyTypization, Asset, enemyLists)

  // So many different ones at most; none for bosses.
  std::vector<Ref<WeaponData>> RequestEnemies(EndlessModeEnemyType targetType, int enemyCount, int difficulty,
                                              int maxLevel) const;
  // One whose template is not among those already spawned, if there is any: first those near the player's progress.
  Ref<WeaponData> RequestBoss(int difficulty, const std::vector<std::string>& alreadySpawned, int maxLevel,
                              bool firstCheck = true) const;

 private:
  const EndlessModeEnemyList* GetList(EndlessModeEnemyType targetType) const;
  std::vector<Ref<WeaponData>> RequestOtherEnemies(EndlessModeEnemyType targetType, int level, int difficulty) const;
  std::vector<Ref<WeaponData>> RequestEliteEnemies(int level, int difficulty) const;
  std::vector<Ref<WeaponData>> BossesAround(int level) const;
  std::vector<Ref<WeaponData>> BossesUpTo(int level) const;
  void SortBossArray(const EndlessModeEnemyList& list) const;

  mutable std::vector<EndlessModeEnemyData> sortedBosses;
};
