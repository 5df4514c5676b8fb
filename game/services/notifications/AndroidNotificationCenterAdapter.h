/*
 * Declares the notification center for Android with its two kinds of id handler. One kind
 * remembers the id of a notification that was sent, so that it can be cancelled later. The other
 * wraps the id of one that opened the game, so that two openings can be compared.
 */
#pragma once
#include "game/services/notifications/INotificationCenterAdapter.h"

namespace Logic::Global::Notifications {
// Notifications that are sent on a channel, and known by whole numbers.
class AndroidNotificationCenterAdapter : public INotificationCenterAdapter {
 public:
  class AndroidNotificationIdHandler : public BaseNotificationIdHandler<int> {
   public:
    using BaseNotificationIdHandler::BaseNotificationIdHandler;
    // Reads the saved id, not the member, so an id given to SetValue shows up here only after
    // SaveKey.
    int Value() const override { return Saved::GetInt(Key()); }
    void SetValue(int id) override { value = id; }
    void SaveKey() override { Saved::SetInt(Key(), value); }

   private:
    int value = 0;
  };
  class AndroidReceivedNotificationIdHandler : public GenericReceivedNotificationIdHandler<int> {
   public:
    explicit AndroidReceivedNotificationIdHandler(int id) : GenericReceivedNotificationIdHandler(id) {}
  };

  void ScheduleNotification(NotificationIdHandler& idHandler, const std::string& title, const std::string& text,
                            DateTime fireTime, NotificationType type, ChannelNames channel) override;
  void CancelNotification(NotificationIdHandler& idHandler) override;
  void ClearBadges() override {}
  std::unique_ptr<NotificationIdHandler> CreateIdHandler(PPNames name) override;
  std::optional<NotificationIntendData> GetLastNotificationIntentData() override;
};
}  // namespace Logic::Global::Notifications
