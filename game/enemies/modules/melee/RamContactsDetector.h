#pragma once
#include "game/combat/contacts/ContactsDetector.h"

namespace Logic::Weapon::UniversalWeapon {

// While it is enabled, it turns the projectiles that touch it against those who shot them.
class RamContactsDetector : public ContactsDetector {
  FIELDS(RamContactsDetector, ContactsDetector)

 protected:
  void OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) override;
};

}  // namespace Logic::Weapon::UniversalWeapon
