/*
 * Splits a throw into a wind-up and a release. Shoot merely plays the animation,
 * OnAnimatorEventShoot starts the Throw routine, and that launches the hammer through the base
 * class and hides the one in his hand. isShooting covers the time from the wind-up to the release,
 * and recharge waits until both it and isFlyingThing are false.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "game/player/tower/allies/TowerAllyWeaponTrajectoryThrower.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"

namespace Logic::Towers::Weapon {

// Throws a hammer that returns to his hand.
class TowerAllyWeaponHammerThrower : public TowerAllyWeaponTrajectoryThrower, public ITowerAllyCharacter {
 public:
  Ref<SceneObject> hummerInHands;
  FIELDS(TowerAllyWeaponHammerThrower, TowerAllyWeaponTrajectoryThrower, hummerInHands)

  void OnAnimatorEventShoot();
  void EnableHummerInHands() { hummerInHands->SetActive(true); }
  OPERATIONS(Component, OnAnimatorEventShoot, EnableHummerInHands)

  void InitializeControl(TowerWeapon& towerWeapon) override;
  void OnProjectileCompletedPath() override;
  void OnDisabled() override;

 protected:
  bool IsCanStartRecharge() const override { return !isShooting && !isFlyingThing; }
  void Shoot() override;
  void OnUnFrozenWeapon() override;
  void OnRepaired() override;

 private:
  static constexpr const char* flightSound = "TowerHammerThrower_hammer_flying";
  Routine Throw();

  bool isShooting = false;
};

void TowerAllyWeaponHammerThrower::InitializeControl(TowerWeapon& towerWeapon) {
  TowerAllyWeaponTrajectoryThrower::InitializeControl(towerWeapon);
  // The flying hammer is a separate object from the one in his hand and stays hidden until a
  // throw.
  thingForThrow->SetActive(false);
  towerWeapon.WeaponLoaded();
  animator->SetEnabled(true);
  // The object to throw must carry an AllyProjectile, for the result is used unchecked.
  thingForThrow->Get<AllyProjectile>()->OnInitialized(*this);
}

void TowerAllyWeaponHammerThrower::Shoot() {
  if (mainWeapon->IsKilled()) return;
  animator->Play("Throw");
  isShooting = true;
}

void TowerAllyWeaponHammerThrower::OnAnimatorEventShoot() {
  // If he dies during the wind-up, nothing is thrown and isShooting stays set until OnRepaired.
  if (!mainWeapon->IsKilled()) StartRoutine(Throw());
}

Routine TowerAllyWeaponHammerThrower::Throw() {
  // Frost on the hand's hammer delays the release, with isShooting still holding back the
  // recharge.
  co_await While([this] { return hummerInHands->Get<TowerWeaponPart>()->IsFrozen(); });
  // The sound loops, so it has to be stopped with this same name and id.
  SoundsManager::PlaySound(flightSound, object.Id(), SoundRepeat::Loop);
  TowerAllyWeaponTrajectoryThrower::Shoot();
  thingForThrow->transform.SetRotation({});
  hummerInHands->SetActive(false);
  isShooting = false;
  ResetTarget();
}

void TowerAllyWeaponHammerThrower::OnProjectileCompletedPath() {
  TowerAllyWeaponTrajectoryThrower::OnProjectileCompletedPath();
  SoundsManager::StopSound(flightSound, object.Id());
}

void TowerAllyWeaponHammerThrower::OnDisabled() {
  TowerAllyWeaponTrajectoryThrower::OnDisabled();
  // He may be disabled in mid-flight, before the path is completed, and the loop would play on.
  SoundsManager::StopSound(flightSound, object.Id());
}

void TowerAllyWeaponHammerThrower::OnUnFrozenWeapon() {
  if (!isDestroy) EnableHummerInHands();
}

void TowerAllyWeaponHammerThrower::OnRepaired() {
  TowerAllyWeaponTrajectoryThrower::OnRepaired();
  // Left set by a death in the wind-up, it would block recharging after the repair.
  isShooting = false;
}

}  // namespace Logic::Towers::Weapon
