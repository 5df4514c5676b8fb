/*
 * Runs the three reminders as a group and reacts to the notification that opened the game. The
 * start path and the unpause path both draw on TakeNewOpening, which remembers the last id, so an
 * opening handled by one is not handled again by the other. Only the start path calls the wheel
 * and the daily reward manager.
 */
#include "game/services/notifications/NotificationsScheduler.h"

#include "game/economy/daily/DailyRewardManager.h"
#include "game/economy/wheel/FortuneWheel.h"
#include "game/monetisation/GameMessages.h"

namespace Logic::Global::Notifications {
NotificationsScheduler::NotificationsScheduler(INotificationCenterAdapter& center) : notificationsCenter(center) {
  schedulers.push_back(std::make_unique<ComeBackNotificationScheduler>(center));
  schedulers.push_back(std::make_unique<ShopsFreeDailyRewardNotificationScheduler>(center));
  schedulers.push_back(std::make_unique<WheelRewardNotificationScheduler>(center));
}

void NotificationsScheduler::ScheduleNotifications() {
  for (const auto& scheduler : schedulers) scheduler->TryScheduleNotification();
}

void NotificationsScheduler::CancelNotifications() {
  for (const auto& scheduler : schedulers) scheduler->CancelNotification();
  // Badges are cleared once for the whole group, whether or not a reminder was pending.
  notificationsCenter.ClearBadges();
}

// The device goes on reporting the same one.
std::optional<NotificationType> NotificationsScheduler::TakeNewOpening() {
  auto opening = notificationsCenter.GetLastNotificationIntentData();
  // Before the first opening lastReceivedId is null, and the comparison with null is false, so
  // that opening passes.
  if (!opening || opening->IdHandler->ValueEquals(lastReceivedId.get())) return std::nullopt;
  lastReceivedId = opening->IdHandler;
  return opening->IntentData;
}

void NotificationsScheduler::TryApplyLastNotificationIntentDataAction() {
  using enum GameNotifications::NotificationType;
  auto type = TakeNewOpening();
  if (!type) return;
  if (type == EVENT_STARTED || type == COME_BACK_EVENT)
    GameMessages::SendAnalyticsEvent("Notification_EnterInGame", {{"Type", ToText(*type)}});
  if (type == WHEEL_SPIN) FortuneWheel::OnNotificationClicked();
  if (type == DAILY_REWARD) DailyRewardManager::Instance().TryScheduleWindow();
  GameMessages::OnEnterThroughNotification(ToText(*type));
}

void NotificationsScheduler::TryApplyLastNotificationIntentDataActionOnUnpause() {
  auto type = TakeNewOpening();
  if (!type) return;
  GameMessages::SendMessage("Data recieved " + ToText(*type), false, false);
  if (type == NotificationType::WHEEL_SPIN) GameMessages::SendMessage("Set twisted spin", false, false);
  GameMessages::OnEnterThroughNotification(ToText(*type));
}
}  // namespace Logic::Global::Notifications
