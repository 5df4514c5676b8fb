#pragma once
#include "game/combat/contacts/ProjectileContactsDetector.h"

namespace Logic::Projectile {

// The detector of the scarab's bomb. That rolls past everything up to the tower, unless a portal has thrown it back.
class ScarabProjectileContactsDetector : public ProjectileContactsDetector {
  FIELDS(ScarabProjectileContactsDetector, ProjectileContactsDetector)

 protected:
  void OnDetectGround(ContactSource source, SceneObject& ground, float distance) override;
  void OnDetectGameBounds(ContactSource source, float distance) override;
  void OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part, float distance) override;
  void OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) override;
  void OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) override;
  void OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) override;
  void OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part, float distance) override;

 private:
  bool IsTeleported() const;
};

}  // namespace Logic::Projectile
