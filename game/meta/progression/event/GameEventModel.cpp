/*
 * Works out the event's dates from packaged texts or remote values and supplies the current time
 * they are compared with. Initialize has to run first, as the getters return the parsed dates.
 */
#include "game/meta/progression/event/GameEventModel.h"

#include "game/services/config/RemoteConfig.h"
#include "game/services/timers/ServerTimeManager.h"
#include "runtime/Log.h"
#include "runtime/calendar/Calendar.h"

namespace Logic::Global::GameEvents {
void GameEventModel::Initialize() {
  beginFirstPromoDate = ReadDate("_BeginFirstPromoDate", beginFirstPromoDateStr, "begin first promo", {2021, 12, 19});
  beginDate = ReadDate("_BeginDate", beginDateStr, "begin date", {2021, 12, 22});
  expirationDate = ReadDate("_EndDate", expirationDateStr, "expiration date", {2022, 1, 5});
}

// A remote value takes the place of the packaged one. Either has to be a day and nothing more.
DateTime GameEventModel::ReadDate(const std::string& keySuffix, std::string& text, const std::string& what,
                                  DateTime fallback) const {
  // text is the field itself, so a remote value stays in it, even one that fails to parse.
  if (RemoteConfig::HasKey(modeName + keySuffix)) text = RemoteConfig::GetString(modeName + keySuffix, "\"\"");
  std::optional<DateTime> date = DateTime::Parse(text);
  // Writing the date back must give the same text, so 2022-1-5 is turned down for its missing
  // zeros and the fallback is used.
  if (date && date->ToText("yyyy-MM-dd") == text) return *date;
  Log::Error("Error parsing " + what + " event. Changing to default");
  return fallback;
}

DateTime GameEventModel::CurrentDateTime() const {
  return useServerTime ? ServerTimeManager::GetDateTime() : Calendar::Now();
}
}  // namespace Logic::Global::GameEvents
