/*
 * Keeps a light's alpha in step with the darkness of the sky, up to a limit. Changes of strength
 * go through SetStrength, which keeps Color and the renderer equal. OnFrame follows the sky,
 * OnNightChanged sets the strength on an event, and Shine sets both colour and limit.
 */
#include "game/level/night/LightSprite.h"

#include "game/core/events/EventManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Lumbrel {

void LightSprite::OnCreated() {
  lightSprite = Get<SpriteRenderer>();
  SetStrength(Color.a);
}

void LightSprite::OnEnabled() { EventManager::darkModeStateChange.Add(this, &Self::OnNightChanged); }
void LightSprite::OnDisabled() { EventManager::darkModeStateChange.Remove(this, &Self::OnNightChanged); }

void LightSprite::OnStart() {
  Ref<DarkModeManager> night = DarkModeManager::instance;
  if (night && !(night->isDarkModeEnable && night->CheckScenes())) object.SetActive(false);
}

void LightSprite::OnFrame() {
  Ref<DayNightController> sky = DayNightController::instance;
  // With a limit of 0.3, a sky at 0.2 gives 0.2; at 0.5 the strength stays as it was.
  if (sky && isDynamicChangeAlpha && sky->alphaColor <= initialAlphaColor) SetStrength(sky->alphaColor);
}

void LightSprite::OnNightChanged() {
  Ref<DayNightController> sky = DayNightController::instance;
  // The minimum matters when the sky is already past the limit, where OnFrame does nothing: 0.5
  // against 0.3 gives 0.3.
  if (sky && DarkModeManager::IsDark()) SetStrength(std::min(sky->alphaColor, initialAlphaColor));
}

void LightSprite::Shine(::Color color) {
  Color = color;
  SetStrength(initialAlphaColor = color.a);
}

void LightSprite::SetStrength(float alpha) {
  Color.a = alpha;
  if (lightSprite) lightSprite->color = Color;
}

}  // namespace Lumbrel
