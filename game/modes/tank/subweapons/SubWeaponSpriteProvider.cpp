/*
 * Looks up a part's sprite in the given atlas, if the part can be drawn at all.
 */
#include "game/modes/tank/subweapons/SubWeaponSpriteProvider.h"

#include "game/core/util/Logger.h"

Ref<Sprite> SubWeaponSpriteProvider::Find(const EntityPartSpriteProvider& atlas, const NamedPart& part,
                                          const std::string& look) {
  // The pointer cast yields null for other parts, which are logged and get no sprite.
  if (auto* drawn = dynamic_cast<const Logic::Part::ISpriteRendererPart*>(&part)) return atlas.GetPartSpriteFor(*drawn);
  Dev::Logger::LogError("Trying get " + look + " sprite for part, not implemented ISpriteRendererPart (" +
                        part.PartName() + ")");
  return nullptr;
}
