#pragma once
#include <vector>

#include "game/services/notifications/Reminders.h"

namespace Logic::Global::Notifications {
// Schedules and cancels all reminders together, and answers the one that opened the game.
class NotificationsScheduler {
 public:
  explicit NotificationsScheduler(INotificationCenterAdapter& center);

  void ScheduleNotifications();
  void CancelNotifications();
  void TryApplyLastNotificationIntentDataAction();
  void TryApplyLastNotificationIntentDataActionOnUnpause();  // opens no window

 private:
  std::optional<NotificationType> TakeNewOpening();

  std::vector<std::unique_ptr<INotificationScheduler>> schedulers;
  INotificationCenterAdapter& notificationsCenter;
  std::shared_ptr<ReceivedNotificationIdHandler> lastReceivedId;
};
}  // namespace Logic::Global::Notifications
