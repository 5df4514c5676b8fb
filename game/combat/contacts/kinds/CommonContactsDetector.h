/*
 * Declares a detector whose contacts end in a status effect. Its owner tells whose side it is on,
 * its damage data hold the effect and the friendly fire setting, and the overrides bring the two
 * together for what was touched.
 */
#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/contacts/ICommonContactsDetectorObject.h"
#include "game/combat/damage/CommonDamagesData.h"

// For what hurts by its status effect alone: drops of acid, burning debris.
class CommonContactsDetector : public ContactsDetector {
  FIELDS(CommonContactsDetector, ContactsDetector)

 public:
  // Empty until Initialize, and afterwards too if the object has no such data.
  Ref<CommonDamagesData> damagesData;

  void Initialize(Ref<ICommonContactsDetectorObject> owner);

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Logic::Character::CharacterPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, Logic::Projectile::BaseProjectile& other, float distance) override;
  void OnDetectTowerPart(ContactSource source, Logic::Towers::TowerPart& part, float distance) override;
  void OnDetectTowerWeapon(ContactSource source, Logic::Towers::TowerWeaponPart& part, float distance) override;
  void OnDetectPlayerPet(ContactSource source, PetWeaponGeneric& pet, float distance) override;
  void OnDetectShield(ContactSource source, Logic::Shield::ShieldBase& shield, float distance) override;
  void OnDetectFlyBonus(ContactSource source, Logic::Additional::BaseBonus& bonus, float distance) override;
  void OnDetectAllyProjectile(ContactSource source, Logic::Towers::Weapon::AllyProjectile& ally,
                              float distance) override;
  void OnDetectGround(ContactSource source, SceneObject& ground, float distance) override;
  void OnColliderDetected(ContactSource source, Collider& collider, float distance) override;

  // Asked for its side at each contact that can be spared, so a change of side counts from the
  // next contact on.
  Ref<ICommonContactsDetectorObject> source;

 private:
  // Null without damage data as well as without an effect in them, so callers have to test the
  // result before use.
  EffectContactsReaction* Effect() const { return damagesData ? damagesData->imposeEffect.Get() : nullptr; }
  EffectContactsReaction* EffectOn(GameSide side) const;  // none for a side that it spares
};
