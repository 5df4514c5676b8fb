/*
 * Follows level events to tell whether the current level is a restart after a death by its boss.
 * The kill and the restart each set a flag, and the next level start reads both, stores the
 * verdict in canPropose and clears them. AvailableToPropose then filters packs by that verdict and
 * the level.
 */
#include "game/monetisation/tankpacks/TankPacksOnPlayerLostRestartObserver.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/monetisation/tankpacks/TankPackData.h"

namespace Logic::IAP::TankPacks {

void TankPacksOnPlayerLostRestartObserver::Initialize() {
  using Self = TankPacksOnPlayerLostRestartObserver;
  ResetFlags();
  EventManager::AddListener(GameEventType::ON_LEVEL_INITIALIZATION_STARTED, this, &Self::LevelInitialization);
  EventManager::AddListener(GameEventType::ON_PLAYER_KILLED_BY_BOSS, this, &Self::KilledByBoss);
  EventManager::AddListener(GameEventType::ON_PLAYER_RESTART_LEVEL, this, &Self::RestartLevel);
  LoadingScreen::SceneLoadingRequested.Add(this, &Self::SceneLoadingRequested);
}

void TankPacksOnPlayerLostRestartObserver::Dispose() {
  using Self = TankPacksOnPlayerLostRestartObserver;
  EventManager::RemoveListener(GameEventType::ON_LEVEL_INITIALIZATION_STARTED, this, &Self::LevelInitialization);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_KILLED_BY_BOSS, this, &Self::KilledByBoss);
  EventManager::RemoveListener(GameEventType::ON_PLAYER_RESTART_LEVEL, this, &Self::RestartLevel);
  LoadingScreen::SceneLoadingRequested.Remove(this, &Self::SceneLoadingRequested);
}

auto TankPacksOnPlayerLostRestartObserver::AvailableToPropose(Packs packs) const -> Packs {
  std::erase_if(packs, [this](Ref<TankPackData> pack) {
    return !canPropose || !std::ranges::count(pack->ProposeOnRestartKilledByBoss, currentLevel);
  });
  return packs;
}

void TankPacksOnPlayerLostRestartObserver::LevelInitialization(const Hashtable&) {
  int level = InitController::instance->currentMapLevel + 1;
  // Compared before currentLevel is overwritten. With currentMapLevel 4 the level is 5: the first
  // start finds another level stored and gives false. After a boss kill and a restart, the next
  // start finds 5 and both flags set and gives true. A third start without a new kill gives false
  // again.
  canPropose = level == currentLevel && std::ranges::all_of(flags, std::identity());
  currentLevel = level;
  ResetFlags();
}

void TankPacksOnPlayerLostRestartObserver::SceneLoadingRequested(const std::string& scene) {
  // The verdict ends with any scene load, but a load of the TankMode scene keeps the flags, since
  // the restart itself may pass through it.
  canPropose = false;
  if (scene != ToText(SceneIndex::TankMode)) ResetFlags();
}

}  // namespace Logic::IAP::TankPacks
