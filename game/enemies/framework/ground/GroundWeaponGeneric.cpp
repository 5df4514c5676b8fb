/*
 * Drives a wheeled unit through its UnitGroundMoving and removes it if it gets lost outside the
 * view. Initialization hands wheels and crew to the mover, and arrival comes back through an event
 * that is subscribed while the unit is enabled. Deaths in the crew and the unit's own destruction
 * stop the drive. Once spawned, the unit notes whether it has been in view; if it has and then
 * leaves, a delay starts, after which it is destroyed unless it is back.
 */
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"

namespace Logic::Weapon {

void GroundWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  // Looked up before the base initialization because the wheels are handed over ahead of it. The
  // crew follows after it.
  unitGroundMoving = Get<UnitGroundMoving>();
  if (!unitGroundMoving)
    Dev::Logger::LogError("Not found ground moving module for " +
                          (transform.Parent() ? transform.Parent()->Name() : Name()));
  else if (!wheels.empty())
    HandOverWheels();
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  if (unitGroundMoving && !wheels.empty()) unitGroundMoving->SetCharacters(weaponCharacters);
}

void GroundWeaponGeneric::HandOverWheels() {
  // Emptied first, so that a repeated initialization does not list the wheels twice.
  partOfWheels.clear();
  for (const Ref<SceneObject>& wheel : wheels)
    if (Ref<WeaponPart> part = wheel->Get<WeaponPart>()) partOfWheels.push_back(part);
  // The mover gets all wheels, including those without a WeaponPart, which partOfWheels leaves
  // out.
  unitGroundMoving->SetWheels(wheels);
}

void GroundWeaponGeneric::SpawnWeapon() {
  if (unitGroundMoving) unitGroundMoving->ResetState();
  SimpleWeaponGeneric::SpawnWeapon();
  isSpawned = true;
  // A reused unit must be seen anew before it can count as lost, and timers from its last life
  // must not reach into this one.
  wasSeenByCamera = false;
  StopAndNullify(destroyOutOfCameraDelayer);
  StopAndNullify(outOfCameraChecker);
}

void GroundWeaponGeneric::OnEnabled() {
  SimpleWeaponGeneric::OnEnabled();
  if (unitGroundMoving) onArrivedToDestination().Add(this, &GroundWeaponGeneric::OnArrivedToDestination);
}

void GroundWeaponGeneric::OnDisabled() {
  SimpleWeaponGeneric::OnDisabled();
  // Mirrors OnEnabled; without it, a unit enabled again would be subscribed twice.
  if (unitGroundMoving) onArrivedToDestination().Remove(this, &GroundWeaponGeneric::OnArrivedToDestination);
}

void GroundWeaponGeneric::StartWeaponMoving(float movePosition, float speedMultiplier) {
  // A destroyed or frozen unit ignores the order, and it is not kept for later.
  if (!IsDestroyed() && !IsFrozen()) unitGroundMoving->StartWeaponMoving(movePosition, speedMultiplier);
}

void GroundWeaponGeneric::StopWeaponMoving() {
  if (unitGroundMoving) unitGroundMoving->StopWeaponMoving(false);
}

void GroundWeaponGeneric::OnBubbleStateChanged(bool) { unitGroundMoving->StopWeaponMoving(false); }

void GroundWeaponGeneric::CharacterKilled(Character::CharacterBase& character) {
  SimpleWeaponGeneric::CharacterKilled(character);
  // The base call may have destroyed the unit, which has then stopped already.
  if (IsDestroyed()) return;
  if (isStopAfterCharacterDead) return StopWeaponMoving();
  // One who falls frozen is cleared away before he thaws, and the others would stand still for good.
  if (unitGroundMoving && character.IsFrozen()) unitGroundMoving->OnCharacterUnFrozen();
}

void GroundWeaponGeneric::WeaponDestroyed() {
  SimpleWeaponGeneric::WeaponDestroyed();
  StopWeaponMoving();
}

bool GroundWeaponGeneric::IsAnyPartForMoveFrozen() const {
  if (unitGroundMoving->IsAnyPartForMoveFrozen()) return true;
  // A boss drives on whatever its crew is playing. For others, one living member in a forced
  // animation is enough to answer true, unless that member is marked to be ignored.
  return !CheckAbilities(WeaponSpecialAbilities::IsBoss) && std::ranges::any_of(weaponCharacters, [](const auto& man) {
    return man && !man->IsKilled() && !man->isNeedIgnoreAnyPartFrozen && man->IsPlayingForcedAnim();
  });
}

Vector2 GroundWeaponGeneric::CurrentPosition() const {
  // Falls back to the unit's own transform if there is no first part.
  return (!weaponParts.empty() && weaponParts.front() ? weaponParts.front()->transform : transform).Position();
}

void GroundWeaponGeneric::OnFrame() {
  SimpleWeaponGeneric::OnFrame();
  // A blast at the edge may throw it out again before the next look.
  wasSeenByCamera |= isSpawned && WeaponController()->partForCheckWeaponCanGetDamage && IsInView();
  // SpawnWeapon drops the checker, so it is started again here on the next active frame. It first
  // looks after one second and then once a second, scaled for slow motion.
  if (!outOfCameraChecker && object.IsActive())
    outOfCameraChecker = InvokeDelayedRepeatingScaled(this, 1, 1, PauseStack::GetSlowmoInverceScaler,
                                                      [this] { DestroyIfOutOfScreen(); });
}

// Pushed back out of the view, it could neither be hit nor let the level end.
void GroundWeaponGeneric::DestroyIfOutOfScreen() {
  // Nothing is removed in tank mode, nor before the first spawn.
  if (IsDestroyed() || !isSpawned || IsActiveScene(SceneIndex::TankMode)) return;
  if (!WeaponController()->partForCheckWeaponCanGetDamage) return;
  if (IsInView()) {
    wasSeenByCamera = true;
    // Coming back into view cancels the wait, so the next exit gets the full delay again.
    StopAndNullify(destroyOutOfCameraDelayer);
  } else if (wasSeenByCamera && !destroyOutOfCameraDelayer) {
    // A unit still on its way in has not been seen and gets no wait. With the default of 5, one
    // found outside is checked again five seconds later.
    destroyOutOfCameraDelayer = InvokeDelayedScaled(this, destroyOutOfCameraDelay, PauseStack::GetSlowmoInverceScaler,
                                                    [this] { RemoveStray(); });
  }
}

// Reads partForCheckWeaponCanGetDamage without a test, so callers check it first. Only one edge
// counts: for an unmirrored unit and an edge at 20, x = 25 is out, but x = -40 still counts as in
// view.
bool GroundWeaponGeneric::IsInView() const {
  float x = WeaponController()->partForCheckWeaponCanGetDamage->transform.Position().x;
  float edge = InfoGameplayController::instance->HorizontalExtendRight();
  return IsMirrored() ? x >= edge : x <= edge;
}

// It may have come back since the last look.
void GroundWeaponGeneric::RemoveStray() {
  // Cleared first, because DestroyIfOutOfScreen starts a new wait only when the handle is empty.
  destroyOutOfCameraDelayer = {};
  if (!IsInView()) BreakHeart();
}

}  // namespace Logic::Weapon
