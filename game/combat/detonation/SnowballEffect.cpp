/*
 * Lets FrozenEffect deal with a hit first, then decides whether the projectile is to show its dirt
 * effect. The handlers for catapult and character parts ask for the side of what was hit, while
 * the one for tower parts asks Side(). Those that pass go through SplashScreen, which hands the
 * request on to the parent projectile.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/detonation/FrozenEffect.h"
#include "game/projectiles/frost/SnowballProjectile.h"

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

void SnowballEffect::HitInCatapultPart(Ref<WeaponPart> part, float hitDistance, Ref<SceneObject> effect) {
  FrozenEffect::HitInCatapultPart(part, hitDistance, effect);
  auto unit = part ? part->WeaponBase() : nullptr;
  // An invulnerable unit still goes through the frost call above, but causes no splash.
  if (unit && unit->WeaponController()->weaponSide != GameSide::AI && !unit->IsInvulnerability) SplashScreen(true);
}

void SnowballEffect::HitInCharacterPart(Ref<Character::CharacterPart> part, float hitDistance,
                                        Ref<SceneObject> effect) {
  FrozenEffect::HitInCharacterPart(part, hitDistance, effect);
  // A character counts as a catapult hit here: only a tower part passes false.
  if (part && part->GetCharacterSide() != GameSide::AI) SplashScreen(true);
}

void SnowballEffect::HitInTowerPart(Ref<Towers::TowerPart> part, float hitDistance, Ref<SceneObject> effect) {
  FrozenEffect::HitInTowerPart(part, hitDistance, effect);
  if (part && Side() == GameSide::AI) SplashScreen(false);
}

void SnowballEffect::SplashScreen(bool isCatapultHit) {
  // An empty parent, or one of another class, casts to null, and the hit then leaves no splash.
  if (auto* snowball = dynamic_cast<SnowballProjectile*>(parentProjectile.Get()))
    snowball->SetDirtEffect(isCatapultHit);
}

}  // namespace Logic::Projectile::Effects
