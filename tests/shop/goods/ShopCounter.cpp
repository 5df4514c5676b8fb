/*
 * Trades in the running shop scene as a player would, by redirects and button clicks, and checks
 * the gold, stock, upgrades and equipment that result. ShopCounter prepares a save and a level
 * limit before it hands over to MoneyTest's SetUp. EveryGoodOnSale runs once per kind and works
 * its way from the kind to its lists and on to single goods. The tests after it look at text
 * sizes, selection across menus, redirects and a lack of gold. The shop works over frames, so time
 * is played after an action before its outcome is read.
 */
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/PurchaseType.h"
#include "game/shop/ShopGoods.h"
#include "game/shop/ShopManager.h"
#include "game/shop/info/ShopInfoControl.h"
#include "game/shop/list/ScrollViewControl.h"
#include "game/shop/list/ShopButtonControl.h"
#include "game/ui/framework/text/SetLocalizationText.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "tests/monetisation/MoneyTest.h"

namespace {
// A rich player who has won every level, in the shop's own scene.
class ShopCounter : public MoneyTest {
 protected:
  using Kind = ShopPanelDataType;

  void SetUp() override {
    Saved::Open(folder.path);
    Saved::SetInt("PlayerMoney", 5'000'000);
    // Levels 0 to 89 of both campaigns, which matches the limit of 90 set below.
    for (int level = 0; level < 90; level++)
      for (std::string road : {"LevelScore_", "TankModeLevelScore_"}) Saved::SetInt(road + std::to_string(level), 3);
    Saved::Flush();
    Ref<SceneObject> gameData = Content::LoadTemplate("Managers/GameData");
    // A reference into the loaded template itself, so the managers copied from it get the new
    // limit. The old one goes back after the start, or later users of the template would find 90.
    int& days = gameData->Get<Logic::Global::DataManager>()->allowedLevelCount;
    int daysThatExist = std::exchange(days, 90);
    MoneyTest::SetUp();
    days = daysThatExist;
    Play(2);
    Enter("ShopScene");
  }
  static void Enter(const std::string& scene) {
    LoadingScreen::instance->LoadScene(scene, false);
    Play(3);
  }
  static ShopManager& Shop() { return *ShopManager::instance; }
  static int Gold() { return ShopGoods::Player().GetPlayerMoney(); }
  static void GoTo(const RedirectToShop& place) {
    place.Register(true);
    Play(0.9f);
  }
  static bool Offers(Ref<ShopButtonControl> button) {
    return button->object.IsActive() && button->relatedButton->interactable;
  }
  static void PayBy(Ref<ShopButtonControl> button) {
    // Price and gold are read before the clicks, because a purchase can change the label, for
    // example to the next upgrade's price. stoi throws when the label does not begin with a
    // number.
    int shown = std::stoi(button->costText->text), before = Gold();
    button->relatedButton->Click();
    button->relatedButton->Click();  // a double tap pays once
    Play(0.3f);
    EXPECT_GT(shown, 0);
    EXPECT_EQ(before - Gold(), shown);
  }
};

class EveryGoodOnSale : public ShopCounter, public testing::WithParamInterface<ShopPanelDataType> {
 protected:
  static void TradeAll(Kind kind);
  static void TradeList(RedirectToShop list);
  static void TradeSelected();
  static void IgnoreSecondTap();

  // Counts up to the first null, so a list must have no gaps; hidden goods count too.
  static int Length() {
    int length = 0;
    while (Shop().GetShopData(length)) length++;
    return length;
  }
  static ShopDataPtr Selected() { return Shop().Selected(); }
  // Equipped goods are held as positions in the open list, not as item indexes, hence the
  // comparison with CurrentSelectedIndex.
  static bool IsEquipped() {
    return FirstIndexOf(Shop().LoadedAdditionalData().selectedItem, Shop().CurrentSelectedIndex) >= 0;
  }
};

// Goods of a child kind are traded just for parents that are owned, so the recursion buys the
// parent kind's goods first.
void EveryGoodOnSale::TradeAll(Kind kind) {
  using enum CharacterBodyRegion;
  RedirectToShop list = RedirectToShop::Create(kind).SetSlotIndex(0);
  if (ShopGoods::IsClothes(kind)) {
    for (CharacterBodyRegion region : {Head, FullSet, Body, Arms, Gloves, Legs}) TradeList(list.SetItemRegion(region));
    return;
  }
  if (ShopGoods::ParentKind(kind) == Kind::None) return TradeList(list);
  TradeAll(ShopGoods::ParentKind(kind));
  // The shop still shows the parents' list here, so Length() counts parents. It is read once,
  // before TradeList opens a child list; counting upwards against Length() would compare with the
  // wrong list.
  for (int parent = Length() - 1; parent >= 0; parent--)
    if (ShopGoods::IsParentBought(kind, parent)) TradeList(list.SetItemParent(parent));
}

void EveryGoodOnSale::TradeList(RedirectToShop list) {
  GoTo(list);
  ASSERT_EQ(Shop().CurrentType(), list.dataType);
  for (int position = 0; position < Length(); position++) {
    // A hidden good is skipped but keeps its position, so the numbers still fit the redirect.
    if (!ShopGoods::IsShown(Shop().GetShopData(position))) continue;
    GoTo(list.SetItemIndex(position));
    ASSERT_EQ(Shop().CurrentSelectedIndex, position);
    if (!ShopGoods::IsDefaultProjectile(list.dataType, position)) TradeSelected();
  }
}

// "Upgrade" comes where the player has tapped to buy.
void EveryGoodOnSale::IgnoreSecondTap() {
  int gold = Gold();
  // PayBy has let 0.3 s pass since the purchase, and a click that soon must cost nothing. The 0.4
  // s below let that pause run out, so that the first paid upgrade in TradeSelected is not ignored
  // as well.
  Shop().upgradeButton->relatedButton->Click();
  EXPECT_EQ(Gold(), gold);
  Play(0.4f);
}

void EveryGoodOnSale::TradeSelected() {
  SCOPED_TRACE(Selected()->GetItemNameKey());
  PurchaseType prize = Selected()->GetIAPPurchaseType();  // of bonus levels: it is not had for gold
  // This relies on the special products standing together in the enum, in order from 1 to 15.
  if (prize >= PurchaseType::PRODUCT_special_1 && prize <= PurchaseType::PRODUCT_special_15) return;
  ASSERT_FALSE(Shop().lockedInfoButton->object.IsActive()) << "it stays locked when all levels are won";
  bool isCounted = Shop().LoadedAdditionalData().ItemIsStackable();
  if (isCounted || !Selected()->IsItemBought()) {
    int stock = Selected()->GetItemCount();
    ASSERT_TRUE(Offers(Shop().buyButton));
    PayBy(Shop().buyButton);
    // Projectiles come in tens: a stock of 5 must become 15, while another stackable good goes
    // from 5 to 6.
    int pack = ShopGoods::IsProjectiles(Shop().CurrentType()) ? 10 : 1;
    EXPECT_TRUE(isCounted ? Selected()->GetItemCount() == stock + pack : Selected()->IsItemBought());
    EXPECT_EQ(Offers(Shop().buyButton), isCounted);
    if (!isCounted) IgnoreSecondTap();
  }
  // Levels count from 0, so a maximum of 5 gives last = 4 and, from level 0, four paid upgrades.
  // For goods without upgrades last is 0 and the loop does not run.
  int last = Shop().LoadedAdditionalData().ItemIsUpgradable() ? Selected()->GetItemMaximumUpgrade() - 1 : 0;
  for (int level = Selected()->GetItemUpgrade(); level < last; level++) {
    ASSERT_TRUE(Offers(Shop().upgradeButton));
    PayBy(Shop().upgradeButton);
    EXPECT_EQ(Selected()->GetItemUpgrade(), level + 1);
  }
  EXPECT_FALSE(Offers(Shop().upgradeButton));
  if (IsEquipped()) return;
  // If the good cannot be equipped yet, slot 0 is emptied first; after that the button has to be
  // there.
  if (!Offers(Shop().equipButton)) Shop().OnUnequipButtonClick(0);
  ASSERT_TRUE(Offers(Shop().equipButton));
  Shop().equipButton->relatedButton->Click();
  EXPECT_TRUE(IsEquipped());
}

TEST_P(EveryGoodOnSale, CostsWhatItsButtonShows) {
  int before = Gold();
  TradeAll(GetParam());
  // The statistic must start from 0, as its whole sum is compared and not its growth.
  EXPECT_EQ(Saved::GetInt("SmartSave_ShopWastedCoins"), before - Gold());
}

std::vector<ShopPanelDataType> KindsSoldForGold() {
  using enum ShopPanelDataType;
  return {Weapons,
          Projectiles,
          Shields,
          GroundDefences,
          Towers,
          TowerSlot,
          Armour,
          Skills,
          Spotlight,
          PassiveLight,
          Pets,
          TankMode_Tank,
          TankMode_Modules,
          TankMode_Weapons,
          TankMode_Skills,
          TankMode_Shields,
          TankMode_Equipment,
          TankMode_Projectiles,
          TankMode_Armour};
}
INSTANTIATE_TEST_SUITE_P(Shop, EveryGoodOnSale, testing::ValuesIn(KindsSoldForGold()),
                         [](const auto& row) { return std::string(ToText(row.param)); });

// Names and descriptions, by the keys of their texts.
std::pair<std::set<std::string>, std::set<std::string>> TextsOfAllGoods() {
  std::set<std::string> names, descriptions;
  for (ShopPanelDataType kind : KindsSoldForGold())
    for (int parent = 0; parent < 12; parent++)
      for (auto region : {CharacterBodyRegion::Head, CharacterBodyRegion::Body, CharacterBodyRegion::FullSet}) {
        // 19 kinds, 12 parents and 3 regions make 684 loaders; texts that turn up again add
        // nothing to the sets.
        auto loader = ShopDataLoaderFactory().SetParentItemIndex(parent).SetClothesRegion(region).Create(kind);
        loader->GetPlayerData([&](const ShopDataList& goods, const AdditionalShopData&) {
          for (const ShopDataPtr& good : goods) {
            names.insert(good->itemNameKey);
            descriptions.insert(good->currentDescription);
          }
        });
      }
  return {names, descriptions};
}

TEST_F(ShopCounter, HasRoomForTheTextsOfEveryGoodInEveryLanguage) {
  auto [names, descriptions] = TextsOfAllGoods();
  // A text may exceed its box by one unit: 300.8 fits into 300, 301.5 does not. The least font
  // size catches a text that fits just because its letters are tiny.
  auto expectRoom = [](Text& place, const std::string& key, float leastSize) {
    place.text = LocalizationManager::GetTextByKey(key);
    Vector2 size = place.Layout().Size(), box = place.rect.Area().Size();
    EXPECT_TRUE(size.x <= box.x + 1 && size.y <= box.y + 1) << place.Name() << " is too small for " << place.text;
    EXPECT_GE(place.Layout().FontSize(), leastSize) << place.text;
  };
  // Without goods the loops below would check nothing and pass.
  ASSERT_GT(names.size(), 50u);
  for (const std::string& language : LocalizationManager::Languages()) {
    SCOPED_TRACE(language);
    LocalizationManager::SetLanguage(language);
    LocalizationManager::RefreshContent();
    for (const std::string& key : names) expectRoom(*Shop().scrollControl->selectedItemInfo, key, 24);
    for (const std::string& key : descriptions) expectRoom(*Shop().infoControl->descriptionText->Get<Text>(), key, 24);
  }
  LocalizationManager::SetLanguage(LocalizationManager::defaultLanguage);
}

// Far down the lists a good's place is not its number.
TEST_F(ShopCounter, EachListKnowsItsSelectedGoodAndWhatThatIsFor) {
  using namespace ShopGoods;
  std::map<Kind, int> used;
  for (auto [kind, place] :
       {std::pair(Kind::Weapons, 10), {Kind::Towers, 4}, {Kind::TankMode_Tank, 2}, {Kind::TankMode_Weapons, 2}})
    used[kind] = ItemAt(kind, place);
  Player().BuyWeapon(used[Kind::Weapons], false);
  Player().EquipCatapult(used[Kind::Weapons], false);
  Towers().BuyTower(used[Kind::Towers], false);
  Towers().EquipTower(used[Kind::Towers]);
  for (Kind kind : {Kind::TankMode_Tank, Kind::TankMode_Weapons})
    WithGarageActions(kind, used[kind], 0, [](auto actions) { return actions.Buy(), true; });
  Garage().SetSelectedTankUid(used[Kind::TankMode_Tank]);
  Garage().SetSelectedWeaponUid(used[Kind::TankMode_Weapons]);

  for (int entry = 0; entry < std::ssize(Shop().menuItems); entry++)
    for (Kind kind : Shop().menuItems[entry].innerTypes) {
      if (kind == Kind::EventItems) continue;  // sold in winter only
      SCOPED_TRACE(ToText(kind));
      bool hasSlots = IsTowerMount(kind) || kind == Kind::TankMode_Equipment;
      // Slot 1 for TowerSlot tells a kept choice from a default of 0.
      int slot = kind == Kind::TowerSlot ? 1 : 0;
      Shop().OnMenuButtonClickedShop(entry);
      Play(1);
      // The menu entry may open on the wanted kind by itself; -1 goes to kinds without slots.
      if (Shop().NextType != kind) Shop().OnInnerMenuChanged(kind, hasSlots ? slot : -1);
      Play(1);
      ASSERT_EQ(Shop().CurrentType(), kind);
      ASSERT_TRUE(IsShown(Shop().Selected()));
      EXPECT_TRUE(!used.contains(kind) || Shop().Selected()->GetItemIndex() == used[kind]);
      EXPECT_EQ(Shop().ParentOf(kind), ParentKind(kind) == Kind::None ? NoItem : used[ParentKind(kind)]);
      EXPECT_TRUE(Shop().IsParentBought(kind));
      EXPECT_TRUE(!hasSlots || Shop().TowerSlotIndex == slot);
      Shop().BackButtonClicked();
      Play(1);
    }
}

TEST_F(ShopCounter, ARedirectOutlastsAChangeOfListAndOfScene) {
  Shop().OnMenuButtonClickedShop(0);
  GoTo(RedirectToShop::Create(Kind::Shields).SetItemIndex(2));
  EXPECT_EQ(Shop().CurrentType(), Kind::Shields);
  EXPECT_EQ(Shop().CurrentSelectedIndex, 2);

  // This redirect is registered outside the shop, so it has to wait for the scene that can take it
  // up.
  Enter("MainScene");
  GoTo(RedirectToShop::Create(Kind::Projectiles).SetItemParent(2).SetItemIndex(1));
  Enter("ShopScene");
  EXPECT_EQ(Shop().CurrentType(), Kind::Projectiles);
  EXPECT_EQ(Shop().CurrentParentIndex, 2);
  EXPECT_EQ(Shop().CurrentSelectedIndex, 1);
}

TEST_F(ShopCounter, AGoodOfTheStoreIsNotSoldForGold) {
  auto cannon = Content::Load<WeaponData>("Weapon Data/Player/Cannon");
  cannon->isIAPPurchase = true;
  cannon->purchaseType = PurchaseType::PRODUCT_special_1;
  // The flag has to be set just while GoTo opens the list. The test relies on the cannon being
  // item index 2.
  GoTo(RedirectToShop::Create(Kind::Weapons).SetItemIndex(2));
  cannon->isIAPPurchase = false;
  EXPECT_TRUE(Offers(Shop().IAPBuyButton));
  EXPECT_FALSE(Offers(Shop().buyButton));
}

TEST_F(ShopCounter, ABadRedirectIsDropped) {
  ExpectError("Redirect invalid type");
  GoTo(RedirectToShop::Create(Kind::Gold));
  EXPECT_FALSE(ShopManager::redirectToShop);
  EXPECT_EQ(Shop().CurrentType(), Kind::None);
}

TEST_F(ShopCounter, TwoQuickTapsWithoutGoldOpenTheCurrencyShop) {
  ShopGoods::Player().CheckoutMoney(Gold());
  GoTo(RedirectToShop::Create(Kind::Shields));
  // Taps fall at 0, 0.5 and 0.7 s. The first two are too far apart to make a pair, so the panel
  // must still be shut at the start of each round; the third, 0.2 s after the second, opens it.
  for (float pause : {0.5f, 0.2f, 1.0f}) {
    EXPECT_FALSE(Shop().IsDonatePanelOpen());
    Shop().buyButton->relatedButton->Click();
    Play(pause);
  }
  EXPECT_TRUE(Shop().IsDonatePanelOpen());
}
}  // namespace
