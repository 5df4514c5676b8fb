#pragma once
#include "game/combat/part/WeaponPart.h"

// A part of a battering ram. It tells the ram when it has reached its target.
class RamPart : public WeaponPart {
  FIELDS(RamPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool allInactive) override;

  void SetPartSprite();
  void SetWeaponSprite();
  void SetPlayerSprite();
  void SetPlayerSprite(int weaponIndex);

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;
};
