/*
 * Runs the ladder from a paid run to the booster it earns. The first paid run loads the file, and
 * a ladder not made today is drawn anew. A completed task leads, a moment later, to a pass that
 * pays what is owed, moves the locks and schedules a save. When the day turns during a run, the
 * open stair is set aside as previousDayTask and the new ladder stays locked until that stair is
 * paid or the run ends. Loading must come before the other steps, as they dereference
 * progressContainer.
 */
#include "game/modes/endless/stairs/EndlessStairsLogic.h"

#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/endless/EndlessBoosterActivator.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/core/events/EventManager.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/access/EndlessFile.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/timers/GlobalDailyTimerControl.h"
#include "runtime/calendar/Calendar.h"

using Logic::Global::Timers::Controllers::GlobalDailyTimerControl;

namespace {
// Bounds the random draws in PickReward and PickTask, which could otherwise loop forever when
// nothing in the pool qualifies.
constexpr int mostPicks = 50;
auto StairsFile() { return EndlessFile<EndlessStairsProgressContainer>("Stairs.json"); }
}  // namespace

void EndlessStairsLogic::Initialize() {
  EndlessAccessModule::onTicketUsed.Add(this, &Self::OnRunPaidFor);
  EventManager::sceneLoad.Add(this, &Self::OnSceneChanged);
}

// The boosters are written at a pause: without the ladder, a stair would pay its booster again.
void EndlessStairsLogic::OnPause(bool paused) {
  if (paused && progressSaveTween && progressContainer) Write(*progressContainer);
}

void EndlessStairsLogic::OnDestroyed() { DropLadder(); }

// The ladder is set up by a run, and anew by the first run of each day.
void EndlessStairsLogic::OnRunPaidFor(int) {
  // Loaded only once; the date check on the next line needs a ladder to look at.
  if (!progressContainer) LoadLadder();
  if (IsLadderOfToday()) return;
  GenerateNewProgressSave();
  stairsRegenerated();
}

void EndlessStairsLogic::LoadLadder() {
  progressContainer = StairsFile().ReadSaveFile();
  // A file that can't be read, or whose ladder hasn't exactly five stairs, is replaced by five
  // blank stairs. The index loops and the per-stair tables count on that number.
  if (progressContainer && progressContainer->Count() == EndlessStairsProgressContainer::stairCount)
    progressContainer->ConvertAfterSave(taskFactory);
  else
    progressContainer.emplace("");
  UpdateLocks();
  GlobalDailyTimerControl::dailyTimerCompleted.Add(this, &Self::OnDailyTimerCompleted);
  ChangeStairsState(true);
}

bool EndlessStairsLogic::IsLadderOfToday() const {
  // A date that can't be parsed counts as not today, which leads to a new ladder.
  std::optional<DateTime> made = DateTime::FromStored(progressContainer->GenerationDate());
  return made && made->Date() == Calendar::Today();
}

void EndlessStairsLogic::ChangeStairsState(bool newState) { stairsStateChanged(stairsActive = newState); }

void EndlessStairsLogic::GenerateNewProgressSave() {
  // Ends the old tasks before new ones take their places; SetTask alone would only drop the
  // pointer.
  progressContainer->Renew(Calendar::Now().ToStored());
  for (int i = 0; i < progressContainer->Count(); i++) {
    // Drawn before this stair's reward is replaced, so Contains still sees the old ones. For stair
    // 2 it compares with the new boosters of 0 and 1 and the old boosters of 2, 3 and 4.
    StairsBoosterRewardItem reward = PickReward();
    GetStairContainer(i).SetTask(PickTask(i));
    GetStairContainer(i).SetReward(rewardData->etherRewardPerStep.at(i), reward.boosterId, reward.scopes);
    GameMessages::SendAnalyticsEvent("BattlePass_StairTask_Generated", {{"bonus_name", ToText(reward.boosterId)}});
  }
  UpdateLocks();
  SaveProgressData(false);
}

StairsBoosterRewardItem EndlessStairsLogic::PickReward() const {
  for (int picks = 1;; picks++) {
    StairsBoosterRewardItem item = rewardData->possibleBoosters.GetRandom();
    // The fiftieth draw is taken even if it isn't fresh, so a small pool can still repeat a
    // booster.
    if (picks == mostPicks || IsFreshReward(item)) return item;
  }
}

bool EndlessStairsLogic::IsFreshReward(const StairsBoosterRewardItem& item) const {
  auto* active = EndlessAccessModule::instance->BoosterActivator();
  // A booster without a limit, or one that is already running, is drawn again.
  if (item.scopes.empty() || (active && active->Contains(item.boosterId))) return false;
  if (previousDayTask && previousDayTask->RewardBoosterId() == item.boosterId) return false;
  auto booster = Logic::Boosters::BoostersManager::Instance().TemplateOf(item.boosterId);
  return booster && booster->CanAssign() && !progressContainer->Contains(item.boosterId);
}

// Should none suit the player, the last one drawn is better than a game that hangs.
std::shared_ptr<EndlessStairsLogic::AGameTask> EndlessStairsLogic::PickTask(int stair) const {
  for (int picks = 1;; picks++) {
    EndlessStairsOneTask task = tasksData->GetRandom();
    // The target is worked out first because CanAssign judges the task together with its target.
    int target = task.TargetAt(tasksData->taskStepMultipliers.at(stair));
    if (picks == mostPicks ||
        taskFactory.CanAssign(task.taskType, Logic::Global::GameTasks::GameTaskVisibility::EndlessStairs, target))
      return taskFactory.Create(task.taskType, target);
  }
}

// The booster comes a moment later: the task is still inside the event that has completed it, which must neither end it
// nor count for the next stair.
void EndlessStairsLogic::TaskCompleted(AGameTask&) {
  CallAfter(0, Clock::Real, this, [this] {
    // OverrideData may have dropped the ladder between the completion and this call.
    if (!progressContainer) return;
    CheckBoosterProgress();
    SaveProgressData(true);
  });
}

// Reports no booster of its own: the rewards of the stairs are handed to EndlessAccessModule
// instead.
bool EndlessStairsLogic::HaveActiveBooster(float& boosterValue) {
  boosterValue = 0;
  return false;
}

void EndlessStairsLogic::CheckBoosterProgress() {
  auto grant = [](OneStairProgressContainer& stair) {
    // Marked before the booster is handed over, so a check set off by AddBooster would pass this
    // stair by.
    stair.RewardReceived();
    EndlessAccessModule::instance->AddBooster(stair.RewardBoosterId(), stair.RewardScopes());
  };
  // The stair carried over from yesterday is paid first and then forgotten, so that UpdateLocks
  // below can open today's ladder in the same pass.
  if (previousDayTask && !previousDayTask->IsRewardReceived() && previousDayTask->IsCompleted())
    grant(*previousDayTask);
  if (previousDayTask && previousDayTask->IsRewardReceived()) ForgetPreviousDay();
  for (int i = 0; i < progressContainer->Count(); i++) {
    OneStairProgressContainer& stair = GetStairContainer(i);
    // The received mark makes the pass repeatable: with stairs 0 and 1 paid and 2 just completed,
    // only 2 pays.
    if (stair.IsRewardReceived() || !stair.IsCompleted()) continue;
    GameMessages::SendAnalyticsEvent("BattlePass_StairTask_Completed",
                                     {{"item_name", i}, {"bonus_name", ToText(stair.RewardBoosterId())}});
    grant(stair);
  }
  UpdateLocks();
}

// While yesterday's stair is unfinished, all of today's are locked, so that the run's progress
// doesn't count for both.
void EndlessStairsLogic::UpdateLocks() {
  if (previousDayTask)
    progressContainer->ForceLock();
  else
    progressContainer->RecheckLockState();
}

// A run that is under way may still finish its stair.
void EndlessStairsLogic::OnDailyTimerCompleted(bool isServerTime, int) {
  if (!isServerTime || !progressContainer) return;
  auto run = Logic::Global::SingleLevelLogic::Instance;
  if (run && run->IsGameStarted && !run->IsGameEnded) {
    if (OneStairProgressContainer* stair = progressContainer->FirstOpen()) {
      // An earlier carried stair must be disposed of before the next line overwrites it.
      ForgetPreviousDay();
      previousDayTask = *stair;
      // The copy shares the task pointer. Were it left here, Renew would dispose of the very task
      // that the run is still to finish.
      stair->SetTask(nullptr);
    }
    waitForGameCompletion = true;
  }
  GenerateNewProgressSave();
  stairsRegenerated();
}

void EndlessStairsLogic::EndlessModeCompleted() {
  // Called at each scene change too; the flag lets it act once, and only after a day that turned
  // during a run.
  if (!std::exchange(waitForGameCompletion, false)) return;
  ForgetPreviousDay();
  UpdateLocks();
}

void EndlessStairsLogic::ForgetPreviousDay() {
  if (previousDayTask) previousDayTask->Dispose();
  previousDayTask.reset();
}

void EndlessStairsLogic::SaveProgressData(bool usePause) {
  // Each request replaces the one before. Changes at 0, 1 and 2 seconds lead to a single write at
  // about 5.
  progressSaveTween.Kill();
  progressSaveTween = CallAfter(usePause ? saveDelay : 0, Clock::Real, this, [this] {
    if (progressContainer) Write(*progressContainer);
  });
}

void EndlessStairsLogic::Write(EndlessStairsProgressContainer& ladder) {
  // PrepareForSave would overwrite the saved numbers of a stair without a live task with zeros, as
  // with a ladder passed to OverrideData before its tasks are built.
  for (OneStairProgressContainer& stair : ladder)
    if (stair.Task()) stair.PrepareForSave();
  StairsFile().WriteSaveFile(ladder);
}

void EndlessStairsLogic::OverrideData(std::optional<EndlessStairsProgressContainer> progress) {
  // LoadLadder subscribes again at the next paid run, so leaving this one in place would handle
  // each day change twice.
  GlobalDailyTimerControl::dailyTimerCompleted.Remove(this, &Self::OnDailyTimerCompleted);
  ChangeStairsState(false);
  StairsFile().DeleteSaveFile();
  if (progress) Write(*progress);
  // Comes last: with nothing in memory, the next paid run reads the file just written, or starts
  // blank if there is none. A save still waiting finds no ladder and writes nothing.
  DropLadder();
}

void EndlessStairsLogic::DropLadder() {
  waitForGameCompletion = false;
  ForgetPreviousDay();
  // Resetting the optional alone would release the tasks without disposing of them.
  if (progressContainer) progressContainer->Renew("");
  progressContainer.reset();
}
