/*
 * Runs the firing loop of an ally on the tower. InitializeControl must come first, since the loop
 * reads mainWeapon; PrepareNextShoot then starts it, and Kill stops it.
 */
#include "game/player/tower/allies/TowerAllyWeaponController.h"

#include "game/data/inventory/AnimationManager.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

namespace Logic::Towers::Weapon {

void TowerAllyWeaponController::InitializeControl(TowerWeapon& towerWeapon) {
  cooldownMultipliers.Clear();
  mainWeapon = towerWeapon;
  animator = Get<Animator>();
  isAlive = true;
}

void TowerAllyWeaponController::PrepareNextShoot() {
  // The old loop goes first, or two would fire side by side.
  loop.Stop();
  loop = StartRoutine(WeaponRecharge(Random::Shared().Range(minTimeRecharge, maxTimeRecharge)));
}

// The factors count anew for each shot: help that comes in the middle of a fight finds him in this loop.
Routine TowerAllyWeaponController::WeaponRecharge(float pause) {
  while (mainWeapon->IsActive) {
    co_await Until([this] { return IsCanStartRecharge(); });
    // The pause is drawn once per loop and scaled anew each round: 2.5 seconds with a multiplier
    // of 0.5 makes 1.25.
    rechargeTime = pause * cooldownMultipliers.Multiplier();
    co_await Seconds(rechargeTime);
    co_await LoopPrepareShooting();
  }
}

Routine TowerAllyWeaponController::LoopPrepareShooting() {
  Shoot();
  co_return;
}

void TowerAllyWeaponController::Kill() {
  loop.Stop();
  isAlive = false;
}

void TowerAllyWeaponController::Repair() {
  // An ally who is alive is left as he is. For a dead one this does not restart the loop, which is
  // PrepareNextShoot's work.
  if (std::exchange(isAlive, true)) return;
  rechargeTime = 0;
  OnRepaired();
}

bool TowerAllyWeaponController::CanCheer() const {
  return Get<ITowerAllyCharacter>() && mainWeapon && !mainWeapon->IsKilled() && !mainWeapon->IsAnyPartsFrozen();
}

void TowerAllyWeaponController::PlayVictoryAnim() {
  if (!Get<ITowerAllyCharacter>()) return;
  animator->SetEnabled(true);
  animator->controller = Global::AnimationManager::instance->GetAnimatorControllerByType(CharacterAnimType::Victory);
  int lot = Random::Shared().Range(1, 100);
  // A lot up to 29 plays Victory1, 30 to 59 Victory2, and 60 or more Victory3.
  animator->Play(lot < 30 ? "Victory1" : lot > 59 ? "Victory3" : "Victory2");
  animator->speed = 1;
}

}  // namespace Logic::Towers::Weapon
