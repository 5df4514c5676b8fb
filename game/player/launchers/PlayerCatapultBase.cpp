/*
 * Runs the catapult's cycle of drawing and throwing with its first spoon. Pull holds the spoon at
 * the angle that fits the finger's distance, loads it if it is empty and shows the flight. LetGo
 * throws through Shoot, which launches what lies there and frees the spoon. The drag that
 * HoldSpoon puts on has to come off again through LoosenSpoon, both after a shot and when the
 * weapon is lost.
 */
#include "game/player/launchers/PlayerCatapultBase.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Catapult {

// A mere tap throws as weakly as can be.
float PlayerCatapultBase::AimingDistance() const {
  return std::clamp(Swipe().Length(), GameMath::minAimingSwipeDistance, GameMath::maxAimingSwipeDistance);
}

void PlayerCatapultBase::Pull() {
  HoldSpoon();
  for (const Ref<Character::CharacterBase>& character : weaponCharacters) {
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(AimingDistance());
  }
  // Has to come before the test for an empty spoon, or a broken projectile would pass for a loaded
  // one.
  ForgetBroken(spoons[0]);
  if (!spoons[0].projectile) LoadProjectileToCatapult(0);
  // Asked again because loading may have left the spoon empty.
  if (spoons[0].projectile) ShowFlight(*spoons[0].projectile, ShootVector(), 35);
}

// What an enemy has hit where it lay is back in its pool, and can't be thrown.
void PlayerCatapultBase::ForgetBroken(Spoon& spoon) {
  if (spoon.projectile && spoon.projectile->IsInPool()) spoon.projectile = nullptr;
}

void PlayerCatapultBase::HoldSpoon() {
  Spoon& spoon = spoons[0];
  // With the spring on, the arm would be pulled against the finger. The huge drag keeps the body
  // from swinging while its angle is set directly.
  spoon.spring->SetEnabled(false);
  spoon.body->SetDrag(20000);
  spoon.body->SetSpinDrag(20000);
  float drawn = GameMath::AimDistanceToSpoonAngle(AimingDistance(), spoon.maxRotate, spoon.minRotate, false);
  // Measured from defaultRotation each time and not from the last angle, so repeated pulls don't
  // add up.
  spoon.arm->SetLocalAngle(spoon.defaultRotation + drawn);
}

void PlayerCatapultBase::LoosenSpoon() {
  spoons[0].body->SetDrag(0);
  spoons[0].body->SetSpinDrag(0);
}

void PlayerCatapultBase::LoadProjectileToCatapult(int spoonIndex) {
  Spoon& spoon = spoons.at(spoonIndex);
  spoon.projectile = Load(spoon.seat);
  if (spoon.projectile && !soundNameSpoonAiming.empty()) SoundsManager::PlaySound(soundNameSpoonAiming);
}

void PlayerCatapultBase::LetGo() {
  Shoot(0);
  InfoGameplayController::instance->aimingDistance = AimingDistance();
}

void PlayerCatapultBase::Shoot(int spoonIndex) {
  Spoon& spoon = spoons.at(spoonIndex);
  ForgetBroken(spoon);
  // Reading and emptying the spoon in one step keeps the same projectile from being launched
  // twice.
  if (Ref<Projectile::BaseProjectile> projectile = std::exchange(spoon.projectile, nullptr)) {
    Launch(*projectile, ShootVector());
    SoundsManager::PlaySound(catapultLaunchSound);
    PunchPosition(transform, {-0.4f, 0, 0}, 0.35f, 6, 0.4f);  // it kicks back
  }
  // Runs for an empty spoon as well, so a projectile broken in mid-pull doesn't leave the spoon
  // held.
  spoon.spring->SetEnabled(true);
  LoosenSpoon();
  ShotDone();
}

void PlayerCatapultBase::WeaponDestroyed() {
  // The weapon may be lost while a finger still holds the spoon.
  LoosenSpoon();
  PlayerLauncher::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Catapult
