#pragma once
#include "game/monetisation/offers/SpecialStarterPackIAPData.h"
#include "game/monetisation/offers/TimedOfferLogic.h"

namespace Logic::IAP {

// Runs the starter packs. Each is on offer once, and ends either bought or over.
class SpecialPackIAPLogic : public TimedOfferLogic<SpecialStarterPackIAPData> {
  FIELDS(SpecialPackIAPLogic, AdditionalIAPLogic, iapItems)

 public:
  static constexpr const char* PPSaveString = "SpecialPackIAP_";
  static constexpr const char* PPExpiredSaveString = "SpecialPackIAP_Expired_";
  static constexpr const char* StarterPackDateSaveString = "StarterPackIAP_StartDate";
  static constexpr const char* PPStarterPackLastShowed = "StarterPackIAP_LastShowed";
  static constexpr const char* PPForcedType = "SpecialPackIAP_ForcedType";

  SpecialPackIAPLogic() : TimedOfferLogic(PPSaveString, StarterPackDateSaveString, PPStarterPackLastShowed) {}

  void CheckStarterPack();  // goes on with the offer of the last launch, or ends it
  void FindNewPack();       // starts the one of the day that is being played
  bool CanForceShowWindow();
  OPERATIONS(Component, FindNewPack)

  bool CanShowItem() const { return HasPlayerBundle() && LoggedChoice(); }
  Ref<SpecialPackIAPData> GetItemToShow() const { return LoggedChoice(); }
  bool IsUsingNewWindow() const { return itemToShow && itemToShow->useNewVisual; }
  void WindowShowed();
  void StartTimer(DateTime endDate);
  void ForceStopTimer() { StopCountdown(); }

  void BuySpecialPackIAP(PurchaseType type);
  void ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) override;
  bool IsItemReceived(PurchaseType type) const { return IsBought(type); }
  bool TryTypeToIndex(PurchaseType type, int& index) const;

  std::vector<int> GetAllExpiredStates() const { return itemRewardExpired.All(); }
  void OnSaveGameLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                      const std::string& startDate);

  void OnStart() override { StartRoutine(Launch()); }

 protected:
  void ReadSaveData() override;
  void TimerElapsed() override { TimerExpired(); }

 private:
  Routine Launch();
  bool CanStart(int index) const;
  void PutOnOffer(int index);
  void TakeOffOffer();
  void TimerExpired();
  void ExpireIfOutgrown(int index);
  void SetItemExpiredState(int index, int state);
  void SetItemReceivedState(int index, int state);
  void ResetStarterIndex(int index);

  OfferStates itemRewardExpired{PPExpiredSaveString};
  bool starterPackActive = false;
  bool forceWindowPassed = false;  // the window of this offer has been seen
  std::string lastForcedType;
};

}  // namespace Logic::IAP
