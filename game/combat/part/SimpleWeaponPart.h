#pragma once
#include "game/combat/part/WeaponPart.h"

// The part that nearly every unit is built of. It fights for its unit's side.
class SimpleWeaponPart : public WeaponPart {
  FIELDS(SimpleWeaponPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool allInactive) override;

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
};
