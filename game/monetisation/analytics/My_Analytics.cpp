/*
 * Brings the analytics service up and then empties what was queued before that. OnStart asks for
 * the service's dependencies, and a good answer leads on the main thread to OnServiceAvailable,
 * which sets the service up once and starts CheckWaitQueues. Until then events and error reports
 * collect in two bounded queues; afterwards they go straight to the service.
 */
#include "game/monetisation/analytics/My_Analytics.h"

#include "game/core/scenes/InitController.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/ZELKAnalyticsManager.h"
#include "game/services/config/RemoteConfig.h"
#include "game/services/consent/Status_Scene.h"
#include "runtime/time/MainThread.h"

namespace {
// A service that never comes up must not fill the memory, as an error of every frame would.
constexpr size_t longestWaitQueue = 1000;
}  // namespace

void My_Analytics::Initialize() { ZELKAnalyticsManager::OnBeforeSceneLoad(); }

void My_Analytics::OnStart() {
  AnalyticsService::Current().CheckDependencies([self = Ref<My_Analytics>(this)](bool available) {
    // The answer may come on another thread, so the work moves to the main one; self is tested
    // there because the object may be gone by then.
    MainThread::Run([self, available] {
      if (self && available) self->OnServiceAvailable();
    });
  });
}

void My_Analytics::OnServiceAvailable() {
  if (analyticsInitialized) return;
  InitializeAnalyticsComponents();
  if (RemoteConfig::instance) RemoteConfig::instance->SetupRemoteConfig();
}

void My_Analytics::InitializeAnalyticsComponents() {
  // The consent choice is applied first, before any queued event can go out.
  Analytics_CollectionEnable(Status_Scene::Inst.GoogleAnl_statusGDPR);
  AnalyticsService::Current().SetSessionTimeout(30);
  // Must be set before the routine starts. From here new entries bypass the queues, so the vectors
  // do not grow while CheckWaitQueues walks them over many frames, and its own events are not
  // queued again.
  analyticsInitialized = true;
  StartRoutine(CheckWaitQueues());
}

Routine My_Analytics::CheckWaitQueues() {
  for (const std::string& report : crashReportWaitQueue) {
    AnalyticsService::Current().LogNonFatal(report);
    // One entry a frame spreads the cost of a long queue.
    co_await NextFrame();
  }
  crashReportWaitQueue.clear();
  co_await NextFrame();
  for (const auto& event : analyticsWaitQueue) {
    // Asks the remote switch again, so an event queued while it was on is dropped if it has since
    // been turned off.
    SendServiceAnalytic(event.first, event.second);
    co_await NextFrame();
  }
  analyticsWaitQueue.clear();
}

void My_Analytics::SendServiceAnalytic(const std::string& name, const AnalyticsService::Parameters& parameters) {
  if (!CanSendLog()) return;
  if (analyticsInitialized) return AnalyticsService::Current().LogEvent(name, parameters);
  if (analyticsWaitQueue.size() < longestWaitQueue) analyticsWaitQueue.emplace_back(name, parameters);
}

// Error reports do not ask CanSendLog. The text is copied into the queue, since the exception may
// not outlive this call.
void My_Analytics::SendCrashReportException(const std::exception& exception) {
  if (analyticsInitialized) return AnalyticsService::Current().LogNonFatal(exception.what());
  if (crashReportWaitQueue.size() < longestWaitQueue) crashReportWaitQueue.push_back(exception.what());
}

void My_Analytics::SendSceneEnter(std::string sceneName) {
  const InitController& level = *InitController::instance;
  if (sceneName == "LevelScene") sceneName += std::to_string(level.GetLevelIndex() + 1);
  // Compares and stores the name before the suffix is added: level index 4 is kept as
  // "LevelScene5", even when "LevelScene5 (B)" is sent. The same name twice in a row sends
  // nothing.
  if (std::exchange(OldSceneName, sceneName) == sceneName) return;
  if (level.levelType == LevelType::Bonus) sceneName += " (B)";
  if (level.levelType == LevelType::Secret) sceneName += " (S)";
  SendServiceAnalytic("Scene_change", {{GameMessages::sceneNameParam, sceneName}});
}

bool My_Analytics::IsOn(const std::string& group, bool otherwise) {
  return RemoteConfig::GetBool("ServiceAn_" + group, otherwise);
}
