#include "game/enemies/framework/CatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

void CatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                    ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (weaponCharacters.empty()) weaponCharacters = GetAllBelow<Character::CharacterBase>();
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  for (size_t i = 0; i < catapultSpoons.size(); i++) spoons.push_back(MakeSpoon(i));
  SettleAccordance();
}

Spoon CatapultBase::MakeSpoon(size_t index) const {
  const SceneObject& arm = *catapultSpoons[index];
  JointLimits limits = arm.Get<HingeJoint>()->limits;
  arm.Get<WeaponPart>()->PartIsLauncher = true;
  return {.arm = arm.transform,
          .body = arm.Get<Body>(),
          .spring = arm.Get<SpringJoint>(),
          .seat = projectilePositions.at(index),
          .projectile = {},
          .defaultRotation = arm.transform.LocalAngle(),
          .minRotate = limits.lower,
          .maxRotate = limits.upper};
}

void CatapultBase::SettleAccordance() {
  if (spoons.size() > 1 && weaponCharacters.size() != spoons.size())
    return GameMessages::Warn("Spoon and character count not equal (SpoonCount > 1)");
  accordance = spoons.size() == 1 ? SpoonCharacterAccordance::OneSpoonMultipleCharacters
                                  : SpoonCharacterAccordance::MultipleSpoonsMultipleCharacters;
  if (spoons.size() != 1 && IsPlayerSide(GameSide()))
    GameMessages::Warn("Invalid spoon count at player catapult. Must be only one");
}

void CatapultBase::SpawnWeapon() {
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  for (Spoon& spoon : spoons) {
    spoon.canShoot = true;
    spoon.body->SetMass(0.05f);
    spoon.spring->SetEnabled(true);
  }
  currentWeaponSpoons = static_cast<int>(spoons.size());
  WeaponGeneric::SpawnWeapon();
}

void CatapultBase::WeaponDestroyed() {
  if (isDestroyed) return;
  isDestroyed = true;
  FreeLoadedCatapult();
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) character->CatapultDestroyed(false);
  WeaponGeneric::WeaponDestroyed();
  for (Spoon& spoon : spoons) {
    spoon.body->SetMass(10);
    spoon.body->SetLocks({});
    spoon.spring->SetEnabled(false);
  }
}

void CatapultBase::CharacterKilled(Character::CharacterBase& character) {
  if (isDestroyed) return;
  auto place = std::find(weaponCharacters.begin(), weaponCharacters.end(), Ref<Character::CharacterBase>(character)) -
               weaponCharacters.begin();
  auto served = static_cast<size_t>(place);
  if (accordance != SpoonCharacterAccordance::OneSpoonMultipleCharacters && served < spoons.size())
    spoons[served].canShoot = false;
  if (std::ranges::all_of(weaponCharacters, [](const auto& man) { return man->IsKilled() || man->IsActivRagdoll(); }))
    WeaponDestroyed();
}

void CatapultBase::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void CatapultBase::LauncherDestroyed(SceneObject& arm) {
  SoundsManager::PlaySound("SpoonDestroy", {.volume = 0.5f});
  if (isDestroyed || currentWeaponSpoons < 1) return;
  for (size_t i = 0; i < spoons.size(); i++) {
    if (&spoons[i].arm->object != &arm) continue;
    spoons[i].canShoot = false;
    Release(spoons[i]);
    if (i < weaponCharacters.size()) weaponCharacters[i]->CatapultDestroyed(false);
  }
  if (--currentWeaponSpoons == 0) WeaponDestroyed();
}

void CatapultBase::FreeLoadedCatapult() {
  for (Spoon& spoon : spoons) Release(spoon);
}

void CatapultBase::Release(Spoon& spoon) {
  Ref<Projectile::BaseProjectile> projectile = std::exchange(spoon.projectile, nullptr);
  if (!projectile) return;
  projectile->Shoot({}, false);
  projectile->ChangeLaunchedSide(::GameSide::None);
}

}  // namespace Logic::Weapon::Catapult
