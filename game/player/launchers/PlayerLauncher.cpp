/*
 * Gives ballistas and catapults their shared aiming, preview dots and projectile handling.
 * FollowFinger and FollowMouse report a gesture and keep both ends of the swipe; from a shot
 * vector, Flight computes places, and ShowDot or ShowPlainDots put the dots there. Seat readies a
 * projectile, ForgetIfBroken empties a slot whose projectile has returned to its pool, and Drop
 * gets rid of one without a proper shot. PrepareControl must run before touches are followed,
 * since it sets the camera that turns screen places into world ones.
 */
#include "game/player/launchers/PlayerLauncher.h"

#include "game/abilities/boosters/model/ProjectileDamageDoubler.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/framework/BallistaBase.h"
#include "game/enemies/framework/CatapultBase.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/tutorials/TutorialAimTarget.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Input.h"
#include "runtime/physics/Physics.h"

namespace Logic::Weapon {

// Pair it with EndControl: the projectileChanged subscription made here ends there, and not when
// the launcher is disabled. The tutorial target may be missing, which ShowDot allows for.
template <class Unit>
void PlayerLauncher<Unit>::PrepareControl() {
  cam = Camera::Main();
  GenerateAim();
  EventManager::projectileChanged.Add(this, &PlayerLauncher::ProjectileChanged);
  tutorialAimTarget = this->template Get<TutorialAimTarget>();
}

template <class Unit>
void PlayerLauncher<Unit>::EndControl() {
  EventManager::projectileChanged.Remove(this, &PlayerLauncher::ProjectileChanged);
  controlFinger = noFinger;
}

// Each event added here is removed in OnDisabled with the same method, so the two lists have to
// change together.
template <class Unit>
void PlayerLauncher<Unit>::OnEnabled() {
  Unit::OnEnabled();
  EventManager::gameEnded.Add(this, &PlayerLauncher::GameEnded);
  EventManager::resumeGame.Add(this, &PlayerLauncher::ResetControlFinger);
}

template <class Unit>
void PlayerLauncher<Unit>::OnDisabled() {
  Unit::OnDisabled();
  EventManager::gameEnded.Remove(this, &PlayerLauncher::GameEnded);
  EventManager::resumeGame.Remove(this, &PlayerLauncher::ResetControlFinger);
}

// Finger and dots go together: once the finger is forgotten, no release of it would be reported,
// and the dots would stay. It also answers resumeGame, as a finger may have been lifted during the
// pause.
template <class Unit>
void PlayerLauncher<Unit>::ResetControlFinger() {
  controlFinger = noFinger;
  ClearAim();
}

template <class Unit>
void PlayerLauncher<Unit>::GameEnded(bool) {
  ClearAim();
}

template <class Unit>
Ref<Transform> PlayerLauncher<Unit>::GetShieldSpawnPosition(ShieldType type) {
  using enum ShieldType;
  // Index 1 is the place before the launcher and 0 the one around it. A list without the wanted
  // entry makes at throw.
  bool isInFront = type == DestroyerSpoon || type == ReflectorSpoon || type == TankMode_ShieldBlue_HalfSphere ||
                   type == TankMode_ShieldRed_HalfSphere;
  return shieldPositions.at(isInFront ? 1 : 0);
}

template <class Unit>
bool PlayerLauncher<Unit>::CanBeControlled() const {
  return Time::scale != 0 && this->WeaponController() && this->IsWeaponActive() && !this->isDestroyed;
}

// The dots of a finger that goes up meanwhile would hang in the air, as while a boss comes in.
template <class Unit>
bool PlayerLauncher<Unit>::IsInputBlocked(const SceneObject& launcher) {
  if (!IsHeldUp(launcher)) return false;
  // A finger still on the screen is kept, so its aim can go on once the block ends.
  if (controlFinger != noFinger && HasFingerLeft()) ResetControlFinger();
  return true;
}

template <class Unit>
bool PlayerLauncher<Unit>::HasFingerLeft() const {
  // Compares the press and not the finger's number, so another press under the same number doesn't
  // pass for the one being followed.
  return std::ranges::none_of(Input::Touches(), [this](const Touch& touch) { return touch.press == controlPress; });
}

template <class Unit>
bool PlayerLauncher<Unit>::IsHeldUp(const SceneObject& launcher) const {
  // Without an input manager this test blocks nothing.
  if (InputManager::instance && !InputManager::instance->IsInputActive()) return true;
  // One who falls frozen is cleared away before he thaws, and the rail gun has a second man.
  auto isStiff = [](const Character::CharacterBase& man) { return man.IsFrozen() && !man.IsKilled(); };
  if (!this->weaponCharacters.empty() && isStiff(*this->weaponCharacters[0])) return true;
  // GetScreenTouchPosition needs the camera, so input counts as blocked until there is one. The
  // launcher must carry a WeaponPart.
  return !cam || launcher.Get<WeaponPart>()->IsFrozen();
}

template <class Unit>
Vector2 PlayerLauncher<Unit>::GetScreenTouchPosition(Vector2 screenPos) {
  return cam->ScreenToWorld(screenPos);
}

// A finger that was cancelled, or lifted while nobody listened, is dropped without a shot.
template <class Unit>
auto PlayerLauncher<Unit>::FollowFinger() -> Gesture {
  if (controlFinger != noFinger) {
    auto touch = std::ranges::find(Input::Touches(), controlPress, &Touch::press);
    // The test for the end must stand first, since a missing touch can't be dereferenced.
    if (touch == Input::Touches().end() || touch->phase == TouchPhase::Cancelled) {
      ResetControlFinger();
    } else if (touch->phase == TouchPhase::Ended) {
      // The finger stays held and the swipe ends where the last drag left it, ready for the shot.
      // If the caller doesn't reset it, a later call that finds the press gone will.
      return Gesture::Released;
    } else {
      swipeEndPosition = GetScreenTouchPosition(touch->position);
      return Gesture::Dragging;
    }
  }
  // Also reached right after a finger was dropped, so a new press can be taken in the same frame.
  return TakeNearestFinger() ? Gesture::Began : Gesture::None;
}

// Expects that no finger is held; the result relies on it, as any number other than noFinger then
// means one was taken.
template <class Unit>
bool PlayerLauncher<Unit>::TakeNearestFinger() {
  float nearest = INFINITY;
  for (const Touch& touch : Input::Touches()) {
    if (touch.phase != TouchPhase::Began || InitController::instance->CheckTouchId(touch.finger)) continue;
    if (!MayBeginAim(touch.position)) continue;
    float distance = Distance(GetScreenTouchPosition(touch.position), Vector2(this->transform.Position()));
    // With presses 3, 1 and 2 units away, the first is taken, the second replaces it and the third
    // is skipped. At equal distance the earlier one stays.
    if (distance >= nearest) continue;
    nearest = distance;
    controlFinger = touch.finger;
    controlPress = touch.press;
    BeginSwipe(touch.position);
  }
  return controlFinger != noFinger;
}

template <class Unit>
auto PlayerLauncher<Unit>::FollowMouse() -> Gesture {
  // Asked first, so that a press on the interface begins no swipe.
  if (InitController::instance->CheckGuiPressed()) return Gesture::None;
  // Must come before the test for a held pointer: if that won in the frame of the press, the swipe
  // would keep its old start.
  if (Input::PointerDown()) {
    BeginSwipe(Input::Pointer());
    return Gesture::Began;
  }
  if (Input::PointerReleased()) return Gesture::Released;
  if (!Input::PointerHeld()) return Gesture::None;
  swipeEndPosition = GetScreenTouchPosition(Input::Pointer());
  return Gesture::Dragging;
}

template <class Unit>
void PlayerLauncher<Unit>::BeginSwipe(Vector2 screenPos) {
  // Both ends begin at one place, so the swipe has no length until the finger moves.
  swipeStartPosition = swipeEndPosition = GetScreenTouchPosition(screenPos);
  aimingDistance = 0;
}

template <class Unit>
void PlayerLauncher<Unit>::GenerateAim() {
  // The list gets its full size even without a pattern, so that indexing it stays valid. The
  // entries are then null, which is why the users of the dots test each one.
  catapultAim.assign(dotCount, nullptr);
  Ref<SceneObject> pattern = EffectManager::GetAimingPrefab();
  for (int i = 0; pattern && i < dotCount; i++) {
    Ref<SceneObject> dot = catapultAim[i] = Copy(pattern, aimHolder);
    // A pattern of scale 1 gives 1 for the first dot, 0.95 for the second and 0.6 for the ninth;
    // the depth stays as it is.
    dot->transform.SetLocalScale(pattern->transform.LocalScale() - Vector3{1, 1, 0} * (0.05f * i));
    dot->SetActive(false);
    if (InfoGameplayController::instance) InfoGameplayController::instance->aimingPoints.push_back(dot);
  }
}

template <class Unit>
void PlayerLauncher<Unit>::EnableAimForTutorial() {
  // The exchange sets the flag and tells whether it was set before, so a second call changes
  // nothing. Dots are made just when there are none, or a second set would replace the first in
  // the list.
  if (!std::exchange(aimForTutorial, true) && catapultAim.empty()) GenerateAim();
}

template <class Unit>
void PlayerLauncher<Unit>::DisableAimForTutorial() {
  // Without an earlier EnableAimForTutorial, the dots of a normal aim are left alone.
  if (aimForTutorial) ClearAim();
  aimForTutorial = false;
}

template <class Unit>
bool PlayerLauncher<Unit>::IsAimShown() const {
  return aimForTutorial || Global::DataManager::instance->GetAimingSettings() != 0;
}

template <class Unit>
bool PlayerLauncher<Unit>::CanPreview(Ref<Shot> loaded) const {
  // Flight divides by Time::scale, so a stopped game has to be refused before it is called.
  return Time::scale != 0 && !this->isDestroyed && loaded && IsAimShown();
}

// The first place lies on the launcher itself, and is never shown.
template <class Unit>
std::vector<Vector2> PlayerLauncher<Unit>::Flight(const Body& body, Vector2 start, Vector2 shootVector, int steps,
                                                  int spacing, float weightlessAfter) {
  float tick = Time::step / Physics::velocityIterations / Time::scale;
  // Way and fall are distances per tick, not speeds: hence the impulse over mass is multiplied by
  // the tick once and gravity twice. Adding way to the place then needs no further factor.
  Vector2 fall = Physics::gravity * (body.GravityScale() * tick * tick);
  Vector2 way = shootVector * (tick / body.Mass());
  std::vector<Vector2> places;
  // Stops after the given steps or at nine places, whichever comes first, so that each place has a
  // dot. With 100 steps and a spacing of 10, the ninth place comes at i = 80 and ends the loop.
  // The spacing must not be zero.
  for (int i = 0; i < steps && places.size() < dotCount; i++) {
    // Beyond that time gravity is gone for good, while drag goes on. The default of infinity is
    // not exceeded, so the whole flight has weight.
    if (tick * static_cast<float>(i) > weightlessAfter) fall = {};
    way = (way + fall) * (1 - tick * body.Drag());
    start += way;
    if (i % spacing == 0) places.push_back(start);
  }
  return places;
}

template <class Unit>
void PlayerLauncher<Unit>::ShowDot(int aimStep, Vector2 shootVector, Vector2 aimPos) {
  // Comes first because it turns the dot white again; the green or red of a tutorial is then laid
  // over it. Once the checking ends, the next showing thus clears the tint.
  ShowPlainDot(aimStep, aimPos);
  Ref<SceneObject> dot = catapultAim.at(aimStep);
  if (dot && tutorialAimTarget && tutorialAimTarget->Checking)
    dot->Get<SpriteRenderer>()->color =
        tutorialAimTarget->Checking(shootVector) ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1};
}

template <class Unit>
void PlayerLauncher<Unit>::ShowPlainDots(const std::vector<Vector2>& places) {
  // More places than dots would make at throw. Dots beyond the last place are left as they were.
  for (int i = 1; i < std::ssize(places); i++) ShowPlainDot(i, places[i]);
}

template <class Unit>
void PlayerLauncher<Unit>::ShowPlainDot(int aimStep, Vector2 aimPos) {
  Ref<SceneObject> dot = catapultAim.at(aimStep);
  if (!dot) return;
  dot->SetActive(true);
  SpriteRenderer& look = *dot->Get<SpriteRenderer>();
  // A white dot keeps its layer and order; they are written together with the colour when another
  // colour has to be undone.
  if (look.color != Color{1, 1, 1, 1}) {
    look.sortingLayer = "Effects";
    look.order = 10;
    look.color = {1, 1, 1, 1};
  }
  dot->transform.SetPosition(aimPos);
}

// Whatever the setting says now: it may have been switched off while the dots stood.
template <class Unit>
void PlayerLauncher<Unit>::ClearAim() {
  for (const Ref<SceneObject>& dot : catapultAim)
    if (dot) dot->SetActive(false);
}

template <class Unit>
auto PlayerLauncher<Unit>::Seat(Ref<Shot> projectile, Ref<Transform> place) -> Ref<Shot> {
  // Null goes in and comes out, so the result of a load that gave nothing can be passed straight
  // through.
  if (!projectile) return nullptr;
  projectile->SpawnProjectileAtCatapult(this->GameSide(), place, this->projectileScaleFactor);
  projectile->SetAsPlayerProjectile();
  // A factor of 1 would change nothing, so no initializer is added for it.
  if (shotHarm != 1)
    projectile->ProjectileInitializators.push_back(
        std::make_shared<Boosters::Implementations::Model::LauncherDamageDoubler>(this->object.Id(), shotHarm));
  return projectile;
}

// What an enemy has hit where it lay is back in its pool, and can't be fired.
template <class Unit>
void PlayerLauncher<Unit>::ForgetIfBroken(Ref<Shot>& loaded) {
  // Works on the caller's own slot. An empty slot or a sound projectile returns early and leaves
  // the time of the last break alone.
  if (!loaded || !loaded->IsInPool()) return;
  loaded = nullptr;
  lastBroken = Time::game;
}

// What broke the last one may still lie there. One a frame would bury the crew in splinters.
template <class Unit>
bool PlayerLauncher<Unit>::MayReload() const {
  // Broken at 10 seconds of game time, it may be replaced once 10.5 has passed. The time starts at
  // minus infinity, so the first load needn't wait.
  return Time::game > lastBroken + 0.5f;
}

// It is nobody's shot, and costs nothing.
template <class Unit>
void PlayerLauncher<Unit>::Drop(Ref<Shot>& loaded) {
  // A broken projectile must be forgotten first, or one already back in its pool would be shot
  // from here.
  ForgetIfBroken(loaded);
  // Empties the caller's slot before the projectile is let go, so it can't be fired from there
  // afterwards.
  Ref<Shot> projectile = std::exchange(loaded, nullptr);
  if (!projectile) return;
  projectile->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  projectile->Shoot({}, false);
  projectile->ChangeLaunchedSide(::GameSide::None);
}

// The whole crew gets the same animation time, so calling it again with a new value moves their
// pose along with the pull.
template <class Unit>
void PlayerLauncher<Unit>::PoseCrew(float animationTime) {
  for (const auto& character : this->weaponCharacters) {
    character->WeaponLoaded();
    character->SetCharacterAnimationTime(animationTime);
  }
}

template <class Unit>
void PlayerLauncher<Unit>::TellCrewOfShot() {
  for (const auto& character : this->weaponCharacters) character->WeaponShooted();
}

// The method bodies stand here and not in the header, so each unit needs its own line; a launcher
// built on another unit would not link without one.
template class PlayerLauncher<Ballista::BallistaBase>;
template class PlayerLauncher<Catapult::CatapultBase>;

}  // namespace Logic::Weapon
