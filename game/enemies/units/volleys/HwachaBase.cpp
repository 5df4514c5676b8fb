/*
 * Sets up, resets and wrecks a rack with a single operator. It falls when either the count of men
 * or the count of spoons reaches zero, and both handlers ignore reports that come after that.
 */
#include "game/enemies/units/volleys/HwachaBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Hwacha {

void HwachaBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                  ::WeaponController& controller) {
  // Each arrow position gets an empty slot.
  projectiles.assign(projectilePositions.size(), nullptr);
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  weaponCharacter->InitCharacter(*this);
  catapultSpoonSpring = catapultSpoon->Get<SpringJoint>();
  catapultSpoon->Get<WeaponPart>()->SetAsLauncher();
}

void HwachaBase::SpawnWeapon() {
  volleyMultipliers.Clear();
  weaponCharacter->ResetCharacter();
  catapultSpoon->Get<Body>()->SetMass(0.05f);
  currentWeaponCharacters = 1;
  WeaponGeneric::SpawnWeapon();
}

const std::vector<Ref<Character::CharacterBase>>& HwachaBase::GetAllCharacters() const {
  // The list is built on the first call and kept as a member, since callers receive a reference to
  // it.
  if (crew.empty()) crew = {weaponCharacter};
  return crew;
}

void HwachaBase::CharacterKilled(Character::CharacterBase& /*character*/) {
  if (!isDestroyed && currentWeaponCharacters > 0 && --currentWeaponCharacters == 0) WeaponDestroyed();
}

void HwachaBase::SpoonDestroyed(SceneObject& /*spoon*/) {
  if (!isDestroyed && currentWeaponSpoons > 0 && --currentWeaponSpoons == 0) WeaponDestroyed();
}

void HwachaBase::WeaponDestroyed() {
  // The spoon weighs 0.05 while the rack works and 10 as a wreck, so SpawnWeapon has to set the
  // light mass again.
  catapultSpoon->Get<Body>()->SetMass(10);
  if (IsFrozen())
    EffectManager::PlayEffect(EffectManager::EffectsType::WoodDestroy, weaponParts.front()->transform.Position(), 3.0f);
  WeaponGeneric::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Hwacha
