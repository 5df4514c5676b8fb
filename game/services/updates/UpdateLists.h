#pragma once
#include <optional>
#include <vector>

#include "game/core/scenes/LevelType.h"
#include "runtime/object/Fields.h"
#include "runtime/platform/Device.h"

// One bundle of replacement levels.
struct MainLevelUpdateDataItem {
  int bundleVersion = 0;
  std::string assetBundleName, assetBundleHash, assetBundleUrlAndroid, assetBundleUrlIOS;
  std::string gameVersion = Device::ApplicationVersion();
  LevelType levelType = LevelType::Simpl;
  RECORD(bundleVersion, assetBundleName, assetBundleHash, assetBundleUrlAndroid, assetBundleUrlIOS, gameVersion,
         levelType)

  const std::string& AssetBundleUrl() const { return assetBundleUrlAndroid; }
  void SetUrls(std::string android, std::string iOS) {
    assetBundleUrlAndroid = std::move(android);
    assetBundleUrlIOS = std::move(iOS);
  }
};

// What the two lists share. One whose file says that it has no items is not valid.
template <class T>
struct UpdateList {
  int mainFileVersion = 0;
  std::optional<std::vector<T>> items{std::in_place};

  bool IsValid() const { return items.has_value(); }
  int Count() const { return items ? static_cast<int>(items->size()) : 0; }
  T& Item(int index) { return items.value().at(index); }
  void Add(T item) { items.value().push_back(std::move(item)); }
};

// The bundles of one update, as the server lists them.
struct MainLevelUpdateData : UpdateList<MainLevelUpdateDataItem> {
  int stagedRolloutValue = 100;  // so many of a hundred installations take it
  RECORD(mainFileVersion, stagedRolloutValue, items)

  int Version() const { return mainFileVersion; }
  int StagedRollout() const { return stagedRolloutValue; }
};

// What became of one update on this device.
struct MainUpdateFilesListItem {
  int itemVersion = 0;
  std::string localFilePath;
  bool fullUpdate = false;    // all its bundles have arrived
  bool targetUpdate = false;  // they are on their way
  int stagedRolloutValue = 0;
  bool applyStagedRollout = false;  // this installation took it
  RECORD(itemVersion, localFilePath, fullUpdate, targetUpdate, stagedRolloutValue, applyStagedRollout)

  MainUpdateFilesListItem& SetAsTargetUpdate() {
    targetUpdate = true;
    return *this;
  }
  MainUpdateFilesListItem& DisableTarget() {
    targetUpdate = false;
    return *this;
  }
  MainUpdateFilesListItem& SetAsFullyLoaded() {
    fullUpdate = true;
    return *this;
  }
  MainUpdateFilesListItem& SetRolloutState(bool applied, int value) {
    applyStagedRollout = applied;
    stagedRolloutValue = value;
    return *this;
  }
};

// All updates that this device has heard of.
struct MainUpdateFilesList : UpdateList<MainUpdateFilesListItem> {
  static constexpr int format = 2;
  RECORD(mainFileVersion, items)

  void RemoveAt(int index) { items->erase(items->begin() + index); }
  MainUpdateFilesListItem* Find(int version) {
    for (MainUpdateFilesListItem& entry : items.value())
      if (entry.itemVersion == version) return &entry;
    return nullptr;
  }
};
