#pragma once
#include "game/core/events/EventManager.h"
#include "game/monetisation/offers/TimedOfferLogic.h"

namespace Logic::IAP {

// What both kinds of paywall share: a run outlasts a restart, and an offer goes for good once its levels are won.
template <class Data>
class PaywallLogic : public TimedOfferLogic<Data> {
  using Timed = TimedOfferLogic<Data>;

 public:
  using Timed::DebugLog, Timed::GetItemCount, Timed::iapItems, Timed::IsTimerActive;

  // Withdraws the offers that the player has no more use for.
  virtual void CheckItemsToBlock() = 0;
  int GetShowedIndex() const { return run.Index(); }

  void OnEnabled() override {
    EventManager::levelCompleted.Add(this, &PaywallLogic::OnLevelCompleted);
    Timed::OnEnabled();
  }
  void OnStart() override { this->StartRoutine(Launch()); }
  void OnDisabled() override {
    EventManager::levelCompleted.Remove(this, &PaywallLogic::OnLevelCompleted);
    Timed::OnDisabled();
  }

 protected:
  using Timed::IsBought, Timed::itemToShow, Timed::run, Timed::Timed;

  virtual bool IsWithdrawn(int index) const = 0;
  virtual void Withdraw(int index) = 0;
  virtual void OnRunEnded(int /*index*/) {}
  virtual void ForceStopTimer() {
    this->StopCountdown();
    RecheckLockedLevels();
  }

  bool CheckLevelsCompleted(int index) const { return iapItems[index]->AreLevelsCompleted(); }

  void BeginRun() {
    if (std::optional<int> index = this->IndexOf(itemToShow)) run.Begin(*index);
    this->StartCountdown(Calendar::Now().AddSeconds(itemToShow->timeToEnd.TotalSeconds()));
  }

  // The run is forgotten, or the next launch would count or resume it once more.
  void TimerElapsed() override {
    if (std::optional<int> index = this->IndexOf(itemToShow)) OnRunEnded(*index);
    run.Forget();
    DropChoice();
    Timed::timerElapsed();
  }

  void DropChoice() {
    itemToShow = nullptr;
    ForceStopTimer();
  }

  // The run of a saved game goes on at the next launch.
  void ImportRun(int index, const std::string& startDate, const std::string& complaint) {
    run.SetStartDate(OfferRun::ImportedDate(startDate, Calendar::Now(), complaint));
    run.ImportIndex(index, GetItemCount());
    DropChoice();
    Timed::timerElapsed();
  }

 private:
  Routine Launch() {
    this->ReadSaveData();
    co_await Seconds(0.5f);
    CheckItemsToBlock();
    if (!run.Exists() || IsTimerActive()) co_return;
    DebugLog("There is saved state");
    StartTimerAfterLaunch();
  }

  void StartTimerAfterLaunch() {
    int index = run.Index();
    itemToShow = iapItems[index];
    std::string state = "Saved state for " + itemToShow->Name();
    DebugLog(state);
    DateTime endDate = run.StartDate().AddSeconds(itemToShow->timeToEnd.TotalSeconds());
    bool isOver = Calendar::Now() > endDate || IsBought(index) || IsWithdrawn(index);
    DebugLog(state + (isOver ? " expired" : " not expired"));
    if (!isOver) return this->StartCountdown(endDate);
    OnRunEnded(index);
    run.Forget();
    DropChoice();
  }

  void OnLevelCompleted(int levelIndex, bool isBonus) {
    if (isBonus) return;
    for (int index = 0; index < GetItemCount(); index++) {
      if (!Release(index) || !iapItems[index]->Covers(levelIndex)) continue;
      DebugLog("Checking completed level for " + ToText(iapItems[index]->purchaseType));
      WithdrawIfCompleted(index);
    }
  }

  void RecheckLockedLevels() {
    for (int index = 0; index < GetItemCount(); index++)
      if (Release(index)) WithdrawIfCompleted(index);
  }

  // An offer that was only chosen is let go. False for one that is bought or running: that stays as it is.
  bool Release(int index) {
    if (IsBought(index)) return false;
    if (!this->IsChosen(index)) return true;
    if (IsTimerActive())
      DebugLog("Can't block cause timer is enabled");
    else
      itemToShow = nullptr;
    return !itemToShow;
  }

  void WithdrawIfCompleted(int index) {
    if (!CheckLevelsCompleted(index)) return;
    DebugLog("Block completed levels for " + ToText(iapItems[index]->purchaseType));
    Withdraw(index);
  }
};

}  // namespace Logic::IAP
