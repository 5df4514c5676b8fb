/*
 * Translates finger or mouse gestures into drawing, loading and throwing with one spoon. Both
 * inputs end in Obey: a touch permits a loan, a drag poses the spoon and then loads or previews,
 * and a release reaches the virtual Shoot, where a derived kind throws first and calls this base
 * afterwards. During a draw the spring is off and the damping huge, and EnableSpoonSpring reverses
 * both. The loaded projectile lives in slot 0.
 */
#include "game/player/launchers/catapults/PlayerCatapultBase.h"

#include "game/characters/CharacterBase.h"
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
  // Cleared before the base spawn, so that no gesture of the former life carries over.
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
  // A projectile that broke in the spoon has to leave the slot first, or the drag below could not
  // load another.
  ForgetIfBroken(projectiles[0]);
  switch (gesture) {
    case Gesture::None: break;
    // Given at the touch and withdrawn by Shoot, so one touch cannot load again after its throw.
    case Gesture::Began: borrowAllowed = true; break;
    case Gesture::Dragging: DrawSpoon(); break;
    case Gesture::Released: LaunchSpoon(); break;
  }
}

void PlayerCatapultBase::DrawSpoon() {
  // Must come first, since the spoon's angle, the crew's pose and the throw are computed from this
  // distance. A pull that is too short counts as the minimum.
  aimingDistance = std::clamp(Distance(swipeStartPosition, swipeEndPosition), GameMath::minAimingSwipeDistance,
                              GameMath::maxAimingSwipeDistance);
  DisableSpoonSpring();
  SetSpoonRotation();
  SetCharacterAnimationTime();
  catapultSpoons[0]->transform.SetLocalAngle(angleToRotateSpoon[0]);
  // The frame that loads shows no preview; aiming starts with the next one. Aiming also runs with
  // an empty slot if no reload is allowed.
  if (borrowAllowed && !projectiles[0] && MayReload())
    LoadProjectileToCatapult(0);
  else
    Aiming();
}

float PlayerCatapultBase::DrawnAngle() const {
  return GameMath::AimDistanceToSpoonAngle(aimingDistance, maxSpoonRotate[0], minSpoonRotate[0], false);
}

void PlayerCatapultBase::DisableSpoonSpring() {
  // The spring's own state marks a draw under way, so the damping is set once per draw.
  if (!catapultSpoonSprings[0]->Enabled()) return;
  // Such heavy drag holds the spoon nearly still where it was put.
  DampSpoon(20000);
  catapultSpoonSprings[0]->SetEnabled(false);
}

void PlayerCatapultBase::EnableSpoonSpring() {
  if (catapultSpoonSprings.empty()) return GameMessages::Warn("There is no spoon");
  if (!catapultSpoonSprings[0]) return GameMessages::Warn("There is no spring on the spoon");
  catapultSpoonSprings[0]->SetEnabled(true);
  // Without this the spring would have to work against the drag of the draw, and the spoon would
  // crawl.
  DampSpoon(0);
}

void PlayerCatapultBase::DampSpoon(float drag) {
  SpoonBody(0)->SetDrag(drag);
  SpoonBody(0)->SetSpinDrag(drag);
}

void PlayerCatapultBase::LoadProjectileToCatapult(int spoonIndex) {
  // The index picks only the seat; the projectile goes into slot 0 whatever it is.
  projectiles[0] = Seat(LevelProjectileControl()->GetProjectileFromPlayerPool(), projectilePositions[spoonIndex]);
  if (projectiles[0] && !soundNameSpoonAiming.empty()) SoundsManager::PlaySound(soundNameSpoonAiming);
}

void PlayerCatapultBase::HideTrailOfSteel(Ref<Shot> loaded) {
  if (dynamic_cast<Projectile::SteelProjectile*>(loaded.Get()) && loaded->transform.ChildCount() > 0)
    loaded->transform.Child(0)->object.SetActive(false);
}

void PlayerCatapultBase::ProjectileChanged() {
  if (!projectiles[0]) return;
  // Emptied before the return, so the slot does not keep a pooled projectile if the new loan
  // yields none.
  std::exchange(projectiles[0], nullptr)->ReturnToPool();
  LoadProjectileToCatapult(0);
}

void PlayerCatapultBase::Aiming(Vector2 shootVector) {
  Ref<Shot> loaded = projectiles[0];
  if (!CanPreview(loaded)) return;
  if (!loaded->object.IsActive()) return ClearAim();
  std::vector<Vector2> places = Flight(*loaded->GetBody(), loaded->transform.Position(), shootVector, 455, 35);
  // Starts at 1, since place 0 is the start of the flight.
  for (int i = 1; i < std::ssize(places); i++) ShowDot(i, shootVector, places[i]);
}

void PlayerCatapultBase::LaunchSpoon() {
  Shoot(0);
  InfoGameplayController::instance->aimingDistance = aimingDistance;
}

Ref<Projectile::BaseProjectile> PlayerCatapultBase::Throw(Ref<Shot>& loaded, Vector2 impulse,
                                                          const std::shared_ptr<Global::IShotToken>& token,
                                                          bool isSpent) {
  // The caller must pass a filled slot. It is emptied before the shot, so whatever the shot sets
  // off finds the spoon free.
  Ref<Shot> projectile = std::exchange(loaded, nullptr);
  projectile->SetStatisticsShotToken(token);
  projectile->Shoot(impulse, isSpent);
  return projectile;
}

void PlayerCatapultBase::ThrowAndAnnounce(Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token,
                                          const std::string& sound) {
  // The last argument is false for the main projectile; the double catapult passes true for its
  // second.
  EventManager::PlayerShot(this, Throw(projectiles[0], impulse, token), false);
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
  // The drag of a draw would otherwise slow the fall of the broken arm.
  DampSpoon(0);
  CatapultBase::LauncherDestroyed(arm);
}

void PlayerCatapultBase::CharacterKilled(Character::CharacterBase& character) {
  DampSpoon(0);
  CatapultBase::CharacterKilled(character);
}

void PlayerCatapultBase::PartDestroyed(bool isCritical) {
  if (isCritical) WeaponDestroyed();
}

void PlayerCatapultBase::WeaponDestroyed() {
  // Destruction may be reported more than once; only the first report goes on.
  if (std::exchange(isDestroyed, true)) return;
  EndControl();
  SpoonBody(0)->SetKind(BodyKind::Dynamic);
  DampSpoon(0);
  // A virtual call, so kinds that hold more than slot 0 or have a crew to tell do their part here
  // too.
  FreeLoadedCatapult();
  for (const auto& character : weaponCharacters) character->CatapultDestroyed(false);
  CatapultBase::WeaponDestroyed();
}

void PlayerCatapultBase::FreeLoadedCatapult() {
  Drop(projectiles[0]);
  ClearAim();
}

}  // namespace Logic::Weapon::Catapult
