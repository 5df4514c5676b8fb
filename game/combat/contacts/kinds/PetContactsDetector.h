#pragma once
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ContactsDetector.h"
#include "game/combat/damage/PetDamagesData.h"

// A pet hurts every part that it keeps touching, and itself with it.
class PetContactsDetector : public ContactsDetector {
  FIELDS(PetContactsDetector, ContactsDetector)

 public:
  Ref<PetDamagesData> damagesData;

  virtual void Initialize(PetWeaponGeneric& pet);
  virtual void ResetData() {}
  // The pet says so in every physics step of a contact.
  void OnChildObjectDetectObject(Collider& collider) { OnColliderDetected(ContactSource::HitCollision, collider, -1); }

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;

  Ref<PetWeaponGeneric> relatedPet;
};
