/*
 * Tasks that move forward on a named event and keep no state of their own. A payload with the keys
 * "task" and "value" reaches ASimpleTask::Hear, which drops other kinds, asks ProgressCheck, and
 * passes the value to TaskProgress. The templates bind a kind at compile time, and the aliases
 * below give each pair a name that GameTaskFactory can construct without arguments. WheelSpinTask
 * stands apart: it hears its own event and counts by one.
 */
#pragma once
#include "game/core/events/GameEventType.h"
#include "game/meta/progression/tasks/AHubTask.h"

namespace Logic::Global::GameTasks {

// A task that the game advances by name, with ON_TASK_PROGRESS.
class ASimpleTask : public AHubTask {
 public:
  explicit ASimpleTask(GameTaskType taskType) : AHubTask(taskType, GameEventType::ON_TASK_PROGRESS) {}

 protected:
  // The one hook for subclasses, since Hear is final. It is asked after the kind has matched, and
  // false drops that progress for good.
  virtual bool ProgressCheck() const { return true; }

 private:
  void Hear(const Hashtable& payload) final {
    if (payload.Get<GameTaskType>("task") == TaskType() && ProgressCheck()) TaskProgress(payload.Get<int>("value"));
  }
};

template <GameTaskType kind>
class AnywhereTask : public ASimpleTask {
 public:
  AnywhereTask() : ASimpleTask(kind) {}
};

// Counts only in the campaign's levels and in the endless mode.
template <GameTaskType kind>
class CastleFightTask : public ASimpleTask {
 public:
  CastleFightTask() : ASimpleTask(kind) {}

 protected:
  // Looked at when the event arrives, so a kill made outside a castle fight is not counted later.
  bool ProgressCheck() const override { return IsCastleFight(); }
};

using BonusBirdKillTask = AnywhereTask<GameTaskType::BonusBirdKill>;
using BonusBarrelKillTask = AnywhereTask<GameTaskType::BonusBarrelKill>;
using DailyCollectTask = AnywhereTask<GameTaskType::DailyCollect>;

using StickmanKillTask = CastleFightTask<GameTaskType::StickmanKill>;
using DoubleKillTask = CastleFightTask<GameTaskType::DoubleKill>;
using PurchasedProjectileUseTask = CastleFightTask<GameTaskType::PurchasedProjectileUse>;
using SkillUseTask = CastleFightTask<GameTaskType::SkillUse>;
using LevelCompleteTask = CastleFightTask<GameTaskType::LevelComplete>;
using EnemyPartDestroyTask = CastleFightTask<GameTaskType::EnemyPartDestroy>;
using EnemyHatKnockDownTask = CastleFightTask<GameTaskType::EnemyHatKnockDown>;

// These are offered only when enough is left to be won.
class StarCollectTask : public CastleFightTask<GameTaskType::StarCollect> {
 public:
  // Static, so it hides the inherited CanAssign instead of overriding it. The factory's kindOf
  // takes its address by this name, so the signature must stay bool(int).
  static bool CanAssign(int withValue);
};

class NewLevelCompleteTask : public CastleFightTask<GameTaskType::NewLevelComplete> {
 public:
  static bool CanAssign(int withValue);
};

class AchievementEarnTask : public AnywhereTask<GameTaskType::AchievementEarn> {
 public:
  static bool CanAssign(int withValue);
};

class WheelSpinTask : public AHubTask {
 public:
  WheelSpinTask() : AHubTask(GameTaskType::WheelSpin, GameEventType::ON_WHEELFORTUNE_SPIN) {}

 private:
  void Hear(const Hashtable& payload) override {
    // The event also comes with isSpin false, and such a call leaves the count as it was.
    if (payload.Get<bool>("isSpin")) TaskProgress(1);
  }
};

}  // namespace Logic::Global::GameTasks
