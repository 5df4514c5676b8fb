#include "game/modes/tank/player/looks/TankSpriteProvider.h"

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

// Shards need no sprite: they are cut anew from the one that the part shows when it breaks.
bool TankSpriteProvider::TrySetSpriteTo(WeaponPart& part) {
  Ref<SpriteRenderer> look = part.GetSpriteRenderer();
  if (!look || !look->Enabled()) return false;
  look->sprite = GetFullPartSpriteFor(part);
  if (!look->sprite) return false;
  if (!part.destroyedPart) return true;
  for (const Ref<WeaponDebrisParticle>& piece : part.destroyedPart->particleList)
    if (auto* named = dynamic_cast<NamedPart*>(piece.Get()))
      if (Ref<Sprite> broken = GetBrokenPartSpriteFor(*named)) piece->Get<SpriteRenderer>()->sprite = broken;
  return true;
}
