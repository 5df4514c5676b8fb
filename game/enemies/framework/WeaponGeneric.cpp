#include "game/enemies/framework/WeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "runtime/graphics/Camera.h"

namespace Logic::Weapon {

void WeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller) {
  levelProjectileControl = projectileControl;
  weaponController = controller;
  gameSide = controller.weaponSide;
  isDestroyed = false;
  if (weaponParts.empty()) weaponParts = GetAllBelow<WeaponPart>(Inactive::Include);
  for (const Ref<WeaponPart>& part : weaponParts) part->InitPart(*this);
  if (controller.partForCheckWeaponCanGetDamage) partForCheckWeaponCanGetDamage = controller.partForCheckWeaponCanGetDamage;
}

void WeaponGeneric::SpawnWeapon() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetPart(true);
  isDestroyed = false;
}

// A wreck falls apart, and its controller takes it away.
void WeaponGeneric::WeaponDestroyed() {
  for (const Ref<WeaponPart>& part : weaponParts) part->ResetRigidbody();
  weaponController->WeaponDestroyed();
}

void WeaponGeneric::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

bool WeaponGeneric::CheckAbilities(WeaponSpecialAbilities ability) const {
  return std::find(weaponSpecialAbilities.begin(), weaponSpecialAbilities.end(), ability) != weaponSpecialAbilities.end();
}

bool WeaponGeneric::IsWeaponActive() const { return weaponController->IsWeaponEnabled; }

bool WeaponGeneric::IsWeaponInsideCameraView(float rightOffset) const {
  Rect view = Camera::Main()->View();
  Vector2 place = weaponParts.empty() ? transform.Position() : weaponParts.front()->transform.Position();
  return place.x >= view.Min().x && place.x <= view.Max().x - rightOffset && place.y >= view.Min().y && place.y <= view.Max().y;
}

}  // namespace Logic::Weapon
