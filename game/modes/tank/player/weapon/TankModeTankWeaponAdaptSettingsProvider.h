#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/Renderer.h"

// Beside a main weapon: by which part a tank holds it, and what of it is not needed there.
class TankModeTankWeaponAdaptSettingsProvider : public Component {
 public:
  Ref<WeaponPart> rootPart;  // its first, unless content names one
  std::vector<Ref<SceneObject>> toDeactivate;
  std::vector<Ref<Renderer>> toDisableVisual;
  FIELDS(TankModeTankWeaponAdaptSettingsProvider, Component, rootPart, toDeactivate, toDisableVisual)
};
