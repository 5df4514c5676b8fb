#pragma once
#include "game/combat/projectile/abilities/IDetonatingProjectileEvents.h"
#include "game/core/sound/SoundsManager.h"

namespace Logic::Projectile::Extensions {

// Lets each explosion of the bomb beside it be heard.
class ProjectileExplosionSound : public Component {
 public:
  PlaySoundSettings explosionFx;
  FIELDS(ProjectileExplosionSound, Component, explosionFx)

  void OnCreated() override {
    if (auto bomb = Get<IDetonatingProjectileEvents>()) bomb->Exploded.Add(this, &ProjectileExplosionSound::Play);
  }

 private:
  void Play() { SoundsManager::PlaySound(explosionFx); }
};

}  // namespace Logic::Projectile::Extensions
