// How the day's rewards are drawn, kept, and handed over when the day ends.
#include "game/core/text/LocalizationManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/abilities/GroundDefenceData.h"
#include "game/data/records/abilities/SkillData.h"
#include "game/data/records/endless/EndlessModeRewards.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/data/records/weapon/TowerData.h"
#include "game/data/records/weapon/TowerWeaponData.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/windows/UIRewardWindow.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/access/EndlessFile.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/math/Random.h"

using Logic::Global::DataManager;
using Logic::Global::PlayerTowerManager;

namespace {

// One seed yields ten wave rewards and two block rewards. Saved seeds are replayed with these
// numbers, so a change here alters what an existing save restores.
constexpr int wavesPerSeed = 10, wavesPerBlock = 5;

auto GeneratorFile() { return EndlessFile<EndlessGeneratorData>("Generator.json"); }
auto LastRewardsFile() { return EndlessFile<EndlessGeneratorData>("LastRewards.json"); }

bool IsCurrency(const GamePrizeRewardItem& item) {
  return item.itemType == ShopPanelDataType::Gold || item.itemType == ShopPanelDataType::Jewel;
}

bool HasWon(int levelIndex) {
  return DataManager::instance->IsLevelAvailable(levelIndex) &&
         DataManager::instance->GetLevelStatistics(levelIndex) > 0;
}

// Goods are matched against the weapon and tower stored in the run, not those selected now, while
// won levels are read live. Kinds without a case of their own pass only as currency.
bool SuitsRun(const GamePrizeRewardItem& item, const EndlessGeneratorData& run) {
  switch (item.itemType) {
    using enum ShopPanelDataType;
    case Projectiles: {
      Ref<WeaponData> weapon = WeaponDataLoader::instance->DataByIndex(run.WeaponIndex());
      return weapon && std::ranges::count(weapon->GetAvailableTypes(), item.projectileData->GetProjectileType());
    }
    case TowerSlot:
      return std::ranges::count(PlayerTowerManager::instance->GetAllPossibleWeapons(run.TowerIndex()),
                                item.towerWeaponData->type) &&
             HasWon(item.towerWeaponData->itemOpenLevel);
    case GroundDefences: return HasWon(item.groundDefenceData->itemOpenLevel);
    case Skills: return HasWon(item.skillData->itemOpenLevel);
    default: return IsCurrency(item);
  }
}

// The pool must not be empty; both Request methods see to that. The result refers into the pool,
// so it lasts only until the pool is next rebuilt.
const GamePrizeRewardItem& AnyOf(const std::vector<GamePrizeRewardItem>& pool, Random& random) {
  return pool[random.Range(0, static_cast<int>(pool.size()))];
}

// A fixed item skips the draw and takes no random number, so adding or removing an override shifts
// the later draws of the same seed. Its multiplier is 1.
template <class Draw>
EndlessWaveReward FixedOrDrawn(const EndlessModeRewards& table, int level, int index, Draw draw) {
  if (const GamePrizeRewardItem* fixed = table.GetOverrideItem(level, index)) return {*fixed, 1};
  return {draw(), table.GetCoefficient(level, index)};
}

GamePrizeRewardItem Multiplied(const EndlessWaveReward& reward) {
  GamePrizeRewardItem item = reward.RewardItem();
  // Halves round away from zero: 3 items at 1.5 make 4.5 and are handed over as 5.
  item.itemCount = static_cast<int>(std::lround(static_cast<float>(item.itemCount) * reward.Multiplier()));
  return item;
}

GamePrizeUniqueItemsContainer UntakenOf(const EndlessGeneratorData& run) {
  GamePrizeUniqueItemsContainer items;
  // LastWaveIndex is an exclusive bound here: at 12, waves 0 to 11 are due, and 12 / 5 gives two
  // full blocks, 0 and 1. The counts keep both loops within what has been drawn.
  for (int block = 0; block < std::min(run.LastWaveIndex() / wavesPerBlock, run.BlockRewardCount()); block++)
    if (!run.IsBlockRewardReceived(block)) items.Add(Multiplied(*run.GetBlockReward(block)));
  for (int wave = 0; wave < std::min(run.LastWaveIndex(), run.RewardCount()); wave++)
    if (!run.IsRewardReceived(wave)) items.Add(Multiplied(*run.GetReward(wave)));
  return items;
}

}  // namespace

// Islands are taken in order and the search stops at the first one without episodes, so those
// after it do not count. The result never falls below leastMaxLevel.
int EndlessAccessModule::GetMaxLevel() {
  int last = leastMaxLevel;
  for (const Ref<MapIslandData>& island : MapIslandContainer::Instance().GetIslandsForCompany(IslandCompany::Default)) {
    if (island->AmountEpisodes() == 0) break;
    last = std::max(last, island->AbsoluteLastLevelIndex());
  }
  return last;
}

void EndlessAccessModule::GenerateNewRewards() {
  EndlessGeneratorData& run = generatorData.emplace();
  // The indexes come before AppendRewardBlocks, because its pools and tables are looked up by
  // them.
  run.SetIndexes(DataManager::instance->LastOpenedLevel, DataManager::instance->GetSelectedCatapult(),
                 PlayerTowerManager::instance->GetSelectedTower());
  run.SetMaxLevelIndex(GetMaxLevel());
  // Enough seeds to cover the current wave: at wave 23, 23 / 10 + 1 = 3 seeds, which give 30 wave
  // rewards and 6 block rewards.
  AppendRewardBlocks(currentWaveIndex / wavesPerSeed + 1);
}

// Shots suit the run's weapon: with his present one, what has been won would be another good after each change of it.
void EndlessAccessModule::RequestPossibleRewards(const EndlessGeneratorData& run) {
  possibleRewards.clear();
  for (const GamePrizeRewardItem& item : rewardData->RequestReward(run.LevelIndex()))
    if (item.itemType == ShopPanelDataType::Projectiles ? SuitsRun(item, run) : GamePrizeHelper::IsAvailable(item))
      possibleRewards.push_back(item);
  // AnyOf indexes without a check, so an empty pool gets the dummy item.
  if (possibleRewards.empty()) possibleRewards = {dummyPrizeItem};
}

// Unlike in the wave pool, goods of all kinds go through SuitsRun here, so tower slots must also
// fit the run's tower.
void EndlessAccessModule::RequestPossibleBlockRewards(const EndlessGeneratorData& run) {
  possibleBlockRewards.clear();
  for (const GamePrizeRewardItem& item : blockRewardData->RequestReward(run.LevelIndex()))
    if (SuitsRun(item, run)) possibleBlockRewards.push_back(item);
  if (possibleBlockRewards.empty()) possibleBlockRewards = {dummyPrizeItem};
}

// Goods of one kind do not follow each other closely, if the pool allows.
const GamePrizeRewardItem& EndlessAccessModule::GetRandomReward(const EndlessGeneratorData& run, Random& random) const {
  // Up to nine draws may be rejected; the tenth is returned whatever it is, so a pool of a single
  // kind cannot loop forever. Rejected draws use up random numbers too, which makes the limit part
  // of what a seed reproduces.
  for (int draws = 1;; draws++) {
    const GamePrizeRewardItem& item = AnyOf(possibleRewards, random);
    auto cameBefore = [&](int waves) {
      // With no rewards yet the index is negative, hence the null test.
      const EndlessWaveReward* earlier = run.GetReward(run.RewardCount() - waves);
      return earlier && earlier->RewardItem().itemType == item.itemType;
    };
    if (draws == 10 || IsCurrency(item) || !(cameBefore(1) || cameBefore(2))) return item;
  }
}

// Saved games depend on the order of these draws.
void EndlessAccessModule::DrawRewardBlock(EndlessGeneratorData& run, int seed, bool restore) const {
  // A generator of its own, so that draws made elsewhere cannot disturb the sequence.
  Random random(seed);
  auto forWave = [&] { return GetRandomReward(run, random); };
  auto forBlock = [&] { return AnyOf(possibleBlockRewards, random); };
  // Overrides and coefficients are looked up by position in the whole run, not within the seed:
  // the second seed starts at wave 10.
  for (int i = 0; i < wavesPerSeed; i++)
    run.AddReward(FixedOrDrawn(*rewardData, run.LevelIndex(), run.RewardCount(), forWave), restore);
  for (int i = 0; i < wavesPerSeed / wavesPerBlock; i++)
    run.AddBlockReward(FixedOrDrawn(*blockRewardData, run.LevelIndex(), run.BlockRewardCount(), forBlock), restore);
}

void EndlessAccessModule::AppendRewardBlocks(int rewardBlockCount) {
  RequestPossibleRewards(*generatorData);
  RequestPossibleBlockRewards(*generatorData);
  for (int i = 0; i < rewardBlockCount; i++) {
    // Only the seed comes from the shared generator. It is stored in drawing order, so that
    // RestoreRewards can repeat the blocks one by one.
    int seed = Random::Shared().Range(1, 10'000'000);
    DrawRewardBlock(*generatorData, seed, false);
    generatorData->AddSeed(seed);
  }
  UpdateSaveFile();
}

void EndlessAccessModule::RestoreRewards() {
  if (generatorData) RestoreRewards(*generatorData);
}

// Replays the seeds in the order they were added, since positions and the look back at the last
// two rewards carry over from one seed to the next. The module's pools are overwritten with those
// of the run passed in, which need not be generatorData.
void EndlessAccessModule::RestoreRewards(EndlessGeneratorData& run) {
  RequestPossibleRewards(run);
  RequestPossibleBlockRewards(run);
  run.StartRewardRestore();
  for (int block = 0; block < run.SeedCount(); block++) DrawRewardBlock(run, run.GetSeed(block), true);
}

const EndlessWaveReward* EndlessAccessModule::GetWaveReward(int waveIndex) const {
  return generatorData ? generatorData->GetReward(waveIndex) : nullptr;
}

const EndlessWaveReward* EndlessAccessModule::GetBlockReward(int blockIndex) const {
  return generatorData ? generatorData->GetBlockReward(blockIndex) : nullptr;
}

// Both write at once: after a kill the reward could be taken again.
void EndlessAccessModule::ReceiveWaveReward(int waveIndex) {
  if (generatorData) generatorData->ReceiveReward(waveIndex);
  WriteGeneratorData();
}

void EndlessAccessModule::ReceiveBlockReward(int blockIndex) {
  if (generatorData) generatorData->ReceiveBlockReward(blockIndex);
  WriteGeneratorData();
}

// Before a reset the current day's file is examined, otherwise the one kept from a day that has
// ended. What is still due goes into untakenRewards and is offered in the main menu.
void EndlessAccessModule::CheckUntakenRewards(bool beforeReset) {
  using UI::Rewarding::UIRewardWindow;
  // While a delayed save is pending the file lags behind the data in memory, so it is written out
  // before the read.
  if (generatorSave) WriteGeneratorData();
  std::optional<EndlessGeneratorData> run = (beforeReset ? GeneratorFile() : LastRewardsFile()).ReadSaveFile();
  if (!run) return;
  RestoreRewards(*run);
  GamePrizeUniqueItemsContainer items = UntakenOf(*run);
  if (items.Count() == 0) return;
  // Who spends a whole day between map, siege and shop has not seen the menu, where the rewards of an earlier one wait.
  // Those of the same day were left by a kill at its end.
  auto earlier = beforeReset ? LastRewardsFile().ReadSaveFile() : std::nullopt;
  if (earlier && !earlier->IsSameDayAs(*run)) {
    RestoreRewards(*earlier);
    untakenRewards = UntakenOf(*earlier);
    // Hands over the older goods without a window. It also empties untakenRewards and deletes the
    // last rewards file, so the assignment and the write below must come after it.
    ReceiveUntakenReward();
  }
  untakenRewards = items;
  LastRewardsFile().WriteSaveFile(*run);
  auto offer = [self = Ref(this)](UIRewardWindow& window) {
    window.LoadData(UIRewardWindow::ContentType::Reward, self->untakenRewards, {"EndlessRewards"},
                    LocalizationManager::GetTextByKey("Rewards"), [self] { self->ReceiveUntakenReward(); });
  };
  // The condition fails once ReceiveUntakenReward has emptied the list, so goods already handed
  // over are not offered again.
  WindowManager::EnqueueOrScheduleWindow(
      SceneType::SceneMainMenu, WindowHandler::RewardWindow, offer,
      [self = Ref(this)] { return self && self->untakenRewards.Count() > 0; }, true);
}

// The new day may have waves already, so it is left alone.
void EndlessAccessModule::ReceiveUntakenReward() {
  for (const GamePrizeRewardItem& item : untakenRewards) GamePrizeHelper::ReceiveReward(item, true, false, false, 1);
  untakenRewards.Clear();
  LastRewardsFile().DeleteSaveFile();
}

// False means that there was no saved day; the restore then does nothing.
bool EndlessAccessModule::LoadGeneratorData() {
  generatorData = GeneratorFile().ReadSaveFile();
  RestoreRewards();
  return generatorData.has_value();
}

// Each call restarts the delay, so changes in quick succession end in one write.
void EndlessAccessModule::UpdateSaveFile() {
  generatorSave.Kill();
  generatorSave = CallAfter(saveDelay, Clock::Real, this, [this] { WriteGeneratorData(); });
}

// Cancels a pending delayed write, since this one covers it. Without data nothing is written, and
// an existing file stays as it is.
void EndlessAccessModule::WriteGeneratorData() {
  generatorSave.Kill();
  if (generatorData) GeneratorFile().WriteSaveFile(*generatorData);
}

// Afterwards the reward getters return null until a save is loaded or UseTicketsForAccess
// generates a new set.
void EndlessAccessModule::DropGeneratorData() {
  generatorSave.Kill();
  generatorData.reset();
  GeneratorFile().DeleteSaveFile();
}
