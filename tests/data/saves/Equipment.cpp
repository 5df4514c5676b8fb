/*
 * Follows clothes, defences, shields, skills and lights from purchase to use. A second Start()
 * builds the managers again from the saved values, so what is checked after it has been written
 * and read back. Goods, slots and upgrades go by indexes from zero, and NoItem marks an empty
 * place. The last two tests do without the managers: one keeps a number as text, the other adds up
 * the levels of islands.
 */
#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/Component.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/level/night/DarkModeManager.h"
#include "game/shop/clothes/ResourcesClothesManagerSpritesContainer.h"
#include "tests/data/saves/SavedGoods.h"

namespace Logic::Global {
namespace {
using Region = CharacterBodyRegion;

// Two of each kind of goods, with three upgrades; a set of clothes has a body and a helmet.
class EquipmentTest : public SavedGoods {
 protected:
  void AddManagers() override {
    game->Add<DataManager>();
    game->Add<WeaponDataLoader>().playerWeapons = {NewRecord<WeaponData>()};
    game->Add<ClothesManager>().regionsToEquip = {Region::Body, Region::Head, Region::Arms, Region::Legs,
                                                  Region::Gloves};
    Clothes().fallbackSpritesContainer = NewRecord<ResourcesClothesManagerSpritesContainer>();
    game->Add<GroundDefenceManager>();
    game->Add<ShieldController>();
    game->Add<SkillsManager>();
    game->Add<DarkModeManager>();
    for (int i = 0; i < 2; i++) {
      Ref<ClothesSetData> set = Clothes().clothesSets.emplace_back(NewRecord<ClothesSetData>());
      set->shopAtlasNameBody = set->shopAtlasNameHelmet = "Units/Cannon";
      set->shopBodyName = set->shopHelmetName = "Barrel";
      Defences().defenceList.push_back(NewRecord<GroundDefenceData>());
      Ref<ShieldData> shield = Shields().shieldList.emplace_back(NewRecord<ShieldData>());
      shield->shieldType = ShieldType(i);
      // Index 0 is empty, and ACTIVE_DURATION stands in the last entry alone, so a 7 read later
      // shows that index 2 was used.
      shield->upgradeData = {{}, {10, 5, 5, 3, {}}, {0, 5, 5, 8, {{"ACTIVE_DURATION", 7}}}};
      Skills().skillList.emplace_back(NewRecord<SkillData>())->itemOpenLevel = i * 20;
      Lights().spotlights.emplace_back(NewRecord<SpotlightTowerData>())->spotlights.resize(3);
    }
  }

  static ClothesManager& Clothes() { return *ClothesManager::instance; }
  static GroundDefenceManager& Defences() { return *GroundDefenceManager::instance; }
  static ShieldController& Shields() { return *ShieldController::instance; }
  static SkillsManager& Skills() { return *SkillsManager::instance; }
  static SpotlightPlayerData& Lights() { return DarkModeManager::instance->spotlightData; }
};

TEST_F(EquipmentTest, WritesItsKeysAtTheFirstStart) {
  Start();
  std::pair<const char*, int> defaults[] = {{"clotheSet_1_4", 0},       {"equipedCloth_4", 999},
                                            {"DefenceCount_1", 0},      {"SelecteddDefence_3", 999},
                                            {"SelectedShield", 999},    {"shield_1", 0},
                                            {"ShieldUpgrade_1", 0},     {"ShieldUpgradeUpdateChecked", 1},
                                            {"SelectedSkill_1", 999},   {"SkillCount_1", 0},
                                            {"SkillUpgrade_1", 0},      {"SkillUpgradeUpdateChecked", 1},
                                            {"Spotlight_Bought_0", 1},  {"Spotlight_Bought_1", 0},
                                            {"Spotlight_Upgrade_1", 0}, {"Spotlight_Selected", 0}};
  // The fallback -5 is none of the expected values, so a key that was never written cannot pass
  // for one that holds 0.
  for (auto [key, value] : defaults) EXPECT_EQ(Saved::GetInt(key, -5), value) << key;
}

TEST_F(EquipmentTest, DamagedValuesSpoilNothingElse) {
  for (const char* key : {"equipedCloth_0", "SelecteddDefence_0", "SelectedShield", "Spotlight_Selected", "shield_0",
                          "Spotlight_Upgrade_0", "ShieldUpgrade_1"})
    Saved::SetInt(key, 12);
  Saved::SetText("SkillCount_0", "many");
  Saved::SetInt("SkillCount_1", 4);
  ExpectError("PP returned selected shield 12");
  ExpectError("PP returned wrong shield state 12");
  ExpectError("Cannot read skill data - 0");
  Start();
  EXPECT_EQ(Clothes().GetEquipedClotheSetIndex(Region::Body), NoItem);
  EXPECT_EQ(Defences().GetSelectedDefenceIndex(0), NoItem);
  EXPECT_EQ(Shields().GetSelectedShield(), NoItem);
  // The saved upgrade 12 is taken as the last one, index 2, whose active time is 7. A light's
  // upgrade 12 falls back to 0 instead.
  EXPECT_EQ(Shields().GetShieldActiveTime(1), 7);
  EXPECT_EQ(Lights().GetSelectedItem(), 0);
  EXPECT_EQ(Lights().GetItemUpgrade(), 0);
  EXPECT_EQ(Skills().GetAllSkillsState(), (std::vector{0, 4}));
  EXPECT_EQ(Saved::GetInt("SelectedShield"), 12);
}

TEST_F(EquipmentTest, AFullSetIsAllItsPartsAndNothingElse) {
  Start();
  Clothes().BuyArmour(1, Region::Head, false);
  EXPECT_EQ(Clothes().GetCostCloth(Region::FullSet, 1), 500);
  // The helmet alone makes no progress on the full set, which needs the body as well.
  EXPECT_EQ(Clothes().GetClothesProgress(1, Region::FullSet), 0);
  Clothes().BuyArmour(1, Region::FullSet, false);
  Clothes().SetEquipedClothe(Region::Body, 1, false);
  EXPECT_EQ(Clothes().GetEquipedClotheSetIndex(Region::FullSet), NoItem);
  Clothes().SetEquipedClothe(Region::FullSet, 1, false);
  Start();
  EXPECT_EQ(Clothes().GetAllClothesProgressForSet(1), (std::vector{1, 1, 0, 0, 0}));
  EXPECT_EQ(Clothes().GetEquipedClotheSetIndex(Region::FullSet), 1);
  // The helmet of set 1 is already worn, so this is refused. Legs from set 0 then end the full
  // set, although a set has no legs of its own.
  EXPECT_FALSE(Clothes().SetEquipedClothe(Region::Head, 1, false));
  Clothes().SetEquipedClothe(Region::Legs, 0, false);
  EXPECT_EQ(Clothes().GetEquipedClotheSetIndex(Region::FullSet), NoItem);
}

TEST_F(EquipmentTest, ASpareDefenceTakesThePlaceOfADestroyedOne) {
  Start();
  // Two are owned and both get placed, so a third attempt has no unit left. Buying one makes
  // three: the first loss in slot 0 leaves two, enough for both slots; the second leaves one, and
  // slot 0 is emptied.
  Defences().AddAmounPrizeDefend(1, 2);
  EXPECT_TRUE(Defences().EquipDefence(1) && Defences().EquipDefence(1));
  EXPECT_FALSE(Defences().EquipDefence(1));
  Defences().BuyDefence(1);
  Defences().UseDefence(0, 1);
  EXPECT_EQ(Defences().GetAllSelctedDefences(), (std::vector{1, 1, NoItem, NoItem}));
  Defences().UseDefence(0, 1);
  Start();
  EXPECT_EQ(Defences().GetAllSelctedDefences(), (std::vector{NoItem, 1, NoItem, NoItem}));
  // One unit is left, so the second use finds none and must not take the count below 0.
  for (int i = 0; i < 2; i++) Defences().UseDefence(1, 1);
  EXPECT_EQ(Saved::GetInt("DefenceCount_1"), 0);
}

TEST_F(EquipmentTest, TheLastChargeEmptiesASkillsSlot) {
  Start();
  EXPECT_FALSE(Skills().EquipSkill(1));
  Skills().BuySkill(1);
  EXPECT_TRUE(Skills().EquipSkill(1));
  EXPECT_FALSE(Skills().EquipSkill(1));
  Skills().SetSelectedSkill(1, 1);
  for (int slot : {0, 1}) Skills().UseSkillInSlot(slot);
  Start();
  EXPECT_EQ(Skills().GetAllSkillSlot(), (std::vector{NoItem, NoItem}));
  EXPECT_EQ(Saved::GetInt("SkillCount_1"), 0);
}

TEST_F(EquipmentTest, ASavedGameFromBeforeUpgradesIsGrantedSome) {
  Start();
  for (int level : {0, 9}) DataManager::instance->SetLevelStatistic(level, 1);
  Shields().OverwriteShieldData(1, {0, 1}, {1, 1}, 0);
  Skills().OverwrtieSkillData({1}, {0, 2}, {1, 1}, 0);
  Start();
  // Shield 1 is owned and rises from 1 to 3; shield 0 is not and stays. For skills the charges do
  // not decide: skill 0 has none and rises, while skill 1, which opens at level 20, stays at 1
  // with its two.
  EXPECT_EQ(Shields().GetAllShieldUpgrade(), (std::vector{1, 3}));
  EXPECT_EQ(Skills().GetAllSkillsUpgrade(), (std::vector{3, 1}));
  EXPECT_EQ(Skills().GetSelectedSkillCount(0), 2);
}

TEST_F(EquipmentTest, AShieldPackNeverLowersAnUpgrade) {
  Start();
  // The higher upgrade comes first; in the order 1, 2 a pack that simply overwrote the upgrade
  // would pass unnoticed.
  for (int upgrade : {2, 1}) Shields().BuyShieldPack(ShieldType(1), upgrade, false, true);
  EXPECT_EQ(Shields().GetCurrentShieldUpgrade(), 2);
}

TEST_F(EquipmentTest, TheShopsBarShowsTheGreatestFigure) {
  Start();
  BarStates bar;
  float value;
  // Entry 1 is {10, 5, 5, 3}: the 10 is left out, and the greatest of the rest is 5. With true,
  // the entry after it counts, {0, 5, 5, 8}, and 8 wins.
  Shields().GetShopBarData(0, 1, bar, value, false);
  EXPECT_TRUE(bar == BarStates::Defence && value == 5);
  Shields().GetShopBarData(0, 1, bar, value, true);
  EXPECT_TRUE(bar == BarStates::Duration && value == 8);
}

TEST_F(EquipmentTest, ALightStopsAtItsLastUpgrade) {
  Start();
  // Three upgrades have indexes 0 to 2, so four steps stop at 2, and asking for upgrade 1
  // afterwards does not lower it.
  for (int i = 0; i < 4; i++) Lights().UpgradeItem(1);
  Lights().UpgradeItem(1, 1);
  Start();
  EXPECT_EQ(Lights().GetItemUpgrade(1), 2);
  EXPECT_THROW(Lights().EquipItem(2), std::out_of_range);
}

TEST_F(EquipmentTest, TheGaragesNumbersAreKeptAsTexts) {
  // Each Choice() is a new object that loads in its constructor, so the state it shows has come
  // from the saved text. Text that is no number gives the NoItem passed to Load().
  struct Choice : Data::Component {
    Choice() : Component("Wheel_", "7") { Load(NoItem); }
    using Component::ChangeState, Component::state;
  };
  Choice().ChangeState(3);
  EXPECT_EQ(Saved::GetText("Wheel_7"), "3");
  EXPECT_EQ(Choice().state, 3);
  Saved::SetText("Wheel_7", "three");
  EXPECT_EQ(Choice().state, NoItem);
  Choice().ResetData();
  EXPECT_FALSE(Choice().HasData());
}

TEST_F(EquipmentTest, AnIslandsLevelsFollowThoseBeforeIt) {
  Ref<MapIslandData> last;
  for (int episodes : {9, 9, 6}) {
    Ref<MapIslandData> island = NewRecord<MapIslandData>();
    island->amountEpisodes = episodes;
    // std::exchange hands over the island made before and puts this one in its place, so the first
    // island has none before it.
    island->relatedFromIsland = std::exchange(last, island);
  }
  // The two islands before have 18 episodes, and 180 levels make 10 for each. The last island adds
  // 6 * 10, so it ends at 180 + 60 - 1 = 239.
  EXPECT_EQ(last->GetAbsoluteFirstLevelIndex(), 180);
  EXPECT_EQ(last->GetAbsoluteLastLevelIndex(), 239);
  EXPECT_EQ(last->GetNumberInCompany(), 2);
}
}  // namespace
}  // namespace Logic::Global
