#pragma once
#include "game/core/util/Singleton.h"
#include "runtime/time/Tween.h"

enum class PurchaseType : int;

namespace Model {
class SupporterPackData;
class SupporterPackShowSettings;
}  // namespace Model

// Shows the rewarded videos that windows ask for, and brings each reward to the one who asked:
//   GamePurchaseManager::instance->ShowRewardedAd([self] { self->Pay(); }, [self] { if (self) self->Unblock(); });
// It also keeps the supporter packs.
class GamePurchaseManager : public Singleton<GamePurchaseManager> {
 public:
  Ref<Model::SupporterPackData> starterPack, middlePack, endgamePack;
  std::vector<Ref<Model::SupporterPackShowSettings>> showSettings;
  FIELDS(GamePurchaseManager, Singleton, starterPack, middlePack, endgamePack, showSettings)

  // A window of a level that takes rewards while it is shown.
  class IRewardedCallback {
   public:
    virtual ~IRewardedCallback() = default;
    virtual void AdRewarded() = 0;
  };

  static inline Event<> adLoaded;                     // whether there is a video may have changed
  static inline Event<const std::string&> adWaiting;  // what is left of the cooldown
  static inline Event<> adStarted;

  // Only the last one registered gets the reward.
  void Register(Ref<IRewardedCallback> callback);
  void Unregister(Ref<IRewardedCallback> callback);

  // The first action takes the reward alone. The second runs on every path: closed, failed, or nothing to show.
  void ShowRewardedAd(std::function<void()> onRewardEarned, std::function<void()> onClosed);
  // The reward goes to whichever window is open then.
  void RewardRequest(bool fromDonate);

  bool CheckAdStatus() const;
  bool CheckCampaignAdStatus() const { return CheckAdStatus(); }
  bool CheckDonationAdStatus() const;  // the only one that minds the cooldown
  std::string GetCurrentTimerStatus() const;

  // What the advert provider tells.
  void ADLoadedCallback();
  void AdStartedCallback();
  void ADWaitingCallback(const std::string& timeText) { adWaiting(timeText); }
  void RewardedAdClosed();
  void RewardVideoCompleted();
  void EndRequests();  // who asked need wait no longer

  // The supporter packs, in SupporterPacks.cpp. Each is on sale until it is bought or all in it is owned.
  static inline Event<> packPurchaseStateChanged;
  void CheckSupporterPackInitial();
  bool starterPackAvailable() const { return shelves[Starter].isAvailable; }
  bool middlePackAvailable() const { return shelves[Middle].isAvailable; }
  bool endgamePackAvailable() const { return shelves[Endgame].isAvailable; }
  bool AnyAvailable() const { return std::ranges::any_of(shelves, &Shelf::isAvailable); }
  Ref<Model::SupporterPackData> GetPack(PurchaseType purchaseType) const;
  bool GetPackIsAvailable(PurchaseType purchaseType) const;
  // The store does not carry them: these two start no purchase.
  void BuyPack(PurchaseType) {}
  void BuySelectedPack(Ref<Model::SupporterPackData>) {}
  // These grant.
  void BuyStarterPack(bool autoRestore, bool equipPurchase) { Sell(shelves[Starter], autoRestore, equipPurchase); }
  void BuyMiddlePack(bool autoRestore, bool equipPurchase) { Sell(shelves[Middle], autoRestore, equipPurchase); }
  void BuyEndgamePack(bool autoRestore, bool equipPurchase) { Sell(shelves[Endgame], autoRestore, equipPurchase); }
  void BlockStarterPack(bool /*blockedFromShop*/) { Withdraw(shelves[Starter]); }
  void BlockMiddlePack() { Withdraw(shelves[Middle]); }
  void BlockEndgamePack() { Withdraw(shelves[Endgame]); }
  void RecheckAllPacks();
  void CheckPackStates(bool& starter, bool& middle, bool& end);
  void OverrideSaveData(int start, int middle, int end);  // 1 is on sale
  // A pack that is proposed in a level: counted towards, chosen, and handed out once.
  void GameLost();
  bool CanForceShowPack();
  Ref<Model::SupporterPackData> GetForcedData();

  OPERATIONS(Component, RewardRequest)

  void OnStart() override;

 private:
  enum Tier { Starter, Middle, Endgame };
  struct Shelf {
    Ref<Model::SupporterPackData> GamePurchaseManager::*pack;
    const char* withdrawnKey;
    bool isAvailable = false;
  };

  void Arm(std::function<void()> action);
  void OnRewardEarned();
  void OnAdClosed();
  void OnNothingShown();
  void RouteReward();

  Ref<Model::SupporterPackData> PackOn(const Shelf& shelf) const { return this->*shelf.pack; }
  const Shelf* ShelfOf(PurchaseType purchaseType) const;
  void Sell(Shelf& shelf, bool autoRestore, bool equipPurchase);
  static void BuyPack(const Model::SupporterPackData& pack, bool autoRestore, bool equipPurchase);
  static void Withdraw(Shelf& shelf);
  Ref<Model::SupporterPackShowSettings> ProposalOfThisLevel() const;

  std::vector<Ref<IRewardedCallback>> callbacks;
  std::function<void()> onRewardEarned;
  bool isRewardClaimed = false;  // by that action, even when it comes too late for it
  bool isAdvertOpen = false;
  Tween adClosedCallbackRestorer;
  std::vector<std::function<void()>> waitingForClose;

  Shelf shelves[3] = {{&GamePurchaseManager::starterPack, "Pack_StarterPack"},
                      {&GamePurchaseManager::middlePack, "Pack_MiddlePack"},
                      {&GamePurchaseManager::endgamePack, "Pack_EndgamePack"}};
  Ref<Model::SupporterPackShowSettings> forcedShow;
};
