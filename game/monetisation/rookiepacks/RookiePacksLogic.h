#pragma once
#include "game/monetisation/offers/AdditionalIAPLogic.h"
#include "game/monetisation/offers/OfferRun.h"
#include "game/monetisation/offers/OfferStates.h"
#include "runtime/object/Event.h"
#include "runtime/time/Routine.h"

namespace Logic::IAP::RookiePack {

class RookiePackData;

// Puts one rookie pack at a time on offer against the clock. Each ends bought or timed out, and never comes back.
class RookiePacksLogic : public AdditionalIAPLogic {
 public:
  static constexpr const char* PPSaveString = "RookiePackIAP_";
  static constexpr const char* PPExpiredSaveString = "RookiePackIAP_Expired_";
  static constexpr const char* PPRookiePackDateSaveString = "RookiePackIAP_StartDate";
  static constexpr const char* PPRookiePackLastShowed = "RookiePackIAP_LastShowed";
  static constexpr const char* PPForcedType = "RookiePackIAP_ForcedType";

  static inline Event<std::string> purchaseCompleted;  // with the pack's id
  static inline Event<TimeSpan> timerChanged;
  static inline Event<> timerElapsed;

  std::vector<Ref<RookiePackData>> packItems;  // the first that is due wins; states are saved by place
  FIELDS(RookiePacksLogic, AdditionalIAPLogic, packItems)

  void CheckRookiePack();  // goes on with the offer of the last launch, or ends it
  bool FindNewPack();
  bool CanForceShowWindow();  // begins an offer when the day has one
  bool CanShowItem() const;
  Ref<RookiePackData> GetItemToShow() const;
  void WindowShowed();

  void TryPurchaseItem(const std::string& type);
  bool IsItemReceived(const std::string& type) const;
  bool TryTypeToIndex(const std::string& type, int& index) const;
  void ReceiveReward(int itemIndex);

  void StartTimer(DateTime endDate);
  void ForceStopTimer() { std::exchange(countdown, {}).Stop(); }
  TimeSpan GetCurrentTimer() const { return currentTimeSpan; }
  static std::string TimerText(TimeSpan left);  // "49:05:03"

  // For a saved game.
  void OnSaveGameLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                      const std::string& startDate);
  std::vector<int> GetAllReceivedStates() const { return itemRewardReceived.All(); }
  std::vector<int> GetAllExpiredStates() const { return itemRewardExpired.All(); }
  std::string GetStartDate() const { return run.StartDate().ToStored(); }
  int GetItemCount() const { return static_cast<int>(packItems.size()); }

  void OnStart() override { StartRoutine(Launch()); }

 protected:
  void ReadSaveData() override;

 private:
  Routine Launch();
  bool CanStart(int index) const;
  DateTime EndDate() const;
  void PutOnOffer();
  void TakeOffOffer();
  Routine CountDown(DateTime endDate);
  void TimerExpired();
  void SetItemExpiredState(int index, int state);
  void SetItemReceivedState(int index, int state);
  void ResetRookieIndex();
  void ExpireIfOutgrown(int index);

  OfferStates itemRewardReceived{PPSaveString}, itemRewardExpired{PPExpiredSaveString};
  OfferRun run{PPRookiePackDateSaveString, PPRookiePackLastShowed};
  Ref<RookiePackData> itemToShow;
  RoutineHandle countdown;
  TimeSpan currentTimeSpan;
  bool forceWindowPassed = false;
};

}  // namespace Logic::IAP::RookiePack
