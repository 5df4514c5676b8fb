/*
 * Passes contacts on to the status effect held in the damage data, and deals no damage of its own.
 * Where a target has a side, EffectOn first asks whether the owner spares it; shields, bonuses,
 * ally projectiles and the ground go straight to the effect. Initialize has to come first: until
 * it has found the damage data there is no effect, and contacts pass without result.
 */
#include "game/combat/contacts/kinds/CommonContactsDetector.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"

void CommonContactsDetector::Initialize(Ref<ICommonContactsDetectorObject> owner) {
  // May come back empty; the detector then stays without effect instead of failing.
  damagesData = Get<CommonDamagesData>();
  source = owner;
  if (damagesData) damagesData->Initialize();
}

EffectContactsReaction* CommonContactsDetector::EffectOn(GameSide side) const {
  // Sparing needs a known owner on the same side and no friendly fire. Without an owner nobody is
  // spared.
  bool isSpared = source && damagesData && source->sourceSide() == side && !damagesData->HasFriendlyFireRuntime;
  return isSpared ? nullptr : Effect();
}

void CommonContactsDetector::OnColliderDetected(ContactSource contactSource, Collider& collider, float distance) {
  ContactsDetector::OnColliderDetected(contactSource, collider, distance);
  // Runs after the base class has dealt with the collider, and asks for no side, so the effect
  // hears of spared objects too.
  if (auto* effect = Effect()) effect->OnObjectDetected(collider);
}

void CommonContactsDetector::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (auto* effect = EffectOn(part.GetWeaponSide())) effect->OnDetectWeaponPart(part);
}

void CommonContactsDetector::OnDetectCharacterPart(ContactSource, Logic::Character::CharacterPart& part, float) {
  if (auto* effect = EffectOn(part.GetCharacterSide())) effect->OnDetectCharacterPart(part);
}

void CommonContactsDetector::OnDetectProjectile(ContactSource, Logic::Projectile::BaseProjectile& other, float) {
  if (auto* effect = EffectOn(other.Side())) effect->OnDetectProjectile(other);
}

void CommonContactsDetector::OnDetectTowerPart(ContactSource, Logic::Towers::TowerPart& part, float) {
  // Tower, tower weapons and pet are taken as Player1's without asking the object.
  if (auto* effect = EffectOn(GameSide::Player1)) effect->OnDetectTowerPart(part);
}

void CommonContactsDetector::OnDetectTowerWeapon(ContactSource, Logic::Towers::TowerWeaponPart& part, float) {
  if (auto* effect = EffectOn(GameSide::Player1)) effect->OnDetectTowerWeapon(part);
}

void CommonContactsDetector::OnDetectPlayerPet(ContactSource, PetWeaponGeneric& pet, float) {
  if (auto* effect = EffectOn(GameSide::Player1)) effect->OnDetectPlayerPet(pet);
}

void CommonContactsDetector::OnDetectShield(ContactSource, Logic::Shield::ShieldBase& shield, float) {
  if (auto* effect = Effect()) effect->OnDetectShield(shield);
}

void CommonContactsDetector::OnDetectFlyBonus(ContactSource, Logic::Additional::BaseBonus& bonus, float) {
  if (auto* effect = Effect()) effect->OnDetectFlyBonus(bonus);
}

void CommonContactsDetector::OnDetectAllyProjectile(ContactSource, Logic::Towers::Weapon::AllyProjectile& ally, float) {
  if (auto* effect = Effect()) effect->OnDetectAllyProjectile(ally);
}

void CommonContactsDetector::OnDetectGround(ContactSource, SceneObject&, float distance) {
  if (auto* effect = Effect()) effect->OnDetectGround(distance);
}
