#pragma once
#include "game/modes/tank/player/looks/EntityPartSpriteProvider.h"
#include "game/modes/tank/player/looks/TankSpriteProvider.h"

// Least form: finds whole sprites in its second atlas and broken ones in its first; it reports no wrong part.
class SubWeaponSpriteProvider : public TankSpriteProvider {
 public:
  SubWeaponSpriteProvider(EntityPartSpriteProvider full, EntityPartSpriteProvider destroyed)
      : full(std::move(full)), destroyed(std::move(destroyed)) {}

  Ref<Sprite> GetFullPartSpriteFor(const NamedPart& part) override { return Find(destroyed, part); }
  Ref<Sprite> GetBrokenPartSpriteFor(const NamedPart& part) override { return Find(full, part); }

 private:
  static Ref<Sprite> Find(const EntityPartSpriteProvider& atlas, const NamedPart& part) {
    auto* drawn = dynamic_cast<const Logic::Part::ISpriteRendererPart*>(&part);
    return drawn ? atlas.GetPartSpriteFor(*drawn) : nullptr;
  }

  EntityPartSpriteProvider full, destroyed;
};
