#include "game/level/night/LightImageEffect.h"

#include "game/level/night/DayNightController.h"
#include "game/level/night/LightSprite.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Drawing.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/Texture.h"

namespace Lumbrel {

void LightImageEffect::OnStart() {
  const Camera& currentCumera = *Get<Camera>();
  float base = 2 * currentCumera.size / lightPixelSize;
  int width = RoundToInt(base * currentCumera.Aspect()), height = RoundToInt(base);
  lightSourcesTexture = std::make_shared<Texture>(width, height);
  lightCamera->SetEnabled(false);
  lightCamera->size = currentCumera.size;
  lightCamera->aspect = currentCumera.aspect;  // so that it follows a screen that changes its shape
  lightCamera->layers = {1 << lightSourcesLayer};
  StartRoutine(Refresh());
}

// After the first three frames, every second one is enough.
Routine LightImageEffect::Refresh() {
  for (int frame = 0;; frame++) {
    if (frame < 3 || frame % 2 == 0) areLightsDue = true;
    co_await NextFrame();
  }
}

bool LightImageEffect::IsReady() const { return lightSourcesTexture && lightCamera && DayNightController::instance; }

void LightImageEffect::RenderLightSources() {
  lightCamera->background = DayNightController::instance->globalLight->Color.WithAlpha(1);
  lightCamera->DrawInto(*lightSourcesTexture);
}

void LightImageEffect::Show(Texture& image) {
  if (std::exchange(areLightsDue, false)) frameOfLights = Drawing::Frames();
  // A frame that is saved is shown twice, and has all its pictures only then.
  if (frameOfLights == Drawing::Frames()) RenderLightSources();
  lightOverlayMaterial->SetNumber("_MultiplicativeFactor", 2);
  FillScreen(image, *lightOverlayMaterial, "_LightsTex", *lightSourcesTexture);
}

}  // namespace Lumbrel
