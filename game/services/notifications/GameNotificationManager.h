/*
 * Declares the singleton that owns the notification center and the scheduler working on it. Both
 * are reached through static accessors, which depend on Initialize having run. The notification
 * types are only named here, so that including this header does not pull in theirs.
 */
#pragma once
#include <memory>

#include "game/core/util/Singleton.h"

namespace Logic::Global {
namespace Notifications {
class AndroidNotificationCenterAdapter;
class INotificationCenterAdapter;
class NotificationsScheduler;
}  // namespace Notifications

// Schedules the reminders when the game goes to the background, and cancels them when it is back.
class GameNotificationManager : public Singleton<GameNotificationManager> {
  FIELDS(GameNotificationManager, Singleton)

 public:
  static constexpr const char* CanAssignPermission = "CanAssignNotificatiobPermission";
  static constexpr const char* PreSpinReceived = "WheelPreSpinReceived";
  static constexpr const char* SpinTwistReceived = "WheelSpinTwistReceived";

  // Off until StartNotification finds the player's setting at 1. While it is false, a pause
  // schedules nothing.
  bool GlobalNotificationAllowed = false;

  static Notifications::NotificationsScheduler& Scheduler() { return *Instance().scheduler; }
  static Notifications::INotificationCenterAdapter& NotificationCenter() { return *Instance().notificationCenter; }
  // Null if the center in use is not the Android one.
  static Notifications::AndroidNotificationCenterAdapter* AndroidNotificationCenter();

  // Each does nothing unless the player's setting agrees.
  void StartNotification();
  void StopNotification();

  void OnPreSpinNotificationReceived();
  bool IsPreSpinNotificationReceived() const;
  void OnSpinTwistReceived();
  bool IsSpinTwistReceived() const;
  void OnDailyRewardRecieved() {}
  void OnGameExit() {}

  void OnStart() override;
  void OnPause(bool paused) override;

 private:
  void Initialize() override;

  // Declared before the scheduler, so it is released after the scheduler that refers to it.
  std::shared_ptr<Notifications::INotificationCenterAdapter> notificationCenter;
  std::shared_ptr<Notifications::NotificationsScheduler> scheduler;
};
}  // namespace Logic::Global
