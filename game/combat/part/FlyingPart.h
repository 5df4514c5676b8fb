#pragma once
#include "game/combat/part/WeaponPart.h"

class IFlyingWeapon;

// A part of a flier. It never breaks by itself: its hits wear down the flier as a whole, and what it bumps into may
// bring that down.
class FlyingPart : public WeaponPart {
  FIELDS(FlyingPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override;
  void ResetPart(bool resetPosition) override;
  void PartDestroyed(bool /*allInactive*/) override {}

  void SetPartSprite();
  void SetWeaponSprite();
  void SetPlayerSprite();
  void SetPlayerSprite(int catapultIndex);
  void FrozeAllPartsAtWeapon();

  void OnTriggerEnter(Collider& other) override;
  void OnContactEnter(const Contact& contact) override;

 private:
  IFlyingWeapon& Flier() const;
  bool IsInFlight() const;
  void Shatter();
};
