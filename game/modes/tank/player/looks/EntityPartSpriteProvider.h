/*
 * Looks a part's sprite up by name and puts it on the part's renderer, reporting whether the part
 * now shows one.
 */
#pragma once
#include "game/combat/part/skin/IPart.h"
#include "game/data/records/SpriteSheet.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Finds the sprites of a sub-weapon's pieces by their names, in one atlas.
class EntityPartSpriteProvider {
 public:
  explicit EntityPartSpriteProvider(SpriteSheet atlas) : spritesAtlas(std::move(atlas)) {}

  Ref<Sprite> GetPartSpriteFor(const Logic::Part::ISpriteRendererPart& part) const {
    return spritesAtlas.GetSprite(part.PartName());
  }

  bool TrySetSpriteTo(Ref<Logic::Part::ISpriteRendererPart> part) const {
    Ref<SpriteRenderer> look = part ? part->SpriteRenderer() : nullptr;
    // A part without a renderer, or with a disabled one, is left as it is.
    if (!look || !look->Enabled()) return false;
    // The result is assigned even if it is null, so false can also mean that the old sprite is
    // gone.
    look->sprite = GetPartSpriteFor(*part);
    return static_cast<bool>(look->sprite);
  }

 private:
  SpriteSheet spritesAtlas;
};
