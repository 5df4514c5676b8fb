/*
 * Signs in to the game service, keeps a list of achievement records and reports progress, telling
 * listeners the results through two events. After a successful sign-in the path runs through
 * ProcessAuthentication to AchievementsUpdated, which requests the records and raises the sign-in
 * event; a failure raises it directly.
 */
#include "game/services/saves/ios/ZELK_GameCenter.h"

#include "game/services/OnMainThread.h"
#include "runtime/Log.h"
#include "runtime/platform/games/GameService.h"

void ZELK_GameCenter::AuthenticateGameCentr() {
  GameService::Current().Authenticate(OnMainThread<bool, std::string>(this, [this](bool success, const std::string&) {
    isAuthenticatedGameCenter = success;
    success ? ProcessAuthentication(true) : Authenticatedewent(false);
  }));
}

void ZELK_GameCenter::ProcessAuthentication(bool success) {
  success ? AchievementsUpdated() : Log::Note("___Failed to authenticate");
}

void ZELK_GameCenter::AchievementsUpdated() {
  using Loaded = std::vector<GameService::Achievement>;
  if (!isAuthenticatedGameCenter) return;
  achievements.clear();
  GameService::Current().LoadAchievements(OnMainThread<Loaded>(this, [this](const Loaded& loaded) {
    // The cast drops the fraction, so 99.9 percent is kept as 99; completion comes from its own
    // flag.
    for (const auto& one : loaded)
      achievements.push_back({one.id, static_cast<int>(one.percentCompleted), one.completed});
  }));
  // Does not wait for the records, so a listener may run while the list is still empty.
  Authenticatedewent(true);
}

void ZELK_GameCenter::SubmitIncrementalAchievement(float percantage, const std::string& achivementId, bool) {
  if (!isAuthenticatedGameCenter) return;
  GameService::Current().ReportProgress(achivementId, percantage, OnMainThread<bool>(this, [=, this](bool success) {
                                          // Found before the loaded record, so that it counts as sent.
                                          if (success && percantage >= 100)
                                            achievements.insert(achievements.begin(), {achivementId, 100, true});
                                          // Raised after the insert, because the listener looks
                                          // the achievement up to see whether it is complete.
                                          AchievementSubmitted(achivementId, success ? "" : "error");
                                        }));
}

ZelkAchievementData ZELK_GameCenter::FetchAchievementData(const std::string& identifer) const {
  // The first match wins, which lets a record inserted at the front hide an older one with the
  // same id.
  for (const ZelkAchievementData& achievement : achievements)
    if (achievement.identifier == identifer) return achievement;
  return {identifer};
}
