/*
 * Listens to both continue events while enabled, and after either has the subclass look up its
 * target again through Acquire. Each Add needs its matching Remove.
 */
#include "game/devtools/health/PlayerSideHandler.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"

namespace DebugMode {

void PlayerSideHandler::OnGameContinued() {
  constexpr float rebuilding = 1.1f;
  // What Acquire finds would be out of date if it ran before the player's things were rebuilt,
  // hence the delay.
  CallAfter(rebuilding, Clock::Real, Ref<Object>(this), [this] { Acquire(); });
}

void PlayerSideHandler::OnEnabled() {
  EventManager::continueLevel.Add(this, &Self::OnGameContinued);
  EventManager::continueSingle.Add(this, &Self::OnGameContinued);
}

void PlayerSideHandler::OnDisabled() {
  EventManager::continueLevel.Remove(this, &Self::OnGameContinued);
  EventManager::continueSingle.Remove(this, &Self::OnGameContinued);
}

// Null without a gameplay controller, so callers test the result.
Ref<PlayerWeaponController> PlayerSideHandler::Player() {
  return InfoGameplayController::instance ? InfoGameplayController::instance->playerWeaponController : nullptr;
}

}  // namespace DebugMode
