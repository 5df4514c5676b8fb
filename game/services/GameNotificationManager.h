/*
 * Mirrors the player's stored notification setting in one flag.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/progress/DataManager.h"

namespace Logic::Global {

// Least form: knows whether notifications are allowed, and schedules none.
class GameNotificationManager : public Singleton<GameNotificationManager> {
  FIELDS(GameNotificationManager, Singleton)

 public:
  bool GlobalNotificationAllowed = false;

  // Only a stored 1 raises the flag and only a stored 0 lowers it below; otherwise it keeps its
  // value. DataManager must exist by then.
  void StartNotification() {
    if (DataManager::instance->GetPlayerNotifications() == 1) GlobalNotificationAllowed = true;
  }
  void StopNotification() {
    if (DataManager::instance->GetPlayerNotifications() == 0) GlobalNotificationAllowed = false;
  }
  void OnGameExit() {}
};

}  // namespace Logic::Global
