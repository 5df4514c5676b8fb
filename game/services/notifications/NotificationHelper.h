#pragma once
#include "runtime/calendar/DateTime.h"
#include "runtime/object/Enum.h"

namespace Logic::Global::GameNotifications {
// The names of these values are what the device and the saved values get.
ENUM(NotificationType, COME_BACK, DAILY_REWARD, WHEEL_SPIN, ENERGY, EVENT_STARTED, COME_BACK_EVENT, APP_UPDATED,
     SHIPS_DAILY_REWARD)
ENUM(PPNames, ComebackId = 0, DailyRewardId = 1, FortuneWheelId = 2, EventStarted = 4, ShipsFreeDailyRewardId = 5)
ENUM(IconTypes, large_icon, small_icon)
ENUM(ChannelNames, Grindle)

struct DelayValues {
  int days = 0, hours = 0, minutes = 0, seconds = 0;
};

// Keeps notifications out of the night.
class NotificationHelper {
 public:
  static constexpr int minHours = 9, maxHours = 21;

  static DateTime GetTimeWithDelay(DelayValues delay);
  static DateTime ValidateTime(DateTime time);
};
}  // namespace Logic::Global::GameNotifications
