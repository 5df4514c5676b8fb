#pragma once
#include "runtime/content/Asset.h"

namespace Model::AssenBundles {
// A bundle that holds one brings its season whole.
class AssetBundleFullIndicator : public Asset {
  FIELDS(AssetBundleFullIndicator, Asset)
};
}  // namespace Model::AssenBundles
