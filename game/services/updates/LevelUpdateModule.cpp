/*
 * Keeps lists of level bundles on disk, mounts the bundles of the newest fully loaded list and
 * fetches those of a target list into the cache. A record, MainFileList.json, says which lists are
 * known, where they lie and how far each has come. InitializeVariables must run before
 * StartMainRoutine, because it sets the folder on which the paths are built. A list fetched during
 * a run only fills the cache in that run; what is mounted was chosen from disk at the start.
 */
#include "game/services/updates/LevelUpdateModule.h"

#include <filesystem>

#include "game/monetisation/GameMessages.h"
#include "game/services/config/RemoteConfig.h"
#include "runtime/Log.h"
#include "runtime/bundles/BundleCache.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/math/Random.h"
#include "runtime/network/Download.h"
#include "runtime/storage/Json.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

namespace {
constexpr size_t largestList = 1'000'000, largestLevelBundle = 100'000'000;
constexpr int serverListVersion = 0;  // remote numbers always have their defaults

void DeleteFile(const std::string& path) {
  // With an error code a failure is logged instead of thrown. A file that does not exist is not an
  // error.
  std::error_code error;
  std::filesystem::remove(path, error);
  if (error) Log::Error("Error in file deleting " + error.message());
}

template <class T>
std::optional<T> ParseList(const std::string& text) {
  // Empty and malformed text both give nothing, but only malformed text is logged.
  if (text.empty()) return std::nullopt;
  try {
    return FromJson<T>(text);
  } catch (const std::exception&) {
    Log::Error("Error loading level update json");
    return std::nullopt;
  }
}
}  // namespace

void LevelUpdateModule::OnCreated() {
  if (instance) return Destroy(Ref<Component>(this));
  instance = this;
}

bool LevelUpdateModule::InnerIsUpdatedLevel(int levelIndex, LevelType levelType) const {
  // Until the main list has been worked through, no level counts as updated, even if its bundle is
  // already open.
  const Bundle* bundle = mainFileProcessed ? BundleOf(levelType) : nullptr;
  return bundle && bundle->Contains(AssetName(levelIndex, levelType));
}

const Bundle* LevelUpdateModule::BundleOf(LevelType levelType) const {
  switch (levelType) {
    case LevelType::Simpl:
    // Secret levels are looked up in the same bundle as ordinary ones and told apart by their
    // asset names.
    case LevelType::Secret: return levelBundle.get();
    case LevelType::Bonus: return bonusBundle.get();
    case LevelType::Event: return eventsBundle.get();
    default: return nullptr;
  }
}

// The name has to match the asset in the bundle exactly: 12 gives "Day 12" for an ordinary level
// and "SecretLevel 12" for a secret one.
std::string LevelUpdateModule::AssetName(int levelIndex, LevelType levelType) {
  std::string number = std::to_string(levelIndex);
  switch (levelType) {
    case LevelType::Bonus: return "Bonus " + number;
    case LevelType::Secret: return "SecretLevel " + number;
    case LevelType::Event: return "Level " + number;
    default: return "Day " + number;
  }
}

void LevelUpdateModule::InitializeVariables() {
  updaterFolder = std::filesystem::absolute(std::filesystem::path(Saved::Folder()) / "Updater");
  mainFileProcessed = serverHasNewVersion = bundleUpdatesEnded = bundleLoadingEnded = false;
  RS_LogLoadingError = RemoteConfig::GetBool("RS_LevelUpdate_LogLoadingError", false);
}

void LevelUpdateModule::StartMainRoutine() {
  // Further calls do nothing while the handle is set, so the steps don't run twice side by side.
  if (!mainRoutine) mainRoutine = StartRoutine(ModuleMainRoutine());
}

Routine LevelUpdateModule::ModuleMainRoutine() {
  co_await Seconds(0.1f);
  ReadMainFileList();
  co_await Seconds(0.1f);
  // Awaited, because it chooses the lists that the following steps work with.
  co_await CheckAllLocalFiles();
  co_await Seconds(0.5f);
  // Not awaited: the bundles are mounted while the search for a newer list goes on.
  StartRoutine(MainFileProcessRoutine());
  co_await Seconds(0.5f);
  GetMainUpdateSettings();
  co_await Seconds(0.1f);
  // Awaited, so that UpdateLoadRoutine already finds a list that has just been taken.
  co_await LoadNewMainFile();
  co_await Seconds(0.1f);
  co_await UpdateLoadRoutine();
}

// One that is missing, damaged or of another format is begun anew.
void LevelUpdateModule::ReadMainFileList() {
  updateFileList = ParseList<MainUpdateFilesList>(SaveFile::Read(updaterFolder + "/MainFileList.json").value_or(""))
                       .value_or(MainUpdateFilesList());
  if (updateFileList.mainFileVersion == MainUpdateFilesList::format) return;
  // The files go before the record is emptied, as nothing would point to them afterwards.
  for (const MainUpdateFilesListItem& entry : *updateFileList.items)
    if (!entry.localFilePath.empty()) DeleteFile(entry.localFilePath);
  updateFileList = {};
  updateFileList.mainFileVersion = MainUpdateFilesList::format;
  WriteMainFileList();
}

void LevelUpdateModule::WriteMainFileList() const {
  SaveFile::Write(updaterFolder + "/MainFileList.json", ToJson(updateFileList));
}

std::string LevelUpdateModule::MainFilePersistentPath(int version) const {
  return updaterFolder + "/MainFile_" + std::to_string(version) + ".json";
}

Routine LevelUpdateModule::CheckAllLocalFiles() {
  for (int i = 0; i < updateFileList.Count(); i++) {
    // A copy, since the routine pauses below and must not hold on to a place in the list
    // meanwhile.
    MainUpdateFilesListItem entry = updateFileList.Item(i);
    if (!entry.applyStagedRollout || !std::filesystem::exists(entry.localFilePath)) continue;
    List list;
    co_await ReadJsonFileAsync(Download::AddressOfFile(entry.localFilePath), &list);
    co_await NextFrame();
    // A list that can't be read is not chosen, so RemoveUnusedLists drops its entry and the
    // version counts as unknown again.
    if (!list || !list->IsValid()) continue;
    // Of fully loaded lists 5 and 7, 7 becomes the main one whatever their order. On a tie the
    // first stays.
    auto isNewerThan = [&](const List& other) { return !other || entry.itemVersion > other->Version(); };
    if (entry.fullUpdate && isNewerThan(mainUpdateFile))
      mainUpdateFile = list;
    else if (entry.targetUpdate && isNewerThan(targetUpdateFile))
      targetUpdateFile = list;
  }
  RemoveUnusedLists();
}

// Entries that were not taken stay, so that their lists are not fetched again.
void LevelUpdateModule::RemoveUnusedLists() {
  // Backwards, because removing an entry moves those behind it.
  for (int i = updateFileList.Count() - 1; i >= 0; i--) {
    const MainUpdateFilesListItem& entry = updateFileList.Item(i);
    auto records = [&](const List& list) { return list && list->Version() == entry.itemVersion; };
    if (!entry.applyStagedRollout || records(mainUpdateFile) || records(targetUpdateFile)) continue;
    // The file is deleted first, as entry refers into the list and must not be used after
    // RemoveAt.
    DeleteFile(entry.localFilePath);
    updateFileList.RemoveAt(i);
  }
  WriteMainFileList();
}

Routine LevelUpdateModule::MainFileProcessRoutine() {
  for (int i = 0; mainUpdateFile && i < mainUpdateFile->Count(); i++) {
    MainLevelUpdateDataItem item = mainUpdateFile->Item(i);
    std::shared_ptr<Bundle>& bundle = item.levelType == LevelType::Simpl   ? levelBundle
                                      : item.levelType == LevelType::Bonus ? bonusBundle
                                                                           : eventsBundle;
    co_await LoadBundle(item, &bundle);
    if (bundle) bundle->Mount("Updates/" + std::to_string(i));
  }
  // True even if single bundles failed to load; BundleOf then gives null and their levels count as
  // not updated.
  mainFileProcessed = mainUpdateFile.has_value();
  bundleLoadingEnded = true;
}

void LevelUpdateModule::GetMainUpdateSettings() {
  urlToLoadMainFile = RemoteConfig::GetString("LevelsUpdate_3_1_0", defaultUrlToLoadUpdatedListAndroid);
  // Only the first "{0}" is replaced by the version; an address without one is used as it stands.
  if (size_t place = urlToLoadMainFile.find("{0}"); place != std::string::npos)
    urlToLoadMainFile.replace(place, 3, std::to_string(serverListVersion));
  const List& current = targetUpdateFile ? targetUpdateFile : mainUpdateFile;
  serverHasNewVersion = !updateFileList.Find(serverListVersion) && current && current->Version() < serverListVersion;

  // A first run, or a stored date that can't be read, counts as a request one day ago, so a delay
  // of up to 24 hours does not hold the next one back.
  DateTime yesterday = Calendar::Now().AddDays(-1);
  if (!Saved::Has(lastUpdateDateSave)) Saved::SetText(lastUpdateDateSave, yesterday.ToStored());
  std::optional<DateTime> stored = DateTime::FromStored(Saved::GetText(lastUpdateDateSave));
  if (!stored) GameMessages::Warn("Error in updater DateTime => " + Saved::GetText(lastUpdateDateSave));
  lastUpdateDate = stored.value_or(yesterday);
}

Routine LevelUpdateModule::LoadNewMainFile() {
  if (!serverHasNewVersion || (Calendar::Now() - lastUpdateDate).TotalHours() < fileUpdateDelayHours) co_return;
  // Stored before the download, so that a failed request also waits out the delay before the next.
  lastUpdateDate = Calendar::Now();
  Saved::SetText(lastUpdateDateSave, lastUpdateDate.ToStored());
  List list;
  co_await ReadJsonFileAsync(urlToLoadMainFile, &list);
  ProcessNewMainFile(list);
}

void LevelUpdateModule::ProcessNewMainFile(const List& list) {
  // A known version is passed over, so the draw below is not repeated while its entry stays.
  if (!list || updateFileList.Find(list->Version())) return;
  // A rollout of 25 takes the list with a chance of 0.25; 100 takes it without a draw.
  bool isTaken = list->StagedRollout() == 100 || Random::Shared().Chance(list->StagedRollout() / 100.0f);
  MainUpdateFilesListItem entry{list->Version(), MainFilePersistentPath(list->Version())};
  if (isTaken) {
    SaveFile::Write(entry.localFilePath, ToJson(*list));
    // The older targets are switched off first, which leaves the new entry as the only one.
    for (MainUpdateFilesListItem& other : *updateFileList.items) other.DisableTarget();
    entry.SetAsTargetUpdate();
    targetUpdateFile = list;
  }
  // A list that was not taken is recorded too, though no file is written for it.
  updateFileList.Add(entry.SetRolloutState(isTaken, list->StagedRollout()));
  WriteMainFileList();
}

// Only fills the cache; a bundle that the cache holds already needs nothing.
Routine LevelUpdateModule::UpdateLoadRoutine() {
  bool isWhole = targetUpdateFile.has_value();
  for (int i = 0; targetUpdateFile && i < targetUpdateFile->Count(); i++) {
    MainLevelUpdateDataItem item = targetUpdateFile->Item(i);
    std::optional<Digest> digest = Digest::Parse(item.assetBundleHash);
    if (digest && BundleCache::Holds(item.AssetBundleUrl(), *digest)) continue;
    // Held for one pass only: the bundle is wanted in the cache, not open.
    std::shared_ptr<Bundle> bundle;
    co_await LoadBundle(item, &bundle);
    // One bundle that fails, or whose hash can't be read, keeps the list from counting as whole.
    isWhole = isWhole && bundle;
    co_await NextFrame();
  }
  bundleUpdatesEnded = true;
  // An unfinished list stays the target, so the next start tries again and skips the bundles that
  // the cache holds.
  if (!isWhole) co_return;
  // The entry is there, because a target list comes either from an entry kept at the start or from
  // the one just added.
  updateFileList.Find(targetUpdateFile->Version())->SetAsFullyLoaded().DisableTarget();
  WriteMainFileList();
  GameMessages::LevelUpdateLoaded(targetUpdateFile->Version());
}

// The result goes through the pointer, which must outlive the routine. On failure it is left
// untouched, so callers have to test it.
Routine LevelUpdateModule::LoadBundle(MainLevelUpdateDataItem item, std::shared_ptr<Bundle>* bundle) const {
  std::optional<Digest> digest = Digest::Parse(item.assetBundleHash);
  // The digest is part of the cache key, so without a valid one nothing is loaded.
  if (!digest || !digest->IsValid()) co_return;
  try {
    if (!BundleCache::Holds(item.AssetBundleUrl(), *digest)) {
      Download archive(item.AssetBundleUrl(), largestLevelBundle);
      co_await archive;
      // Thrown to reach the handler below, so that failures of the download and of the cache end
      // the same way.
      if (!archive.Succeeded()) throw std::runtime_error(archive.Error());
      BundleCache::Store(item.AssetBundleUrl(), *digest, archive.Bytes());
    }
    *bundle = BundleCache::Open(item.AssetBundleUrl(), *digest);
  } catch (const std::exception& error) {
    if (RS_LogLoadingError) Log::Error(error.what());
  }
}

// Reads files on disk as well as web addresses, both limited by largestList. After a failure the
// list stays as the caller passed it, and the log tells of a failed download only if the remote
// switch is on.
Routine LevelUpdateModule::ReadJsonFileAsync(std::string address, List* list) const {
  Download file(address, largestList);
  co_await file;
  if (file.Succeeded())
    *list = ParseList<MainLevelUpdateData>(file.Bytes());
  else if (RS_LogLoadingError)
    Log::Error(file.Error());
}
