/*
 * Works out at start-up which version of each bundle is wanted. CheckBundle compares the version
 * saved by an earlier run with the one the package names, and Want files the resulting requests:
 * with the player entries, in one of two loading queues, or in waitingList until a level is won.
 * StartUp then counts the queues and holds the start-up while a bundle with the player's own
 * things is missing. Its order matters, because the count and the lock read what the checks have
 * filled in.
 */
#include "game/services/bundles/AssetBundleManager.h"

#include <filesystem>
#include <sstream>

#include "game/core/scenes/InitController.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/LevelData.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/services/config/RemoteConfig.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
// It stands on the sixth line of a text that is made with the bundle, behind the first colon.
Digest PackagedDigest(const AssetBundleData& data) {
  // A missing text gives an empty digest without an error; only a text that cannot be read as
  // expected is logged.
  auto text = SaveFile::Read(Content::FileOf("AssetBundle/Android", data.BundleName() + ".txt"));
  if (!text) return {};
  std::istringstream lines(*text);
  std::string line;
  for (int i = 0; i < 6; i++) std::getline(lines, line);
  // With fewer than six lines the last getline fails, and the leftover content of line is not
  // searched.
  size_t colon = lines ? line.find(':') : line.npos;
  std::optional<Digest> digest = colon == line.npos ? std::nullopt : Digest::Parse(line.substr(colon + 1));
  if (!digest) Log::Error("The digest text of the bundle " + data.BundleName() + " names no digest");
  return digest.value_or(Digest());
}

// While the progress data is not there, the level counts as not won, so a bundle that depends on
// it waits.
bool IsLevelWon(IslandCompany company, int level) {
  if (company == IslandCompany::Tank)
    return TankModeManager::LevelsModel() && TankModeManager::LevelsModel()->IsLevelCompleted(level);
  return DataManager::instance && DataManager::instance->GetLevelStatistics(level) > 0;
}
}  // namespace

AssetBundleType AssetBundleManager::GetTypeBySeason(GameSeason season) {
  switch (season) {
    case GameSeason::Autumn: return AssetBundleType::AUTUMN;
    case GameSeason::Winter: return AssetBundleType::WINTER;
    case GameSeason::Spring: return AssetBundleType::SPRING;
    case GameSeason::Desert: return AssetBundleType::DESERT;
    case GameSeason::Event: return AssetBundleType::EVENT;
    default: return AssetBundleType::NONE;
  }
}

AssetBundleType AssetBundleManager::GetTypeByIsland(Ref<MapIslandData> island) {
  return island && island->bundleData ? island->bundleData->bundleType : AssetBundleType::NONE;
}

Ref<AssetBundleData> AssetBundleManager::GetBundleDataBySeason(GameSeason season) const {
  AssetBundleType type = GetTypeBySeason(season);
  // Event levels have a bundle type but get no record here, so they never move a bundle to the
  // front.
  if (type == AssetBundleType::NONE || type == AssetBundleType::EVENT) return nullptr;
  for (Ref<AssetBundleData> data : gameBundles)
    if (data && data->bundleType == type) return data;
  return nullptr;
}

// The entry stays owned by the list; null means that no version of this type has been requested as
// a player bundle.
AssetBundleManager::PlayerBundleData* AssetBundleManager::GetTargetBundle(AssetBundleType type) const {
  for (const auto& entry : targetPlayerBundles)
    if (entry->Type() == type) return entry.get();
  return nullptr;
}

std::string AssetBundleManager::GetBundleURL(const AssetBundleData& data) {
  return RemoteConfig::GetString(data.remoteSettingsName, data.remoteSettingsDefault);
}

// Asked when needed: at the start the operators' values have not come yet.
bool AssetBundleManager::RS_LogLoadingError() { return RemoteConfig::GetBool("RS_Bundle_LogLoadingError", false); }

Routine AssetBundleManager::StartUp() {
  // Want writes to targetSeasonHashes by index through at(), which throws beyond the end, so the
  // sizes must be set before the checks.
  targetSeasonHashes.resize(gameBundles.size());
  targetSeasonLoaded.resize(gameBundles.size());
  co_await RealSeconds(1);
  Guarded("bundles", [this] { CheckAllBundles(); });
  // Counts only what is queued by now; requests in waitingList are not included.
  CheckBundleCount();
  CheckPlayerBundlesLock();
  // Raised last, when queues, player entries and lock are settled.
  loadingUnlocked = true;
  GameMessages::OnBundleAllDataStartLoad();
}

const AssetBundleManager::Records& AssetBundleManager::SortedGameBundles() {
  // Sorted on the first call and kept, since the indexes in targetSeasonHashes refer to this
  // order.
  if (!sortedGameBundles) SortGameBundles();
  return *sortedGameBundles;
}

// Where the season can't be told, the order stays as it is.
void AssetBundleManager::SortGameBundles() {
  // The copy is stored first, so each early return below leaves a usable list in the original
  // order.
  Records& sorted = sortedGameBundles.emplace(gameBundles);
  if (sorted.size() < 2) return;
  if (!DataManager::instance) return Log::Error("Error loading datamanager");
  int levelIndex = DataManager::instance->LastOpenedLevel;
  Ref<LevelData> level = InitController::GetLevelDataByIndex(levelIndex);
  if (!level) return Log::Error("Error loading current level data for level: " + std::to_string(levelIndex));
  if (Ref<AssetBundleData> current = GetBundleDataBySeason(level->daySeason)) {
    auto place = std::find(sorted.begin(), sorted.end(), current);
    // Brings one element to the front and keeps the order of the others: with the third of A, B, C
    // current, the list becomes C, A, B. The record is found for certain, as it comes from
    // gameBundles itself.
    std::rotate(sorted.begin(), place, place + 1);
  }
}

void AssetBundleManager::CheckAllBundles() {
  auto checkAll = [this](const Records& list, const char* ofEmptySlot) {
    // The index is the place in the list that was passed in; for game bundles that is the sorted
    // one.
    for (int i = 0; i < std::ssize(list); i++)
      list[i] ? CheckBundle(list[i], i) : GameMessages::Warn(FormatFixed(ofEmptySlot, i));
  };
  checkAll(playerBundles, "No player bundle setted at {0}");
  checkAll(SortedGameBundles(), "No game bundle setted at {0}");
}

// The version that was loaded last time serves until a newer one has arrived, if it is still at hand.
void AssetBundleManager::CheckBundle(Ref<AssetBundleData> data, int index) {
  std::string typeName = ToText(data->bundleType);
  BundleData fresh{index, GetBundleURL(*data), PackagedDigest(*data), false, false, data->bundleType, data};
  BundleData old = fresh;
  old.url = Saved::GetText(LastUrlPP + typeName);
  old.hash = Digest::Parse(Saved::GetText(LastHashPP + typeName)).value_or(Digest());
  // Here "old" means that the saved version is still in the cache, not merely that one was saved.
  old.isOldBundle = IsAssetBundleCached(old.url, old.hash);
  if (!fresh.hash.IsValid() && !old.hash.IsValid()) return;

  bool isFreshUsable = fresh.hash.IsValid() && !fresh.url.empty();
  bool isUnchanged = old.url == fresh.url && old.hash == fresh.hash;
  // The saved version is kept if nothing newer can be fetched, if it is cached, or if nothing has
  // changed. Say version A is saved and cached and the package names B: A is requested first, then
  // B with updatingOld set. If A is no longer cached, only B is requested.
  bool keepsOld = old.hash.IsValid() && (!isFreshUsable || old.isOldBundle || isUnchanged);
  if (keepsOld && !old.url.empty()) {
    Want(old, true);
    fresh.updatingOld = true;
  }

  if (fresh.url.empty()) return GameMessages::Warn("No url provided for " + data->Name() + " (AssetBundleData) bundle");
  // When the kept version has the same digest, a second request would load the same content twice.
  if (fresh.hash.IsValid() && !(keepsOld && fresh.hash == old.hash)) Want(fresh, false);
}

// A version that is known from an earlier run does not wait for its level again.
void AssetBundleManager::Want(const BundleData& request, bool isKnown) {
  auto isOfItsType = [&](Ref<AssetBundleData> data) { return data && data->bundleType == request.type; };
  // Types listed among the player bundles never enter the queues or waitingList. A second version
  // goes to the existing entry, so there is one entry for each type.
  if (std::ranges::any_of(playerBundles, isOfItsType)) {
    if (PlayerBundleData* entry = GetTargetBundle(request.type))
      return entry->SetData(request, request.isOldBundle, request.hash);
    return targetPlayerBundles.push_back(
        std::make_shared<PlayerBundleData>(request, request.isOldBundle, request.hash));
  }
  const AssetBundleData& data = *request.data;
  // CheckBundle asks for the saved version before the fresh one, so if both are wanted the fresh
  // digest remains as the target.
  targetSeasonHashes.at(request.itemIndex) = request.hash;
  if (isKnown || data.requiredLevel == 0 || IsLevelWon(data.requiredCompany, data.requiredLevel))
    EnqueueBundleLoading(request, request.isOldBundle);
  else
    waitingList.push_back({request, data.requiredCompany, data.requiredLevel});
}

void AssetBundleManager::EnqueueBundleLoading(const BundleData& request, bool isOld) {
  (isOld ? localLoadingQueue : loadingQueue).push_back(request);
}

void AssetBundleManager::CheckBundleCount() {
  targetLocalBundles = static_cast<int>(localLoadingQueue.size());
  targetServerBundles = static_cast<int>(loadingQueue.size());
}

void AssetBundleManager::CheckBundleRequirements() {
  // Runs backwards, because erasing moves up only the entries behind i, which have been visited.
  // With A and C won out of A, B, C, it queues C, then A, and leaves B.
  for (auto i = std::ssize(waitingList) - 1; i >= 0; i--) {
    const auto& entry = waitingList[i];
    if (!IsLevelWon(entry.targetCompany, entry.targetLevel)) continue;
    EnqueueBundleLoading(entry.bundleData, entry.bundleData.isOldBundle);
    waitingList.erase(waitingList.begin() + i);
  }
}

void AssetBundleManager::CheckPlayerBundlesLock() {
  Guarded("bundles", [this] {
    if (auto* entry = GetTargetBundle(AssetBundleType::PLAYER)) entry->SetLockRequireState(NeedLockPlayerBundle());
    if (auto* entry = GetTargetBundle(AssetBundleType::TANKMODE_PLAYER))
      entry->SetLockRequireState(NeedLockPlayerTankBundle());
  });
  // The flag starts out true, so this is also where a start-up that need not wait is released.
  lockedFromPlayerBundles = std::ranges::any_of(targetPlayerBundles, &PlayerBundleData::RequireLock);
  if (lockedFromPlayerBundles) StartRoutine(WaitForPlayerBundles());
}

// Whether the player owns something whose art lies in the bundle.
bool AssetBundleManager::NeedLockPlayerBundle() {
  using namespace Logic::Global;
  auto needsIt = [](const auto& inventory) { return inventory && inventory->AnyNeededDataInBundle(); };
  Ref<PlayerTowerManager> towers = PlayerTowerManager::instance;
  Ref<DarkModeManager> night = DarkModeManager::instance;
  Ref<IAPStoreManager> store = IAPStoreManager::instance;
  // The special weapons hang on the tower manager, so it is tested first; the same goes for night
  // and store.
  return needsIt(DataManager::instance) || needsIt(towers) || (towers && needsIt(towers->specialTowerWeapons)) ||
         (night && (needsIt(&night->spotlightData) || needsIt(&night->passiveLightData))) ||
         (store && store->bonusIAP && store->bonusIAP->IsAnyItemPurchased()) || needsIt(PlayerPetsManager::instance);
}

bool AssetBundleManager::NeedLockPlayerTankBundle() { return TankModeManager::HasAnythingInBundle(); }

Routine AssetBundleManager::WaitForPlayerBundles() {
  co_await NextFrame();
  Guarded("bundles", [] { onPlayerBundleCheckingStarted(); });
  auto isAwaited = [](const auto& entry) { return entry->RequireLock() && !entry->IsLoaded(); };
  // Asks at least once after a pause, and reads RequireLock anew each time, so a lifted
  // requirement ends the wait as well as a finished load.
  do co_await RealSeconds(0.1f);
  while (std::ranges::any_of(targetPlayerBundles, isAwaited));
  co_await RealSeconds(0.1f);
  Guarded("bundles", [] { onPlayerBundleCheckingEnded(); });
  // Falls only after the end event has gone out; PlayerBundleCheck waits for this flag, not for
  // the event.
  lockedFromPlayerBundles = false;
}

Routine AssetBundleManager::PlayerBundleCheck() {
  // The reference is tested on each round, so the wait also ends when the manager is gone.
  co_await While([self = Ref(this)] { return self && self->lockedFromPlayerBundles; });
}
