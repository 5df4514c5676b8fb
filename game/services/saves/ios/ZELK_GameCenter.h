#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/object/Event.h"

struct ZelkAchievementData {
  std::string identifier;
  int percantageComplete = 0;
  bool isComplete = false;
};

// The game service as the iOS build uses it: signs in, and knows how far each achievement is there.
class ZELK_GameCenter : public Singleton<ZELK_GameCenter> {
  FIELDS(ZELK_GameCenter, Singleton)

 public:
  static constexpr const char* authenticated = "Authenticated";
  static inline bool isAuthenticatedGameCenter = false;

  Event<const std::string&> GCUserAuthenticated;                         // "Authenticated" or "error"
  Event<const std::string&, const std::string&> GCAchievementSubmitted;  // its id; empty or "error"

  static ZELK_GameCenter& SharedCenter() { return Instance(); }
  void ConectToGameCentr() { AuthenticateGameCentr(); }
  void AuthenticateGameCentr();
  void ProcessAuthentication(bool success);
  void UpdatedAchievements() { AchievementsUpdated(); }
  void AchievementsUpdated();
  void Authenticatedewent(bool result) { GCUserAuthenticated(result ? authenticated : "error"); }
  void SubmitIncrementalAchievement(float percantage, const std::string& achivementId, bool showBanner);
  void AchievementSubmitted(const std::string& achivementId, const std::string& error) {
    GCAchievementSubmitted(achivementId, error);
  }
  ZelkAchievementData FetchAchievementData(const std::string& identifer) const;  // at 0 when it was not loaded

 private:
  std::vector<ZelkAchievementData> achievements;
};
