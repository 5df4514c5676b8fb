/*
 * Carries the type and the id of the notification that opened the game. Ids are compared through a
 * common base class, so the scheduler can tell a new opening from one it has handled without
 * knowing the platform's id type.
 */
#pragma once
#include <memory>
#include <stdexcept>
#include <typeinfo>

#include "game/services/notifications/NotificationHelper.h"

namespace Logic::Global::Notifications {
// Tells one notification that opened the game from another.
class ReceivedNotificationIdHandler {
 public:
  virtual ~ReceivedNotificationIdHandler() = default;
  virtual bool ValueEquals(const ReceivedNotificationIdHandler* other) const = 0;
  virtual size_t GetValueHashCode() const = 0;
  bool operator==(const ReceivedNotificationIdHandler& other) const { return ValueEquals(&other); }
};

template <class TValue>
class GenericReceivedNotificationIdHandler : public ReceivedNotificationIdHandler {
 public:
  bool ValueEquals(const ReceivedNotificationIdHandler* other) const override {
    // A null other is unequal, which lets the very first opening count as new. The exact types
    // must match before the cast, or the value would be read from an unrelated object.
    return other && typeid(*other) == typeid(*this) &&
           static_cast<const GenericReceivedNotificationIdHandler*>(other)->value == value;
  }
  size_t GetValueHashCode() const override { return std::hash<TValue>()(value); }

 protected:
  explicit GenericReceivedNotificationIdHandler(TValue value) : value(value) {}

 private:
  TValue value;
};

// The notification that opened the game.
struct NotificationIntendData {
  NotificationIntendData(std::shared_ptr<ReceivedNotificationIdHandler> idHandler,
                         GameNotifications::NotificationType intentData)
      : IdHandler(std::move(idHandler)), IntentData(intentData) {
    // Tests the member, since the parameter has been moved from.
    if (!IdHandler) throw std::invalid_argument("idHandler");
  }

  std::shared_ptr<ReceivedNotificationIdHandler> IdHandler;
  GameNotifications::NotificationType IntentData;
};
}  // namespace Logic::Global::Notifications
