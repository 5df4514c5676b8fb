#pragma once
#include "game/modes/tank/player/looks/EntityPartSpriteProvider.h"
#include "game/modes/tank/player/looks/TankSpriteProvider.h"

// Dresses the parts of a sub-weapon. It reads the two atlases crosswise: whole parts are in the second.
class SubWeaponSpriteProvider : public TankSpriteProvider {
 public:
  SubWeaponSpriteProvider(EntityPartSpriteProvider full, EntityPartSpriteProvider destroyed)
      : full(std::move(full)), destroyed(std::move(destroyed)) {}

  Ref<Sprite> GetFullPartSpriteFor(const NamedPart& part) override { return Find(destroyed, part, "full"); }
  Ref<Sprite> GetBrokenPartSpriteFor(const NamedPart& part) override { return Find(full, part, "destroyed"); }

 private:
  static Ref<Sprite> Find(const EntityPartSpriteProvider& atlas, const NamedPart& part, const std::string& look);

  EntityPartSpriteProvider full, destroyed;
};
