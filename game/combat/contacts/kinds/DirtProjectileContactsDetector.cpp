/*
 * Adds a splatter to the usual hits of a projectile. Each override first lets the base class deal
 * with damage, effect and sticking, then decides by itself whether to call Splatter, which hands
 * the matter to the clod. Contacts that are not overridden here behave as for other projectiles.
 */
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/projectiles/bombs/DirtProjectile.h"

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

void DirtProjectileContactsDetector::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float distance) {
  ProjectileContactsDetector::OnDetectWeaponPart(source, part, distance);
  Ref<Logic::Weapon::WeaponGeneric> unit = part.WeaponBase();
  // Judged after the base method has run, so the unit is seen as the hit left it. Units of the AI
  // and invulnerable ones cause no splatter.
  if (unit && unit->WeaponController()->weaponSide != GameSide::AI && !unit->IsInvulnerability) Splatter(true);
}

void DirtProjectileContactsDetector::OnDetectCharacterPart(ContactSource source, Character::CharacterPart& part,
                                                           float distance) {
  ProjectileContactsDetector::OnDetectCharacterPart(source, part, distance);
  // A man of any side but the AI's counts like a hit on the catapult itself.
  if (part.GetCharacterSide() != GameSide::AI) Splatter(true);
}

void DirtProjectileContactsDetector::OnDetectProjectile(ContactSource source, BaseProjectile& other, float distance) {
  ProjectileContactsDetector::OnDetectProjectile(source, other, distance);
  // Asks for neither side nor kind of the other projectile.
  Splatter(false);
}

void DirtProjectileContactsDetector::OnDetectTowerPart(ContactSource source, Towers::TowerPart& part, float distance) {
  ProjectileContactsDetector::OnDetectTowerPart(source, part, distance);
  Splatter(false);
}

void DirtProjectileContactsDetector::Splatter(bool isCatapultHit) {
  // The flag is true for units and their crew, false for projectiles and the tower. A projectile
  // that is no DirtProjectile is left alone.
  if (auto* clod = As<DirtProjectile>()) clod->SetDirtEffect(isCatapultHit);
}

}  // namespace Logic::Projectile
