/*
 * Fetches a time stamp once at the start, or takes the device's UTC clock if no address is set,
 * and counts it on in steps of real seconds. The outcome is announced by an event, and a
 * startingPointTime above 0 marks success. Going to the background stops the count; on return a
 * short absence is added from the device's clock.
 */
#include "game/services/timers/ServerTimeManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/network/Download.h"
#include "runtime/text/Format.h"

namespace Logic::Global {
namespace {
constexpr size_t longestStamp = 1024;

// Takes digits and dots only, so a sign, an exponent or even a line break at the end makes the
// answer unusable.
std::optional<double> ParseStamp(const std::string& body) {
  return body.find_first_not_of("0123456789.") == std::string::npos ? ParseDecimal(body) : std::nullopt;
}
}  // namespace

DateTime ServerTimeManager::GetDateTime() { return Calendar::Now(); }

DateTime ServerTimeManager::GetDateTimeWithTimezoneOffset() {
  // The offset is held within 12 hours either way, so one of 14 hours counts as 12.
  TimeSpan most = TimeSpan::FromHours(12);
  return GetDateTime() + std::clamp(Calendar::BaseOffset(), -most, most);
}

void ServerTimeManager::OnCreated() {
  if (instance && instance.Get() != this) return Destroy(Ref<SceneObject>(object));
  Singleton::OnCreated();
}

Routine ServerTimeManager::Synchronise() {
  if (serverTimeUrl.empty()) co_return Succeed(Calendar::UtcNow().UnixSeconds());
  Download request(serverTimeUrl, longestStamp);
  co_await request;
  if (!request.Succeeded()) co_return Fail(request.Error());
  if (request.Status() != 200) co_return Fail("HTTP error: " + std::to_string(request.Status()));
  std::optional<double> stamp = ParseStamp(request.Bytes());
  if (!stamp || *stamp <= 0) co_return Fail("Can't parse server response: " + request.Bytes());
  Succeed(*stamp);
}

void ServerTimeManager::Succeed(double stamp) {
  // The stamp is set before the event, so that listeners already find IsTimeSynced true.
  startingPointTime = stamp;
  passedSecondsAfterSync = 0;
  StartCounting(stamp);
  EventManager::TriggerEvent(GameEventType::ON_SERVER_TIME_SYNCED);
}

void ServerTimeManager::Fail(const std::string& error) {
  startingPointTime = -1;
  EventManager::TriggerEvent(GameEventType::ON_SERVER_TIME_FAIL_SYNC, {{"error", error}});
}

void ServerTimeManager::StartCounting(double seconds) {
  counting.Stop();
  // The first wait fills up the broken second: a stamp ending in .25 waits 0.75, and from then on
  // the count steps on whole seconds.
  counting = StartRoutine(Count(1 - (seconds - std::floor(seconds))));
}

Routine ServerTimeManager::Count(double firstWait) {
  for (double wait = firstWait;; wait = 1) {
    co_await RealSeconds(static_cast<float>(wait));
    passedSecondsAfterSync += wait;
  }
}

void ServerTimeManager::OnApplicationChangedState(bool paused) {
  if (!IsTimeSynced()) return;
  if (paused) {
    hideApplicationLocalTime = Calendar::Now();
    return counting.Stop();
  }
  int returns = ++amountMinimizeAndOpenApplication;
  if (returns == 30 || returns == 100) GameMessages::OnMinimizeAndShowApplicationManyTimes(returns);
  double away = (Calendar::Now() - hideApplicationLocalTime).TotalSeconds();
  // A negative absence means that the device's clock was set back meanwhile, so it is not added,
  // nor is one longer than confidenceInterval.
  if (away < 0 || away > confidenceInterval) return;
  passedSecondsAfterSync += away;
  StartCounting(away);
}

}  // namespace Logic::Global
