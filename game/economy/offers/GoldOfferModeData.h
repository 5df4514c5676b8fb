#pragma once
#include "game/economy/offers/GoldOfferData.h"
#include "runtime/object/Event.h"
#include "runtime/time/Routine.h"

class GoldOffersModule;

// The offers for gold of one mode of play: which are due, which one is chosen, and how long that one still holds.
class GoldOfferModeData {
 public:
  static inline Event<LevelType, const std::string&> onGoldOfferTimerTick;
  static inline Event<LevelType> onGoldOfferBlocked;

  GoldOfferModeData(GoldOffersModule& module, LevelType targetMode);

  LevelType TargetMode() const { return targetMode; }
  const GoldOfferPropose& TargetPropose() const { return propose; }
  bool HasOffer() const { return static_cast<bool>(propose.Data); }
  bool RequireForceShow() const { return propose.RequireForceShow; }
  bool IsCurrent() const;

  void CheckIfBought();
  void CheckLevelRequirements();
  void TermFulfilled(OfferTermsType term);
  void ClearTerms();
  void SelectOfferToShow();
  void CheckForceShow();
  void WindowOpened();
  void WindowClosed();
  bool TryPurchaseOffer();
  void CheckLevelsBetweenOffers();

 private:
  struct Offer {
    Ref<GoldOfferData> data;
    bool isShown = false, isFulfilled = false;
  };

  bool IsLevelWon(int number) const;
  bool IsOpen(const Offer& offer) const;
  Ref<GoldOfferData> BestOffer() const;
  Routine CountDown();
  void Block(Ref<GoldOfferData> offer);
  void ClearCurrentOffer(bool enableLevelChecking);

  GoldOffersModule& module;
  LevelType targetMode;
  std::vector<Offer> offers;
  GoldOfferPropose propose;
  bool isCheckingLevels = false;  // the pause between two offers
  int levelsPlayed = 0;
  RoutineHandle countdown;
};

int ShopPriceOf(const GamePrizeRewardItem& reward);  // before an offer's discount
