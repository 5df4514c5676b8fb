/*
 * Works out achievement progress from what the player already owns and has completed, not from
 * events as they happen. DelayRecheckLevels starts a timer; when it fires, the levels are checked
 * first and then each achievement in turn by its index. Ownership is decided by OwnsAllFor, which
 * picks a test for the achievement's type, and the results go to the manager's usual progress
 * methods.
 */
#include "game/data/records/level/GameSeason.h"
#include "game/meta/progression/AchievementManager.h"

#include "game/data/inventory/ShieldController.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace Logic::Global {
namespace {
using GameMode::TankMode::TankModeManager;

// An item counts from one step below MaxUpgrade: with a MaxUpgrade of 5, an upgrade of 4 passes
// and 3 doesn't. A null item is simply not upgraded.
template <class Item, class Data>
bool IsUpgradedToTheEnd(const Item& item, const Data& data) {
  return item && item->IsBought() && item->Upgrade() >= data->ShopData().MaxUpgrade() - 1;
}

// Goods without the includeToAchievement mark are passed over and can't hold the achievement back.
// If none has the mark, the answer is true.
template <class Goods, class Test>
bool AllThatCount(const Goods& goods, Test test) {
  return std::ranges::all_of(goods.GetAll(),
                             [&](const auto& data) { return !data->includeToAchievement || test(data); });
}

// Buying the platform is not enough: each module listed in its data must be upgraded to the end
// too. A platform whose data lists no modules is complete once bought.
bool IsPlatformComplete(const Ref<TankModeTankData>& data) {
  auto platform = TankModeManager::TankModel().Tanks()[data->Uid()];
  return platform && platform->IsBought() && std::ranges::all_of(data->modules, [&](const auto& module) {
           return IsUpgradedToTheEnd(platform->Modules()[module->Uid()], module);
         });
}

// Types that don't depend on ownership give false, which lets the recheck loop pass in the type of
// each achievement without sorting them first.
bool OwnsAllFor(AchievementType type) {
  switch (type) {
    case AchievementType::WeaponUnlock: return DataManager::instance->IsAllWeaponsBought();
    case AchievementType::DestroyShieldUnlock: return ShieldController::instance->IsAllDestroyerShieldBought();
    case AchievementType::ReflectShieldUnlock: return ShieldController::instance->IsAllReflectShieldBought();
    case AchievementType::TM_UpdateAllPlatforms:
      return AllThatCount(TankModeManager::TanksDataContainer(), IsPlatformComplete);
    case AchievementType::TM_UpdateAllWeapons:
      return AllThatCount(TankModeManager::WeaponsDataContainer(), [](const auto& data) {
        return IsUpgradedToTheEnd(TankModeManager::TankModel().Weapons()[data->Uid()], data);
      });
    case AchievementType::TM_UpdateAllShields:
      return AllThatCount(TankModeManager::ShieldsDataContainer(), [](const auto& data) {
        return IsUpgradedToTheEnd(TankModeManager::TankModel().Shields()[data->Uid()], data);
      });
    default: return false;
  }
}
}  // namespace

void AchievementManager::RecheckBoughtAtFirstEnter(int index) {
  AchievementType type = achievementList[index]->achievementType;
  if (OwnsAllFor(type)) AchievementProgress(type, AchievementRegion::AllGame, 1);
}

void AchievementManager::DelayRecheckLevels(float seconds) {
  // A recheck still waiting is dropped, so repeated calls leave one pending and start its wait
  // afresh.
  recheckDelay.Kill();
  recheckDelay = CallAfter(seconds, Clock::Real, this, [this] {
    if (!TankModeManager::instance) return;  // whoever counted first has made this manager, without a game around it
    RecheckAllLevels();
    // Who owned everything before he signed in has nothing left to buy that would complete these.
    for (int i = 0; i < GetAchievementCount(); i++) RecheckBoughtAtFirstEnter(i);
  });
}

void AchievementManager::RecheckAllLevels() {
  for (auto [season, type] : {std::pair{GameSeason::Summer, AchievementType::BonusLevelsCompleteSummer},
                              {GameSeason::Autumn, AchievementType::BonusLevelsCompleteAutumn},
                              {GameSeason::Winter, AchievementType::BonusLevelsCompleteWinter},
                              {GameSeason::Spring, AchievementType::BonusLevelsCompleteSpring},
                              {GameSeason::Desert, AchievementType::BonusLevelsCompleteDesert}})
    if (DataManager::instance->IsAllSeasonBonusDaysCompleted(season))
      AchievementProgress(type, AchievementRegion::OneRound, 1);

  std::vector<int> stars = TankModeManager::LevelsModel()->GetAllLevelStatistics();
  // Fixes the range at the first 90 levels. A shorter list is filled up with zeros, which never
  // match the 3 counted below, and a longer one is cut: with 92 entries, three stars in the last
  // two add nothing.
  stars.resize(90);
  // Sets the count outright, so that running the recheck again gives the same figure and doesn't
  // add to the old one.
  SetProgressOfFirst(AchievementType::TM_PerfectLevelComplete, static_cast<int>(std::ranges::count(stars, 3)));
  // Who won them all before he signed in has no other level left to complete it with.
  AchievementProgress(AchievementType::TM_PerfectLevelComplete, AchievementRegion::AllGame, 0);
}

}  // namespace Logic::Global
