/*
 * Declares the tasks that advance on ON_ENEMY_KILLED. The base subscribes through AHubTask at
 * construction and keeps the shared filter; each kind supplies its type and one condition.
 */
#pragma once
#include "game/core/events/GameEventType.h"
#include "game/meta/progression/tasks/AHubTask.h"

class EnemyWeaponController;

namespace Logic::Global::GameTasks {

// A task that counts kills of some kind before the castle. Units that others have brought along never count.
class AEnemyKillTask : public AHubTask {
 public:
  explicit AEnemyKillTask(GameTaskType taskType) : AHubTask(taskType, GameEventType::ON_ENEMY_KILLED) {}
  // Asked after the shared filter has let the kill through. The enemy may be null, so a kind that
  // reads it must test it first.
  virtual bool CheckConditions(Ref<EnemyWeaponController> enemy) const = 0;

 private:
  // Final, so that no kind can skip the shared filter.
  void Hear(const Hashtable& payload) final;
};

// Goes by scene and level type, not by enemy, so a boss counts here as well as for BossKillTask.
class EnemyCampaignKillTask : public AEnemyKillTask {
 public:
  EnemyCampaignKillTask() : AEnemyKillTask(GameTaskType::EnemyCampaignKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

class EnemyEndlessKillTask : public AEnemyKillTask {
 public:
  EnemyEndlessKillTask() : AEnemyKillTask(GameTaskType::EnemyEndlessKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

class BossKillTask : public AEnemyKillTask {
 public:
  BossKillTask() : AEnemyKillTask(GameTaskType::BossKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

class GroundEnemyKillTask : public AEnemyKillTask {
 public:
  GroundEnemyKillTask() : AEnemyKillTask(GameTaskType::GroundEnemyKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

class FlyingEnemyKillTask : public AEnemyKillTask {
 public:
  FlyingEnemyKillTask() : AEnemyKillTask(GameTaskType::FlyingEnemyKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

// Together with the ground and flying kinds it covers the units that are not bosses.
class IslandEnemyKillTask : public AEnemyKillTask {
 public:
  IslandEnemyKillTask() : AEnemyKillTask(GameTaskType::IslandEnemyKill) {}
  bool CheckConditions(Ref<EnemyWeaponController> enemy) const override;
};

}  // namespace Logic::Global::GameTasks
