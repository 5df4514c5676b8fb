/*
 * Sends, cancels and reads back notifications through NotificationService. Sending puts the
 * service's id into the handler, but only the caller's SaveKey stores it, and cancelling works
 * from the stored id. The type goes out as text, and the text that comes with an opening is parsed
 * back into a type.
 */
#include "game/services/notifications/AndroidNotificationCenterAdapter.h"

#include "runtime/platform/notifications/NotificationService.h"

namespace Logic::Global::Notifications {
void AndroidNotificationCenterAdapter::ScheduleNotification(NotificationIdHandler& idHandler, const std::string& title,
                                                            const std::string& text, DateTime fireTime,
                                                            NotificationType type, ChannelNames channel) {
  using enum GameNotifications::IconTypes;
  int id = NotificationService::Current().Send(
      {title, text, fireTime, ToText(small_icon), ToText(large_icon), ToText(type)}, ToText(channel));
  // Any other handler, such as the dummy, is passed over and the id is not kept.
  if (auto* handler = dynamic_cast<AndroidNotificationIdHandler*>(&idHandler)) handler->SetValue(id);
}

void AndroidNotificationCenterAdapter::CancelNotification(NotificationIdHandler& idHandler) {
  auto* handler = dynamic_cast<AndroidNotificationIdHandler*>(&idHandler);
  // Without a saved key there is no id to cancel by.
  if (handler && handler->HasKey()) NotificationService::Current().Cancel(handler->Value());
}

std::unique_ptr<NotificationIdHandler> AndroidNotificationCenterAdapter::CreateIdHandler(PPNames name) {
  return std::make_unique<AndroidNotificationIdHandler>(ToText(name));
}

std::optional<NotificationIntendData> AndroidNotificationCenterAdapter::GetLastNotificationIntentData() {
  auto opening = NotificationService::Current().LastOpening();
  // An opening whose text names no NotificationType is treated like no opening at all.
  auto type = opening ? FromText<NotificationType>(opening->intentData) : std::nullopt;
  if (!type) return std::nullopt;
  return NotificationIntendData(std::make_shared<AndroidReceivedNotificationIdHandler>(opening->id), *type);
}
}  // namespace Logic::Global::Notifications
