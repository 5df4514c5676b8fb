/*
 * Decides which kills count for which task. Hear drops kills outside a castle fight and those of
 * additional units, then asks the kind's CheckConditions, and a yes adds one to the progress.
 */
#include "game/meta/progression/tasks/AEnemyKillTask.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"

namespace Logic::Global::GameTasks {
namespace {
// A missing enemy is not common, so the ground, flying and island kinds refuse it.
bool IsCommonUnit(Ref<EnemyWeaponController> enemy) {
  return enemy && !enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss);
}
}  // namespace

void AEnemyKillTask::Hear(const Hashtable& payload) {
  if (!IsCastleFight()) return;
  auto enemy = payload.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  // A missing enemy passes this test; the campaign and endless kinds look just at the scene and
  // still count it.
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit)) return;
  if (CheckConditions(enemy)) TaskProgress(1);
}

bool EnemyCampaignKillTask::CheckConditions(Ref<EnemyWeaponController>) const {
  return Helper::IsActiveScene(SceneIndex::LevelScene) && InitController::instance->levelType != LevelType::Test;
}

bool EnemyEndlessKillTask::CheckConditions(Ref<EnemyWeaponController>) const {
  return Helper::IsActiveScene(SceneIndex::SingleScene);
}

// The null test is needed because IsCommonUnit is also false for a missing enemy.
bool BossKillTask::CheckConditions(Ref<EnemyWeaponController> enemy) const { return enemy && !IsCommonUnit(enemy); }

bool GroundEnemyKillTask::CheckConditions(Ref<EnemyWeaponController> enemy) const {
  return IsCommonUnit(enemy) && enemy->CheckGroundWeapon();
}

bool FlyingEnemyKillTask::CheckConditions(Ref<EnemyWeaponController> enemy) const {
  return IsCommonUnit(enemy) && enemy->CheckFlyingWeapon();
}

// Whatever is neither flying nor ground counts here.
bool IslandEnemyKillTask::CheckConditions(Ref<EnemyWeaponController> enemy) const {
  return IsCommonUnit(enemy) && !enemy->CheckFlyingWeapon() && !enemy->CheckGroundWeapon();
}

}  // namespace Logic::Global::GameTasks
