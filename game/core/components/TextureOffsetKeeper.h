#pragma once
#include "runtime/graphics/renderers/Renderer.h"

// Slides its object's picture as the object moves, so that the pattern seems to stay behind.
class TextureOffsetKeeper : public Component {
 public:
  float scaler = 0.2f;
  FIELDS(TextureOffsetKeeper, Component, scaler)

  void OnEnabled() override { renderer = Get<Renderer>(); }

  void OnFrame() override {
    Material& block = renderer->OwnMaterial();
    Vector4 before = block.Vector("_MainTex_ST");
    Vector3 offset = transform.Position() * scaler;
    block.SetVector("_MainTex_ST", {before.x, before.y, offset.x, offset.y});
  }

 private:
  Ref<Renderer> renderer;
};
