/*
 * Puts a bundle's background on a sprite renderer, with a second bundle to turn to when the first
 * is not loaded.
 */
#pragma once
#include "game/ui/level/views/BundleBackgroundLoader.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace View::Background {

// A bundle's background in the world.
class SpriteBundleBackgroundLoader : public BundleBackgroundLoader {
 public:
  Ref<SpriteRenderer> backImage;
  // With NONE there is no second choice, and the renderer keeps its sprite.
  AssetBundleType fallbackType = AssetBundleType::NONE;
  FIELDS(SpriteBundleBackgroundLoader, BundleBackgroundLoader, backImage, fallbackType)

  void LoadBackFromBundle() override { Replace(backImage->sprite, fallbackType); }
};

}  // namespace View::Background
