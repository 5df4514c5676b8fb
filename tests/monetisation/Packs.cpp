/*
 * Plays the sale of packs from start to finish: who is proposed one, what the buyer gets, and what
 * happens when the same thing comes twice. The fixture starts the game through MoneyTest. The
 * tests then raise game events, load scenes or move the calendar, and read the outcome from the
 * jewel and gold balances, from saved values or from a UITankPack in the scene. Much of the state
 * lasts for a whole test, so the rows of a loop build on the rows before them and cannot be
 * reordered. The tests that change the calendar reset it as their last step.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/PurchaseType.h"
#include "game/data/records/weapon/ProjectileData.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/PaywallIAPData.h"
#include "game/monetisation/offerwindows/SupporterPackData.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "game/monetisation/store/IAPPriceData.h"
#include "game/monetisation/subscriptions/SubscriptionRewards.h"
#include "game/monetisation/subscriptions/Subscriptions.h"
#include "game/monetisation/subscriptions/promo/SubscriptionPromoHolder.h"
#include "game/monetisation/tankpacks/TankPackData.h"
#include "game/monetisation/tankpacks/TankPacksManager.h"
#include "game/monetisation/tankpacks/TankPacksOffers.h"
#include "game/monetisation/tankpacks/UITankPack.h"
#include "game/monetisation/tankpacks/offers/ATankPacksOffers.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "runtime/calendar/Calendar.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
using Logic::IAP::TankPacks::TankPacksManager;
using Logic::IAP::TankPacks::TankPacksOffers;

class Packs : public MoneyTest {
 protected:
  void SetUp() override {
    MoneyTest::SetUp();
    Play(2);
  }
  static int Jewels() { return GameCurrencyManager::Instance().GetCurrencyCount(Model::CurrencyType::Jewel); }
  // The level's type and index are set before the event, so that a listener to gameEnded already
  // finds the level that has ended.
  static void EndTankLevel(int index, bool isWon) {
    InitController::instance->levelType = LevelType::TankMode;
    InitController::instance->currentMapLevel = index;
    EventManager::gameEnded(isWon);
  }
  // A proposal shows only as a window in the next scene, so the scene is loaded and played for six
  // seconds before the search.
  static bool IsProposedIn(const std::string& scene) {
    LoadingScreen::instance->LoadScene(scene, false);
    Play(6);
    return static_cast<bool>(FindAny<Logic::IAP::TankPacks::UI::UITankPack>());
  }
  // Widens the first pack of each loaded offers object to levels 0 to 99, so that the player's
  // level no longer decides whether a proposal appears. The at(0) throws if an offers object has
  // no packs.
  static void SuitEveryPlayer() {
    for (auto offers : TankPacksOffers::instance->GetAll<Logic::IAP::TankPacks::ATankPacksOffers>())
      offers->packs.at(0).Levels = {0, 99};
  }
};
}  // namespace

TEST_F(Packs, APackIsGrantedOnceAndLeavesEveryProposal) {
  EXPECT_EQ(TankPacksManager::GetAvailableToProposeInLevel("level-12", 12).size(), 1u);
  int before = Jewels();
  // The two calls differ only in their flag, yet the balance may rise by 20 in all, so the second
  // must add nothing.
  TankPacksManager::ReceivePack("product_pack_1", false);
  TankPacksManager::ReceivePack("product_pack_1", true);
  EXPECT_EQ(Jewels(), before + 20);
  EXPECT_TRUE(TankPacksManager::GetAvailableToProposeInLevel("level-12", 12).empty());
  TankPacksManager::SaveShown("level-22");
  EXPECT_TRUE(TankPacksManager::GetAvailableToProposeInLevel("level-22", 22).empty());
}

// Walks the goods of a pack in their order and remembers the last gun seen, so a gun has to stand
// before its projectiles in the list. If an item carries both kinds of gun, the tankModeWeaponData
// counts.
TEST_F(Packs, TheirShotsFitTheirOwnGun) {
  int shotsWithGun = 0;
  auto check = [&](const auto& goods) {
    Ref<WeaponData> gun;
    for (const auto& good : goods) {
      const GamePrizeRewardItem& item = good.item;
      if (item.weaponData) gun = item.weaponData;
      if (item.tankModeWeaponData) gun = item.tankModeWeaponData;
      if (!item.projectileData) continue;
      // A failed ASSERT leaves only the lambda, so the packs after this one are still checked.
      ASSERT_TRUE(gun) << "the buyer may use a gun that does not take " << item.projectileData->Name();
      shotsWithGun++;
      EXPECT_TRUE(std::ranges::count(gun->GetAvailableTypes(), item.projectileData->prefabType)) << gun->Name();
    }
  };
  for (auto pack : Content::LoadAll<Logic::IAP::SpecialPackIAPData>("Data")) check(pack->prizeItems);
  for (auto pack : Content::LoadAll<Model::SupporterPackData>("Data")) check(pack->packItems);
  // The total keeps the test from passing when the content holds no such packs or no shots.
  EXPECT_EQ(shotsWithGun, 4);
}

// Receives each lasting item twice. The first time it is not owned and brings no gold; the second
// time it is owned through the first pass and must raise the gold. Since the first pass expects an
// item not yet owned, the test also counts on no such item standing in two of these packs.
TEST_F(Packs, WhatTheirBuyerOwnsAlreadyIsPaidInGold) {
  for (auto pack : Content::LoadAll<Logic::IAP::SpecialPackIAPData>("Data"))
    for (const auto& good : pack->prizeItems) {
      if (GamePrizeHelper::IsConsumable(good.item)) continue;
      for (bool isOwned : {false, true}) {
        // The gold is read anew in each pass, so that the payment of an earlier item does not
        // count for this one.
        int gold = Prizes::Progress().GetPlayerMoney();
        EXPECT_EQ(GamePrizeHelper::CheckItemIsBoughtAndUpgraded(good.item), isOwned) << good.item.ToString();
        GamePrizeHelper::ReceiveReward(good.item, true, true, true, 1);
        EXPECT_EQ(Prizes::Progress().GetPlayerMoney() > gold, isOwned) << good.item.ToString();
      }
    }
}

// Guns with a higher index than the offered one must open only after the last level that the pack
// checks. With an offered index of 3, the guns from 4 up to the player's last catapult are
// compared.
TEST_F(Packs, WhoIsStuckGetsTheBestGunOfHisDays) {
  const WeaponDataLoader& guns = Prizes::WeaponList();
  for (auto pack : Content::LoadAll<Logic::IAP::PaywallIAPData>("Data")) {
    int offered = guns.DataToIndex(pack->Item(0).weaponData);
    for (int gun = offered + 1; gun < guns.GetPlayerCatapultsCount(); gun++)
      EXPECT_GT(guns.DataByIndex(gun)->itemOpenLevel, pack->maxLevelToCheck) << pack->Name();
  }
}

// Three losses on the same level: the first proposes nothing, the second does, and the third is
// silent again.
TEST_F(Packs, TheMenuProposesOnceAfterTheSecondLoss) {
  SuitEveryPlayer();
  for (bool isDue : {false, true, false}) {
    EndTankLevel(6, false);
    EXPECT_EQ(IsProposedIn("MainScene"), isDue);
  }
}

TEST_F(Packs, AGreatWinProposesOnceForEachLevel) {
  SuitEveryPlayer();
  const struct {
    int level;
    const char* next;
    // Level 9 stands twice to show that a repeated win proposes nothing more, while 19 proposes
    // again, and on the map instead of in the menu. The saved count for 9 must therefore still be
    // 1 at the end.
    bool isDue;
  } wins[] = {{8, "MainScene", false}, {9, "MainScene", true}, {9, "MainScene", false}, {19, "TankModeMapScene", true}};
  for (const auto& win : wins) {
    EndTankLevel(win.level, true);
    EXPECT_EQ(IsProposedIn(win.next), win.isDue) << win.level;
  }
  EXPECT_EQ(Saved::GetInt("TankPackPropositionsCountObserver-tank pack after level win9"), 1);
}

TEST_F(Packs, ABossesVictimIsOfferedOneOnlyWhenHeRestartsAtOnce) {
  SuitEveryPlayer();
  // HasOfferToShowInLevel is shared by both passes, so the one that leaves it set comes last.
  for (bool visitsMenu : {true, false}) {
    EventManager::TriggerEvent(GameEventType::ON_PLAYER_KILLED_BY_BOSS);
    EndTankLevel(9, false);
    if (visitsMenu) LoadingScreen::SceneLoadingRequested("MainScene");
    EventManager::TriggerEvent(GameEventType::ON_PLAYER_RESTART_LEVEL);
    LoadingScreen::SceneLoadingRequested("TankMode");
    UICanvas::Window::UIMainLevel::TankOffersRequest();
    EXPECT_EQ(TankPacksOffers::HasOfferToShowInLevel, !visitsMenu);
  }
}

TEST_F(Packs, ARookiePackBeginsOnItsDayAndIsPaidOnce) {
  auto rookie = IAPStoreManager::instance->rookieIAP;
  Calendar::Move(TimeSpan::FromDays(9));
  InitController::instance->levelType = LevelType::Simpl;
  InitController::instance->currentMapLevel = 16;
  LoadingScreen::instance->LoadScene("LevelScene", false);
  Play(6);
  ASSERT_TRUE(rookie->CanShowItem());
  // The clock runs on while the scene plays, so the start only has to lie within the last minute.
  EXPECT_GT(DateTime::FromStored(rookie->GetStartDate()), Calendar::Now().AddMinutes(-1));
  // With 59 jewels nothing is bought, with 130 the pack costs 60 and leaves 70, and a second try
  // with 130 takes nothing because the pack is already paid.
  for (auto [purse, left] : {std::pair{59, 59}, {130, 70}, {130, 130}}) {
    GameCurrencyManager::Instance().OverrideCurrency(Model::CurrencyType::Jewel, purse);
    rookie->TryPurchaseItem("rookie_1");
    EXPECT_EQ(Jewels(), left);
  }
  EXPECT_FALSE(rookie->CanForceShowWindow());
  EXPECT_EQ(rookie->GetAllExpiredStates(), (std::vector{1, 0}));
  Calendar::Reset();
}

TEST_F(Packs, ASubscriberTakesOneChestEachDay) {
  Subscriptions& vip = *IAPStoreManager::instance->subscriptions;
  // The price list is shared, so a copy is kept and put back once the purchase has found its
  // product "vip".
  auto products = IAPPriceData::Items;
  IAPPriceData::AddItem(PurchaseType::PRODUCT_subscription_vip_1, "vip");
  vip.isInitialized = true;
  vip.activeSubscriptions = {
      IAPSubscription::Create(PurchaseType::PRODUCT_subscription_vip_1, StoreService::Current())};
  vip.SubscriptionPurchased("unknown");
  EXPECT_FALSE(vip.IsSubscribed());
  vip.SubscriptionPurchased("vip");
  IAPPriceData::Items = products;
  // Five seconds before midnight: the first 0.2 seconds stay within the day, and the six seconds
  // played later cross into the next one, where a reward is due again.
  Calendar::Set(DateTime(2030, 5, 1, 23, 59, 55));
  vip.Rewards()->StartInitialize(vip);
  Play(0.2f);
  ASSERT_TRUE(vip.Rewards()->CanTakeReward());
  int before = Jewels();
  vip.Rewards()->TakeReward();
  EXPECT_GT(Jewels(), before);
  EXPECT_FALSE(vip.Rewards()->CanTakeReward());
  Play(6);
  EXPECT_TRUE(vip.Rewards()->CanTakeReward());
  Calendar::Reset();
}
