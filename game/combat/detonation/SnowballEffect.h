#pragma once
#include "game/combat/detonation/FrozenEffect.h"

namespace Logic::Projectile::Effects {

// Frost that also splashes snow on the screen when a snowball hits the player's side.
class SnowballEffect : public FrozenEffect {
  FIELDS(SnowballEffect, FrozenEffect)

 protected:
  void HitInCatapultPart(Ref<WeaponPart> part, float hitDistance, Ref<SceneObject> effect) override;
  void HitInCharacterPart(Ref<Character::CharacterPart> part, float hitDistance, Ref<SceneObject> effect) override;
  void HitInTowerPart(Ref<Towers::TowerPart> part, float hitDistance, Ref<SceneObject> effect) override;

 private:
  void SplashScreen(bool isCatapultHit);
};

}  // namespace Logic::Projectile::Effects
