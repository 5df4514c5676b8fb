/*
 * Declares a practice target on the AI side that ignores debris, reports upgrade 0 and no lost
 * unit, and replaces the base hit and break handling with its own, since it is set up in OnStart
 * and not through a unit.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"
#include "runtime/time/Tween.h"

// A target that needs no unit, for trying out weapons.
class TestWeaponPart : public WeaponPart {
  FIELDS(TestWeaponPart, WeaponPart)

 public:
  GameSide GetWeaponSide() const override { return GameSide::AI; }
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& /*debris*/, float /*hitForce*/) override {}
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override;
  void PartDestroyed(bool allInactive) override;
  bool CheckWeaponDestructionStatus(int& id) const override;
  int GetWeaponUpgrade() const override { return 0; }

  void OnStart() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  Tween reactTween;
};
