/*
 * Holds the window manager's raycast blocker while a boss makes its entrance, from bossShowEffect
 * until bossHideffect, the end of the game, a loaded scene or its own disabling. isArriving
 * outlasts a pause, so the block can come back on resuming. isFightOver keeps later bosses from
 * blocking until the player continues. The static comingBoss lets EndEntrance work without an
 * instance.
 */
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/ui/framework/windows/WindowManager.h"

void BlockInputWhenBossArrived::OnEnabled() {
  EventManager::bossShowEffect.Add(this, &Self::OnBossArriving);
  EventManager::bossHideffect.Add(this, &Self::OnBossArrived);
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  EventManager::continueLevel.Add(this, &Self::OnContinued);
  EventManager::continueSingle.Add(this, &Self::OnContinued);
  PauseStack::PauseChanged.Add(this, &Self::OnPauseChanged);
  LoadingScreen::SceneLoadedAndActivated.Add(this, &Self::OnSceneLoaded);
}

void BlockInputWhenBossArrived::OnDisabled() {
  EventManager::bossShowEffect.Remove(this, &Self::OnBossArriving);
  EventManager::bossHideffect.Remove(this, &Self::OnBossArrived);
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  EventManager::continueLevel.Remove(this, &Self::OnContinued);
  EventManager::continueSingle.Remove(this, &Self::OnContinued);
  PauseStack::PauseChanged.Remove(this, &Self::OnPauseChanged);
  LoadingScreen::SceneLoadedAndActivated.Remove(this, &Self::OnSceneLoaded);
  // It goes with its scene, before the next one is told of; nobody else could lift its block.
  if (isArriving) EndArrival();
  comingBoss.reset();
}

void BlockInputWhenBossArrived::EndEntrance() {
  // Goes through the event, so that its other listeners hear of the end as well. With no boss on
  // its way, nothing is raised.
  if (comingBoss) EventManager::bossHideffect(*comingBoss);
}

void BlockInputWhenBossArrived::OnGameEnded(bool) {
  // A win counts as well as a loss. comingBoss stays set, so EndEntrance can still announce the
  // end.
  isFightOver = true;
  EndArrival();
}

// One that comes upon a wreck must not cover the window of the loss.
void BlockInputWhenBossArrived::OnBossArriving(int bossType) {
  comingBoss = bossType;
  if (isFightOver) return;
  isArriving = true;
  // A boss that comes during a pause raises no block yet; isArriving is already set, and
  // OnPauseChanged(false) raises it.
  if (!PauseStack::IsGamePaused())
    WindowManager::RaycastBlocker().Activate(Id(), "BlockInputWhenBossArrived from OnBossArriving");
}

void BlockInputWhenBossArrived::OnBossArrived(int) {
  comingBoss.reset();
  EndArrival();
}

void BlockInputWhenBossArrived::OnPauseChanged(bool paused) {
  if (!isArriving) return;
  if (paused)
    WindowManager::RaycastBlocker().TryDeactivate(Id());
  else
    WindowManager::RaycastBlocker().Activate(Id(), "BlockInputWhenBossArrived.OnPause");
}

void BlockInputWhenBossArrived::EndArrival() {
  isArriving = false;
  WindowManager::RaycastBlocker().TryDeactivate(Id());
}
