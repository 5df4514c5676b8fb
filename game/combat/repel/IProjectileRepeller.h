#pragma once
#include "game/combat/repel/RepelSettings.h"
#include "runtime/object/Event.h"
#include "runtime/object/Type.h"

namespace Logic::Projectile {

class BaseProjectile;

// What throws projectiles back.
class IProjectileRepeller {
 public:
  virtual ~IProjectileRepeller() = default;

  Event<Ref<BaseProjectile>> Repelled;

  virtual bool IsRepellingAllowed() const = 0;
  virtual void SetIsRepellingAllowed(bool allowed) = 0;
  virtual RepelSettings& DefaultSettings() = 0;  // its own, to be changed in place
  virtual RepelSettings GetSettingsFor(Ref<BaseProjectile> projectile) = 0;
  virtual bool TryRepel(Ref<BaseProjectile> projectile) = 0;
};
INTERFACE(IProjectileRepeller)

}  // namespace Logic::Projectile
