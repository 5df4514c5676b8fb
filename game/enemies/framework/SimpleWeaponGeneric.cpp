#include "game/enemies/framework/SimpleWeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/enemies/modules/UniversalWeaponBase.h"

namespace Logic::Weapon {

void SimpleWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  InitCrew(*this);
  listOfWeapons = GetAllBelow<UniversalWeaponBase>();
  for (const auto& weapon : listOfWeapons) weapon->InitiazileWeapon(projectileControl, this);
}

void SimpleWeaponGeneric::SpawnWeapon() {
  isShowed = isGameEnded = false;
  ResetCrew();
  for (const auto& weapon : listOfWeapons) weapon->Reset();
  WeaponGeneric::SpawnWeapon();
}

void SimpleWeaponGeneric::OnEnabled() {
  EventManager::gameEnded.Add(this, &SimpleWeaponGeneric::GameEnded);
  EventManager::continueLevel.Add(this, &SimpleWeaponGeneric::GameContinued);
}

void SimpleWeaponGeneric::OnDisabled() {
  EventManager::gameEnded.Remove(this, &SimpleWeaponGeneric::GameEnded);
  EventManager::continueLevel.Remove(this, &SimpleWeaponGeneric::GameContinued);
}

void SimpleWeaponGeneric::OnFrame() {
  if (isDestroyed) return;
  if (!isShowed && CheckShowed()) StartShooting();
  if (CheckAllWeaponsDestroyed()) WeaponDestroyed();
}

bool SimpleWeaponGeneric::CheckShowed() const {
  Ref<Component> first = partForCheckWeaponCanGetDamage;
  if (!first && !weaponCharacters.empty()) first = weaponCharacters.front();
  return first && first->transform.Position().x < InfoGameplayController::instance->HorizontalExtendRight();
}

void SimpleWeaponGeneric::StartShooting() {
  isShowed = true;
  for (const auto& weapon : listOfWeapons) weapon->StartWeaponShooting(weapon->isFastShoot);
}

// One that never had any is no worse off.
bool SimpleWeaponGeneric::CheckAllWeaponsDestroyed() const {
  return !listOfWeapons.empty() && std::all_of(listOfWeapons.begin(), listOfWeapons.end(),
                                               [](const auto& weapon) { return weapon->IsDestroyed(); });
}

void SimpleWeaponGeneric::CharacterKilled(Character::CharacterBase&) {
  if (IsCrewKilled()) WeaponDestroyed();
}

void SimpleWeaponGeneric::WeaponDestroyed() {
  if (isDestroyed) return;
  isDestroyed = true;
  WeaponGeneric::WeaponDestroyed();
  for (const auto& weapon : listOfWeapons) weapon->WeaponDestroyed();
  for (const auto& character : weaponCharacters) character->CatapultDestroyed(false);
}

void SimpleWeaponGeneric::GameEnded(bool) {
  isGameEnded = true;
  for (const auto& weapon : listOfWeapons) weapon->StopWeaponShooting();
}

}  // namespace Logic::Weapon
