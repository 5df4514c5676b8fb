/*
 * A router stands in for several parts and sends each call to the one that matches the unit's
 * present way of moving. InitPart finds the unit and enables only that part. The choice is made
 * afresh on every call, so a change of the unit's index takes effect at once.
 */
#include "game/combat/part/RouterMixWeaponPart.h"

#include "game/combat/part/FlyingPart.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"

void RouterMixWeaponPart::InitPart(Logic::Weapon::WeaponGeneric& basis) {
  WeaponPart::InitPart(basis);
  // It must be set before the loop, since GetPartForRouting reads it.
  mainController = dynamic_cast<Logic::Weapon::MixWeaponGeneric*>(&basis);
  for (const Ref<WeaponPart>& part : subModulesPart) part->SetEnabled(part == GetPartForRouting());
}

// Until its unit is known, the first.
Ref<WeaponPart> RouterMixWeaponPart::GetPartForRouting() const {
  // An index of 1 gives the second part. An index outside the list, or an empty list, throws
  // std::out_of_range.
  return subModulesPart.at(mainController ? static_cast<size_t>(mainController->actualSubControllerIndex) : 0);
}

bool RouterMixWeaponPart::IsFlyingPart() const {
  if (!mainController || mainController->weaponStatus != MixWeaponStatus::Fly) return false;
  auto flier = mainController->GetControllerByType(MixWeaponStatus::Fly);
  // The flier's list must hold a FlyingPart on this very scene object. A flying unit alone is not
  // enough.
  return flier && std::ranges::any_of(flier->weaponParts, [this](const Ref<WeaponPart>& part) {
           return part && &part->object == &object && dynamic_cast<FlyingPart*>(part.Get());
         });
}

// Its wreck may lie there longer than its unit.
GameSide RouterMixWeaponPart::GetWeaponSide() const {
  Ref<Logic::Weapon::WeaponGeneric> unit = GetPartForRouting()->WeaponBase();
  return unit ? unit->GameSide() : GameSide::None;
}

void RouterMixWeaponPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  // Before the unit is known, projectiles are dropped and do not reach the first part.
  if (mainController) GetPartForRouting()->ProjectileReact(projectile);
}

void RouterMixWeaponPart::DebrisReact(SceneObject& debris, float hitForce) {
  if (mainController) GetPartForRouting()->DebrisReact(debris, hitForce);
}
