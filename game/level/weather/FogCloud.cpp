/*
 * Shows one cloud at the density of its layer, thinned by the lights on it. Each light is entered
 * once under its id, and the lowest density among them wins until it is taken out again.
 * SetFogDensity() must come before the lights, whose densities are shares of targetDensity.
 */
#include "game/level/weather/FogCloud.h"

#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Global::WorldEvents {

void FogCloud::OnEnabled() {
  transform.SetAngle(Random::Shared().Chance(0.5f) ? 180 : 0);
  Drift();
}

void FogCloud::Drift() {
  shakeTween.Kill();
  shakeTween = ShakePosition(spriteRenderer->transform, {0.02f, 0.02f, 0.02f}, 5, {.jolts = 1, .randomness = 135});
  shakeTween.Owner(this).OnEnd([this] { Drift(); });
}

void FogCloud::SetFogDensity(float density) { spriteRenderer->color.a = targetDensity = currentDensity = density; }

void FogCloud::SetSortingSettings(const std::string& layer, int order) {
  spriteRenderer->sortingLayer = layer;
  spriteRenderer->order = order;
}

void FogCloud::ReduceFogDensity(float percent, int gameObjectId) {
  if (std::ranges::count(factors, gameObjectId, &DensityFactors::TargetObjectId)) return;
  // At a targetDensity of 0.5, a light of 0.6 gives 0.2. A second light of 0.4 gives 0.3, which is
  // kept for later but starts no fade.
  float density = (1 - percent) * targetDensity;
  factors.push_back({gameObjectId, density});
  if (currentDensity > density) Fade(density);
}

void FogCloud::RestoreFogDensity(int gameObjectId) {
  std::erase_if(factors, [&](DensityFactors factor) { return factor.TargetObjectId == gameObjectId; });
  float density = targetDensity;
  for (DensityFactors factor : factors) density = std::min(density, factor.TargetDensity);
  Fade(density);
}

void FogCloud::Fade(float density) {
  currentDensity = density;
  densityTween.Kill();
  densityTween = FadeTo(spriteRenderer, density, 0.5f);
}

}  // namespace Logic::Global::WorldEvents
