/*
 * Checks which goods the shop's loaders list for the real inventories, in which order and with
 * which marks, and how actions on goods change the garage, its events and the saved marks. Start
 * builds the game anew, and a test can call it again to see what was saved. Open then reads one
 * list. A good's position in its list and its own index are different numbers, and several tests
 * are about the translation between them.
 */
#include <fstream>

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/economy/marks/ShopItemsMonitor.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/shop/clothes/ClothesManagerSpritesContainerProvider.h"
#include "game/shop/clothes/ResourcesClothesManagerSpritesContainer.h"
#include "game/shop/items/tank/TankModeClothesShopData.h"
#include "game/shop/items/tank/TankModePlatrofmShopData.h"
#include "game/shop/items/tank/TankModeSkillsShopData.h"
#include "game/shop/marks/ShopItemsMonitorView.h"
#include "tests/shop/goods/ShopTest.h"

namespace Logic::Global {
namespace {
using Ints = std::vector<int>;

TEST_F(ShopTest, SellsJustThoseOfTheGaragesGoodsThatHaveTheirTemplate) {
  Start();
  auto check = [](Kind kind, const auto& goods, auto templateOf) {
    // Compared in both directions: a good with a template must be listed, one without must not.
    for (const auto& good : goods.GetAll())
      EXPECT_EQ(FirstIndexOf(Open(kind).indexes, good->Uid()) >= 0, static_cast<bool>(templateOf(good)))
          << good->Path() << " and Data/Shop/Sorting.json";
  };
  auto own = [](auto good) { return good->Template(); };
  check(Kind::TankMode_Tank, TankModeManager::TanksDataContainer(), own);
  check(Kind::TankMode_Weapons, TankModeManager::WeaponsDataContainer(), own);
  check(Kind::TankMode_Shields, TankModeManager::ShieldsDataContainer(), own);
  check(Kind::TankMode_Skills, TankModeManager::SkillsDataContainer(), own);
  check(Kind::TankMode_Equipment, TankModeManager::SubWeaponsDataContainer(),
        [](auto good) { return good->weaponTemplate.LoadFromResources(); });
}

TEST_F(ShopTest, ListsOnlyTheParentsModulesAndMarksThoseThatAreOwned) {
  Start();
  EXPECT_EQ(Open(Kind::TankMode_Modules, 1).indexes, (Ints{25, 21, 26, 22, 23, 24, 27}));
  EXPECT_EQ(Open(Kind::TankMode_Modules).Equipped(), (Ints{0, 1, 2, 3, 4, 5, 999}));
}

TEST_F(ShopTest, AppendsTheCastlesUnsortedGoodsAndLeavesOutTheTanks) {
  ExpectError("the garage does not hold");
  Start([] {
    auto& weapons = WeaponDataLoader::instance->playerWeapons;
    weapons.resize(3);
    auto& sorting = OwnSorting();
    // Weapon 2 is listed twice and weapon 0 not at all: the repeat is dropped and the missing one
    // goes to the end, which gives 2, 1, 0.
    sorting.weaponList = {{weapons[2]}, {weapons[1]}, {weapons[2]}};
    // The first entry is a new record that the garage lacks, hence the announced error. Of the
    // tank weapons just number 3 remains, as unsorted ones are not appended.
    sorting.tankWeaponsList = {{NewRecord<TankModeWeaponData>()}, {TankModeManager::WeaponsDataContainer()[3]}};
  });
  EXPECT_EQ(Open(Kind::Weapons).indexes, (Ints{2, 1, 0}));
  EXPECT_EQ(Open(Kind::Weapons).Equipped(), Ints{2});
  EXPECT_EQ(Open(Kind::TankMode_Weapons).indexes, Ints{3});
  // Weapon 0 stands at position 2. Position 7 is beyond the list and comes back unchanged.
  EXPECT_EQ(ShopSorterModule::TransformIndexForSelectedItem(Kind::Weapons, 0), 2);
  EXPECT_EQ(ShopSorterModule::InverseTransformIndexForSelectedItem(Kind::Weapons, 7), 7);
  EXPECT_TRUE(Open(Kind::TankMode_Modules, 5).records.empty());
  EXPECT_FALSE(Open(Kind::TankMode_Tank).loader->DataItemChanged(0));
}

TEST_F(ShopTest, AGoodOfAMissingBundleShiftsNoPositionEvenWhenItArrives) {
  Start();
  Ref<WeaponData> second = WeaponDataLoader::instance->playerWeapons[1];
  // Weapon 1 is missing while the list is built and arrives right after. Positions belong to the
  // list as it was built, so later lookups must still find weapon 2 at its old place.
  second->isLoadedInBundle = true;
  DataManager::instance->SetSelectedWeapon(2);
  List weapons = Open(Kind::Weapons);
  second->isLoadedInBundle = false;

  int position = FirstIndexOf(weapons.indexes, 2);
  EXPECT_EQ(FirstIndexOf(weapons.indexes, 1), -1);
  EXPECT_EQ(weapons.loader->DataItemChanged(position)->GetItemIndex(), 2);
  EXPECT_EQ(weapons.Equipped(), Ints{position});
  EXPECT_EQ(ShopSorterModule::InverseTransformIndexForSelectedItem(Kind::Weapons, position), 2);
  EXPECT_EQ(Open(Kind::Projectiles, position).indexes.front(), static_cast<int>(ProjectileType::Steel));
}

TEST_F(ShopTest, HidesWhatOpensBeyondTheCampaignAndTakesEventGoodsFromTheEvent) {
  Start();
  int opensAt = Open(Kind::Weapons).records[1]->opensAtLevel;
  // Levels count from 0: if the good opens at 10, a campaign of 10 levels ends with 9 and hides
  // it, while one of 11 shows it.
  for (int levels : {opensAt, opensAt + 1}) {
    DataManager::instance->allowedLevelCount = levels;
    EXPECT_EQ(Open(Kind::Weapons).records[1]->skipInScroll, levels == opensAt);
  }
  EXPECT_FALSE(Open(Kind::EventItems).records.empty());
}

TEST_F(ShopTest, OpensTheTanksGoodsByThreeRules) {
  Start();
  TankModeClothesShopData clothes;
  TankModePlatrofmShopData platform;
  TankModeSkillsShopData skill;
  auto open = [&] { return Ints{clothes.CanPurchase(), platform.CanPurchase(), skill.CanPurchase()}; };
  // In the order clothes, platform, skill: with no level in the way, clothes and skills are open,
  // but a platform that is not owned stays shut.
  EXPECT_EQ(open(), (Ints{1, 0, 1}));
  clothes.opensAtLevel = platform.opensAtLevel = skill.opensAtLevel = 2;
  EXPECT_EQ(open(), (Ints{0, 0, 0}));
  // Owning clothes or a platform outweighs the level; a stock of skills does not.
  clothes.isBought = platform.isBought = skill.itemCount = 1;
  EXPECT_EQ(open(), (Ints{1, 1, 0}));
}

TEST_F(ShopTest, UpgradesOnlyRiseAndEndAtTheLastLevel) {
  // Static, because the listener is a plain function pointer, made by the +, and cannot capture.
  // It outlasts a run of the test and so is cleared.
  static Ints announced;
  announced.clear();
  Start();
  EventManager::AddListener(
      GameEventType::ON_TANK_MODULE_UPDATED,
      +[](const Hashtable& news) { announced.push_back(news.Get<int>("moduleUpgrade")); });
  auto engine = Garage().CurrentTank()->Modules()[11]->ShopActions();
  // 3 is reached, 2 is lower and ignored, and 50 ends at the last level, 4. That makes two
  // announcements, and a further Upgrade fails.
  for (int target : {3, 2, 50}) engine.UpgradeTo(target);
  EXPECT_FALSE(engine.Upgrade());
  EXPECT_EQ(announced, (Ints{3, 4}));
}

TEST_F(ShopTest, ALostSubWeaponLeavesTheEarliestSurplusSlot) {
  Start();
  auto gun = Garage().SubWeapons()[1]->ShopActions();
  ShopManager::instance->CurrentParentIndex = 2;
  int slot = 0;
  // Two guns go to slots 0 and 2, chosen through TowerSlotIndex. With both in use, a third Equip
  // must fail.
  for (int chosen : {0, 2}) {
    gun.Buy();
    ShopManager::instance->TowerSlotIndex = chosen;
    EXPECT_TRUE(gun.Equip(slot));
  }
  EXPECT_FALSE(gun.Equip(slot));
  // One gun is left for two slots: slot 0 is emptied and slot 2 keeps its gun.
  gun.Subtract(0);
  Garage().SetSelectedTankUid(3);
  EXPECT_EQ(Garage().SelectedSubWeaponsForCurrentTank(), (Ints{0, 0, 1}));
  EXPECT_EQ(Garage().SubWeapons()[1]->AmountComponent().Amount(), 1);
}

TEST_F(ShopTest, TheNewMarkMovesOnIsSavedAndComesBackWithADamagedFile) {
  ShopItemsMonitor::RefreshContainers(Kind::Armour);
  Start();
  Ref<ShopItemsMonitorView> mark = Copy(Content::LoadTemplate("UI/Elements/NewGoodsMark"))->Get<ShopItemsMonitorView>();
  mark->SetMonitoredType(Kind::Armour, 1);
  ShopItemsMonitor::ItemShowed(Kind::Armour, 0);  // locked, so it doesn't count
  EXPECT_FALSE(ShopItemsMonitor::HasAnyNonShowed(Kind::Armour));

  auto winSixLevels = [] {
    for (int level = 0; level < 6; level++) DataManager::instance->SetLevelStatistic(level, 1);
    EventManager::levelCompleted(5, false);
  };
  winSixLevels();
  EXPECT_TRUE(ShopItemsMonitor::IsNonShowed(Kind::Armour, 0));
  // Armour 0 is the new one, so the mark for armour 1 stays dark until 0 has been shown.
  EXPECT_FALSE(mark->indicatorObject->IsActive());
  ShopItemsMonitor::ItemShowed(Kind::Armour, 0);
  EXPECT_TRUE(mark->indicatorObject->IsActive());

  Pass(2.2f);
  Start();
  winSixLevels();
  EXPECT_TRUE(ShopItemsMonitor::IsNonShowed(Kind::Armour, 1));

  Saved::Rest();
  // An unfinished JSON text. It must follow the game's own saves, as a later one would replace it.
  // The marks then start over at armour 0.
  std::ofstream(folder.path / "Common/Data/View.json") << "{";
  Start();
  winSixLevels();
  EXPECT_TRUE(ShopItemsMonitor::IsNonShowed(Kind::Armour, 0));
}

TEST_F(ShopTest, AScenesClothesComeBeforeThePackagedOnes) {
  Start();
  auto helmet = [] { return ClothesManager::SpritesContainer().GetSprite("Clothes/Icons/Leather", "Helmet"); };
  Ref<Sprite> packaged = helmet();
  ASSERT_TRUE(packaged);
  EXPECT_EQ(Content::Load<ClothesManagerSpritesContainer>("Data/Shop/ClothesSprites")
                ->GetSprite("Clothes/Icons/Leather", "Helmet"),
            packaged);

  Ref<SceneObject> scene = SceneObject::Create("Wardrobe");
  auto& provider = scene->Add<ClothesManagerSpritesContainerProvider>();
  provider.container = NewRecord<ClothesManagerSpritesContainer>([](auto& own) {
    own.spriteAtlases = {{"Clothes/Icons/Leather", "Clothes/Icons/Knight"}};
  });
  // Has to come after the container is set, so that the provider has it to offer.
  provider.OnCreated();
  EXPECT_EQ(helmet(), SpriteSheet("Clothes/Icons/Knight").GetSprite("Helmet"));
  Destroy(scene);
  // One step of Pass, so that the scene's end can take effect before the packaged sprite is
  // expected back.
  Pass(0.05f);
  EXPECT_EQ(helmet(), packaged);
}
}  // namespace
}  // namespace Logic::Global
