#pragma once
#include "game/combat/contacts/ProjectileContactsDetector.h"

namespace Logic::Projectile {

// The detector of a clod of dirt: where that hits, it splatters the player's view.
class DirtProjectileContactsDetector : public ProjectileContactsDetector {
  FIELDS(DirtProjectileContactsDetector, ProjectileContactsDetector)

 protected:
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) override;
  void OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) override;

 private:
  void Splatter(bool isCatapultHit);
};

}  // namespace Logic::Projectile
