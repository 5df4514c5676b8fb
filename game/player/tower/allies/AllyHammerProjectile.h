/*
 * Declares a hammer whose whole flight is a tweened path, not a physical throw. The public
 * overrides start, bend and end that flight, and the protected ones decide what each kind of thing
 * it touches suffers.
 */
#pragma once
#include "game/combat/damage/IDamageSource.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "runtime/time/Tween.h"

namespace Logic::Towers::Weapon {

// Whirls through its target and comes back in an arc, hitting all on its way.
class AllyHammerProjectile : public AllyProjectile, public IDamageSource {
 public:
  // The speed is path length per second, and rotationDuration is the time of a quarter turn.
  // endArcDiametr is both the height of the way back and the lift on a repel.
  float flyingThingSpeed = 3, offsetFromTarget = 5, rotationDuration = 0.2f, endArcDiametr = 5;
  float hitDamageToWeapon = 100, hitDamageToCharacter = 100, hitDamageToShield = 1000;
  FIELDS(AllyHammerProjectile, AllyProjectile, flyingThingSpeed, offsetFromTarget, rotationDuration, endArcDiametr,
         hitDamageToWeapon, hitDamageToCharacter, hitDamageToShield)

  void OnProjectileShooted(Ref<SceneObject> target) override;
  void OnProjectileRepel() override;
  void OnProjectileReturnedToPool() override;
  std::vector<Vector3> GetFlyingPath(Ref<SceneObject> target) const;

  void OnDestroyed() override { LeaveLevelList(); }

 protected:
  void OnDetectWeaponPart(WeaponPart& part) override;
  void OnDetectCharacter(Character::CharacterBase& character) override;
  void OnDetectProjectile(Projectile::BaseProjectile& projectile) override;
  void OnDetectShield(Shield::ShieldBase& shield) override;
  void OnDetectBonus(Additional::BaseBonus& bonus) override;
  virtual void ThingCompletedPath();

 private:
  // Needs at least one point, and keeps the last as pathEnd.
  void FlyThrough(const std::vector<Vector3>& points);
  void LeaveLevelList();

  Tween tweenMovingPath, rotationTween;
  Vector3 pathEnd;
};

}  // namespace Logic::Towers::Weapon
