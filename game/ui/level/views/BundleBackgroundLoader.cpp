/*
 * Picks a level background from the loader's own bundle, or from the fallback if only that is
 * loaded, and writes it through the caller's sprite reference.
 */
#include "game/ui/level/views/BundleBackgroundLoader.h"

#include "game/services/bundles/AssetBundleManager.h"

namespace View::Background {

void BundleBackgroundLoader::Replace(Ref<Sprite>& picture, AssetBundleType fallback) const {
  // These two types leave before the fallback is looked at, so it has no effect for them.
  if (bundleType == AssetBundleType::PLAYER || bundleType == AssetBundleType::NONE) return;
  const AssetBundleManager& bundles = *AssetBundleManager::instance;
  if (bundles.IsBundleLoaded(bundleType))
    picture = bundles.GetLevelBackground(bundleType);
  else if (fallback != AssetBundleType::NONE && bundles.IsBundleLoaded(fallback))
    picture = bundles.GetLevelBackground(fallback);
}

}  // namespace View::Background
