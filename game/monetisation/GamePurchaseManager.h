#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/PurchaseType.h"
#include "runtime/time/Tween.h"

namespace Model {
class SupporterPackData;
}

// Shows the rewarded videos that windows ask for, and brings each reward to the one who asked:
//   GamePurchaseManager::instance->ShowRewardedAd([self] { self->Pay(); }, [self] { if (self) self->Unblock(); });
// It also keeps the supporter packs.
class GamePurchaseManager : public Singleton<GamePurchaseManager> {
  FIELDS(GamePurchaseManager, Singleton)

 public:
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

  // Least form: no supporter pack is on sale.
  void CheckSupporterPackInitial() {}
  static inline Event<> packPurchaseStateChanged;
  bool AnyAvailable() const { return false; }
  Ref<Model::SupporterPackData> GetPack(PurchaseType) const { return nullptr; }
  bool GetPackIsAvailable(PurchaseType) const { return false; }
  void BuyPack(PurchaseType) {}
  void GameLost() {}
  void BuyStarterPack(bool /*autoRestore*/, bool /*equipPurchase*/) {}
  void BuyMiddlePack(bool /*autoRestore*/, bool /*equipPurchase*/) {}
  void BuyEndgamePack(bool /*autoRestore*/, bool /*equipPurchase*/) {}

  OPERATIONS(Component, RewardRequest)

  void OnStart() override;

 private:
  void Arm(std::function<void()> action);
  void OnRewardEarned();
  void OnAdClosed();
  void OnNothingShown();
  void EndRequests();
  void RouteReward();

  std::vector<Ref<IRewardedCallback>> callbacks;
  std::function<void()> onRewardEarned;
  bool isRewardClaimed = false;  // by that action, even when it comes too late for it
  Tween adClosedCallbackRestorer;
  std::vector<std::function<void()>> waitingForClose;
};
