/*
 * Callers can treat a unit that changes its way of moving as if it had one ordinary part here.
 * Nearly all of the overrides ask GetPartForRouting for the present part and hand the call on with
 * its arguments unchanged. State such as health, frost and destruction is therefore read from and
 * written to that part, and the router keeps no copy. Reading twice across a change of mode may
 * give two different answers.
 */
#pragma once
#include "game/combat/part/WeaponPart.h"

namespace Logic::Weapon {
class MixWeaponGeneric;
}

// The part of a unit that now flies and now drives. Beside it stands one part for each way, and it speaks for the
// present one.
class RouterMixWeaponPart : public WeaponPart {
 public:
  // The unit's actualSubControllerIndex is used directly as an index here, so the order and the
  // length must match. It needs at least one entry, even before InitPart.
  std::vector<Ref<WeaponPart>> subModulesPart;  // in the order of the unit's subControllers
  FIELDS(RouterMixWeaponPart, WeaponPart, subModulesPart)

  Ref<Logic::Weapon::MixWeaponGeneric> MainController() const { return mainController; }
  Ref<WeaponPart> GetPartForRouting() const;
  // True only while the unit is in its flying state and the flier has a FlyingPart on this object.
  bool IsFlyingPart() const;

  void InitPart(Logic::Weapon::WeaponGeneric& basis) override;
  GameSide GetWeaponSide() const override;
  void ProjectileReact(Logic::Projectile::BaseProjectile& projectile) override;
  void DebrisReact(SceneObject& debris, float hitForce) override;

  // Asks the present part only. A part broken in the other mode does not make the router
  // destroyed.
  bool IsDestroyed() const override { return GetPartForRouting()->IsDestroyed(); }
  void SetIsDestroyed(bool destroyed) override { GetPartForRouting()->SetIsDestroyed(destroyed); }
  bool IsFrozen() const override { return GetPartForRouting()->IsFrozen(); }
  void SetIsFrozen(bool frozen) override { GetPartForRouting()->SetIsFrozen(frozen); }
  bool IsFrozenOrDestroyed() const override { return GetPartForRouting()->IsFrozenOrDestroyed(); }
  float GetHealth() const override { return GetPartForRouting()->GetHealth(); }
  // Changes the present part's health only. The others keep theirs.
  void SetHealth(float value) override { GetPartForRouting()->SetHealth(value); }
  float GetMaxHealth() const override { return GetPartForRouting()->GetMaxHealth(); }
  int GetWeaponUpgrade() const override { return GetPartForRouting()->GetWeaponUpgrade(); }
  // Resets one part, the present one.
  void ResetPart(bool resetPosition) override { GetPartForRouting()->ResetPart(resetPosition); }
  void PartDestroyed(bool allInactive) override { GetPartForRouting()->PartDestroyed(allInactive); }
  void SetOnFire(float duration, float damage) override { GetPartForRouting()->SetOnFire(duration, damage); }
  bool CheckWeaponDestructionStatus(int& id) const override {
    return GetPartForRouting()->CheckWeaponDestructionStatus(id);
  }
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override {
    GetPartForRouting()->PartHit(source, hitForce, isPenetrateArmor, isMortarProjectile);
  }
  void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask) override {
    GetPartForRouting()->SetFrozen(duration, isPenetrating, isDivideHealth, isSetFrozenMask);
  }

 private:
  // Set by InitPart, and null if the unit is not a mixed one. The first part is then used.
  Ref<Logic::Weapon::MixWeaponGeneric> mainController;
};
