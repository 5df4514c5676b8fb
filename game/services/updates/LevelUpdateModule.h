/*
 * Gives out replacement levels from loaded bundles, and declares the routines and state by which
 * lists of such bundles are read, loaded and written. GetLevelData, GetCurrentUpdateVersion and
 * BundleProcessingEnded pass the call to the one instance, and give null, 0 or false while there
 * is none. A level is tested first, then loaded from the bundle of its level type under a name
 * made from its index and type.
 */
#pragma once
#include <memory>

#include "game/core/util/CoreModule.h"
#include "game/services/updates/UpdateLists.h"
#include "runtime/bundles/Bundle.h"
#include "runtime/calendar/DateTime.h"
#include "runtime/time/Routine.h"

// Levels that replace the packaged ones after a release. An update that has arrived whole is in force from the next run
// on. The game does not start the module, and plays the packaged levels whatever it holds.
class LevelUpdateModule : public CoreModule {
 public:
  std::string defaultUrlToLoadUpdatedListAndroid = "https://grindle.example/levels/list_{0}.json";
  int fileUpdateDelayHours = 3;
  FIELDS(LevelUpdateModule, CoreModule, defaultUrlToLoadUpdatedListAndroid, fileUpdateDelayHours)

  static inline Ref<LevelUpdateModule> instance;
  static constexpr const char* lastUpdateDateSave = "Updater_LastUpdateDate";

  // The answer is fixed and does not come from InnerIsUpdatedLevel, which InnerGetLevelData
  // consults itself.
  static bool IsUpdatedLevel(int /*levelIndex*/, LevelType) { return false; }
  template <class T>
  static Ref<T> GetLevelData(int levelIndex, LevelType levelType) {
    // Null means either that there is no instance or that the level has no replacement, so a
    // caller cannot tell the two apart.
    return instance ? instance->InnerGetLevelData<T>(levelIndex, levelType) : nullptr;
  }
  static int GetCurrentUpdateVersion() { return instance ? instance->InnerGetCurrentUpdateVersion() : 0; }
  static bool BundleProcessingEnded() { return instance && instance->InnerBundleProcessingEnded(); }
  static void StartModule(int /*version*/) {}

  bool InnerIsUpdatedLevel(int levelIndex, LevelType levelType) const;
  template <class T>
  Ref<T> InnerGetLevelData(int levelIndex, LevelType levelType) const {
    // This test has to stay ahead of the next line, which dereferences the result of BundleOf
    // without a check.
    if (!InnerIsUpdatedLevel(levelIndex, levelType)) return nullptr;
    return BundleOf(levelType)->LoadAsset<T>(AssetName(levelIndex, levelType));
  }
  // Only the list in force counts: with version 12 in mainUpdateFile this gives 12, whatever
  // targetUpdateFile holds, and 0 stands for no list.
  int InnerGetCurrentUpdateVersion() const { return mainUpdateFile ? mainUpdateFile->Version() : 0; }
  bool InnerBundleProcessingEnded() const { return bundleLoadingEnded && bundleUpdatesEnded; }

  void InitializeVariables();
  void StartMainRoutine();  // after InitializeVariables
  void ProcessNewMainFile(const std::optional<MainLevelUpdateData>& list);

  void OnCreated() override;

 private:
  using List = std::optional<MainLevelUpdateData>;

  const Bundle* BundleOf(LevelType levelType) const;
  static std::string AssetName(int levelIndex, LevelType levelType);

  Routine ModuleMainRoutine();
  void ReadMainFileList();
  void WriteMainFileList() const;
  Routine CheckAllLocalFiles();
  void RemoveUnusedLists();
  Routine MainFileProcessRoutine();
  void GetMainUpdateSettings();
  Routine LoadNewMainFile();
  Routine UpdateLoadRoutine();
  Routine LoadBundle(MainLevelUpdateDataItem item, std::shared_ptr<Bundle>* bundle) const;
  Routine ReadJsonFileAsync(std::string address, List* list) const;
  std::string MainFilePersistentPath(int version) const;

  std::string updaterFolder, urlToLoadMainFile;
  DateTime lastUpdateDate;
  bool serverHasNewVersion = false;
  bool RS_LogLoadingError = false;
  MainUpdateFilesList updateFileList;
  List mainUpdateFile, targetUpdateFile;  // the one in force, the one that is being loaded
  std::shared_ptr<Bundle> levelBundle, bonusBundle, eventsBundle;
  bool mainFileProcessed = false, bundleUpdatesEnded = false, bundleLoadingEnded = false;
  std::optional<RoutineHandle> mainRoutine;
};
