#pragma once
#include "game/monetisation/offers/PaywallAdIAPData.h"
#include "game/monetisation/offers/PaywallLogic.h"

namespace Logic::IAP {

// Offers doubled gold to a player who has watched enough adverts, and again after a rest, until he owns it.
class PaywallAdIAPLogic : public PaywallLogic<PaywallAdIAPData> {
  FIELDS(PaywallAdIAPLogic, AdditionalIAPLogic, iapItems)

 public:
  static constexpr const char* PPSaveString = "PaywallAdIAP_";
  static constexpr const char* PPExpiredSaveString = "PaywallAdIAP_Exired_";
  static constexpr const char* LastShowedDate = "PaywallAdIAP_ItemLastShowedDate_";  // one for all offers
  static constexpr const char* TimerStartDateSaveString = "PaywallAdIAP_TimerStartDate";
  static constexpr const char* PPTimerItemIndex = "PaywallAdIAP_TimerIndex";

  PaywallAdIAPLogic() : PaywallLogic(PPSaveString, TimerStartDateSaveString, PPTimerItemIndex) {}

  // Both may choose an offer.
  void AdWatched(AdsType adsType);
  bool CanForceShowItem();
  // Both start the countdown of the chosen one.
  Ref<PaywallAdIAPData> GetItemToShow();
  void ItemShowed();

  void OnItemPurchaseComplete(const std::string& purchaseId, bool autoRestore) override;
  void ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) override;
  void CheckItemsToBlock() override;
  bool IsItemReceived(PurchaseType type) const { return IsBought(type); }
  bool TryTypeToIndex(PurchaseType type, int& index) const { return Unpack(IndexOf(type), index, -1); }
  bool TryDataToIndex(Ref<PaywallAdIAPData> data, int& index) const { return Unpack(IndexOf(data), index, -1); }

  std::vector<int> GetAllExpiredStates() const { return itemExpired.All(); }
  std::vector<std::string> GetAllShowDates() const;
  void OnGameSaveLoad(const std::vector<int>& newStates, const std::vector<int>& newExpired,
                      const std::vector<std::string>& newShowed, int showedIndex, const std::string& showedDate);

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void ReadSaveData() override;
  bool IsWithdrawn(int index) const override { return itemExpired[index] == 1; }
  void Withdraw(int index) override { SetItemExpiredState(index, 1); }
  void ForceStopTimer() override;

 private:
  bool IsOpen(int index) const { return !IsBought(index) && !IsWithdrawn(index); }
  bool IsDueInThisLevel(int index) const;
  bool CountAdvert(int index, AdsType adsType);  // true when it was one too many
  void SetItemExpiredState(int index, int state);
  void SetShowDate(int index, DateTime date);
  void OnSubscriptionPurchased(PurchaseType);

  OfferStates itemExpired{PPExpiredSaveString};
  std::vector<DateTime> itemShowDates;
  std::vector<int> adsShowCount;  // since the launch
};

}  // namespace Logic::IAP
