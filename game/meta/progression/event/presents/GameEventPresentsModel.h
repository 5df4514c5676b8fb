#pragma once
#include "runtime/content/Asset.h"
#include "runtime/object/Fields.h"

namespace Logic::Global::GameEvents {
class ChristmasRewardPackModel;
class PresentRewardModel;

ENUM(PresentStatus, Closed, Available, Opened)

// The presents of the event: each waits for its level to be won, and is opened once. Those that were won and left lying
// are handed out in the main menu.
class GameEventPresentsModel : public Asset {
 public:
  using Rewards = std::vector<Ref<PresentRewardModel>>;

  std::vector<Ref<ChristmasRewardPackModel>> rewardPacks;
  FIELDS(GameEventPresentsModel, Asset, rewardPacks)

  static std::string PresentsStatusSaveString();

  void Initialize();
  void PostInitialize() {}

  int AmountPacks() const { return amountPacks; }
  PresentStatus GetPresentStatus(int presentOrderNum) const;
  PresentStatus GetPresentStatusByIndex(int levelIndex) const;  // Opened for a level without a present
  bool TryGetOrderNum(int& orderNum, int levelIndex) const;
  int GetLevelForOpenPresent(int presentOrderNum) const;  // from 1; -1 when there is no such present
  std::optional<Rewards> GetRewardsForUserProgress(int presentOrderNum) const;

  void SetPresentIsOpened(int presentId, bool isOpened);  // and saves it
  void SavePresentIsOpened(int presentId) const;
  void SaveAllPresentsIsOpened() const;
  const std::vector<int>& GetAllPresentsIsOpenedData() const { return isPresentOpened; }
  void SetAllPresentsIsOpened(std::vector<int> data);  // without saving; those that it lacks are not opened
  void ResetPresentsData();

  // Marks it opened, draws its rewards anew and grants them. Without any for this player it stays as it is.
  std::optional<Rewards> OpenPresent(int presentId);
  // It stops the counters of gold and artifacts for a window to count them up: call ResumeCounters after that.
  void GivePresentReward(const std::optional<Rewards>& rewards);
  static void ResumeCounters();
  void GiveAllRewards();
  void OnSceneLoaded(const std::string& scene);

 private:
  Ref<ChristmasRewardPackModel> PackOf(int presentId) const;  // logs when there is none
  static void Give(PresentRewardModel& reward);

  std::vector<int> isPresentOpened;  // by id
  int amountPacks = 0;
};
}  // namespace Logic::Global::GameEvents
