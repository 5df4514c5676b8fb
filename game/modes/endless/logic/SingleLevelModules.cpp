// The older way to fill the queue: module after module, each closed by its boss.
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/math/Random.h"

namespace Logic::Global {

using Modules = ::SingleLevelData;

// Later modules count as long as all their enemies are on the device.
void SingleLevelLogic::CheckAllowedModuleCount() {
  // These are counted without asking the bundles, or fewer if the data holds fewer.
  constexpr int packagedModules = 9;
  auto loaded =
      AssetBundleManager::instance ? AssetBundleManager::instance->GetLoadedEnemys() : std::vector<std::string>();
  // An enemy that doesn't come from a bundle is always at hand; another must be among the loaded
  // paths.
  auto isAtHand = [&](const Ref<WeaponData>& enemy) {
    return !enemy->isLoadedInBundle || std::ranges::count(loaded, enemy->prefabPath);
  };
  int known = static_cast<int>(SingleLevelData->Module.size()), count = std::min(packagedModules, known);
  // Stops at the first module that lacks an enemy, so the allowed ones have no gaps. If the tenth
  // and eleventh are complete but the twelfth isn't, the count is 11, even when the thirteenth is
  // complete. With nothing loaded the loop doesn't run.
  while (!loaded.empty() && count < known && std::ranges::all_of(SingleLevelData->Module[count].Enemies, isAtHand))
    count++;
  SingleLevelData->maxAllowedModuleCount = count;
  // With all 21 modules this becomes 22. NextModule caps it at 21 again, so the extra one never
  // turns into a module of its own.
  ModulesCountAllowed = count == Modules::MaxCountModules ? count + 1 : count;
}

void SingleLevelLogic::LoadLevelData() {
  PreparePlayerProjectiles();
  projectileControl->PrepareEnemyProjectilesPool(SingleLevelData->enemyProjectiles);
  // Starts over at the first module, whatever the last run had reached.
  GenerateModuleEnemies(ActualModule = SingleEnemiesModule::Module1);
  multipleSpawnDelay = 1;
  // Holds for the first enemy only: once he is placed, CheckMaxOnScreenCount sets the limit.
  allowedEnemyCountOnScrren = 1;
}

// An enemy may come the stronger, the longer ago his own module was.
void SingleLevelLogic::GenerateModuleEnemies(SingleEnemiesModule module) {
  ClearOldDestroyedParts();
  enemysOnScreen().clear();
  // Resets what is known about the queue but not the queue itself: a boss may be waiting at its
  // head, and the new module lines up behind him.
  BeginQueue();
  for (const Ref<WeaponData>& enemy : SingleLevelData->GetAllModuleEnemies(module)) {
    // Another has the index 21, so an enemy of Module1 has the age 21 there. The upgrade is then
    // held below the enemy's maximum: with a maximum of 4 it ends at 3.
    int age = static_cast<int>(module) - static_cast<int>(SingleLevelData->WhichModuleIsEnemy[enemy->prefabPath]);
    int upgrade = Random::Shared().Range(0, std::max(age, 0) + 1);
    Enqueue(enemy, std::min(upgrade, std::max(enemy->GetMaxUpgradeLevel() - 1, 0)));
  }
  // Only now have all the calls of Enqueue told whether ground units are coming.
  CheckSpawnLevel(hasGroundEnemy, hasGround1);
  // GetBoss also sets ActualBossModule, which the next line reads, so the two can't change places.
  // The boss is created now but stays out of the queue until AnnounceBoss puts him there.
  Ref<WeaponData> boss = GetBoss(module);
  moduleBoss = InstantiateEnemy(*boss, SingleLevelData->GetBossViewID(ActualBossModule));
}

Ref<WeaponData> SingleLevelLogic::GetBoss(SingleEnemiesModule module) {
  if (module != SingleEnemiesModule::Another) return SingleLevelData->GetBossData(ActualBossModule = module);
  // A copy, since the modules not yet reached are struck from it. With 9 allowed, those with the
  // indexes 0 to 8 remain.
  std::vector<SingleModuleData> reached = SingleLevelData->ModulesForRandomBoss;
  std::erase_if(reached, [&](const auto& each) { return static_cast<int>(each.ModuleIndex) >= ModulesCountAllowed; });
  SingleModuleData chosen = RandomElement(reached);
  ActualBossModule = chosen.ModuleIndex;
  return chosen.Boss;
}

void SingleLevelLogic::CheckMaxOnScreenCount() {
  // Called after the placed unit has left the queue. Module1 thus allows one enemy down to 40
  // left, two from 39 to 35, and after that what its data says.
  int left = static_cast<int>(SpawnQueue().size()), submodule = Modules::GetActualSubmoduleIndex(left);
  if (ActualModule == SingleEnemiesModule::Module1 && submodule == 0)
    allowedEnemyCountOnScrren = left < 40 ? 2 : 1;
  else if (ActualModule == SingleEnemiesModule::Another)
    allowedEnemyCountOnScrren = 3;
  else
    allowedEnemyCountOnScrren = SingleLevelData->Of(ActualModule).CountEnemiesOnScreen.at(submodule);
}

// One of those that the player has met in this module.
Ref<EnemyWeaponController> SingleLevelLogic::InstantiateNotGroundEnemyToReplace() {
  // The unit to be replaced is still in the queue and doesn't count as met: with 40 queued, 9 are
  // met. The cap keeps the number within the list.
  int met = Modules::CountEnemiesInModule - static_cast<int>(SpawnQueue().size());
  return InstantiateNotGroundEnemy(std::min(met, static_cast<int>(notGroundEnemyInModule.size()) - 1));
}

void SingleLevelLogic::CheckWaveEnding() {
  // A stopped spawn routine means that the boss is already under way, so another kill on the empty
  // field can't call him twice.
  if (!IsFieldCleared() || !enemySpawnRoutine.IsRunning()) return;
  enemySpawnRoutine.Stop();
  StartRoutine(SpawnBossAndGenerateNextModuleEnemies());
}

Routine SingleLevelLogic::SpawnBossAndGenerateNextModuleEnemies() {
  co_await AnnounceBoss();
  // Must follow AnnounceBoss, because it overwrites moduleBoss with the boss of the next module.
  // The current one is by then at the head of the queue. ActualModule doesn't move on until he is
  // gone.
  GenerateModuleEnemies(NextModule());
  co_await BringBoss();
}

SingleEnemiesModule SingleLevelLogic::NextModule() const {
  int next = static_cast<int>(ActualModule) + 1;
  // With 9 allowed, Module9 is followed by Another, and Another by itself, so the run goes on with
  // random enemies without end.
  return next < std::min(ModulesCountAllowed, Modules::MaxCountModules) ? static_cast<SingleEnemiesModule>(next)
                                                                        : SingleEnemiesModule::Another;
}

void SingleLevelLogic::AdvanceModule() { ActualModule = NextModule(); }

void SingleLevelLogic::EnableNextModule() {
  AdvanceModule();
  RestartSpawning();
}

bool SingleLevelLogic::IsCanContinueGame() const {
  // Counts of 0 and 1 pass, which makes two continues in a run.
  return StatisticController::Instance().enemiesKilledInSublevel >= 20 && CountPlayerContinued <= 1;
}

int SingleLevelLogic::ContinuationCost() {
  // Coins of 100 in this stretch make a price of 150.
  return RoundToInt(static_cast<float>(StatisticController::Instance().coinsAmountInSubLevel) *
                    Modules::CoefCostToContinue);
}

Ref<WeaponData> SingleLevelLogic::EnemyOfLastSubmodule() const {
  // Another has no stretches of its own to take from, so any allowed module will do.
  return ActualModule == SingleEnemiesModule::Another
             ? SingleLevelData->GetRandomEnemyFromModule(ActualModule)
             : RandomElement(SingleLevelData->GetAllSubmoduleEnemies(ActualModule, Modules::MaxCountSubModules - 1));
}

bool SingleLevelLogic::TryContinueGame() {
  // Worked out before the coins of the stretch are set to zero below, or the price would be lost.
  int cost = ContinuationCost();
  if (!IsGameEnded || !DataManager::instance->CheckForEnoughMoney(cost)) return false;
  DataManager::instance->CheckoutMoney(cost);
  Additional::Modules::DodIrAreZezuzuvirIrarar::CurrencyEarned(::Model::CurrencyType::Gold, -cost, false);
  StatisticController::Instance().enemiesKilledInSublevel = StatisticController::Instance().coinsAmountInSubLevel = 0;
  bool isBossGone = false;
  // The list is emptied before its units go, so nothing finds a destroyed unit in it.
  for (const Ref<EnemyWeaponController>& enemy : std::exchange(enemysOnScreen(), {})) {
    if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) {
      // A boss still on the field is taken as beaten. His successors are already queued, so moving
      // the module on is enough; spawning is started again at the end.
      AdvanceModule();
      isBossGone = true;
    }
    enemy->ReturnWeaponToPool();
    if (!enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit))
      Destroy(Ref<SceneObject>(enemy->object));
  }
  // The ground units that held the lanes are gone, so all lanes are free again.
  spawnedGroundCatapults = {};
  // Only a kill ends a module.
  if (SpawnQueue().empty()) Enqueue(EnemyOfLastSubmodule(), 0);
  BringPlayerBack();
  if (LevelDefenceManager::instance) LevelDefenceManager::instance->ContinueGame();  // the end has silenced his mortar
  if (isBossGone) BlockInputWhenBossArrived::EndEntrance();  // else nobody would give the player his gun back
  RestartSpawning();
  Additional::Modules::DodIrAreZezuzuvirIrarar::ContinueClick(CountPlayerContinued, true, false, cost);
  return true;
}

}  // namespace Logic::Global
