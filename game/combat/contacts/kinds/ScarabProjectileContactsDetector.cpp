#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/projectiles/bombs/ScarabBombProjectile.h"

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

bool ScarabProjectileContactsDetector::IsTeleported() const {
  const auto* bomb = As<ScarabBombProjectile>();
  return bomb && bomb->IsTeleportedByPortal;
}

void ScarabProjectileContactsDetector::OnDetectGround(ContactSource source, SceneObject& ground, float distance) {
  if (IsTeleported()) ProjectileContactsDetector::OnDetectGround(source, ground, distance);
}

void ScarabProjectileContactsDetector::OnDetectGameBounds(ContactSource source, float distance) {
  if (IsTeleported()) ProjectileContactsDetector::OnDetectGameBounds(source, distance);
}

void ScarabProjectileContactsDetector::OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part,
                                                             float distance) {
  if (IsTeleported())
    Detonate();
  else if (source != ContactSource::Splash)
    return;
  ProjectileContactsDetector::OnDetectCharacterPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  if (IsTeleported())
    Detonate();
  else if (source != ContactSource::Splash)
    return;
  ProjectileContactsDetector::OnDetectWeaponPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) {
  if (source == ContactSource::Splash) ProjectileContactsDetector::OnDetectProjectile(source, other, distance);
}

void ScarabProjectileContactsDetector::OnDetectTowerPart(ContactSource source, Towers::TowerPart& part,
                                                         float distance) {
  Detonate();
  if (source == ContactSource::Splash) ProjectileContactsDetector::OnDetectTowerPart(source, part, distance);
}

void ScarabProjectileContactsDetector::OnDetectGroundDefence(ContactSource source, Part::GroundDefencePart& part,
                                                             float distance) {
  Detonate();
  ProjectileContactsDetector::OnDetectGroundDefence(source, part, distance);
}

}  // namespace Logic::Projectile
