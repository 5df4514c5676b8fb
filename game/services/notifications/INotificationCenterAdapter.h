/*
 * Sets the contract between the reminders and a platform's notification service. A caller gets a
 * handler from CreateIdHandler, passes it to ScheduleNotification to be filled, and saves it, so
 * that a later handler for the same name can cancel.
 */
#pragma once
#include <optional>

#include "game/services/notifications/NotificationIdHandler.h"
#include "game/services/notifications/NotificationIntendData.h"

namespace Logic::Global::Notifications {
using GameNotifications::ChannelNames;
using GameNotifications::NotificationType;
using GameNotifications::PPNames;

// One platform's way to schedule and cancel notifications.
class INotificationCenterAdapter {
 public:
  virtual ~INotificationCenterAdapter() = default;
  virtual void ScheduleNotification(NotificationIdHandler& idHandler, const std::string& title, const std::string& text,
                                    DateTime fireTime, NotificationType type, ChannelNames channel) = 0;
  virtual void CancelNotification(NotificationIdHandler& idHandler) = 0;
  virtual void ClearBadges() = 0;
  virtual std::unique_ptr<NotificationIdHandler> CreateIdHandler(PPNames name) = 0;
  // Empty when no notification of a known type opened the game.
  virtual std::optional<NotificationIntendData> GetLastNotificationIntentData() = 0;
};
}  // namespace Logic::Global::Notifications
