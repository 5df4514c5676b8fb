#pragma once
#include "game/services/bundles/BundleData.h"

namespace Model::AssetBundles::Data {
// The wanted version of a bundle of the player's own things, and how far it is from being loaded.
class PlayerBundleData {
 public:
  PlayerBundleData(BundleData data, bool silentLoad, Digest digest);
  PlayerBundleData(const PlayerBundleData&) = delete;
  ~PlayerBundleData();

  const BundleData& TargetData() const { return targetData; }
  AssetBundleType Type() const { return targetData.type; }
  bool SilentLoad() const { return silentLoad; }  // it needs no progress bar
  bool IsLoaded() const { return targetLoaded; }
  bool IsDelayed() const { return isDelayed; }      // it waits for its next try
  bool RequireLock() const { return requireLock; }  // the start-up waits for it
  float DownloadProgress() const { return targetLoaded ? 1 : downloadProgress; }

  void SetData(BundleData data, bool silent, Digest digest);
  void CheckLoad(const Digest& digest);
  void SetDelayedState(bool delayed) { isDelayed = delayed; }
  void SetLockRequireState(bool required) { requireLock = required; }

 private:
  void OnBundleLoading(AssetBundleType type, float progress);

  bool silentLoad = false;
  Digest targetHash;
  bool targetLoaded = false;
  BundleData targetData;
  bool isDelayed = false;
  bool requireLock = false;
  float downloadProgress = 0;
};
}  // namespace Model::AssetBundles::Data
