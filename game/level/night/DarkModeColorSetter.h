/*
 * Tints a sprite grey by the night's alphaColor, checking each frame while it is dark and again on
 * every change of the dark mode state. Without darkness or a DayNightController the tint is white.
 */
#pragma once
#include "game/core/events/EventManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/DayNightController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Greys its sprite as the darkness grows.
class DarkModeColorSetter : public Component {
 public:
  Color initialColor = Color::Clear;  // a sprite of this colour is left alone
  FIELDS(DarkModeColorSetter, Component, initialColor)

  void CheckChangeColor() {
    if (sprite && IsDarkening() && sprite->color != initialColor) Tint();
  }

  void OnCreated() override { sprite = Get<SpriteRenderer>(); }
  // CheckChangeColor does nothing once the night is over, so it takes this event to make the
  // sprite white again.
  void OnEnabled() override { EventManager::darkModeStateChange.Add(this, &Self::Tint); }
  void OnFrame() override { CheckChangeColor(); }
  void OnDisabled() override { EventManager::darkModeStateChange.Remove(this, &Self::Tint); }

 private:
  static bool IsDarkening() { return DarkModeManager::IsDark() && DayNightController::instance; }
  void Tint() {
    // An alphaColor of 0.3 gives a grey of 0.7. The sprite's own alpha is replaced by 1.
    float grey = IsDarkening() ? 1 - DayNightController::instance->alphaColor : 1;
    if (sprite) sprite->color = {grey, grey, grey, 1};
  }

  Ref<SpriteRenderer> sprite;
};
