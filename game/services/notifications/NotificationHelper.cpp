/*
 * Works out when a notification may fire, moving times outside 9:00 to 21:00 to a morning.
 */
#include "game/services/notifications/NotificationHelper.h"

#include "runtime/calendar/Calendar.h"

namespace Logic::Global::GameNotifications {
DateTime NotificationHelper::GetTimeWithDelay(DelayValues delay) {
  return ValidateTime(
      Calendar::Now().AddSeconds(delay.seconds).AddMinutes(delay.minutes).AddHours(delay.hours).AddDays(delay.days));
}

// 03:20 becomes 09:20 on the same day, 21:00 stays, and 21:30 becomes 09:30 on the next day.
DateTime NotificationHelper::ValidateTime(DateTime time) {
  DateTime morning = time.Date().AddHours(minHours).AddMinutes(time.Minute());
  if (time.Hour() < minHours) return morning;
  if (time.Hour() < maxHours || (time.Hour() == maxHours && time.Minute() == 0)) return time;
  return morning.AddDays(1);
}
}  // namespace Logic::Global::GameNotifications
