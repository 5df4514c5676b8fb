#include "game/player/launchers/catapults/PlayerCatapultBase.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/SteelProjectile.h"
#include "runtime/physics/joints/SpringJoint.h"

namespace Logic::Weapon::Catapult {

void PlayerCatapultBase::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                          ::WeaponController& controller) {
  CatapultBase::InitializeWeapon(projectileControl, controller);
  PrepareControl();
}

void PlayerCatapultBase::SpawnWeapon() {
  controlFinger = noFinger;
  borrowAllowed = false;
  CatapultBase::SpawnWeapon();
}

void PlayerCatapultBase::AndroidControl() {
  if (!IsInputBlocked(*catapultSpoons.at(0))) Obey(FollowFinger());
}

void PlayerCatapultBase::EditorControll() {
  if (!IsInputBlocked(*catapultSpoons.at(0))) Obey(FollowMouse());
}

void PlayerCatapultBase::Obey(Gesture gesture) {
  ForgetIfBroken(spoons[0].projectile);
  switch (gesture) {
    case Gesture::None: break;
    case Gesture::Began: borrowAllowed = true; break;
    case Gesture::Dragging: DrawSpoon(); break;
    case Gesture::Released: LaunchSpoon(); break;
  }
}

void PlayerCatapultBase::DrawSpoon() {
  aimingDistance = std::clamp(Distance(swipeStartPosition, swipeEndPosition), GameMath::minAimingSwipeDistance,
                              GameMath::maxAimingSwipeDistance);
  DisableSpoonSpring();
  SetSpoonRotation();
  SetCharacterAnimationTime();
  spoons[0].arm->SetLocalAngle(spoons[0].angleToRotate);
  if (borrowAllowed && !spoons[0].projectile)
    LoadProjectileToCatapult(0);
  else
    Aiming();
}

float PlayerCatapultBase::DrawnAngle() const {
  return GameMath::AimDistanceToSpoonAngle(aimingDistance, spoons[0].maxRotate, spoons[0].minRotate, false);
}

void PlayerCatapultBase::DisableSpoonSpring() {
  if (!spoons[0].spring->Enabled()) return;
  DampSpoon(20000);
  spoons[0].spring->SetEnabled(false);
}

void PlayerCatapultBase::EnableSpoonSpring() {
  if (spoons.empty()) return GameMessages::Warn("There is no spoon");
  if (!spoons[0].spring) return GameMessages::Warn("There is no spring on the spoon");
  spoons[0].spring->SetEnabled(true);
  DampSpoon(0);
}

void PlayerCatapultBase::DampSpoon(float drag) {
  spoons[0].body->SetDrag(drag);
  spoons[0].body->SetSpinDrag(drag);
}

void PlayerCatapultBase::LoadProjectileToCatapult(int spoonIndex) {
  spoons[0].projectile = Seat(LevelProjectileControl()->GetProjectileFromPlayerPool(), spoons.at(spoonIndex).seat);
  if (spoons[0].projectile && !soundNameSpoonAiming.empty()) SoundsManager::PlaySound(soundNameSpoonAiming);
}

void PlayerCatapultBase::HideTrailOfSteel(Ref<Shot> loaded) {
  if (dynamic_cast<Projectile::SteelProjectile*>(loaded.Get()) && loaded->transform.ChildCount() > 0)
    loaded->transform.Child(0)->object.SetActive(false);
}

void PlayerCatapultBase::ProjectileChanged() {
  if (!spoons[0].projectile) return;
  std::exchange(spoons[0].projectile, nullptr)->ReturnToPool();
  LoadProjectileToCatapult(0);
}

void PlayerCatapultBase::Aiming(Vector2 shootVector) {
  Ref<Shot> loaded = spoons[0].projectile;
  if (!CanPreview(loaded)) return;
  if (!loaded->object.IsActive()) return ClearAim();
  std::vector<Vector2> places = Flight(*loaded->GetBody(), loaded->transform.Position(), shootVector, 455, 35);
  for (int i = 1; i < std::ssize(places); i++) ShowDot(i, shootVector, places[i]);
}

void PlayerCatapultBase::LaunchSpoon() {
  Shoot(0);
  InfoGameplayController::instance->aimingDistance = aimingDistance;
}

Ref<Projectile::BaseProjectile> PlayerCatapultBase::Throw(Ref<Shot>& loaded, Vector2 impulse,
                                                          const std::shared_ptr<Global::IShotToken>& token,
                                                          bool isSpent) {
  Ref<Shot> projectile = std::exchange(loaded, nullptr);
  projectile->SetStatisticsShotToken(token);
  projectile->Shoot(impulse, isSpent);
  return projectile;
}

void PlayerCatapultBase::ThrowAndAnnounce(Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token,
                                          const std::string& sound) {
  EventManager::PlayerShot(this, Throw(spoons[0].projectile, impulse, token), false);
  if (!sound.empty()) SoundsManager::PlaySound(sound);
}

void PlayerCatapultBase::Shoot(int) {
  EnableSpoonSpring();
  TellCrewOfShot();
  borrowAllowed = false;
  ResetControlFinger();
  InfoGameplayController::instance->Shoot();
}

void PlayerCatapultBase::LauncherDestroyed(SceneObject& arm) {
  DampSpoon(0);
  CatapultBase::LauncherDestroyed(arm);
}

void PlayerCatapultBase::CharacterKilled(Character::CharacterBase& character) {
  DampSpoon(0);
  CatapultBase::CharacterKilled(character);
}

// The base frees what is loaded, sends the crew off, and tells the controller.
void PlayerCatapultBase::WeaponDestroyed() {
  if (isDestroyed) return;
  EndControl();
  spoons[0].body->SetKind(BodyKind::Dynamic);
  DampSpoon(0);
  CatapultBase::WeaponDestroyed();
}

void PlayerCatapultBase::FreeLoadedCatapult() {
  Drop(spoons[0].projectile);
  ClearAim();
}

}  // namespace Logic::Weapon::Catapult
