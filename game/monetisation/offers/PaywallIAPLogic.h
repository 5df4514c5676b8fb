#pragma once
#include "game/monetisation/offers/PaywallIAPData.h"
#include "game/monetisation/offers/PaywallLogic.h"

namespace Logic::IAP {

// Offers a pack to a player who keeps losing one day of the campaign: once a launch, and twice in all.
class PaywallIAPLogic : public PaywallLogic<PaywallIAPData> {
  FIELDS(PaywallIAPLogic, AdditionalIAPLogic, iapItems)

 public:
  static constexpr const char* PPSaveString = "PaywallIAP_";
  static constexpr const char* PPShowCount = "PaywallIAP_Count_";
  static constexpr const char* TimerStartDateSaveString = "PaywallIAP_TimerStartDate";
  static constexpr const char* PPTimerItemIndex = "PaywallIAP_TimerIndex";

  PaywallIAPLogic() : PaywallLogic(PPSaveString, TimerStartDateSaveString, PPTimerItemIndex) {}

  void RecheckPaywallItems(int levelIndex, int deathCount);  // at each loss; it may choose an offer
  bool CanShowItem() const;                                  // one is chosen, and does not run yet
  Ref<PaywallIAPData> GetItemToShow();                       // and start its countdown
  void BuyPaywallIAP(PurchaseType type);
  void ReceiveReward(int itemIndex, bool autoRestore, bool equipPurchase) override;

  void CheckItemsToBlock() override;
  void SetItemAsExpired(int index) { itemShowed.Set(index, withdrawn); }
  bool IsItemUnblocked(PurchaseType type) const { return IsBought(type); }
  bool TypeToIndex(PurchaseType type, int& index) const { return Unpack(IndexOf(type), index, 0); }
  bool TryDataToIndex(Ref<PaywallIAPData> data, int& index) const { return Unpack(IndexOf(data), index, 0); }

  std::vector<int> GetAllShowedStates() const { return itemShowed.All(); }
  void OnGameSaveLoad(const std::vector<int>& newStates, const std::vector<int>& newShowed, int showedIndex,
                      const std::string& showedDate);

 protected:
  void ReadSaveData() override;
  bool IsWithdrawn(int index) const override { return itemShowed[index] >= maxShowCount; }
  void Withdraw(int index) override { SetItemAsExpired(index); }
  void OnRunEnded(int index) override { OnItemShowedStateChange(index); }

 private:
  static constexpr int maxShowCount = 2, withdrawn = 999;

  bool IsDue(int index, int levelIndex, int deathCount);
  void CheckOneItem(int index);
  void StartPaywallTimer();
  void OnItemShowedStateChange(int index);

  OfferStates itemShowed{PPShowCount};  // how often each has run
  std::vector<bool> showedInSession;
};

}  // namespace Logic::IAP
