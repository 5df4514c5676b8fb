#pragma once
#include "runtime/graphics/ImageEffect.h"

class Camera;

namespace Lumbrel {

// Lights the picture of its camera. A second camera draws the lights into a small texture, over the colour of the
// night, and the picture is multiplied with that.
class LightImageEffect : public ImageEffect {
 public:
  float lightPixelSize = 0.05f;  // in units of the world
  int lightSourcesLayer = 0;
  Ref<Material> lightOverlayMaterial;
  Ref<Camera> lightCamera;
  FIELDS(LightImageEffect, ImageEffect, lightPixelSize, lightSourcesLayer, lightOverlayMaterial, lightCamera)

  bool IsReady() const override;
  void Show(Texture& image) override;

  void OnStart() override;

 private:
  Routine Refresh();
  void RenderLightSources();

  std::shared_ptr<Texture> lightSourcesTexture;
  bool areLightsDue = true;  // they wait for a frame that is shown
  int frameOfLights = -1;    // the last one that drew them
};

}  // namespace Lumbrel
