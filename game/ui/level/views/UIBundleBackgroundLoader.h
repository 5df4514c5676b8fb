/*
 * Puts a bundle's background on a canvas image. It gives Replace no fallback, so the image keeps
 * its sprite while the bundle is not loaded.
 */
#pragma once
#include "game/ui/level/views/BundleBackgroundLoader.h"
#include "runtime/canvas/graphics/Image.h"

namespace View::Background {

// A bundle's background in the interface.
class UIBundleBackgroundLoader : public BundleBackgroundLoader {
 public:
  Ref<Image> backImage;
  FIELDS(UIBundleBackgroundLoader, BundleBackgroundLoader, backImage)

  void LoadBackFromBundle() override { Replace(backImage->sprite, AssetBundleType::NONE); }
};

}  // namespace View::Background
