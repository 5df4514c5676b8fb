#include <memory>

#include "game/core/util/Singleton.h"
#include "runtime/bundles/Bundle.h"
#include "runtime/network/Download.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Routine.h"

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

void AssetBundlesManager::LoadAssetBundle(const std::string& path) { CreateEpisode(SaveFile::Read(path).value_or("")); }

Routine AssetBundlesManager::Load() {
  constexpr size_t largestEpisode = 100'000'000;
  Download file(Download::AddressOfFile(url), largestEpisode);
  co_await file;
  if (!file.Succeeded()) throw std::runtime_error(file.Error());
  CreateEpisode(file.Bytes());
}

void AssetBundlesManager::CreateEpisode(const std::string& archive) {
  bundle = nullptr;
  bundle = std::make_shared<Bundle>(archive, std::filesystem::path(Saved::Folder()) / "Cache" / "Episode");
  bundle->Mount("Episode");
  if (auto episode = bundle->LoadAsset<SceneObject>("Episode_8")) Copy(episode);
}
