/*
 * These tests follow the paid offers through losses, adverts, hours and restarts, and see when
 * each is proposed, when it ends and what it grants. Pass moves the calendar, and Relaunch swaps
 * the store's offer logic for fresh components, so whatever still holds afterwards must have come
 * from saved data. The paywall, doubling and starter offers live in the store manager, the
 * supporter packs in GamePurchaseManager.
 */
#include "game/core/scenes/InitController.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/offerwindows/SupporterPackShowSettings.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
class PaidOffer : public MoneyTest {
 protected:
  void TearDown() override {
    // The game is gone before the clock is set back, so no running offer sees the jump.
    MoneyTest::TearDown();
    Calendar::Reset();
  }
  static IAPStoreManager& Store() { return *IAPStoreManager::instance; }
  static Logic::Global::DataManager& Progress() { return *Logic::Global::DataManager::instance; }
  static void Pass(double hours) {
    Calendar::Move(TimeSpan::FromHours(hours));
    // The frames give the offers' timers the chance to notice the new time.
    Play(1.1f);
  }
  // Only the list of items is handed over; all other state has to be restored by the new component
  // itself. The store's reference points to the new one before the old one is destroyed.
  template <class Offers>
  static void Renew(Ref<Offers>& offers) {
    Ref<Offers> fresh = Store().object.Add<Offers>();
    fresh->iapItems = offers->iapItems;
    fresh->InitializeReference(Store());
    Destroy(Ref<Component>(std::exchange(offers, fresh)));
  }
  // The offers know only what they have saved.
  static void Relaunch() {
    Renew(Store().paywallIAP);
    Renew(Store().paywallAdIap);
    Renew(Store().specialPackIAP);
    Play(1);
  }
  // This is more than a question: the recheck can start an offer.
  static bool IsProposedAfter(int losses) {
    Store().paywallIAP->RecheckPaywallItems(12, losses);
    return Store().paywallIAP->CanShowItem();
  }
  static void EnterDay(int day) {
    // Levels count from zero, so day 11 is level 10. It is chosen before the scene changes, as the
    // offers look at both.
    InitController::instance->LevelSelected(day - 1);
    Scenes::MakeEmpty("LevelScene");
  }
};

TEST_F(PaidOffer, APaywallRunsOnceALaunchAndTwiceInAll) {
  EXPECT_FALSE(IsProposedAfter(3));
  // Each run lasts two hours: one hour is left after the first and a restart, and the next hour
  // ends it. It does not come back in the same launch, only after a relaunch. The saved count is 1
  // after the first run and 999 after the second, and then even a relaunch brings no third.
  for (int runs : {1, 999}) {
    ASSERT_TRUE(IsProposedAfter(4));
    Store().paywallIAP->GetItemToShow();
    Pass(1);
    Relaunch();
    EXPECT_NEAR(Store().paywallIAP->GetCurrentTimer().TotalHours(), 1, 0.01);
    Pass(1);
    EXPECT_FALSE(IsProposedAfter(4));
    Relaunch();
    EXPECT_EQ(Saved::GetInt("PaywallIAP_Count_0"), runs);
  }
  EXPECT_FALSE(IsProposedAfter(4));
}

TEST_F(PaidOffer, OnlyAdvertsOfItsKindCountAndOwnedDoublingEndsTheOffer) {
  using enum Logic::IAP::AdsType;
  Progress().LastOpenedLevel = 6;
  // Five adverts are watched, but the interstitial does not count, so one is still missing. The
  // next doubling advert makes the fifth.
  for (auto kind : {RewardedX2, RewardedX2, Interstitial, RewardedX2, RewardedX2})
    Store().paywallAdIap->AdWatched(kind);
  EXPECT_FALSE(Store().paywallAdIap->GetItemToShow());
  Store().paywallAdIap->AdWatched(RewardedX2);
  EXPECT_TRUE(Store().paywallAdIap->GetItemToShow());
  // Owning the doubling for good leaves the offer nothing to sell, and a relaunch must not bring
  // it back.
  Progress().BuyMoneyDoubling();
  Relaunch();
  EXPECT_FALSE(Store().paywallAdIap->GetItemToShow());
}

TEST_F(PaidOffer, AStarterPackStartsOnItsDayAndIsGrantedOnce) {
  Saved::SetInt("StarterPackIAP_LastShowed", 77);
  Relaunch();
  auto& packs = *Store().specialPackIAP;
  EnterDay(10);
  EXPECT_FALSE(packs.CanForceShowWindow());
  EnterDay(11);
  EXPECT_TRUE(packs.CanForceShowWindow());
  int gold = Progress().GetPlayerMoney();
  // A store can report the same purchase more than once. The 1000 gold must come only with the
  // first report, and the offer and its timer end with it.
  for (int twice = 0; twice < 2; twice++) packs.OnItemPurchaseComplete("product_starter_pack_1", false);
  EXPECT_EQ(Progress().GetPlayerMoney(), gold + 1000);
  EXPECT_FALSE(packs.IsTimerActive());
  EXPECT_FALSE(packs.CanForceShowWindow());
}

TEST_F(PaidOffer, ASupporterPackIsProposedOnceAfterLossesAndGrantedOnce) {
  GamePurchaseManager& packs = *GamePurchaseManager::instance;
  EnterDay(7);
  // Asked after none, one and two losses the answer is no; the third loss makes the pack due.
  for (int losses = 0; losses < 3; losses++) {
    EXPECT_FALSE(packs.CanForceShowPack());
    packs.GameLost();
  }
  ASSERT_TRUE(packs.CanForceShowPack());
  EXPECT_EQ(packs.GetForcedData(), packs.starterPack);
  // The proposal is used up once it has been fetched, even though nothing was bought.
  EXPECT_FALSE(packs.CanForceShowPack());

  int gold = Progress().GetPlayerMoney();
  for (int twice = 0; twice < 2; twice++) packs.BuyStarterPack(false, true);
  EXPECT_EQ(Progress().GetPlayerMoney(), gold + 3000);
  // The check runs again after the purchase: the starter pack must stay sold, and the middle one
  // takes its place.
  packs.CheckSupporterPackInitial();
  EXPECT_FALSE(packs.starterPackAvailable());
  EXPECT_TRUE(packs.middlePackAvailable());
}
}  // namespace
