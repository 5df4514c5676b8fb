#pragma once
#include "game/core/util/CoreModule.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Tween.h"

enum class OfferTermsType : int;
class GoldOfferData;
class GoldOfferModeData;
struct GoldOfferPropose;

// Offers goods of the shop at a discount, for a short time, after something has shown that the player needs them.
// The campaign and tank mode have their own; the operations mean the mode that is played, and do nothing in any other.
class GoldOffersModule : public CoreModule {
 public:
  static constexpr const char* OfferBoughtPP = "GoldOfferBought_";
  static inline Ref<GoldOffersModule> instance;

  std::vector<Ref<GoldOfferData>> possibleOffers;  // saved by place: it only grows at the end
  int levelsBetweenOffers = 2;
  FIELDS(GoldOffersModule, CoreModule, possibleOffers, levelsBetweenOffers)

  static void OfferTermFulfilled(OfferTermsType term);
  static void CleatTerms();
  static void CheckLevelStates();
  static void CheckPurchaseStates();
  static void LevelLost();
  static void CheckIfOfferWillBeShowed();
  static bool ForceOfferToShow();

  // For the offer's window
  static GoldOfferPropose LoadOffer();
  static void OfferWindowOpened();
  static void OfferWindowClosed();
  static bool PurchaseOffer();
  static int GoldForOfferAd();

  int LevelsBetweenOffers() const { return levelsBetweenOffers; }
  bool IsOfferBought(Ref<GoldOfferData> offer) const;  // or blocked
  void BlockItem(Ref<GoldOfferData> offer);
  void RecheckAllItems();

  void OnCreated() override;
  void OnStart() override { StartRoutine(StartUp()); }

 private:
  Routine StartUp();
  static void ForEachMode(void (GoldOfferModeData::*operation)());
  static GoldOfferModeData* CurrentMode();

  std::vector<std::shared_ptr<GoldOfferModeData>> modes;
  std::vector<bool> bought;
  Tween purchaseRecheck, levelRecheck;
};
