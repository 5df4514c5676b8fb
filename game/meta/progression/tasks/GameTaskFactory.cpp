/*
 * Maps a GameTaskType to the class that carries it out. FindKind is the single table: both Create
 * and CanAssign go through it, so a kind that is added there can be made and offered alike. Create
 * builds the task and gives it its target and manager, while ConvertAfterSave builds a fresh one
 * and moves the saved numbers into it.
 */
#include "game/meta/progression/tasks/GameTaskFactory.h"

#include "game/meta/progression/tasks/AEnemyKillTask.h"
#include "game/meta/progression/tasks/ASimpleTask.h"
#include "game/meta/progression/tasks/EndlessTasks.h"
#include "game/monetisation/GameMessages.h"

namespace Logic::Global::GameTasks {
namespace {
// Plain function pointers, so canAssign can be asked without making a task. That matters because
// making an endless task already subscribes it to an event.
struct TaskKind {
  std::unique_ptr<AGameTask> (*make)();
  bool (*canAssign)(int withValue);
};

// One constant for each task class, with static storage, so the addresses that FindKind returns
// stay valid. The lambda captures nothing and therefore converts to a function pointer.
template <class Task>
constexpr TaskKind kindOf{[] { return std::unique_ptr<AGameTask>(new Task); }, &Task::CanAssign};

const TaskKind* FindKind(GameTaskType type) {
  // There is no default label, so a compiler that checks switches can point out an enumerator left
  // out here.
  switch (type) {
    case GameTaskType::EnemyCampaignKill: return &kindOf<EnemyCampaignKillTask>;
    case GameTaskType::EnemyEndlessKill: return &kindOf<EnemyEndlessKillTask>;
    case GameTaskType::StickmanKill: return &kindOf<StickmanKillTask>;
    case GameTaskType::DoubleKill: return &kindOf<DoubleKillTask>;
    case GameTaskType::EndlessWaveComplete: return &kindOf<EndlessWaveCompleteTask>;
    case GameTaskType::StarCollect: return &kindOf<StarCollectTask>;
    case GameTaskType::PurchasedProjectileUse: return &kindOf<PurchasedProjectileUseTask>;
    case GameTaskType::SkillUse: return &kindOf<SkillUseTask>;
    case GameTaskType::WheelSpin: return &kindOf<WheelSpinTask>;
    case GameTaskType::GroundEnemyKill: return &kindOf<GroundEnemyKillTask>;
    case GameTaskType::BonusBirdKill: return &kindOf<BonusBirdKillTask>;
    case GameTaskType::LevelComplete: return &kindOf<LevelCompleteTask>;
    case GameTaskType::BossKill: return &kindOf<BossKillTask>;
    case GameTaskType::EndlessWaveReach: return &kindOf<EndlessWaveReachTask>;
    case GameTaskType::TicketSpend: return &kindOf<TicketSpendTask>;
    case GameTaskType::NewLevelComplete: return &kindOf<NewLevelCompleteTask>;
    case GameTaskType::BonusBarrelKill: return &kindOf<BonusBarrelKillTask>;
    case GameTaskType::EnemyPartDestroy: return &kindOf<EnemyPartDestroyTask>;
    case GameTaskType::EnemyHatKnockDown: return &kindOf<EnemyHatKnockDownTask>;
    case GameTaskType::FlyingEnemyKill: return &kindOf<FlyingEnemyKillTask>;
    case GameTaskType::IslandEnemyKill: return &kindOf<IslandEnemyKillTask>;
    case GameTaskType::DailyCollect: return &kindOf<DailyCollectTask>;
    case GameTaskType::AchievementEarn: return &kindOf<AchievementEarnTask>;
    // A known value without a class: it is reported, then answered with null like None.
    case GameTaskType::ProjectileToProjectileHit: GameMessages::Report("There is no such task"); break;
    case GameTaskType::None: break;
  }
  return nullptr;
}
}  // namespace

std::unique_ptr<AGameTask> GameTaskFactory::Create(GameTaskType taskType, int targetValue) const {
  const TaskKind* kind = FindKind(taskType);
  if (!kind) return nullptr;
  std::unique_ptr<AGameTask> task = kind->make();
  task->SetTargetValue(targetValue).SetTaskManager(taskManager);
  return task;
}

bool GameTaskFactory::CanAssign(GameTaskType taskType, GameTaskVisibility visibility, int targetValue) const {
  // Asked first, so a kind hidden from the wanted list never reaches FindKind and its report.
  if (!GameTaskDataLoader::Instance().CheckItemVisibility(taskType, visibility)) return false;
  const TaskKind* kind = FindKind(taskType);
  return kind && kind->canAssign(targetValue);
}

std::unique_ptr<AGameTask> GameTaskFactory::ConvertAfterSave(AGameTask& task) const {
  std::unique_ptr<AGameTask> live = Create(task.TaskType(), task.TargetValue());
  if (live) live->Copy(task);
  // Runs even when no live task could be made. The caller still owns the old object, but it is
  // disposed of in either case.
  task.Dispose();
  return live;
}

}  // namespace Logic::Global::GameTasks
