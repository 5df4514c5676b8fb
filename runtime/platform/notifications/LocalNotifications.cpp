/*
 * Notes what would be sent or cancelled, and keeps no list of it. One counter numbers both the
 * sent notifications and the openings made by the setting, so their ids don't collide.
 */
#include "runtime/platform/StandIn.h"
#include "runtime/platform/notifications/NotificationService.h"

namespace {
// The stand-in "notifications". It shows none; the setting "opened" gives the intent data of one that was tapped.
class LocalNotifications final : public NotificationService, public StandIn {
 public:
  LocalNotifications() : StandIn("notifications") {}

  void RegisterChannel(const Channel& channel) override { Note("channel " + channel.id); }
  int Send(const Notification& notification, const std::string&) override {
    Note(notification.intentData + " " + notification.fireTime.ToText("yyyy-MM-dd HH:mm:ss") + " " + notification.text);
    return ++lastId;
  }
  void Cancel(int id) override { Note("cancel " + std::to_string(id)); }
  // Reading doesn't clear the opening: it stays until the setting replaces it.
  std::optional<Opening> LastOpening() override { return opening; }
  bool Set(const std::string& setting, const std::string& value) override {
    // After two sent notifications the opening gets id 3, and the next one sent gets 4.
    if (setting == "opened") opening = Opening{++lastId, value};
    return setting == "opened";
  }

 private:
  int lastId = 0;
  std::optional<Opening> opening;
} localNotifications;
}  // namespace

NotificationService& NotificationService::Current() { return localNotifications; }
