/*
 * Keeps the spoons and crew of a throwing unit in step through its life. Initialization measures
 * the spoons and settles who serves which; each spawn makes all spoons usable and refills two
 * counters, one of men and one of spoons. CharacterKilled and LauncherDestroyed lower these
 * counters and block the spoons concerned, and whichever counter reaches zero first calls
 * WeaponDestroyed. The lists kept by spoon share the index of catapultSpoons.
 */
#include "game/enemies/framework/CatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

// The spoons come first: their crew asks for their limits.
void CatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                    ::WeaponController& controller) {
  projectiles.resize(catapultSpoons.size());
  // SpoonCount reads the size of this list, so it gives 0 until this line has run.
  canSpoonShoot.resize(catapultSpoons.size());
  angleToRotateSpoon.resize(catapultSpoons.size());
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const Ref<SceneObject>& spoon : catapultSpoons) MeasureSpoon(*spoon);
  if (weaponCharacters.empty()) weaponCharacters = GetAllBelow<Character::CharacterBase>();
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  SettleAccordance();
}

void CatapultBase::MeasureSpoon(const SceneObject& spoon) {
  JointLimits limits = spoon.Get<HingeJoint>()->limits;
  // Appends, so spoons must be measured once each and in the order of catapultSpoons for the
  // indexes to match.
  catapultSpoonSprings.push_back(spoon.Get<SpringJoint>());
  spoonDefaultRotation.push_back(spoon.transform.LocalAngle());
  minSpoonRotate.push_back(limits.lower);
  maxSpoonRotate.push_back(limits.upper);
  spoon.Get<WeaponPart>()->SetAsLauncher();
}

void CatapultBase::SettleAccordance() {
  // With 3 spoons and 2 men this warns and leaves accordance as it was.
  if (SpoonCount() > 1 && weaponCharacters.size() != catapultSpoons.size())
    return GameMessages::Warn("Spoon and character count not equal (SpoonCount > 1)");
  accordance = SpoonCount() == 1 ? SpoonCharacterAccordance::OneSpoonMultipleCharacters
                                 : SpoonCharacterAccordance::MultipleSpoonsMultipleCharacters;
  if (SpoonCount() != 1 && IsPlayerSide(GameSide()))
    GameMessages::Warn("Invalid spoon count at player catapult. Must be only one");
}

Ref<Body> CatapultBase::SpoonBody(int index) const { return catapultSpoons[index]->Get<Body>(); }

void CatapultBase::SetSpoonsMass(float mass) {
  for (int i = 0; i < SpoonCount(); i++) SpoonBody(i)->SetMass(mass);
}

Ref<Character::CharacterBase> CatapultBase::Operator(int index) const {
  return index < std::ssize(weaponCharacters) ? weaponCharacters[index] : nullptr;
}

void CatapultBase::SpawnWeapon() {
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  canSpoonShoot.assign(canSpoonShoot.size(), true);
  // The light mass lets the springs swing the spoons; WeaponDestroyed raises it to 10 and switches
  // the springs off, so both are restored here for a reused unit.
  SetSpoonsMass(0.05f);
  for (const Ref<SpringJoint>& spring : catapultSpoonSprings) spring->SetEnabled(true);
  currentWeaponCharacters = static_cast<int>(weaponCharacters.size());
  currentWeaponSpoons = SpoonCount();
  WeaponGeneric::SpawnWeapon();
}

void CatapultBase::WeaponDestroyed() {
  WeaponGeneric::WeaponDestroyed();
  SetSpoonsMass(10);
  for (int i = 0; i < SpoonCount(); i++) {
    // With no locks and no spring, the spoons of a wreck are left to gravity and their hinges.
    SpoonBody(i)->SetLocks({});
    catapultSpoonSprings[i]->SetEnabled(false);
  }
}

void CatapultBase::CharacterKilled(Character::CharacterBase& character) {
  // Deaths after the loss of the unit change nothing, and the counter cannot drop below zero.
  if (isDestroyed || currentWeaponCharacters < 1) return;
  // If the second of three men dies, spoon 1 is blocked and two men remain. A crew that shares one
  // spoon goes on shooting until the last man falls.
  if (accordance != SpoonCharacterAccordance::OneSpoonMultipleCharacters)
    for (int i = 0; i < SpoonCount(); i++)
      if (Operator(i).Get() == &character) canSpoonShoot[i] = false;
  if (--currentWeaponCharacters == 0) WeaponDestroyed();
}

void CatapultBase::LauncherDestroyed(SceneObject& spoon) {
  SoundsManager::PlaySound("SpoonDestroy", {.volume = 0.5f});
  if (isDestroyed || currentWeaponSpoons < 1) return;
  for (int i = 0; i < SpoonCount(); i++) {
    if (catapultSpoons[i].Get() != &spoon) continue;
    canSpoonShoot[i] = false;
    // The slot is emptied before the projectile is released, so the broken spoon no longer holds
    // it. It leaves with no launch velocity and belongs to no side.
    if (Ref<Projectile::BaseProjectile> seated = std::exchange(projectiles[i], nullptr)) {
      seated->Shoot({}, false);
      seated->ChangeLaunchedSide(::GameSide::None);
    }
    if (Operator(i)) Operator(i)->CatapultDestroyed(false);
  }
  if (--currentWeaponSpoons == 0) WeaponDestroyed();
}

}  // namespace Logic::Weapon::Catapult
