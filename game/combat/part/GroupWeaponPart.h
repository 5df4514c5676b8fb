#pragma once
#include "game/combat/part/SimpleWeaponPart.h"

class IGroupPartController;

// A part that hands its hits to its unit, which deals them out by its own rules.
class GroupWeaponPart : public SimpleWeaponPart {
 public:
  bool isCatchSetFrozen = false;       // frost goes to the unit too
  bool isTakeFullSplashDamage = true;  // however far from the blast
  FIELDS(GroupWeaponPart, SimpleWeaponPart, isCatchSetFrozen, isTakeFullSplashDamage)

  void InitPart(Logic::Weapon::WeaponGeneric& basis) override;
  void PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) override;
  void PartDestroyed(bool allInactive) override;
  void SetFrozen(float duration, bool isPenetrating, bool isDivideHealth, bool isSetFrozenMask) override;

  // For its unit.
  void GiveDamage(float hitForce) { currentComponentHelth -= std::fabs(hitForce); }
  void BasePartDestroyed(bool allInactive) { SimpleWeaponPart::PartDestroyed(allInactive); }

 private:
  Ref<IGroupPartController> groupPartController;
};
