/*
 * Decides when each reminder fires and what it says, and keeps its saved id in step with the
 * device. Two reminders aim at a configured time tomorrow, the wheel's at the end of its timer.
 * All of them end in Schedule, which replaces the earlier notification, sends the new one and
 * saves its id under the reminder's key.
 */
#include "game/services/notifications/Reminders.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/config/RemoteConfig.h"
#include "game/services/timers/FortuneWheelTimer.h"
#include "game/services/timers/TimerManager.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/math/Random.h"

namespace Logic::Global::Notifications {
namespace {
constexpr int firstSdkWithSymbols = 24;

// At the time that the operators have set, unless that is out of bounds.
DateTime Tomorrow(const std::string& setting, int usualHour, int earliestHour, int latestHour) {
  // A setting outside its bounds gives way to the usual value. With a usual hour of 19 and bounds
  // of 8 and 21, an hour of 23 gives 19, and minutes of 75 give 15.
  auto read = [&](const char* part, int usual, int least, int most) {
    int value = RemoteConfig::GetInt(setting + part, usual);
    return value >= least && value <= most ? value : usual;
  };
  return Calendar::Today()
      .AddDays(1)
      .AddHours(read("_Hour", usualHour, earliestHour, latestHour))
      .AddMinutes(read("_Minutes", 15, 0, 59));
}

bool EventLastsUntil(DateTime time) {
  auto event = GameEvents::GameEventsManager::MainModel();
  // An event that ends exactly at the given time counts as over.
  return event && event->GetEventState() == GameEvents::EventState::Active && time < event->GetExpirationDate();
}
}  // namespace

void Reminder::CancelNotification() {
  auto id = center.CreateIdHandler(key);
  // The center needs the saved id to cancel, so the key may be deleted only afterwards.
  center.CancelNotification(*id);
  id->DeleteKey();
}

void Reminder::Schedule(NotificationType type, DateTime fireTime, const std::string& textKey,
                        const std::string& symbol) {
  CancelNotification();  // or a second pause would lose the id of the first
  std::string text = LocalizationManager::GetTextByKey(textKey);
  int sdk = Helper::GetSDKVersion();
  GameMessages::SendMessage("SDK int recieved ->" + std::to_string(sdk), false, false);
  if (sdk >= firstSdkWithSymbols) text = symbol + " " + text + " " + symbol;
  auto id = center.CreateIdHandler(key);
  center.ScheduleNotification(*id, "Grindle", text, fireTime, type, ChannelNames::Grindle);
  // The center has put the new id into the handler, and without this no later cancel could find
  // it.
  id->SaveKey();
}

void ComeBackNotificationScheduler::TryScheduleNotification() {
  static constexpr const char* symbols[] = {"💣", "💪", "💣", "🏹", "🗡", "💥", "🏰"};
  DateTime time = Tomorrow("Notification_Time", 19, 8, 21);
  if (EventLastsUntil(time))
    return Schedule(NotificationType::COME_BACK_EVENT, time,
                    "EventNontification_Message_" + std::to_string(Random::Shared().Range(1, 7)), "🎄");
  // One number picks both the text and its symbol, and it must stay within 1 to 7 to match the
  // seven symbols.
  int number = Random::Shared().Range(1, 8);
  Schedule(NotificationType::COME_BACK, time, "NotificationMessage_" + std::to_string(number), symbols[number - 1]);
}

void ShopsFreeDailyRewardNotificationScheduler::TryScheduleNotification() {
  Schedule(NotificationType::SHIPS_DAILY_REWARD, Tomorrow("DailyNotification_Time", 13, 9, 20), "NotificationMessage_9",
           "🎁");
}

void WheelRewardNotificationScheduler::TryScheduleNotification() {
  constexpr const char* isDoneKey = "WheelFortuneTimeIsDone";
  constexpr int soonMinutes = 6, graceSeconds = 300;
  // A missing key counts as done, so no reminder is sent until something saves another value.
  if (Saved::GetInt(isDoneKey, 1) == 1 || !Timers::TimerManager::IsTimersLoaded) return;
  auto timer = Timers::TimerManager::Instance().GetTimer<Timers::FortuneWheelTimer>();
  std::optional<TimeSpan> left = timer && timer->Model() ? timer->Model()->TimeSpan() : std::nullopt;
  if (!left) return;
  if (left->TotalSeconds() <= 0) return Saved::SetInt(isDoneKey, 1);
  if (IsScheduled()) return;

  int seconds = static_cast<int>(left->TotalSeconds());
  // With 4 minutes left, 240 seconds become 540; with 6 minutes left, 360 stay 360.
  // GetTimeWithDelay may still move the result out of the night.
  if (left->Hours() == 0 && left->Minutes() < soonMinutes) seconds += graceSeconds;
  Schedule(NotificationType::WHEEL_SPIN, GameNotifications::NotificationHelper::GetTimeWithDelay({.seconds = seconds}),
           "NotificationMessage_8", "💰");
}
}  // namespace Logic::Global::Notifications
