#pragma once
#include <deque>

#include "game/core/util/Singleton.h"
#include "runtime/time/Routine.h"

class ZELK_GameCenter;

// For the iOS build: signs in until it works, reports achievements one at a time, and keeps the saved game's text in
// the keychain.
class ZELK_iCloudSaved : public Singleton<ZELK_iCloudSaved> {
  FIELDS(ZELK_iCloudSaved, Singleton)

 public:
  using Increment = std::pair<std::string, float>;  // an achievement and its percent
  static constexpr const char* mAutoSaveName = "Autosaved_catapult";

  Ref<ZELK_GameCenter> GameCenterHandler;

  bool UserAuthenticated() const { return userAuthenticated; }
  void AuthenticateUser();
  void ActualAuthenticate();
  void OnAuthenticate(const std::string& result);
  void Synchronizing();

  std::string ICloud_Read() const;  // empty when the keychain refuses
  void ICloud_Write(const std::string& str_data);
  void LoadDataFromCloud();
  void SaveDataToCloud(const std::string& data);

  void IOS_AchivmentsSend_Incriment(const std::string& achievementId, float percent);
  void FetchAchievement(const std::string& achievementId, bool achievementCompleted);
  void SubmitData(const Increment& pair);
  void AchievementSubmitted(const std::string& achId, const std::string& error);
  void CheckReward(const std::string& achievementId);

 private:
  bool IsCompleteThere(const std::string& achievementId) const;
  Routine SendNext();

  bool userAuthenticated = false;
  std::deque<Increment> incrementSet;
  bool dataSendingStarted = false;
};
