/*
 * Loads bundles one at a time and puts them in place of earlier versions. OnFrame chooses the next
 * request: the player's targets first, then the local queue, then the server queue. LoadBundle
 * fills the cache if needed, opens the bundle, waits until a swap is permitted and registers it. A
 * failure schedules another try instead. The flag loadingInProcess is held from StartLoading to
 * the end of either path, and it is what keeps a second load from starting.
 */
#include <filesystem>

#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/bundle/AssetBundleSoundData.h"
#include "game/meta/map/MainMapController.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/updates/LevelUpdateModule.h"
#include "runtime/Log.h"
#include "runtime/bundles/Bundle.h"
#include "runtime/bundles/BundleCache.h"
#include "runtime/network/Download.h"
#include "runtime/storage/Saved.h"

namespace {
// The shift is done in int and gives 268,435,456; a factor of 2048 would already exceed a 32-bit
// int.
constexpr size_t largestBundle = 256 << 20;
constexpr float soonRetry = 7.5f, lateRetry = 30;

// An address without a scheme names a file that comes with the game.
std::string FullAddress(const std::string& address) {
  return address.find("://") != address.npos ? address : Download::AddressOfFile(Content::Folder() / address);
}

bool IsOnTheLevelsSeason(AssetBundleType type) {
  const InitController& choice = InitController::Instance();
  int levelsPerSeason = choice.levelType == LevelType::Bonus ? 9 : choice.levelType == LevelType::Secret ? 3 : 90;
  return !AssetBundleManager::CurrentLevelCheck(type, choice.GetLevelIndex() + 1, levelsPerSeason);
}
}  // namespace

void AssetBundleManager::OnFrame() {
  if (!loadingUnlocked || loadingInProcess) return;
  // Nothing else is loaded while a player target is outstanding, even if that target is only
  // waiting for its next try.
  if (!IsAllBundlesLoadedForSafetyLoadCloudProgress()) return StartNextPlayerBundle();

  // The server queue gets its turn only when no local request is queued and none is still counted
  // in targetLocalBundles.
  std::deque<BundleData>& queue =
      localLoadingQueue.empty() && targetLocalBundles <= 0 ? loadingQueue : localLoadingQueue;
  if (!queue.empty()) {
    // Moved out before the pop, which destroys the element.
    BundleData request = std::move(queue.front());
    queue.pop_front();
    return StartLoading(std::move(request));
  }

  if (targetServerBundles > 0 || (waitingList.empty() && targetLocalBundles > 0)) return;
  // The exchange sets the flag as it reads it, so later frames don't start the clearing again.
  if (!std::exchange(oldBundlesCleared, true)) StartRoutine(ClearOldBundles());
  if (waitingList.empty()) GameMessages::OnBundleAllDataIsLoaded();
}

void AssetBundleManager::OnDestroyed() { assetBundlesList.clear(); }

// Delayed entries are skipped. If no other is left, nothing starts and the next frame looks again.
void AssetBundleManager::StartNextPlayerBundle() {
  for (const auto& entry : targetPlayerBundles)
    if (!entry->IsLoaded() && !entry->IsDelayed()) return StartLoading(entry->TargetData());
}

void AssetBundleManager::StartLoading(BundleData request) {
  // Set before the routine starts, so that a load that fails at once can clear it without being
  // overruled.
  loadingInProcess = true;
  StartRoutine(LoadBundle(std::move(request)));
}

// Takes the request by value, because the routine outlives the caller's copy across its waits.
Routine AssetBundleManager::LoadBundle(BundleData request) {
  std::shared_ptr<Bundle> bundle;
  try {
    if (!IsAssetBundleCached(request.url, request.hash)) co_await Fetch(request);
    bundle = BundleCache::Open(request.url, request.hash);
  } catch (const std::exception& exception) {
    // Also clears loadingInProcess, so the routine may simply end here.
    FailLoading(request, exception.what());
    co_return;
  }
  // Only a swap needs permission; the first bundle of a type replaces nothing. While this waits,
  // the flag stays set and the queues stand still.
  if (IsBundleLoaded(request.type)) co_await CheckPermission(request.type, request.updatingOld);
  Guarded("bundles", [&] { Register(request, bundle); });

  co_await RealSeconds(0.5f);
  // Counted down on success alone, so a failed request stays outstanding until a later try gets
  // through. Player bundles have their own targets and are not in these counters.
  if (!IsPlayerBundle(request.type)) (request.isOldBundle ? targetLocalBundles : targetServerBundles)--;
  if (request.isOldBundle)
    GameMessages::OnLocalBundleLoadingEnded(request.ToString());
  else
    GameMessages::OnBundleLoadingEnded(request.ToString());
  loadingInProcess = false;
}

// Into the cache; throws what goes wrong.
Routine AssetBundleManager::Fetch(BundleData request) {
  Guarded("bundles", [&] { onBundleLoadStarted(request.type); });
  Download download(FullAddress(request.url), largestBundle);
  for (bool isDone = false; !isDone;) {
    co_await NextFrame();
    // Read before the progress is reported, so the last pass still reports once after the download
    // is done.
    isDone = download.IsDone();
    Guarded("bundles", [&] { onBundleLoading(request.type, download.Progress()); });
  }
  // Surfaces in LoadBundle's catch, before anything has been stored in the cache.
  if (!download.Succeeded()) throw std::runtime_error(download.Error());
  BundleCache::Store(request.url, request.hash, download.Bytes());
}

void AssetBundleManager::Register(const BundleData& request, std::shared_ptr<Bundle> bundle) {
  // The earlier bundle is unloaded before the new one is mounted.
  ClearOldBundle(request.type);
  // The saved address and hash are left alone when an old bundle is loaded, so they keep naming
  // the version from the last other load.
  if (SetBundleVariable(request.data, std::move(bundle)) && !request.isOldBundle) {
    Saved::SetText(LastUrlPP + request.ToString(), request.url);
    Saved::SetText(LastHashPP + request.ToString(), request.hash.ToText());
  }
  // Compares hashes, so an earlier version of the bundle does not complete the target.
  if (PlayerBundleData* entry = GetTargetBundle(request.type)) entry->CheckLoad(request.hash);
  for (size_t i = 0; i < targetSeasonHashes.size(); i++)
    if (targetSeasonHashes[i] == request.hash) targetSeasonLoaded[i] = true;
  onBundleUpdated();
}

// The start-up does not wait for a second try: it goes on with the art that is packaged.
void AssetBundleManager::FailLoading(const BundleData& request, const std::string& error) {
  std::string message = "Bundle " + request.ToString() + " not loaded";
  if (RS_LogLoadingError()) Log::Error(message + ": " + error);
  if (PlayerBundleData* entry = GetTargetBundle(request.type)) entry->SetLockRequireState(false);
  // Comes before the messages, so their handlers already find the retry scheduled and loading open
  // again.
  StopLoadingProcess(true, request);
  GameMessages::OnBundleLoadingError(message);
  onBundleLoadError(request.type);
}

void AssetBundleManager::StopLoadingProcess(bool aborted, const BundleData& request) {
  if (aborted) RestartBundleLoading(request);
  loadingInProcess = false;
}

// A player bundle is not queued again: it stays among the targets, is marked as delayed, and
// StartNextPlayerBundle picks it up after 7.5 seconds. Other requests go back into a queue, old
// bundles after 7.5 seconds and the rest after 30.
void AssetBundleManager::RestartBundleLoading(const BundleData& request) {
  if (PlayerBundleData* entry = GetTargetBundle(request.type)) {
    entry->SetDelayedState(true);
    // The entry is captured as a plain pointer and has to exist until the call.
    CallAfter(soonRetry, Clock::Real, this, [entry] { entry->SetDelayedState(false); });
    return;
  }
  CallAfter(request.isOldBundle ? soonRetry : lateRetry, Clock::Real, this,
            [this, request] { EnqueueBundleLoading(request, request.isOldBundle); });
}

bool AssetBundleManager::IsAssetBundleCached(const std::string& address, const Digest& digest) {
  return BundleCache::Holds(address, digest);
}

bool AssetBundleManager::SetBundleVariable(Ref<AssetBundleData> data, std::shared_ptr<Bundle> bundle) {
  if (!bundle) return false;
  // Keeps one entry for each data record, and removes the one that ClearOldBundle left behind
  // unloaded.
  std::erase_if(assetBundlesList, [&](const auto& entry) { return entry.first == data; });
  assetBundlesList.emplace_back(data, bundle);
  bundle->Mount(data->bundleName);
  auto sounds = bundle->LoadAsset<AssetBundleSoundData>("Sounds");
  if (sounds && SoundsManager::instance) SoundsManager::instance->NewBundleDataLoaded(sounds, data->bundleType);
  return true;
}

// Unloads the first entry of the type but leaves it in the list, where GetBundleByType no longer
// returns it.
void AssetBundleManager::ClearOldBundle(AssetBundleType type) {
  for (const auto& [data, bundle] : assetBundlesList)
    if (data->bundleType == type) return bundle->Unload();
}

void AssetBundleManager::ClearCache() {
  assetBundlesList.clear();
  BundleCache::ClearUnused();
  Log::Error("Cache was cleared through cheat!!!");
}

// Waits 10 seconds and then checks every half second, so the cache is cleared after 10.5 seconds
// at the earliest.
Routine AssetBundleManager::ClearOldBundles() {
  co_await Seconds(10);
  do co_await Seconds(0.5f);
  while (!LevelUpdateModule::BundleProcessingEnded());
  BundleCache::ClearUnused();
}

Routine AssetBundleManager::CheckPermission(AssetBundleType type, bool isUpdatingOld) {
  co_await Until([=, this] { return IsUpdatePermitted(type, isUpdatingOld); });
  co_await NextFrame();
}

// True when the type is not that of the season reached: level 100 with 90 a season gives 100 / 90
// = 1. The test for 0 guards the division.
bool AssetBundleManager::CurrentLevelCheck(AssetBundleType type, int current, int minAllowed) {
  return minAllowed >= current || type != GetTypeBySeason(GameSeason(minAllowed == 0 ? 0 : current / minAllowed));
}

// Polled by CheckPermission until it is true. A running loading screen refuses in every scene. The
// shop refuses any player bundle, while level and tank mode refuse one only if it updates an
// earlier version.
bool AssetBundleManager::IsUpdatePermitted(AssetBundleType type, bool isUpdatingOld) {
  if (LoadingScreen::instance && LoadingScreen::instance->IsLoading()) return false;
  bool isWorn = isUpdatingOld && IsPlayerBundle(type);
  switch (ActiveScene()) {
    case SceneIndex::LevelScene: return !isWorn && !IsOnTheLevelsSeason(type);
    case SceneIndex::MapScene: return IsUpdatePermittedOnMap(type);
    case SceneIndex::SingleScene: return false;
    case SceneIndex::ShopScene: return !IsPlayerBundle(type);
    case SceneIndex::TankMode: return !isWorn;
    default: return true;
  }
}

// The island that is shown has to draw its curtain first.
bool AssetBundleManager::IsUpdatePermittedOnMap(AssetBundleType type) {
  Ref<MainMapController> map = MainMapController::instance;
  if (!map) return false;
  if (map->CurrentMapState() == MainMapController::MapState::ISLANDS) return true;
  if (map->CurrentMapState() != MainMapController::MapState::EPISODES) return false;
  if (type != GetTypeByIsland(map->CurrentIsland())) return true;
  // The first poll sends the signal and refuses. Later polls refuse until
  // waitingForUpdateSignalHandled is set.
  if (!std::exchange(updateSignalSended, true)) {
    Guarded("bundles", [] { onBundleReadyForUpdate(); });
    return false;
  }
  if (!waitingForUpdateSignalHandled) return false;
  // Both flags are reset together, so the next update on the map has to signal again.
  updateSignalSended = waitingForUpdateSignalHandled = false;
  return true;
}
