/*
 * Sends a consent request to the service and watches it with a polling routine in case no answer
 * comes. Answer, error and timeout all end in Request::Complete, where the first to arrive runs
 * the completion and the rest do nothing.
 */
#include "game/services/consent/UmpAndroid.h"

#include <atomic>

#include "game/services/consent/TovThreadDispatcher.h"
#include "runtime/Log.h"

namespace TovPlug::UMP {
namespace {
constexpr float secondsBetweenPolls = 0.5f;
// The routine gives up after more polls than this, at the eleventh, which is 5.5 seconds at the
// earliest.
constexpr int pollsOfPatience = 10;
}  // namespace

struct UmpAndroid::Request {
  Completion completion;
  std::atomic<bool> isPending = true;

  void Complete() {
    // The atomic exchange picks one winner even if the service's thread and the routine get here
    // together.
    if (isPending.exchange(false)) completion();
  }
};

int UmpAndroid::GetConsentStatus() {
  int status = ConsentService::Unknown;
  Guarded("consent status", [&] { status = ConsentService::Current().GetConsentStatus(); });
  return status;
}

void UmpAndroid::Ask(void (ConsentService::*call)(ConsentService::Callback), Completion callback) {
  // The new callback is dropped, not kept for later.
  if (ConsentResult && ConsentResult->isPending) return;
  // The callbacks and the routine share this object, so a late answer reaches its own request even
  // when ConsentResult already holds a newer one.
  std::shared_ptr<Request> request = ConsentResult = std::make_shared<Request>();
  request->completion = std::move(callback);
  // Started before the service is called, so the time limit does not depend on the service
  // answering.
  TovThreadDispatcher::Instance().StartRoutine(WaitingForAndroidResults(request));

  ConsentService::Callback answers;
  answers.onFormOpen = [] { Log::Note("===> UmpAndroid  form opened"); };
  answers.onComplete = [request] {
    Log::Note("===> UmpAndroid consent finished");
    request->Complete();
  };
  answers.onError = [request](const std::string& message) {
    Log::Note("===> UmpAndroid  Android error: " + message);
    request->Complete();
  };
  (ConsentService::Current().*call)(std::move(answers));
}

Routine UmpAndroid::WaitingForAndroidResults(std::shared_ptr<Request> request) {
  for (int polls = 1;; polls++) {
    co_await RealSeconds(secondsBetweenPolls);
    if (!request->isPending) co_return;
    // While consent is required the wait has no limit, as the player may still be deciding.
    if (GetConsentStatus() != ConsentService::Required && polls > pollsOfPatience) break;
  }
  Guarded("consent", [] { ConsentService::Current().StopProcess(); });
  request->Complete();
}

}  // namespace TovPlug::UMP
