#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/calendar/DateTime.h"

namespace Logic::Global {
// Asks a server for the time at each start, and raises ON_SERVER_TIME_SYNCED or ON_SERVER_TIME_FAIL_SYNC. Without an
// address the device's clock answers. The dates that it gives are the device's either way.
class ServerTimeManager : public Singleton<ServerTimeManager> {
 public:
  std::string serverTimeUrl;    // answers with seconds, as "1924991999.25"
  int confidenceInterval = 60;  // for so many seconds in the background the device's clock is trusted
  FIELDS(ServerTimeManager, Singleton, serverTimeUrl, confidenceInterval)

  static bool IsTimeSynced() { return instance && instance->startingPointTime > 0; }
  static DateTime GetDateTime();
  static DateTime GetDateTimeWithTimezoneOffset();
  static void ForceSyncStartingPoint() {}
  // The server's stamp, counted on.
  double CurrentTime() const { return startingPointTime + passedSecondsAfterSync; }

  void OnCreated() override;
  void OnStart() override { StartRoutine(Synchronise()); }
  void OnPause(bool paused) override { OnApplicationChangedState(paused); }

 private:
  Routine Synchronise();
  void Succeed(double stamp);
  void Fail(const std::string& error);
  void StartCounting(double seconds);
  Routine Count(double firstWait);
  void OnApplicationChangedState(bool paused);

  double startingPointTime = -1;
  double passedSecondsAfterSync = 0;
  RoutineHandle counting;
  DateTime hideApplicationLocalTime;
  int amountMinimizeAndOpenApplication = 0;
};
}  // namespace Logic::Global
