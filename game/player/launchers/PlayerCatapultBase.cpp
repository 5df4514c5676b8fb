#include "game/player/launchers/PlayerCatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/projectiles/LevelProjectileControll.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Catapult {

void PlayerCatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl, ::WeaponController& controller) {
  CatapultBase::InitializeWeapon(projectileControl, controller);
  dots.Generate(aimHolder);
}

void PlayerCatapultBase::SpawnWeapon() {
  controlFinger.LetGo();
  CatapultBase::SpawnWeapon();
}

void PlayerCatapultBase::OnEnabled() {
  EventManager::gameEnded.Add(this, &PlayerCatapultBase::GameEnded);
  EventManager::resumeGame.Add(this, &PlayerCatapultBase::ResetControlFinger);
}
void PlayerCatapultBase::OnDisabled() {
  EventManager::gameEnded.Remove(this, &PlayerCatapultBase::GameEnded);
  EventManager::resumeGame.Remove(this, &PlayerCatapultBase::ResetControlFinger);
}

void PlayerCatapultBase::OnFrame() {
  if (Time::scale == 0 || !IsWeaponActive() || isDestroyed) return;
  switch (controlFinger.Follow(transform.Position())) {
    case ControlFinger::State::None: break;
    case ControlFinger::State::Taken: aimingDistance = 0; break;  // a mere tap throws as weakly as can be
    case ControlFinger::State::Pulling: Pull(); break;
    case ControlFinger::State::Released: LaunchSpoon(); break;
    case ControlFinger::State::Lost: dots.Hide(); break;
  }
}

void PlayerCatapultBase::Pull() {
  aimingDistance = std::clamp(controlFinger.Swipe().Length(), GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance);
  HoldSpoon();
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) {
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(aimingDistance);
  }
  // The next one may still have to be made ready: then it is asked for again in the next frame.
  if (!spoons[0].projectile) LoadProjectileToCatapult(0);
  Aiming();
}

void PlayerCatapultBase::HoldSpoon() {
  Spoon& spoon = spoons[0];
  spoon.spring->SetEnabled(false);
  spoon.body->SetDrag(20000);
  spoon.body->SetSpinDrag(20000);
  spoon.angleToRotate = spoon.defaultRotation + GameMath::AimDistanceToSpoonAngle(aimingDistance, spoon.maxRotate, spoon.minRotate, false);
  spoon.arm->SetLocalAngle(spoon.angleToRotate);
}

void PlayerCatapultBase::LoosenSpoon() {
  spoons[0].body->SetDrag(0);
  spoons[0].body->SetSpinDrag(0);
}

void PlayerCatapultBase::LoadProjectileToCatapult(int spoonIndex) {
  Spoon& spoon = spoons.at(spoonIndex);
  spoon.projectile = LevelProjectileControl()->GetProjectileFromPlayerPool();
  if (!spoon.projectile) return;
  if (!soundNameSpoonAiming.empty()) SoundsManager::PlaySound(soundNameSpoonAiming);
  spoon.projectile->SpawnProjectileAtCatapult(GameSide(), spoon.seat, projectileScaleFactor);
  spoon.projectile->SetAsPlayerProjectile();
}

void PlayerCatapultBase::Aiming() {
  Ref<Projectile::BaseProjectile> projectile = spoons[0].projectile;
  if (projectile && Global::DataManager::instance->GetAimingSettings()) dots.Show(*projectile->GetBody(), ShootVector(), 35);
}

void PlayerCatapultBase::LaunchSpoon() {
  Shoot(0);
  InfoGameplayController::instance->aimingDistance = aimingDistance;
}

void PlayerCatapultBase::Shoot(int spoonIndex) {
  Spoon& spoon = spoons.at(spoonIndex);
  if (Ref<Projectile::BaseProjectile> projectile = std::exchange(spoon.projectile, nullptr)) {
    projectile->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::RegisterPlayerShot());
    projectile->Shoot(ShootVector(), true);
    EventManager::PlayerShot(this, projectile, false);
    SoundsManager::PlaySound(catapultLaunchSound);
    PunchPosition(transform, {-0.4f, 0, 0}, 0.35f, 6, 0.4f);  // it kicks back
  }
  spoon.spring->SetEnabled(true);
  LoosenSpoon();
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) character->WeaponShooted();
  dots.Hide();
  InfoGameplayController::instance->Shoot();
}

void PlayerCatapultBase::ResetControlFinger() {
  controlFinger.LetGo();
  dots.Hide();
}

void PlayerCatapultBase::GameEnded(bool) { dots.Hide(); }

void PlayerCatapultBase::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void PlayerCatapultBase::WeaponDestroyed() {
  ResetControlFinger();
  LoosenSpoon();
  CatapultBase::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Catapult
