/*
 * Swaps a sprite's material for a frozen one and back, carrying the wind's values over both times.
 */
#include "game/enemies/units/machines/WindyCloth.h"

#include "runtime/graphics/Material.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Time.h"

namespace Logic::Weapon {

void WindyCloth::Attach(Ref<SpriteRenderer> cloth) {
  renderer = cloth;
  material = cloth->material;
}

void WindyCloth::Freeze(Ref<Material> frozenMaterial) {
  // A second freeze would save the frozen material's values in place of the wind's.
  if (std::exchange(isFrozen, true)) return;
  wind = renderer->OwnMaterial().values;
  renderer->material = frozenMaterial;
  renderer->OwnMaterial().values = wind;
  // Game time wraps each hour: 7325 becomes 125.
  renderer->OwnMaterial().SetNumber("_Time_T", static_cast<float>(std::fmod(Time::game, 3600)));
}

void WindyCloth::Thaw() {
  if (!std::exchange(isFrozen, false)) return;
  renderer->material = material;
  renderer->OwnMaterial().values = wind;
}

}  // namespace Logic::Weapon
