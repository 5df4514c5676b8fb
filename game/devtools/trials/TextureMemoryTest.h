/*
 * Samples the number of textures at start and on demand, and lets a tester ask for unused content
 * to be released.
 */
#pragma once
#include "runtime/content/Content.h"
#include "runtime/graphics/Texture.h"
#include "runtime/object/Component.h"

// Counts the textures in memory.
class TextureMemoryTest : public Component {
 public:
  int textureCount = 0;
  FIELDS(TextureMemoryTest, Component, textureCount)

  void GoTest() { textureCount += Texture::Count(); }
  void Unload() { Content::ReleaseUnused(); }
  OPERATIONS(Component, GoTest, Unload)

  void OnStart() override { GoTest(); }
};
