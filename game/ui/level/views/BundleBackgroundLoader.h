#pragma once
#include "game/data/records/AssetBundleType.h"
#include "runtime/object/SceneObject.h"

class Sprite;

namespace View::Background {

// Puts up the background picture of a bundle, when it starts or when it is told to.
class BundleBackgroundLoader : public Component {
 public:
  bool autoLoad = false;
  AssetBundleType bundleType = AssetBundleType::NONE;
  FIELDS(BundleBackgroundLoader, Component, autoLoad, bundleType)

  virtual void LoadBackFromBundle() = 0;
  void ForceLoad() {
    if (!autoLoad) LoadBackFromBundle();
  }
  OPERATIONS(Component, ForceLoad)

  void OnStart() override {
    if (autoLoad) LoadBackFromBundle();
  }

 protected:
  // The picture stays as it is when neither bundle is loaded.
  void Replace(Ref<Sprite>& picture, AssetBundleType fallback) const;
};

}  // namespace View::Background
