#pragma once
#include "game/services/notifications/INotificationCenterAdapter.h"

namespace Logic::Global::Notifications {
class INotificationScheduler {
 public:
  virtual ~INotificationScheduler() = default;
  virtual void TryScheduleNotification() = 0;
  virtual void CancelNotification() = 0;
};

// One kind of notification, whose id is saved for as long as it is scheduled.
class Reminder : public INotificationScheduler {
 public:
  void CancelNotification() override;

 protected:
  Reminder(INotificationCenterAdapter& center, PPNames key) : center(center), key(key) {}
  bool IsScheduled() const { return center.CreateIdHandler(key)->HasKey(); }
  void Schedule(NotificationType type, DateTime fireTime, const std::string& textKey, const std::string& symbol);

 private:
  INotificationCenterAdapter& center;
  PPNames key;
};

// Tomorrow evening: come back.
class ComeBackNotificationScheduler : public Reminder {
 public:
  explicit ComeBackNotificationScheduler(INotificationCenterAdapter& center) : Reminder(center, PPNames::ComebackId) {}
  void TryScheduleNotification() override;
};

// Tomorrow at noon: the ships have brought their gift.
class ShopsFreeDailyRewardNotificationScheduler : public Reminder {
 public:
  explicit ShopsFreeDailyRewardNotificationScheduler(INotificationCenterAdapter& center)
      : Reminder(center, PPNames::ShipsFreeDailyRewardId) {}
  void TryScheduleNotification() override;
};

// When the wheel's free spin is ready.
class WheelRewardNotificationScheduler : public Reminder {
 public:
  explicit WheelRewardNotificationScheduler(INotificationCenterAdapter& center)
      : Reminder(center, PPNames::FortuneWheelId) {}
  void TryScheduleNotification() override;
};
}  // namespace Logic::Global::Notifications
