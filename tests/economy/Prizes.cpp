/*
 * Grants prizes through GamePrizeHelper and checks what arrives in the wardrobe, garage, stocks
 * and purse, then checks what the gift, the loot boxes and the wheel may draw. Most prizes are
 * written as save strings, which Saved turns into items and Grant hands over. The draws are
 * random, so those tests repeat them or go through the whole list of possible rewards. Names are
 * compared as translated text, because that is what the player sees.
 */
#include <set>

#include "game/core/text/LocalizationManager.h"
#include "game/economy/loot/LootBox.h"
#include "game/economy/loot/LootBoxData.h"
#include "game/economy/loot/RandomRewardData.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "tests/ExpectError.h"
#include "tests/ui/UiTest.h"

namespace {
using Kind = ShopPanelDataType;
using Category = RandomRewardCategoryType;
class Prize : public UiTest {
 protected:
  // The two flags fixed at true are alike for all grants here, so the tests differ by goldIfOwned
  // and multiplier alone.
  static void Grant(const GamePrizeRewardItem& item, bool goldIfOwned = false, float multiplier = 1) {
    GamePrizeHelper::ReceiveReward(item, true, goldIfOwned, true, multiplier);
  }
  // A string that gives no item makes value() throw, which ends the test instead of granting
  // something empty.
  static GamePrizeRewardItem Saved(const std::string& text) { return GamePrizeHelper::FromSaveString(text).value(); }
};

TEST_F(Prize, ComesBackFromItsSaveString) {
  // The fourth field is the count, here 500; in the strings further down the second picks the item
  // and the fifth its upgrade.
  EXPECT_EQ(GamePrizeHelper::ToSaveString({.itemCount = 500, .itemType = Kind::Gold}), "11:0:999:500:0");
  for (std::string text :
       {"0:0:999:1:2", "4:0:999:1:0", "20:2:999:1:0", "21:25:999:1:3", "22:2:999:1:1", "25:1:999:2:0"})
    EXPECT_EQ(GamePrizeHelper::ToSaveString(Saved(text)), text);
  EXPECT_FALSE(GamePrizeHelper::FromSaveString("999:5:999:1:0"));
  // Either the parser throws on the word or value() throws on an empty result; the test accepts
  // both.
  EXPECT_ANY_THROW(Saved("gold:0:999:5:0"));
}

TEST_F(Prize, OfTheDayIsNothingThatHeHasAnywayAndStaysUntilItIsTaken) {
  // With all the clothes bought, the gift has nothing but shots left to give, and the default shot
  // is left out of the set because he has it anyway.
  for (const auto& set : Prizes::Wardrobe().clothesSets) Prizes::Wardrobe().BuyEntireSet(set, false);
  std::set<std::string> shots;
  for (ProjectileType type : Prizes::WeaponList().GetAvailableProjectilesForWeapon())
    if (type != Prizes::WeaponList().GetDefaultProjectile())
      shots.insert(LocalizationManager::GetTextByKey(Prizes::ProjectileStock()[type]->GetProjectileNameKey()));
  // The name is looked up across the scenes, so the old window has to be gone before the next is
  // opened; hence the short wait after Destroy.
  auto open = [this] {
    Ref<SceneObject> gift = Copy(Content::LoadTemplate("UI/Windows/Gift"));
    std::string name = SceneObject::FindInScenes("PrizeName")->Get<Text>()->text;
    Destroy(gift);
    Wait(0.02f);
    return name;
  };
  for (int day = 0; day < 50; day++) {
    std::string name = open();
    EXPECT_TRUE(shots.contains(name)) << name;
    // A second opening must repeat the saved draw. Removing GiftDraw afterwards lets the next turn
    // of the loop draw afresh.
    EXPECT_EQ(open(), name);
    ::Saved::Remove("GiftDraw");
  }
}

// 3 bombs times 1.5 make 4.5, which has to arrive as 5.
TEST_F(Prize, CountsAreScaledWithHalvesUp) {
  auto bombs = Content::Load<ProjectileData>("Projectile data/Bomb");
  int before = Prizes::ProjectileStock().GetCountByType(bombs->prefabType);
  Grant({.itemCount = 3, .itemType = Kind::Projectiles, .projectileData = bombs}, false, 1.5f);
  EXPECT_EQ(Prizes::ProjectileStock().GetCountByType(bombs->prefabType), before + 5);
}

// Upgrade 1 granted after upgrade 3 leaves the weapon at 3. When gold is asked for instead, the
// multiplier of 2 does not double it: the purse grows by the plain item cost.
TEST_F(Prize, AnOwnedWeaponKeepsItsUpgradesOrBecomesGold) {
  Grant(Saved("22:2:999:1:3"));
  Grant(Saved("22:2:999:1:1"));
  EXPECT_EQ(Prizes::Garage().CurrentWeapon()->Uid(), 2);
  EXPECT_EQ(Prizes::Garage().CurrentWeapon()->Upgrade(), 3);
  int gold = Prizes::Progress().GetPlayerMoney();
  Grant(Saved("22:2:999:1:1"), true, 2);
  EXPECT_EQ(Prizes::Progress().GetPlayerMoney() - gold, GamePrizeHelper::GetItemCost(Saved("22:2:999:1:1")));
}

// Level 3 in the string leaves the module at Upgrade() 2, whereas a weapon granted with 3 reports
// 3.
TEST_F(Prize, APlatformBringsItsModulesAtItsLevel) {
  Grant(Saved("20:2:999:1:3"));
  EXPECT_EQ(Prizes::Garage().SelectedTankUid(), 2);
  EXPECT_EQ(Prizes::Garage().Tanks()[2]->Modules()[21]->Upgrade(), 2);
}

// The same level again is paid out as its purchase cost. Level 3 over level 1 still raises the
// modules, although goldIfOwned is set.
TEST_F(Prize, AnOwnedPlatformBecomesGoldUnlessItsModulesWouldRise) {
  Grant(Saved("20:2:999:1:1"));
  int gold = Prizes::Progress().GetPlayerMoney();
  Grant(Saved("20:2:999:1:1"), true);
  EXPECT_EQ(Prizes::Progress().GetPlayerMoney() - gold, GamePrizeHelper::GetPurchaseCost(Saved("20:2:999:1:1")));
  Grant(Saved("20:2:999:1:3"), true);
  EXPECT_EQ(Prizes::Garage().Tanks()[2]->Modules()[21]->Upgrade(), 2);
}

TEST_F(Prize, ATowerIsEquippedAndOutranksThoseBeforeIt) {
  EXPECT_FALSE(GamePrizeHelper::CheckIfBetterBought(Saved("4:0:999:1:0")));
  Grant(Saved("4:1:999:1:2"));
  EXPECT_TRUE(GamePrizeHelper::CheckIfBetterBought(Saved("4:0:999:1:0")));
  EXPECT_EQ(Prizes::TowerStock().GetSelectedTower(), 1);
  // Owning the tower at upgrade 2 does not count as owning it at 3.
  EXPECT_FALSE(GamePrizeHelper::CheckItemIsBoughtAndUpgraded(Saved("4:1:999:1:3")));
}

TEST_F(Prize, ASubWeaponTakesTheFreeSlot) {
  GamePrizeRewardItem guns = Saved("25:1:999:2:0");
  EXPECT_TRUE(GamePrizeHelper::CheckIfHaveSlots(guns));
  Grant(guns);
  EXPECT_EQ(Prizes::Garage().SubWeapons()[1]->AmountComponent().Amount(), 2);
  // Having the gun already makes no difference: with the slot taken, even the same item finds no
  // room.
  EXPECT_FALSE(GamePrizeHelper::CheckIfHaveSlots(guns));
}

TEST_F(Prize, ADamagedOneGivesNothing) {
  // Announced before the grant, which is expected to report the error and leave the weapon
  // unbought.
  ExpectError("has no upgrade 9");
  Grant(Saved("22:2:999:1:9"));
  EXPECT_FALSE(Prizes::Garage().Weapons()[2]->IsBought());
}

// The gold count of 20 is rounded to 50. The skill category has no items, so the dummy item stands
// in for it and its jewels end up as a single entry of 4.
TEST_F(Prize, ALootBoxFillsUpWhatItCannotDraw) {
  RandomRewardData rewards;
  rewards.goldCategory.itemList.emplace_back().ItemCount = 20;
  rewards.goldCategory.roundToNumber = 50;
  LootBoxData box;
  box.dummyItem = {.itemCount = 2, .itemType = Kind::Jewel};
  box.guaranteedCategory = {Category::Gold};
  box.lootBoxItems = {{"", Category::Skill, 10}};
  GamePrizeUniqueItemsContainer loot;
  box.GetRewards(loot, rewards, 1);
  ASSERT_EQ(loot.Count(), 2);
  EXPECT_EQ(loot[0].itemCount, 50);
  EXPECT_EQ(loot[1].itemCount, 4);
}

TEST_F(Prize, ACastleDaysChestHoldsNothingForTheTank) {
  // Progress in the tank mode is made first, so that the chest has to leave out garage goods even
  // for a player who has come far with the tank.
  for (int level = 0; level < 30; level++) Prizes::TankMode::LevelsModel()->LevelCompleted(level, 1);
  LootBox chest{Content::Load<LootBoxData>("Data/Loot/LevelChest"),
                Content::Load<RandomRewardData>("Data/Loot/RandomRewards")};
  for (int draw = 0; draw < 20; draw++) {
    GamePrizeUniqueItemsContainer loot = chest.GetLoot().value();
    for (const GamePrizeRewardItem& item : loot)
      EXPECT_FALSE(item.IsGarageGood()) << GamePrizeHelper::ToSaveString(item);
  }
}

// The wheel shows no names, and a won bomb would be sought in the castle's armoury.
TEST_F(Prize, OfTheWheelForTheTankIsLikeNothingOfTheCastle) {
  // Gathers the names of all shots that the player's castle weapons can fire, and then those of
  // the skills.
  std::set<std::string> castle;
  for (const Ref<WeaponData>& weapon : Content::LoadAll<WeaponData>("Weapon Data/Player"))
    for (ProjectileType type : weapon->GetAvailableTypes())
      castle.insert(LocalizationManager::GetTextByKey(Prizes::ProjectileStock()[type]->GetProjectileNameKey()));
  for (const Ref<SkillData>& skill : Content::LoadAll<SkillData>("Data/Skills"))
    castle.insert(LocalizationManager::GetTextByKey(skill->itemNameKey));
  auto rewards = Content::Load<RandomRewardData>("Data/Loot/RandomRewards");
  // Two different keys that translate to the same text fail here too, as the player could not tell
  // them apart.
  auto expectOwnName = [&](const GamePrizeRewardItem& item) {
    std::string name = LocalizationManager::GetTextByKey(GamePrizeHelper::GetItemTitle(item));
    EXPECT_FALSE(castle.contains(name)) << name;
  };
  for (const auto& entry : rewards->projectileCategory.itemList) expectOwnName(entry.Reward());
  for (const auto& entry : rewards->skillCategory.itemList) expectOwnName(entry.Reward());
}
}  // namespace
