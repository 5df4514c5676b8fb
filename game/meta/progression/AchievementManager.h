#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/time/Tween.h"

enum class AchievementType : int;
enum class AchievementRegion : int;
class AchievementData;

namespace Logic::Global {

// Keeps the player's achievements. The whole game tells it what happens:
//   AchievementManager::Instance().AchievementProgress(AchievementType::EnemyKill, AchievementRegion::OneRound, 1);
// Nothing counts unless the player has switched on the platform's game service. Each is saved by its place in the list.
class AchievementManager : public Singleton<AchievementManager> {
  FIELDS(AchievementManager, Singleton)

 public:
  static constexpr const char* AchievementProgressSaveString = "AchievementProgress_";
  static constexpr const char* AchievementAchievedSaveString = "AchievementAchieved_";
  static constexpr const char* AchievementRecievedSaveString = "AchievementRecieved_";
  static constexpr const char* AchievementDoubledSaveString = "AchievementDoubled_";
  static constexpr const char* AchievementSendedSaveString = "AchievementSended_";

  bool CheckConnectionStatus() const;

  void AchievementProgress(AchievementType type, AchievementRegion region, int progress);
  void PrepareRoundData();  // a level begins
  void PauseWatchAddAchievementProgress(int adRewardSumm);
  void RecheckBuyAchievement(AchievementType type);
  // Of the first of this type, without asking whether that completes it.
  void SetProgressOfFirst(AchievementType type, int progress);

  void AchievementRecieved(const std::string& achievementID);
  void AchievementDoubled(const std::string& achievementID);
  void MarkAchievementCompleted(int index);
  void MarkAchievementRecieved(int index);
  void MarkAchievementDoubled(int index);
  void MarkAchievementSended(int index);
  void MarkAchievementSended(const std::string& achievementID);

  // What can be taken comes first, then what is nearest to its target; what is done with comes last.
  std::vector<Ref<AchievementData>> GetAchievementListForWindow();
  int CheckForUntakenReward();
  int GetAchievementCount() const { return static_cast<int>(achievementList.size()); }
  Ref<AchievementData> GetSpecificData(int index) { return Loaded().at(index); }

  // For the platform's service and the cloud save.
  void PlayerAuthentificatedAtServices();
  std::vector<int> GetAchievementsCompletions();
  std::vector<int> GetAchievementsProgresses();
  std::vector<int> GetAllAchievementsRecieved();
  std::vector<int> GetAllAchievementsDoubling();
  std::vector<int> GetAllAchievementsSended();
  void OverwriteAchievements(const std::vector<int>& achieved, const std::vector<int>& recieved,
                             const std::vector<int>& doubled, const std::vector<int>& progress,
                             const std::vector<int>& sended);

  void OnStart() override;

 protected:
  void Initialize() override { ImportAchievements(); }

 private:
  struct Flag;
  static const Flag achievedFlag, recievedFlag, doubledFlag, sendedFlag;

  void ImportAchievements();
  void LoadData();
  // The list, with the stored state read first: nothing may be written over what has not been read.
  const std::vector<Ref<AchievementData>>& Loaded();
  void LoadFlag(const Flag& flag, int index);
  void SetFlag(const Flag& flag, int index, bool value);
  void SetProgress(int index, int progress);
  int IndexOf(const std::string& achievementID);
  template <class T>
  std::vector<int> Column(T AchievementData::*field);

  void Count(int index, AchievementRegion region, int progress);
  void AchievementCompleted(int index);
  void SendCompletedAchievement(const std::string& achievementID);
  void TakeStateFromService(const std::string& achievementID, bool completed);

  // In achievements/AchievementRechecks.cpp
  void DelayRecheckLevels(float seconds);
  void RecheckAllLevels();
  void RecheckBoughtAtFirstEnter(int index);

  std::vector<Ref<AchievementData>> achievementList;
  std::vector<int> roundData;  // what each has counted in this level
  bool isLoaded = false;
  Tween recheckDelay;
};

}  // namespace Logic::Global
