#pragma once
#include <memory>

#include "game/core/util/Singleton.h"
#include "runtime/time/Routine.h"

class Bundle;

// Puts the episode of a single bundle on the disk into the scene, without AssetBundleManager.
class AssetBundlesManager : public Singleton<AssetBundlesManager> {
 public:
  std::string url;  // the path of its file
  FIELDS(AssetBundlesManager, Singleton, url)

  void LoadBundleByName(const std::string& /*name*/) { StartRoutine(Load()); }
  void LoadAssetBundle(const std::string& path);  // at once; throws what can't be read

 private:
  Routine Load();
  void CreateEpisode(const std::string& archive);

  std::shared_ptr<Bundle> bundle;  // stays mounted, for the episode draws from it
};
