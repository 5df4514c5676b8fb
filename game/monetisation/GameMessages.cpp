/*
 * Sends errors to the log and to crash reports, whether passed in directly or logged by others.
 * The second route works while the component is enabled and the remote switch is on.
 */
#include "game/monetisation/GameMessages.h"

#include "game/core/util/Logger.h"
#include "game/monetisation/analytics/My_Analytics.h"
#include "game/services/config/RemoteConfig.h"

namespace {
// HandleLog knows lines already reported by the leading "!", so the two must change together.
std::string WithSceneTag(const std::string& message) { return "!(E)(IN:" + Scenes::Active().Name() + ") " + message; }

void SendCrashReport(const std::string& line) {
  // Without an analytics instance the report is dropped. The exception only carries the text and
  // is not thrown.
  if (My_Analytics::instance) My_Analytics::instance->SendCrashReportException(std::runtime_error(line));
}
}  // namespace

void GameMessages::SendMessage(const std::string& message, bool isWarning, bool isError) {
  if (message.empty() || (!isWarning && !isError)) return;
  std::string line = WithSceneTag(message);
  Dev::Logger::LogError(line);
  SendCrashReport(line);
}

void GameMessages::OnEnabled() {
  // Read at once as well, since the config may have been activated before this component was
  // listening.
  ReadSwitch();
  RemoteConfig::activated.Add(this, &GameMessages::ReadSwitch);
  Log::errorLogged.Add(this, &GameMessages::HandleLog);
}

void GameMessages::OnDisabled() {
  RemoteConfig::activated.Remove(this, &GameMessages::ReadSwitch);
  Log::errorLogged.Remove(this, &GameMessages::HandleLog);
}

void GameMessages::ReadSwitch() { catchEngineErrors = RemoteConfig::GetBool("ServiceAn_errors", true); }

// The error stands in the log already, so only its report is left to do. A line with "!" has had that too.
void GameMessages::HandleLog(const std::string& logString) {
  if (!catchEngineErrors || logString.empty() || logString.starts_with('!')) return;
  if (logString.find("OpJoinLobby") == std::string::npos) SendCrashReport(WithSceneTag(logString));
}
