/*
 * Ties the reminders to the life of the game. A start or a return to the foreground first handles
 * the notification that opened the game and then cancels the reminders, and a pause schedules them
 * anew. Scheduling also needs GlobalNotificationAllowed, which StartNotification sets and
 * StopNotification clears, each according to the player's setting. Two wheel events are kept as
 * saved flags.
 */
#include "game/services/notifications/GameNotificationManager.h"

#include "game/data/progress/DataManager.h"
#include "game/services/notifications/AndroidNotificationCenterAdapter.h"
#include "game/services/notifications/NotificationsScheduler.h"
#include "runtime/platform/notifications/NotificationService.h"

namespace Logic::Global {
void GameNotificationManager::Initialize() {
  notificationCenter = std::make_shared<Notifications::AndroidNotificationCenterAdapter>();
  // The scheduler keeps a reference to the center, so the center has to be created first.
  scheduler = std::make_shared<Notifications::NotificationsScheduler>(*notificationCenter);
}

Notifications::AndroidNotificationCenterAdapter* GameNotificationManager::AndroidNotificationCenter() {
  return dynamic_cast<Notifications::AndroidNotificationCenterAdapter*>(&NotificationCenter());
}

void GameNotificationManager::OnStart() {
  // Stores 0 if the key was absent and 1 if it was present, so a first start leaves 0 and the next
  // one 1.
  Saved::SetInt(CanAssignPermission, Saved::Has(CanAssignPermission) ? 1 : 0);
  NotificationService::Current().RegisterChannel(
      {ToText(GameNotifications::ChannelNames::Grindle), "Grindle", "Grindle channel"});
  Scheduler().TryApplyLastNotificationIntentDataAction();
  Scheduler().CancelNotifications();
}

void GameNotificationManager::OnPause(bool paused) {
  if (!paused) {
    Scheduler().TryApplyLastNotificationIntentDataActionOnUnpause();
    Scheduler().CancelNotifications();
  } else if (GlobalNotificationAllowed) {
    Scheduler().ScheduleNotifications();
  }
}

void GameNotificationManager::StartNotification() {
  if (DataManager::instance->GetPlayerNotifications() == 1) GlobalNotificationAllowed = true;
}

void GameNotificationManager::StopNotification() {
  if (DataManager::instance->GetPlayerNotifications() != 0) return;
  GlobalNotificationAllowed = false;
  Scheduler().CancelNotifications();
}

void GameNotificationManager::OnPreSpinNotificationReceived() { Saved::SetInt(PreSpinReceived, 1); }
// Only the presence of the key counts, not its value.
bool GameNotificationManager::IsPreSpinNotificationReceived() const { return Saved::Has(PreSpinReceived); }
void GameNotificationManager::OnSpinTwistReceived() { Saved::SetInt(SpinTwistReceived, 1); }
bool GameNotificationManager::IsSpinTwistReceived() const { return Saved::Has(SpinTwistReceived); }
}  // namespace Logic::Global
