/*
 * Keeps a list of one-time offers, remembers which of them have been received, and runs the
 * countdown of the one on sale. A purchase id is turned into a place in the list, and that place
 * is the index for the saved states and for ReceiveReward, which the derived class supplies.
 * StartCountdown starts a routine that ticks once a second, raises timerChanged and ends in
 * TimerElapsed, also left to the derived class. The events are static, so one set is shared by the
 * logic objects of the same Data type and can be subscribed to without an instance.
 */
#pragma once
#include "game/core/util/Logger.h"
#include "game/monetisation/offers/AdditionalIAPLogic.h"
#include "game/monetisation/offers/OfferEvents.h"
#include "game/monetisation/offers/OfferRun.h"
#include "game/monetisation/offers/OfferStates.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "runtime/calendar/Calendar.h"

namespace Logic::IAP {

// A list of offers that are each bought once, and of which one at a time is on sale against the clock.
template <class Data>
class TimedOfferLogic : public AdditionalIAPLogic {
 public:
  static inline Event<PurchaseType> purchaseCompleted;
  static inline Event<TimeSpan> timerChanged;  // every second, with what is left
  static inline Event<> timerElapsed;
  static OfferEvents Events() { return {purchaseCompleted, timerChanged, timerElapsed}; }

  std::vector<Ref<Data>> iapItems;  // the first that is due wins; states are saved by place

  bool IsTimerActive() const { return countdown.IsRunning(); }
  TimeSpan GetCurrentTimer() const { return currentTimeSpan; }

  bool Sells(PurchaseType type) const { return IndexOf(type).has_value(); }
  // With autoRestore the store has delivered it without a click of the player.
  virtual void OnItemPurchaseComplete(const std::string& purchaseId, bool autoRestore) {
    // A type that isn't in the list, or a place whose state is already 1, is dropped here, so a
    // repeated delivery brings no second reward.
    if (std::optional<int> index = UnreceivedIndexOf(purchaseId)) ReceiveReward(*index, autoRestore, true);
  }
  virtual void ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) = 0;

  // For a saved game.
  int GetItemCount() const { return static_cast<int>(iapItems.size()); }
  std::vector<int> GetAllReceivedStates() const { return itemReceived.All(); }
  std::string GetStartDate() const { return run.StartDate().ToStored(); }

 protected:
  TimedOfferLogic(const char* receivedKey, const char* startDateKey, const char* runningIndexKey)
      : itemReceived(receivedKey), run(startDateKey, runningIndexKey) {}

  virtual void TimerElapsed() = 0;
  void StartCountdown(DateTime endDate) { countdown = StartRoutine(CountDown(endDate)); }
  // The member is already an empty handle when Stop runs on the old one. currentTimeSpan keeps its
  // last value.
  void StopCountdown() { std::exchange(countdown, {}).Stop(); }

  bool IsListed(int index) const { return index >= 0 && index < GetItemCount(); }
  std::optional<int> IndexOf(PurchaseType type) const {
    return FirstIndex([=](Ref<Data> offer) { return offer && offer->purchaseType == type; });
  }
  std::optional<int> IndexOf(Ref<Data> data) const {
    return FirstIndex([=](Ref<Data> offer) { return offer && offer == data; });
  }
  std::optional<int> UnreceivedIndexOf(const std::string& purchaseId) const {
    std::optional<int> index = IndexOf(IAPPriceData::GetType(purchaseId));
    return index && !IsBought(*index) ? index : std::nullopt;
  }
  // Writes index in either case: the place that was found, or otherwise when there is none.
  static bool Unpack(std::optional<int> found, int& index, int otherwise) {
    index = found.value_or(otherwise);
    return found.has_value();
  }

  bool IsBought(int index) const { return itemReceived[index] == 1; }
  bool IsBought(PurchaseType type) const {
    std::optional<int> index = IndexOf(type);
    if (!index) Dev::Logger::LogError("There is no paywall IAP for " + ToText(type) + " type");
    return index && IsBought(*index);
  }
  // The index must be in range, as the list is read unchecked. Testing itemToShow first keeps an
  // empty entry from matching an empty choice.
  bool IsChosen(int index) const { return itemToShow && itemToShow == iapItems[index]; }
  Ref<Data> LoggedChoice() const {
    DebugLog(itemToShow ? "Item " + itemToShow->Name() + " can be showed" : "No item can be showed");
    return itemToShow;
  }
  bool HasPlayerBundle() const {
    if (!playerBundleLoaded) DebugLog("No item can be showed => no player bundle");
    return playerBundleLoaded;
  }

  OfferStates itemReceived;
  OfferRun run;
  Ref<Data> itemToShow;

 private:
  template <class Test>
  std::optional<int> FirstIndex(Test test) const {
    auto found = std::ranges::find_if(iapItems, test);
    return found == iapItems.end() ? std::nullopt : std::optional(static_cast<int>(found - iapItems.begin()));
  }

  // A clock that is set right meanwhile doesn't lengthen it.
  Routine CountDown(DateTime endDate) {
    // Never below zero, so an end date in the past ends the loop. It holds endDate by reference
    // and therefore sees the shift made below.
    auto timeLeft = [&endDate] { return std::max(endDate.ToUtc() - Calendar::UtcNow(), TimeSpan()); };
    for (currentTimeSpan = timeLeft(); currentTimeSpan > TimeSpan();) {
      co_await RealSeconds(1);
      // With 100 seconds left and the clock set back an hour, about 3699 would now remain; the end
      // is moved to 100 seconds from now instead. Only this routine's copy of the date changes.
      if (timeLeft() > currentTimeSpan) endDate = Calendar::UtcNow() + currentTimeSpan;
      currentTimeSpan = timeLeft();
      timerChanged(currentTimeSpan);
    }
    // For an end date already past the loop is skipped, and this comes without a single
    // timerChanged.
    TimerElapsed();
  }

  RoutineHandle countdown;
  TimeSpan currentTimeSpan;
};

}  // namespace Logic::IAP
