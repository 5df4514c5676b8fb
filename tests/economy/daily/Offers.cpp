/*
 * Checks when the gold offers and the proposal to remove adverts appear, what they cost and when
 * they are withdrawn. A gold offer is raised by OfferTermFulfilled, read back through LoadOffer,
 * tested again by CheckIfOfferWillBeShowed and then bought or dropped. Progress decides which
 * offers are open, so most tests win some days first and set the purse afterwards. The proposal
 * depends instead on the level reached or on the number of adverts shown.
 */
#include "game/core/scenes/InitController.h"
#include "game/data/records/offers/NoAdsOfferData.h"
#include "game/economy/offers/GoldOfferModeData.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/IngameProposalManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeGiving.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {

class GoldOffers : public MoneyTest {
 protected:
  void SetUp() override {
    MoneyTest::SetUp();
    // The list is replaced before OnStart runs, so the tests work with these seven offers whatever
    // the game was set up with.
    GoldOffersModule::instance->possibleOffers.clear();
    for (std::string name :
         {"Repairs", "Barricades", "Chainmail", "StoneRain", "TowerUpgrade", "TankRepairs", "TankStoneRain"})
      GoldOffersModule::instance->possibleOffers.push_back(Content::Load<GoldOfferData>("Data/GoldOffers/" + name));
    GoldOffersModule::instance->OnStart();
    Play(1);
    InitController::instance->levelType = LevelType::Simpl;
    // Starting from an empty purse lets each test set exactly the money it needs.
    Prizes::Progress().SetPlayerMoney(0);
  }
  static void WinDays(int days) {
    for (int day = 0; day < days; day++) Prizes::Progress().LevelCompleted(day, 1);
  }
  // An empty name means that no offer is held, so Data is tested before it is read.
  static std::string Offered() {
    return GoldOffersModule::LoadOffer().Data ? GoldOffersModule::LoadOffer().Data->offerName : "";
  }
};

// With no day won the offer is not open yet, and after 20 it has closed; the tests that win 4 or 9
// days do get one for the same event.
TEST_F(GoldOffers, HoldOnlyWithinTheirLevels) {
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
  EXPECT_EQ(Offered(), "");
  WinDays(20);
  GoldOffersModule::CheckLevelStates();
  Play(0.5f);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
  EXPECT_EQ(Offered(), "");
  // An offer left behind by progress is saved as bought, although nobody paid for it.
  EXPECT_EQ(Saved::GetInt("GoldOfferBought_0"), 1);
}

TEST_F(GoldOffers, AreDroppedWhenNotEvenAnAdvertWouldPayForThem) {
  WinDays(14);
  // An advert makes up for 400 gold. At a cost of 1000, a purse of 599 drops the offer and one of
  // 600 still shows it.
  for (int missing : {401, 400}) {
    GoldOffersModule::OfferTermFulfilled(OfferTermsType::TowerKill);
    ASSERT_EQ(Offered(), "TowerUpgrade");
    Prizes::Progress().SetPlayerMoney(GoldOffersModule::LoadOffer().Cost - missing);
    GoldOffersModule::CheckIfOfferWillBeShowed();
    EXPECT_EQ(GoldOffersModule::ForceOfferToShow(), missing == 400);
  }
  // Being shown is not enough to buy: the purse is still 400 short here.
  EXPECT_FALSE(GoldOffersModule::PurchaseOffer());
}

TEST_F(GoldOffers, APurchaseIsFollowedByTwoLevelsWithoutOne) {
  WinDays(9);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
  Prizes::Progress().SetPlayerMoney(1000);
  ASSERT_TRUE(GoldOffersModule::PurchaseOffer());
  // Five pieces at 80 make 400, less the discount of 120 leaves 280 to pay, so 720 remain.
  EXPECT_EQ(Prizes::Progress().PlayerMoney, 1000 - (5 * 80 - 120));

  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByBoss);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::CharacterKill);
  // Both events came right after the purchase, but the first level that ends still brings no
  // offer; the second does.
  GoldOffersModule::LevelLost();
  EXPECT_EQ(Offered(), "");
  GoldOffersModule::LevelLost();
  EXPECT_EQ(Offered(), "Chainmail") << "it opens earlier than the boss's";
}

TEST_F(GoldOffers, NeverSellWhatTheWheelHasGiven) {
  WinDays(7);
  Prizes::Progress().SetPlayerMoney(1000);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::CharacterKill);
  ASSERT_EQ(Offered(), "Chainmail");
  const GamePrizeRewardItem& good = GoldOffersModule::LoadOffer().Data->offerReward;
  // The clothes are given directly, past the offer, so the offer has to notice by itself that its
  // good is already owned.
  Prizes::GiveClothes(Prizes::Wardrobe().DataToIndex(good.clothesSetData), good.clothesRegion);
  GoldOffersModule::CheckIfOfferWillBeShowed();
  EXPECT_FALSE(GoldOffersModule::ForceOfferToShow());
}

TEST_F(GoldOffers, EndWithTheirCountdown) {
  WinDays(4);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
  std::vector<std::string> ticks;
  GoldOfferModeData::onGoldOfferTimerTick.Add(GoldOffersModule::instance,
                                              [&](LevelType, const std::string& left) { ticks.push_back(left); });
  // Opening the window starts the countdown, so the listener has to be in place by now. Five
  // minutes make 300 ticks, the first after one second at 04:59; ten more seconds are played to
  // show that none follow 00:00.
  GoldOffersModule::OfferWindowOpened();
  Play(310);
  ASSERT_EQ(ticks.size(), 300u);
  EXPECT_EQ(ticks.front() + " " + ticks.back(), "04:59 00:00");
  EXPECT_EQ(Offered(), "");
}

TEST_F(GoldOffers, AllCostMoreThanTheirDiscount) {
  for (Ref<GoldOfferData> offer : GoldOffersModule::instance->possibleOffers) {
    const GamePrizeRewardItem& good = offer->offerReward;
    // Upgrades are priced by their target level and other goods by the piece, where a count of 0
    // is taken as one. The price must exceed the discount, or the offer would cost nothing or
    // less.
    int price = good.itemUpgrade > 0 ? GamePrizeHelper::GetTargetUpgradeCost(good)
                                     : GamePrizeHelper::GetPurchaseCost(good) * std::max(1, good.itemCount);
    EXPECT_GT(price, offer->offerDiscountAmount) << offer->offerName;
  }
}

using NoAdsProposal = MoneyTest;

TEST_F(NoAdsProposal, ComesOnceOnEachOfItsLevels) {
  // The second value marks the proposal as discounted, so level 24 has to set isDiscounted.
  IngameProposalManager::instance->noAdsOffer->ProposeOnLevels = {{12, false}, {24, true}};
  bool isDiscounted = false;
  EXPECT_FALSE(IngameProposalManager::CanProposeOnLevel(23, "level-23", isDiscounted));
  EXPECT_TRUE(IngameProposalManager::CanProposeOnLevel(24, "level-24", isDiscounted));
  EXPECT_TRUE(isDiscounted);
  // The proposal is remembered under its key, so asking with the same key again is refused.
  IngameProposalManager::SetShown("level-24");
  EXPECT_FALSE(IngameProposalManager::CanProposeOnLevel(24, "level-24", isDiscounted));
}

TEST_F(NoAdsProposal, ThatFellDueInATankLevelComesInTheShop) {
  // 1 is what a first run leaves behind, as the last test shows. Written before the restart, it
  // makes the launch below a later run, in which adverts are counted.
  Saved::SetInt(IngameProposalManager::NoadsOfferSaveString, 1);
  Quit();
  Launch();
  Play(1);
  InitController::instance->TankModeLevelSelected(0);
  Scenes::LoadNow("TankMode");
  // Five adverts make the proposal due, but it has to wait until the shop scene is loaded.
  for (int advert = 0; advert < 5; advert++) IngameProposalManager::instance->InterShowed();
  Play(0.1f);
  ASSERT_TRUE(IngameProposalManager::NoadsOfferReadyToShow());
  Scenes::LoadNow("ShopScene");
  Play(1);
  EXPECT_TRUE(WindowManager::Utility::IsWindowOpened(WindowHandler::SpecialOfferNoAds));
}

TEST_F(NoAdsProposal, CountsNoAdvertsInTheFirstRun) {
  // Four times as many adverts as suffice in a later run must still have no effect.
  for (int advert = 0; advert < 20; advert++) IngameProposalManager::instance->InterShowed();
  Play(0.1f);
  EXPECT_FALSE(IngameProposalManager::NoadsOfferReadyToShow());
  EXPECT_EQ(Saved::GetInt("NoadsOffer"), 1);
}

}  // namespace
