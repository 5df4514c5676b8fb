#include "runtime/platform/analytics/LocalAnalytics.h"

#include <filesystem>
#include <fstream>

#include "runtime/calendar/Calendar.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
LocalAnalytics localAnalytics;
}

AnalyticsService& AnalyticsService::Current() { return localAnalytics; }

void LocalAnalytics::CheckDependencies(std::function<void(bool)> answer) {
  Answer([answer, available = !Fails()] { answer(available); });
}

void LocalAnalytics::LogEvent(const std::string& name, const Parameters& parameters) {
  if (!isCollecting) return;
  std::string line = "event " + name;
  for (const Parameter& parameter : parameters)
    std::visit([&](const auto& value) { line += FormatFixed(" {0}={1}", parameter.name, value); }, parameter.value);
  Write(line);
}

// A disk that refuses is not logged: that error would come straight back here.
void LocalAnalytics::Write(const std::string& line) {
  Note(line);
  if (Saved::Folder().empty()) return;
  std::filesystem::path folder = Saved::Folder(), file = folder / "Analytics.log";
  std::error_code failed;
  // A missing file sets the error, so nothing is renamed then. The size is taken before the line
  // is added, so a log can end a little above 262144 bytes.
  if (std::filesystem::file_size(file, failed) >= largestFile && !failed)
    std::filesystem::rename(file, folder / "Analytics.old.log", failed);
  std::ofstream(file, std::ios::app) << Calendar::UtcNow().ToText("yyyy-MM-dd HH:mm:ss") << ' ' << line << '\n';
}
