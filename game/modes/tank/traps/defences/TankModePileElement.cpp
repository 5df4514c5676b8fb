/*
 * Makes a log rumble while it rolls. Activate arms it; from then on OnFrame compares the body's
 * speed with rollingSpeed, starting the loop and holding off the clearing above it, and allowing
 * the clearing and ending the loop below it. Destroying the trap or disabling the log ends the
 * sound too.
 */
#include "game/modes/tank/traps/defences/TankModePileElement.h"

#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"

void TankModePileElement::OnCreated() {
  rigidbody = GetBelow<Body>(Inactive::Include);
  trap = GetBelow<TankModeTrapBase>(Inactive::Include);
  disabler = View::ObjectDisabler::Of(object);
}

void TankModePileElement::OnEnabled() { trap->OnDestroyedAction.Add(this, &Self::OnTrapDestroyed); }

void TankModePileElement::OnDisabled() {
  if (trap) trap->OnDestroyedAction.Remove(this, &Self::OnTrapDestroyed);
  StopMoving();
}

void TankModePileElement::OnFrame() {
  if (!isActivated) return;
  float speed = rigidbody->Velocity().Length();
  // At a speed of exactly 2 neither branch runs, and the log keeps its present state.
  if (!isMoving && speed > rollingSpeed) {
    isMoving = true;
    SoundsManager::PlayLoop(sfx, Id());
    disabler->DisableClearing();
  } else if (isMoving && speed < rollingSpeed && !disabler->ClearStarted()) {
    disabler->EnableClearing(-1);
    StopMoving();
  }
}

void TankModePileElement::OnTrapDestroyed() {
  isActivated = false;
  StopMoving();
}

void TankModePileElement::StopMoving() {
  // The exchange makes a repeated call do nothing. The sound and Id must match those given to
  // PlayLoop.
  if (std::exchange(isMoving, false)) SoundsManager::StopSound(sfx, Id());
}
