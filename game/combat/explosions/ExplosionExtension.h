#pragma once
#include "game/combat/explosions/IExplosionExtension.h"
#include "game/core/GameSide.h"
#include "game/core/pools/IPoolable.h"
#include "runtime/object/SceneObject.h"

namespace Logic::Projectile::Extensions {

// What the special explosions share: their timing, their side and their end.
class ExplosionExtension : public Component, public IExplosionExtension, public IPoolable {
 public:
  ExplosionSettings settings;
  FIELDS(ExplosionExtension, Component, settings)

  ExplosionSettings Settings() const override { return settings; }
  void SetSettings(ExplosionSettings newSettings) override { settings = newSettings; }

 protected:
  Routine WorkingTime() const;  // slow motion does not stretch it
  void Remove();

  GameSide ownerSide = GameSide::None;
};

}  // namespace Logic::Projectile::Extensions
