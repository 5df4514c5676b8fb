/*
 * Lays ice over the sprites below this object: the first Freeze builds the pieces if Init has not,
 * and later calls just switch them on and off.
 */
#include "game/characters/looks/CharacterFrozenEffect.h"

#include "game/combat/frost/FrozenCharacterPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Character {

void CharacterFrozenEffect::Init() {
  // Sprites added after the first call get no ice.
  if (std::exchange(isInitialized, true)) return;
  for (const Ref<SpriteRenderer>& sprite : GetAllBelow<SpriteRenderer>()) {
    sprite->mask = MaskInteraction::None;
    // GetOrCreate may yield nothing for a sprite, which is then left out.
    if (auto ice = FrozenCharacterPart::GetOrCreate(sprite->Name(), sprite->transform, sprite, "", 2))
      frozenParts.push_back(ice);
  }
}

void CharacterFrozenEffect::Freeze() {
  Init();
  ShowIce(true);
}

void CharacterFrozenEffect::ShowIce(bool on) {
  for (const Ref<FrozenCharacterPart>& ice : frozenParts)
    if (ice) ice->object.SetActive(on);
}

}  // namespace Logic::Character
