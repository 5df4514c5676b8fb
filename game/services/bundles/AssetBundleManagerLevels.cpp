/*
 * Finds the loaded bundle for a type or an island and tells which levels, episodes and enemies it
 * brings. An entry of assetBundlesList counts only while its bundle reports itself loaded. The
 * questions about target bundles read separate state on the wanted versions, so an earlier version
 * can satisfy IsLevelLoaded while its target is still outstanding.
 */
#include "game/data/records/bundle/AssetBundleEnemyData.h"
#include "game/data/records/bundle/AssetBundleEpisodeData.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/BundleAssets.h"
#include "game/services/bundles/descriptors/AssetBundlesBonusData.h"

namespace {
bool BringsLevel(const Bundle* bundle, int levelNumber) {
  auto episodes = AssetOfBundle<AssetBundleEpisodeData>(bundle, "Episodes");
  return episodes && episodes->CheckLevel(levelNumber);
}
}  // namespace

// The pointer is borrowed from the list's shared pointer, so don't keep it across a reload.
// Entries that were unloaded but not yet replaced are passed over.
const Bundle* AssetBundleManager::GetBundleByType(AssetBundleType type) const {
  for (const auto& [data, bundle] : assetBundlesList)
    if (data->bundleType == type && bundle->IsLoaded()) return bundle.get();
  return nullptr;
}

// Matches the island's own data record, not its type. A null island finds nothing.
const Bundle* AssetBundleManager::GetBundleByIsland(Ref<MapIslandData> island) const {
  for (const auto& [data, bundle] : assetBundlesList)
    if (island && data == island->bundleData && bundle->IsLoaded()) return bundle.get();
  return nullptr;
}

bool AssetBundleManager::IsTargetBundleLoaded(AssetBundleType type) const {
  // Slot i of targetSeasonLoaded belongs to entry i of sortedGameBundles, so the two must keep the
  // same order.
  for (size_t i = 0; sortedGameBundles && i < targetSeasonLoaded.size(); i++)
    if (Ref<AssetBundleData> data = sortedGameBundles->at(i); data && data->bundleType == type)
      return targetSeasonLoaded[i];
  return false;
}

bool AssetBundleManager::IsTargetPlayerBundleLoaded(AssetBundleType type) const {
  const PlayerBundleData* entry = GetTargetBundle(type);
  return entry && entry->IsLoaded();
}

// True when there are no targets at all, which lets OnFrame go on to the other queues.
bool AssetBundleManager::IsAllBundlesLoadedForSafetyLoadCloudProgress() const {
  return std::ranges::all_of(targetPlayerBundles, &PlayerBundleData::IsLoaded);
}

bool AssetBundleManager::IsLevelLoaded(int levelNumber) const {
  for (int season = 0; season <= static_cast<int>(GameSeason::Event); season++)
    if (IsLevelLoaded(season, levelNumber)) return true;
  return false;
}

bool AssetBundleManager::IsLevelLoaded(GameSeason season, int levelNumber) const {
  return BringsLevel(GetBundleBySeason(season), levelNumber);
}

bool AssetBundleManager::IsTankLevelLoaded(int levelNumber) const {
  return BringsLevel(GetBundleByType(AssetBundleType::TANKMODE_SUMMER), levelNumber);
}

int AssetBundleManager::GetLoadedEpisodesCount(Ref<MapIslandData> island) const {
  if (GetTypeByIsland(island) == AssetBundleType::EVENT) {
    auto scenarios = Logic::Global::GameEvents::GameEventsManager::LevelsScenariosModel();
    // Ten levels make an episode and a remainder is dropped: 25 levels give 2.
    return scenarios ? scenarios->AmountLevels() / 10 : 0;
  }
  auto episodes = AssetOfBundle<AssetBundleEpisodeData>(GetBundleByIsland(island), "Episodes");
  return episodes ? episodes->GetEpisodesCount() : 0;
}

bool AssetBundleManager::TryGetBonusLevels(Ref<MapIslandData> island, int& min, int& max) const {
  // Set before the lookup, so the caller has the range 1 to 9 even when the result is false.
  min = 1;
  max = 9;
  auto bonus = AssetOfBundle<Model::AssenBundles::AssetBundlesBonusData>(GetBundleByIsland(island), "BonusEpisodes");
  if (bonus) bonus->GetMinMaxLevels(min, max);
  return static_cast<bool>(bonus);
}

// Walks back along the chain of islands, two at a time.
bool AssetBundleManager::IsSeasonLoaded(Ref<MapIslandData> island) const {
  if (!island) return false;
  const MapIslandContainer& islands = MapIslandContainer::Instance();
  // Ends the recursion: summer and islands without bundle data need nothing loaded.
  if (island == islands.summer || !island->bundleData) return true;
  if ((island == islands.winter && !IsPlayerBundleLoaded()) || !GetBundleByIsland(island)) return false;
  Ref<MapIslandData> before = island->relatedFromIsland;
  // The first island after summer needs its own bundle but no FullIndicator.
  if (!before || before == islands.summer) return true;
  return CheckFullIndicator(island) && IsSeasonLoaded(before->relatedFromIsland);
}

// Only three islands need the marker asset in their bundle; the others pass without one being
// loaded.
bool AssetBundleManager::CheckFullIndicator(Ref<MapIslandData> island) const {
  if (!island) return false;
  const MapIslandContainer& islands = MapIslandContainer::Instance();
  if (island != islands.winter && island != islands.desert && island != islands.tankSummer) return true;
  const Bundle* bundle = GetBundleByIsland(island);
  return bundle && bundle->Contains("FullIndicator");
}

// Names are appended island by island and not compared, so one that occurs in two bundles appears
// twice.
std::vector<std::string> AssetBundleManager::GetLoadedEnemys() const {
  std::vector<std::string> names;
  for (Ref<MapIslandData> island : MapIslandContainer::Instance().allIslands) {
    auto enemies = AssetOfBundle<AssetBundleEnemyData>(GetBundleByIsland(island), "Enemies");
    if (enemies && CheckFullIndicator(island))
      names.insert(names.end(), enemies->enemysWithinString.begin(), enemies->enemysWithinString.end());
  }
  return names;
}
