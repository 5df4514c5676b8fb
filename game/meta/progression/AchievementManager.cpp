/*
 * Counts game events towards achievements, marks those that reach their target, and keeps the
 * state in step with local storage, the platform's service and a cloud save. An event goes from
 * AchievementProgress through Count to AchievementCompleted, which sets flags and sends the result
 * to the service. Records, round counts and storage keys share one index, the place in
 * achievementList, so that list must not be reordered. Stored state has to be read before anything
 * is written, which Loaded sees to.
 */
#include "game/meta/progression/AchievementManager.h"

#include <climits>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/rewards/AchievementData.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/platform/achievements/AchievementService.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/MainThread.h"

namespace Logic::Global {

// Ties a field of the record to its storage key and its word in messages, so that one pair of
// functions, LoadFlag and SetFlag, serves the four flags.
struct AchievementManager::Flag {
  bool AchievementData::*field;
  const char* keyPrefix;
  std::string word;  // for messages
};

const AchievementManager::Flag AchievementManager::achievedFlag{&AchievementData::isAchieved,
                                                                AchievementAchievedSaveString, "achieved"};
const AchievementManager::Flag AchievementManager::recievedFlag{&AchievementData::isRewardRecieved,
                                                                AchievementRecievedSaveString, "recieved"};
const AchievementManager::Flag AchievementManager::doubledFlag{&AchievementData::isRewardDoubled,
                                                               AchievementDoubledSaveString, "doubled"};
const AchievementManager::Flag AchievementManager::sendedFlag{&AchievementData::isSendedToServices,
                                                              AchievementSendedSaveString, "sended"};

void AchievementManager::ImportAchievements() {
  // Numbers start at 1 and the first one that doesn't load ends its set, so a gap hides what
  // follows it. A record added to the first set moves the index of each TM record, and with it
  // their storage keys.
  for (const char* path : {"AchievementData/Achievement ", "AchievementData/TMAchievement "})
    for (int n = 1; Ref<AchievementData> record = Content::Load<AchievementData>(path + std::to_string(n)); n++)
      achievementList.push_back(record);
  roundData.assign(achievementList.size(), 0);
}

void AchievementManager::OnStart() {
  if (CheckConnectionStatus()) CallAfter(2, Clock::Game, this, [this] { Loaded(); });
}

bool AchievementManager::CheckConnectionStatus() const {
  return PlayService_SavedGame::GetStatus_PlayService() && PlayService_SavedGame::GetStatus_PlayUser();
}

const std::vector<Ref<AchievementData>>& AchievementManager::Loaded() {
  if (!isLoaded) LoadData();
  return achievementList;
}

void AchievementManager::LoadData() {
  // Set before the reading, because SetFlag and SetProgress call Loaded, which would otherwise
  // start LoadData again without end.
  isLoaded = true;
  for (int i = 0; i < GetAchievementCount(); i++) {
    for (const Flag* flag : {&achievedFlag, &recievedFlag, &doubledFlag, &sendedFlag}) LoadFlag(*flag, i);
    SetProgress(i, Saved::GetInt(AchievementProgressSaveString + std::to_string(i)));
  }
  DelayRecheckLevels(5);
}

void AchievementManager::LoadFlag(const Flag& flag, int index) {
  int stored = Saved::GetInt(flag.keyPrefix + std::to_string(index));
  // A stored value other than 0 or 1 is reported, and the record keeps the flag it had.
  if (stored == 0 || stored == 1)
    SetFlag(flag, index, stored == 1);
  else
    GameMessages::Report("Wrong index in achievement " + flag.word + " -> " + std::to_string(stored));
}

// Changes the record and the storage together. The call to Loaded makes sure that a first write,
// such as a reward marked before the state was read, comes after the stored values are in.
void AchievementManager::SetFlag(const Flag& flag, int index, bool value) {
  if (index < 0 || index >= GetAchievementCount())
    return GameMessages::Warn("========= Cannot mark achievement as " + flag.word + " -> Wrong index");
  (*Loaded()[index]).*flag.field = value;
  Saved::SetInt(flag.keyPrefix + std::to_string(index), value);
}

void AchievementManager::SetProgress(int index, int progress) {
  if (progress < 0) GameMessages::Report("Wrong index in achievement progress -> " + std::to_string(progress));
  Loaded()[index]->achievementProgress = std::max(progress, 0);
  Saved::SetInt(AchievementProgressSaveString + std::to_string(index), std::max(progress, 0));
}

void AchievementManager::SetProgressOfFirst(AchievementType type, int progress) {
  for (int i = 0; i < GetAchievementCount(); i++)
    if (achievementList[i]->achievementType == type) return SetProgress(i, progress);
}

void AchievementManager::PrepareRoundData() {
  if (CheckConnectionStatus()) std::ranges::fill(roundData, 0);
}

void AchievementManager::AchievementProgress(AchievementType type, AchievementRegion region, int progress) {
  if (!CheckConnectionStatus() || WeaponTestDriveManager::IsInTestDrive()) return;
  if (progress < 0) return GameMessages::Report("Wrong value in achievement progress -> " + std::to_string(progress));
  try {
    SceneIndex scene = Helper::GetActiveScene();
    for (int i = 0; i < GetAchievementCount(); i++) {
      const AchievementData& record = *Loaded()[i];
      // An achieved record takes no more progress, so later events can't complete it and send it a
      // second time.
      if (record.achievementType == type && !record.isAchieved && record.CanProgressInScene(scene))
        Count(i, region, progress);
    }
  } catch (const std::exception&) {
    GameMessages::Report("Cannot check achievement progress ->" + ToText(type));
  }
}

// An AllGame achievement counts events of both regions; a OneRound one counts only OneRound
// events. The latter gathers in roundData and saves nothing until the target is met: with a target
// of 5, a count of 3 leaves the saved progress alone, and a further 2 adds the whole 5 to it.
void AchievementManager::Count(int index, AchievementRegion region, int progress) {
  const AchievementData& record = *achievementList[index];
  if (record.achievementRegion == AchievementRegion::OneRound) {
    if (region != AchievementRegion::OneRound) return;
    progress = roundData[index] += progress;
    if (progress < record.targetProgress) return;
  }
  // The sum stops at INT_MAX instead of overflowing: with INT_MAX - 1 saved, an event of 3 adds
  // only 1.
  SetProgress(index, record.achievementProgress + std::min(progress, INT_MAX - record.achievementProgress));
  AchievementCompleted(index);
}

void AchievementManager::AchievementCompleted(int index) {
  const AchievementData& record = *achievementList[index];
  if (record.achievementProgress < record.targetProgress) return;
  try {
    MarkAchievementCompleted(index);
    // A negative reward ends here: the achievement is marked, but neither the service nor the
    // tasks hear of it. A reward of 0 leaves nothing to take, so it counts as taken and doubled at
    // once; a positive one stays untaken until AchievementRecieved.
    if (record.completionReward < 0) return;
    if (record.completionReward == 0) {
      MarkAchievementRecieved(index);
      MarkAchievementDoubled(index);
    }
    SendCompletedAchievement(record.achievementID);
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS,
                               {{"task", GameTaskType::AchievementEarn}, {"value", 1}});
  } catch (const std::exception& exception) {
    GameMessages::Report(std::string("(-1) ----- Error in reporting ->") + exception.what());
  }
}

void AchievementManager::SendCompletedAchievement(const std::string& achievementID) {
  // The answer may come when the manager is gone, so the callback holds a Ref and tests it before
  // use.
  auto markSent = [self = Ref(this), achievementID] {
    if (self) self->MarkAchievementSended(achievementID);
  };
  try {
    AchievementService::Current().ReportCompleted(achievementID, [markSent](bool success) {
      // On failure the sent flag stays off, which lets TakeStateFromService send the achievement
      // again after a later sign-in.
      if (success) MainThread::Run(markSent);
    });
  } catch (const std::exception& exception) {
    GameMessages::Report(std::string("Cannot send achievement -> ") + exception.what());
  }
}

void AchievementManager::PauseWatchAddAchievementProgress(int adRewardSumm) {
  CallAfter(3, Clock::Real, this, [this, adRewardSumm] {
    AchievementProgress(AchievementType::AddWatch, AchievementRegion::AllGame, 1);
    GameMessages::ShopReward(adRewardSumm);
  });
}

void AchievementManager::RecheckBuyAchievement(AchievementType type) {
  for (int i = 0; i < GetAchievementCount(); i++)
    if (achievementList[i]->achievementType == type) RecheckBoughtAtFirstEnter(i);
}

int AchievementManager::IndexOf(const std::string& achievementID) {
  for (int i = 0; i < GetAchievementCount(); i++)
    if (Loaded()[i]->achievementID == achievementID) return i;
  return -1;
}

void AchievementManager::AchievementRecieved(const std::string& achievementID) {
  int index = IndexOf(achievementID);
  index < 0 ? GameMessages::Report("Cannot find achievement at recieving") : MarkAchievementRecieved(index);
}

void AchievementManager::AchievementDoubled(const std::string& achievementID) {
  int index = IndexOf(achievementID);
  index < 0 ? GameMessages::Report("Cannot find achievement at doubling") : MarkAchievementDoubled(index);
}

void AchievementManager::MarkAchievementCompleted(int index) { SetFlag(achievedFlag, index, true); }
void AchievementManager::MarkAchievementRecieved(int index) { SetFlag(recievedFlag, index, true); }
void AchievementManager::MarkAchievementDoubled(int index) { SetFlag(doubledFlag, index, true); }
void AchievementManager::MarkAchievementSended(int index) { SetFlag(sendedFlag, index, true); }

void AchievementManager::MarkAchievementSended(const std::string& achievementID) {
  // Unlike IndexOf, which stops at the first match, this marks each record that has the ID.
  for (int i = 0; i < GetAchievementCount(); i++)
    if (achievementList[i]->achievementID == achievementID) MarkAchievementSended(i);
}

std::vector<Ref<AchievementData>> AchievementManager::GetAchievementListForWindow() {
  // A copy, since sorting achievementList itself would part the records from their indexes in
  // roundData and storage.
  std::vector<Ref<AchievementData>> sorted = Loaded();
  std::ranges::stable_sort(sorted, {}, [](const Ref<AchievementData>& record) {
    bool isFinished = record->isAchieved && record->isRewardRecieved && record->isRewardDoubled;
    // False sorts before true and the percentage is negated, so the order is: an achieved record
    // with its reward untaken, then an unachieved one at 90 percent, then one at 40, and last the
    // finished ones. Equal tuples keep the list's order.
    return std::tuple(isFinished, !record->isAchieved, record->isRewardRecieved, record->isRewardDoubled,
                      -record->ProgressPercent());
  });
  return sorted;
}

int AchievementManager::CheckForUntakenReward() {
  return static_cast<int>(std::ranges::count_if(Loaded(), [](const Ref<AchievementData>& record) {
    return record->isAchieved && !record->isRewardRecieved && record->completionReward > 0;
  }));
}

void AchievementManager::PlayerAuthentificatedAtServices() {
  LoadData();
  std::vector<std::string> ids;
  for (const Ref<AchievementData>& record : achievementList) ids.push_back(record->achievementID);
  auto take = [self = Ref(this)](const std::vector<AchievementService::State>& states) {
    if (!self) return;
    for (const auto& [id, completed] : states) self->TakeStateFromService(id, completed);
    EventManager::achievementRewardRecieved();
  };
  try {
    // The answer is passed to the main thread before it touches any record; the event fires once,
    // after the last state is taken.
    AchievementService::Current().Load(ids, [take](auto states) { MainThread::Run([take, states] { take(states); }); });
  } catch (const std::exception&) {
    GameMessages::Warn("Cannot load achievements at connection");
  }
}

// What was earned on another device has been paid there.
void AchievementManager::TakeStateFromService(const std::string& achievementID, bool completed) {
  int index = IndexOf(achievementID);
  if (index < 0) return;
  const AchievementData& record = *achievementList[index];
  if (!completed) {
    // The achievement was earned and its reward taken here, but no successful send is on record,
    // so it is sent again.
    if (record.isAchieved && record.isRewardRecieved && !record.isSendedToServices)
      SendCompletedAchievement(achievementID);
    RecheckBoughtAtFirstEnter(index);
  } else if (!record.isAchieved) {
    for (const Flag* flag : {&achievedFlag, &recievedFlag, &doubledFlag, &sendedFlag}) SetFlag(*flag, index, true);
  }
}

// Gives one value for each record in list order, the order in which OverwriteAchievements reads
// its columns; flags come out as 0 or 1.
template <class T>
std::vector<int> AchievementManager::Column(T AchievementData::*field) {
  std::vector<int> values;
  for (const Ref<AchievementData>& record : Loaded()) values.push_back((*record).*field);
  return values;
}

std::vector<int> AchievementManager::GetAchievementsCompletions() { return Column(achievedFlag.field); }
std::vector<int> AchievementManager::GetAchievementsProgresses() {
  return Column(&AchievementData::achievementProgress);
}
std::vector<int> AchievementManager::GetAllAchievementsRecieved() { return Column(recievedFlag.field); }
std::vector<int> AchievementManager::GetAllAchievementsDoubling() { return Column(doubledFlag.field); }
std::vector<int> AchievementManager::GetAllAchievementsSended() { return Column(sendedFlag.field); }

void AchievementManager::OverwriteAchievements(const std::vector<int>& achieved, const std::vector<int>& recieved,
                                               const std::vector<int>& doubled, const std::vector<int>& progress,
                                               const std::vector<int>& sended) {
  // Only indexes present in every column are restored: with 60 records and columns of 55, the last
  // five stay as they are.
  auto whole =
      std::min({Loaded().size(), achieved.size(), recieved.size(), doubled.size(), progress.size(), sended.size()});
  for (int i = 0; i < static_cast<int>(whole); i++) {
    // An achievement already earned here is not taken back, and its progress stays. Otherwise 1
    // marks it as achieved without touching its progress, and any other value brings in the saved
    // progress.
    if (!achievementList[i]->isAchieved) achieved[i] == 1 ? MarkAchievementCompleted(i) : SetProgress(i, progress[i]);
    SetFlag(recievedFlag, i, recieved[i] == 1);
    SetFlag(doubledFlag, i, doubled[i] == 1);
    SetFlag(sendedFlag, i, sended[i] == 1);
    Guarded("restored achievement", EventManager::achievementRewardRecieved);
  }
  DelayRecheckLevels(3);
}

}  // namespace Logic::Global
