/*
 * Acts out the choice of a projectile type: the crew pushes, a sound plays, and a red or blue lamp
 * and animation follow. The buttons are shown from SpawnWeapon until WeaponDestroyed.
 */
#include "game/enemies/units/machines/EnemyislandYinYang.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/animation/Animator.h"

namespace Logic::Weapon {

void EnemyislandYinYang::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  Helper::CreateScreenGrid();
}

void EnemyislandYinYang::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  ShowButtons(true);
}

// Takes 0.4 s in all: the push flag is up for the first 0.1 s and then dropped, so that it acts as
// a short pulse, and the lamp changes 0.3 s after the sound starts.
Routine EnemyislandYinYang::PushButton(ProjectileType projectileType) {
  SetCrewPushing(true);
  co_await Seconds(0.1f);
  SetCrewPushing(false);
  SoundsManager::PlaySound("EnemyYingYang_Recharge");
  co_await Seconds(0.3f);
  // Every type other than SteelExplode counts as red, so one of the two lamps is lit and the other
  // is put out.
  bool isBlue = projectileType == ProjectileType::SteelExplode;
  redLight->SetActive(!isBlue);
  blueLight->SetActive(isBlue);
  animator->Play(isBlue ? "PushBlue" : "PushRed");
}

void EnemyislandYinYang::WeaponDestroyed() {
  SimpleWeaponGeneric::WeaponDestroyed();
  ShowButtons(false);
}

void EnemyislandYinYang::SetCrewPushing(bool isPushing) {
  for (const auto& character : weaponCharacters) character->SetAnimatorBoolParam("IsPush", isPushing);
}

void EnemyislandYinYang::ShowButtons(bool areShown) {
  for (const Ref<SceneObject>& button : buttons) button->SetActive(areShown);
}

}  // namespace Logic::Weapon
