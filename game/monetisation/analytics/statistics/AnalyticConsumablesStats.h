#pragma once
#include "game/monetisation/GameMessages.h"

enum class SkillType : int;
enum class GroundDefenceType : int;
enum class ProjectileType : int;

namespace Logic::Additional::Modules::AnalyticAdditional {

template <class T>
struct AnalyticConsumablesStatsItem {
  T ItemType;
  int ItemCount = 0;
};
using AnalyticProjectileStatsItem = AnalyticConsumablesStatsItem<ProjectileType>;
using AnalyticSkillStatsItem = AnalyticConsumablesStatsItem<SkillType>;
using AnalyticDefenceStatsItem = AnalyticConsumablesStatsItem<GroundDefenceType>;

// How often what is in each of the player's slots was used in one run.
class AnalyticConsumablesStats {
 public:
  void AddUsedProjectile(ProjectileType type);
  void AddUsedSkill(SkillType type);
  void AddUsedDefence(GroundDefenceType type);  // a slot counts once at most

  GameMessages::EventArgs ReceiveAllData() const;
  void AppendSkillData(GameMessages::EventArgs& data) const;
  void AppendProjectileData(GameMessages::EventArgs& data) const;
  void Dispose() { *this = {}; }

 protected:
  std::vector<AnalyticProjectileStatsItem> projectileStats;
  std::vector<AnalyticSkillStatsItem> skillStats;
  std::vector<AnalyticDefenceStatsItem> groundDefenceStats;
};

// With the slots of the castle.
class AnalyticEndlessConsumablesStats : public AnalyticConsumablesStats {
 public:
  AnalyticEndlessConsumablesStats();
};

// With the slots of the tank.
class AnalyticTankConsumablesStats : public AnalyticConsumablesStats {
 public:
  AnalyticTankConsumablesStats();
};

}  // namespace Logic::Additional::Modules::AnalyticAdditional
