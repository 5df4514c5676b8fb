/*
 * Checks the named timers, the clock they go by and the count of days, across restarts, pauses and
 * changes of the clock. The fixture launches the real timer manager from its template, and a new
 * launch can pretend that the game was closed for a while. Listeners write what they hear into the
 * variables below, which the tests compare. Server time comes from a local HTTP server whose
 * answer each step chooses.
 */
#include "game/core/events/GameEventType.h"
#include "game/services/timers/DailyRewardTimer.h"
#include "game/services/timers/GlobalDailyTimerControl.h"
#include "game/services/timers/ServerTimeManager.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/timers/WheelFortuneTimer.h"
#include "tests/services/LocalServer.h"
#include "tests/services/ServicesTest.h"

namespace TimerTests {
using namespace Logic::Global::Timers;
using Controllers::GlobalDailyTimerControl;
using Logic::Global::ServerTimeManager;

// The listeners are plain functions without a test object, so what they hear is kept here.
// Launch() clears the expiries and the days, but not the error.
int expiries = 0;
std::vector<int> reportedDays;
std::string syncError;
void OnExpired(const Hashtable&) { expiries++; }
void OnNewDay(bool, int days) { reportedDays.push_back(days); }
void OnSyncFailed(const Hashtable& message) { syncError = message.Get<std::string>("error"); }

class UnknownTimer : public Timer {
  FIELDS(UnknownTimer, Timer)

 public:
  void OnCompleteAction() override {}
};

class NamedTimers : public ServicesTest {
 protected:
  void SetUp() override {
    ServicesTest::SetUp();
    GlobalDailyTimerControl::dailyTimerCompleted.Add(&OnNewDay);
    Launch();
  }
  // The settings are loaded content that other tests share, so whatever a test changed in them is
  // put back.
  void TearDown() override {
    GlobalDailyTimerControl::dailyTimerCompleted.Remove(&OnNewDay);
    DailySettings().isLooped = false;
    DailySettings().timeType = TimeTypes::Local;
    ServicesTest::TearDown();
  }
  // The old game ends before the clock moves, so its timers do not see the jump. The expiry
  // listener is added after Restart(), which makes a new EventManager, and before the timers
  // exist, so an expiry in the first frames is counted too.
  static void Launch(TimeSpan closedFor = {}) {
    Restart();
    Calendar::Move(closedFor);
    expiries = 0;
    reportedDays.clear();
    EventManager::AddListener(GameEventType::ON_TIMER_COMPLETED, &OnExpired);
    Copy(Content::LoadTemplate("Managers/Services/TimerManager"));
    Play(0.1f);
  }
  static Timer& Daily() { return *TimerManager::instance->GetTimer<DailyRewardTimer>(); }
  static SerializedTimerModel& DailySettings() {
    return *Content::Load<SerializedTimerModel>("Timers Data/DailyRewardTimer");
  }
};

TEST_F(NamedTimers, ShowWhatIsLeft) {
  EXPECT_EQ(TimerManager::instance->GetAllTimers().size(), 8u);
  // The two largest units are shown: days with hours, hours with minutes, or minutes with seconds,
  // so 245 seconds read 04:05.
  for (auto [seconds, text] :
       {std::pair{125 * 86400 + 3 * 3600, "125d 03h"}, {86400, "01d 00h"}, {3600, "01h 00m"}, {245, "04:05"}}) {
    ASSERT_EQ(Daily().Launch(seconds), LaunchError::None);
    EXPECT_EQ(Daily().FormatTimespan(), text);
    // A timer that still runs would refuse the next launch of the loop.
    Daily().ForceStop(true);
    EXPECT_EQ(Daily().FormatTimespan(), "Ready");
  }
}

TEST_F(NamedTimers, SurviveARestartAndExpireOnceAlsoInPause) {
  Daily().Launch(90);
  TimerManager::instance->GetTimer<WheelFortuneTimer>()->Launch();
  EXPECT_TRUE(Saved::Has("cd_server_DailyRewardTimer"));
  // 87 of the 90 seconds pass while the game is closed, so about 3 are left and the timer still
  // runs. The 6 seconds played below outlast them, although the time scale is 0.
  Launch(TimeSpan::FromSeconds(87));
  EXPECT_EQ(Daily().Model()->State(), State::Launched);
  Time::scale = 0;
  Play(6);
  EXPECT_EQ(expiries, 1);
  EXPECT_FALSE(Saved::Has("cd_server_DailyRewardTimer"));

  // A saved date that cannot be read counts as no running timer: after nine days only the wheel's
  // expiry is heard.
  Saved::SetText("cd_server_DailyRewardTimer", "soon");
  Launch(TimeSpan::FromDays(9));
  EXPECT_EQ(expiries, 1) << "the wheel's, at the first tick";
  EXPECT_EQ(Saved::GetInt("CanSpinForADS"), 1);
}

TEST_F(NamedTimers, BeginAnewWhenTheClockWasAhead) {
  Daily().Launch(90);
  Launch(TimeSpan::FromDays(-4000));
  // The start now lies 4000 days in the future, so the timer begins again with its full 90 seconds
  // instead of waiting for years.
  EXPECT_NEAR(Daily().Model()->SecondsToComplete(), 90, 1);
  Daily().Launch(5);  // refused: the one that runs stays as it is
  ExpectError("already launched");
  Play(3);
  EXPECT_NEAR(Daily().Model()->SecondsToComplete(), 87, 1);
  Calendar::Move(TimeSpan::FromDays(-400));
  Play(1.1f);
  EXPECT_NEAR(Daily().Model()->SecondsToComplete(), 90, 2) << "the game ran on while the clock was set right";
}

TEST_F(NamedTimers, RefuseWhatTheyCannotLaunch) {
  // The messages are announced before the calls that raise them, in the same order.
  for (const char* error : {"time no set", "already launched", "non dynamic", "not found for timer UnknownTimer"})
    ExpectError(error);
  EXPECT_EQ(Daily().Launch(0), LaunchError::DynamicTimeNoSet);
  Daily().Launch(5);
  EXPECT_EQ(Daily().Launch(50), LaunchError::AlreadyLaunched);
  // The wheel has a duration of its own: Launch() without a number starts it in the restart test,
  // and a number is refused.
  EXPECT_EQ(TimerManager::instance->GetTimer<WheelFortuneTimer>()->Launch(5), LaunchError::IncorrectTimerSettings);
  Timer& unknown = Add<UnknownTimer>();
  unknown.Initialize();
  unknown.Tick();
  EXPECT_EQ(unknown.Launch(), LaunchError::IncorrectTimerSettings);
}

TEST_F(NamedTimers, LoopUntilTheyCannot) {
  ExpectError("time no set");
  DailySettings().isLooped = true;
  Daily().Launch(2);
  // The first round ends after 2 seconds and the second is under way at 3.5. Its end counts as the
  // second expiry, but with a duration of 0 no third round can start.
  Play(3.5f);
  EXPECT_TRUE(Daily().Model()->IsLaunched());
  Daily().Model()->SetDynamicTotalDurationInSeconds(0);
  Play(8);
  EXPECT_EQ(expiries, 2);
}

TEST_F(NamedTimers, OnTheServersClockWaitForItsStamp) {
  DailySettings().timeType = TimeTypes::Server;
  EventManager::AddListener(GameEventType::ON_SERVER_TIME_FAIL_SYNC, &OnSyncFailed);
  LocalServer server;
  // Replaces the time manager by a new one that asks the server again, and returns the error it
  // reported. The address is set before the next frame runs. The exchange clears the error, so one
  // call cannot see that of the call before.
  auto synchronise = [&](const std::string& body, int status) {
    Destroy(Ref<Component>(ServerTimeManager::instance.Get()));
    Play(0.1f);
    server.Answer(body, status);
    Add<ServerTimeManager>().serverTimeUrl = server.Address();
    Play(0.1f);
    return std::exchange(syncError, "");
  };
  EXPECT_EQ(synchronise("1e9", 200), "Can't parse server response: 1e9");
  // A status of 202 is an error here although the request succeeded: only 200 brings a time.
  EXPECT_EQ(synchronise("5", 202), "HTTP error: 202");
  EXPECT_NE(synchronise("5", 404), "");
  EXPECT_EQ(Daily().Launch(5), LaunchError::NoSyncServerTime);
  EXPECT_EQ(Daily().FormatTimespan(), "");
  EXPECT_EQ(synchronise("1924991999.25", 200), "");
  EXPECT_EQ(Daily().Launch(5), LaunchError::None);
  // Under the server's clock the key begins with cd_local_, while the restart test finds
  // cd_server_ under the default setting.
  EXPECT_TRUE(Saved::Has("cd_local_DailyRewardTimer"));
}

TEST_F(NamedTimers, TellTheChangeOfTheDayOnce) {
  EXPECT_EQ(GlobalDailyTimerControl::GetLocalFormatDateTime(), "11:59:59");
  // Midnight comes after 2 of the 3.1 seconds, so one day is reported.
  Calendar::Set(DateTime(2030, 12, 24, 23, 59, 58));
  Play(3.1f);
  EXPECT_EQ(reportedDays, std::vector{1});
  // From just after midnight, three and a half days lead to a noon and cross three midnights,
  // which are told in one report of 3.
  Launch(TimeSpan::FromDays(3.5));
  Play(3);
  EXPECT_EQ(reportedDays, std::vector{3});
  Launch(TimeSpan::FromDays(-2));
  EXPECT_TRUE(reportedDays.empty());
  Calendar::Move(TimeSpan::FromDays(1));
  Play(1.1f);
  EXPECT_EQ(reportedDays, std::vector{1}) << "the day that was ahead is no longer waited for";
  // With this saved date even nine days away bring no report.
  Saved::SetText("GlobalDailyTimer_ExpireDateLocal", "4611686018427387903");
  Launch(TimeSpan::FromDays(9));
  EXPECT_TRUE(reportedDays.empty());
}
}  // namespace TimerTests
