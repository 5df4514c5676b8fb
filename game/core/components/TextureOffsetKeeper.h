#pragma once
#include "runtime/graphics/renderers/Renderer.h"

// Slides its object's picture as the object moves, so that the pattern seems to stay behind.
class TextureOffsetKeeper : public Component {
 public:
  float scaler = 0.2f;
  FIELDS(TextureOffsetKeeper, Component, scaler)

  void OnEnabled() override { renderer = Get<Renderer>(); }

  void OnFrame() override { renderer->OwnMaterial().SetTextureOffset(transform.Position() * scaler); }

 private:
  Ref<Renderer> renderer;
};
