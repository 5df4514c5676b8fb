/*
 * Follows one wanted player bundle from its request until a bundle with the target hash is
 * registered, taking progress from the manager's shared loading event.
 */
#include "game/services/bundles/PlayerBundleData.h"

#include "game/services/bundles/AssetBundleManager.h"

namespace Model::AssetBundles::Data {

PlayerBundleData::PlayerBundleData(BundleData data, bool silent, Digest digest) {
  SetData(std::move(data), silent, std::move(digest));
  AssetBundleManager::onBundleLoading.Add(this, &PlayerBundleData::OnBundleLoading);
}

PlayerBundleData::~PlayerBundleData() {
  // Must mirror the constructor, or the event would call a destroyed object.
  AssetBundleManager::onBundleLoading.Remove(this, &PlayerBundleData::OnBundleLoading);
}

void PlayerBundleData::SetData(BundleData data, bool silent, Digest digest) {
  targetData = std::move(data);
  silentLoad = silent;
  targetHash = std::move(digest);
}

// An invalid or different digest changes nothing, and once loaded the state stays so.
void PlayerBundleData::CheckLoad(const Digest& digest) {
  if (targetLoaded || !digest.IsValid() || digest != targetHash) return;
  targetLoaded = true;
  silentLoad = false;
}

void PlayerBundleData::OnBundleLoading(AssetBundleType type, float progress) {
  if (type == Type()) downloadProgress = progress;
}

}  // namespace Model::AssetBundles::Data
