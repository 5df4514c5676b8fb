/*
 * Sets up one lamp's sprite, size and light source for either night or fog. Both setters first
 * fill in their own source, if there is one, and then go through Show, which switches that source
 * on and the other off, so the last setter called decides the mode.
 */
#pragma once
#include "game/level/night/LightSprite.h"
#include "game/level/weather/AntiFogLight.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// One lamp of the player's: it lights the night around it, or thins the fog.
class Lamp : public Component {
 public:
  Ref<Lumbrel::LightSprite> lighting;
  Ref<Logic::Global::WorldEvents::AntiFogLight> antiFogLight;
  FIELDS(Lamp, Component, lighting, antiFogLight)

  void SetLight(Ref<Sprite> sprite, float radius, Color color, Vector2 size) {
    if (lighting) {
      lighting->Shine(color);
      lighting->transform.SetLocalScale({radius, radius, 1});
    }
    Show(sprite, size, true);
  }

  void SetAntiFogLight(Ref<Sprite> sprite, float radius, float reduction, Vector2 size) {
    if (antiFogLight) {
      antiFogLight->transform.SetLocalScale({radius, radius, 1});
      antiFogLight->densityReduction = reduction;
    }
    Show(sprite, size, false);
  }

 private:
  // The size scales the lamp itself, while the radius has already scaled the source. Each
  // reference may be empty, and its step is then skipped.
  void Show(Ref<Sprite> sprite, Vector2 size, bool isNight) {
    if (auto look = Get<SpriteRenderer>()) look->sprite = sprite;
    transform.SetLocalScale({size.x, size.y, 1});
    if (lighting) lighting->object.SetActive(isNight);
    if (antiFogLight) antiFogLight->object.SetActive(!isNight);
  }
};
