#include "game/services/bundles/AssetBundlesManager.h"

#include "runtime/bundles/Bundle.h"
#include "runtime/network/Download.h"
#include "runtime/storage/SaveFile.h"
#include "runtime/storage/Saved.h"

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
