/*
 * Holds the game's own records against each other and against the rules of play: days, lands,
 * weapons, towers, goods and texts. Records and templates are loaded from the content folder, and
 * a manager is created only where a test needs its lookups; TearDown destroys it. A change to a
 * data file alone can therefore fail here, and the messages name the record or the day. The last
 * tests fix what the lookups answer for names, levels and types that do not exist.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>
#include <set>
#include <sstream>

#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/skills/SkillBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/abilities/GroundDefenceData.h"
#include "game/data/records/abilities/ShieldData.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/TowerSpecialWeaponData.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/weapons/TowerWeapon.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/text/Format.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"

using Logic::Global::PlayerTowerManager;
using Logic::Global::ProjectileController;
using Logic::Towers::TowerPart;

namespace {
// Days are counted from 1 and filed in blocks of 30. Taking 1 off first keeps day 30 in its block:
// 29 / 30 * 30 + 1 = 1, whereas day 31 gives 31 and so the block 31-60.
Ref<LevelData> Day(int day) {
  int first = (day - 1) / 30 * 30 + 1;
  return Content::Load<LevelData>(Format("LevelData/Block {0}-{1}/Level/Day {2}", first, first + 29, day));
}

class RecordsTest : public testing::Test {
 protected:
  void SetUp() override { Scenes::MakeEmpty("Test"); }
  void TearDown() override {
    // Stays empty in a test that never calls Make.
    if (managers) Destroy(managers);
    Loop::Frame(1 / 60.0f);
  }
  // TearDown destroys just the one object held in managers, so a test calls this once at most.
  template <class Manager>
  Manager& Make() {
    managers = SceneObject::Create("Managers");
    return managers->Add<Manager>();
  }
  Ref<SceneObject> managers;
};

TEST_F(RecordsTest, LaterEpisodesHaveLandsOfTheirOwnWithEveryPieceOfAnIsland) {
  EXPECT_FALSE(Battlefield::Of(*Day(1)));
  for (std::string episode : {"Autumn", "Marsh", "Winter", "Spring", "Desert", "Night", "Volcano"}) {
    Ref<Battlefield> land = Battlefield::Of(*Content::Load<LevelData>("LevelData/Episodes/" + episode));
    ASSERT_TRUE(land) << episode;
    EXPECT_EQ(land->Name(), episode);
    std::vector<std::string> pieces;
    // Pieces are matched by island name, because a land has its own sprites for the same shapes.
    for (Ref<Sprite> piece : land->islands) pieces.push_back(Battlefield::IslandName(*piece));
    // Exactly one piece for each shape: a missing one and a double one both fail. Hidden renderers
    // count as well, since they may be shown later.
    for (const char* island : {"Enemy/SmallIsland", "Enemy/Rock"})
      for (Ref<SpriteRenderer> look : Content::LoadTemplate(island)->GetAllBelow<SpriteRenderer>(Inactive::Include))
        EXPECT_EQ(std::ranges::count(pieces, Battlefield::IslandName(*look->sprite)), 1) << look->sprite->Path();
  }
}

TEST_F(RecordsTest, Day1BringsIslandCannonsAlone) {
  Ref<LevelData> level = Day(1);
  EXPECT_EQ(level->GetTotalWeaponCount(), 5);
  EXPECT_EQ(level->GetTotalBossCount(), 0);
  EXPECT_EQ(level->MinGoldForLevel.Value(), 140);
  EXPECT_EQ(level->GetSpecificWeaponCount("Enemy_island_cannon"), 2);
  EXPECT_EQ(level->GetSpecificWeaponCount("Enemy_giant"), 0);
  // The foreign entry shows that the call empties the dictionary before filling it. The keys are
  // the unit's name followed by its upgrade.
  LevelData::SpriteDictionary whole{{"OfAnotherLevel0", {}}}, destroyed;
  EXPECT_EQ(level->GetAllWeaponsForLevel(whole, destroyed), std::vector<std::string>{"Enemy_island_cannon"});
  // Has to come before the lookups below, because the brackets would add a missing key and change
  // the size.
  EXPECT_EQ(whole.size(), 1u);
  EXPECT_TRUE(whole["Enemy_island_cannon0"][0]);
  EXPECT_TRUE(destroyed["Enemy_island_cannon0"][0]);
  // A record without waves answers -1, while a level that merely lacks the unit answers 0, as
  // above.
  EXPECT_EQ(LevelData().GetSpecificWeaponCount("Enemy_island_cannon"), -1);
}

TEST_F(RecordsTest, EveryLevelOfTheFirstDaysCanBePlayed) {
  for (int day = 1; day <= 3; day++) {
    Ref<LevelData> level = Day(day);
    // Ends the test at once, because the loops below go through this reference.
    ASSERT_TRUE(level) << day;
    for (const LevelWave& wave : level->waves)
      for (const LevelWaveCatapult& enemy : wave.enemyInWave) {
        EXPECT_LE(enemy.weaponLevel, enemy.weaponName->GetMaxUpgradeLevel()) << day;
        EXPECT_EQ(WeaponDataLoader::GetEnemyData(enemy.weaponName->prefabPath), enemy.weaponName)
            << "units find their record by their name";
      }
  }
}

// Its title and its place on the map say so.
TEST_F(RecordsTest, EachLandEndsWithABossAndTheLaterOnesHaveASecondHalfwayThrough) {
  // The condition is compared as a number, so a boss day has exactly one boss and the others none.
  // Up to day 30 these are 10, 20 and 30; after it 35, 40, 45 and so on.
  for (int day = 1; day <= 90; day++)
    EXPECT_EQ(Day(day)->GetTotalBossCount(), day % 10 == 0 || (day > 30 && day % 10 == 5)) << day;
}

// Else his next tries are all like the last one.
TEST_F(RecordsTest, WhoFallsToABossHasEarnedSomethingToSpend) {
  for (int day : {10, 20, 30}) {
    int gold = 0;
    // The boss's own gold is left out, as a player who loses to it does not get it.
    for (const LevelWave& wave : Day(day)->waves)
      for (const LevelWaveCatapult& enemy : wave.enemyInWave) gold += enemy.weaponName->isBoss ? 0 : enemy.PriceCheck();
    EXPECT_GE(gold, 60) << day;
  }
}

// Else one kill and "Again", over and over, would earn more than winning days does.
TEST_F(RecordsTest, NoDayPaysMostForItsFirstKill) {
  for (int day = 1; day <= 30; day++) {
    int gold = 0;
    for (const LevelWave& wave : Day(day)->waves)
      for (const LevelWaveCatapult& enemy : wave.enemyInWave) gold += enemy.PriceCheck();
    const LevelWaveCatapult& first = Day(day)->waves.front().enemyInWave.front();
    // The price covers all units of the entry, so it is divided by their count to get one kill.
    // That may be a fifth of the day's gold at most; with 140 gold the limit is 28.
    EXPECT_LE(first.PriceCheck() / first.weaponCount, gold / 5) << day;
  }
}

TEST_F(RecordsTest, ADearerWeaponOfTheCastleIsSturdierAtEachUpgrade) {
  // This is a copy, so sorting it leaves the loader's list in the order by which weapons are
  // numbered.
  auto weapons = Content::LoadTemplate("Managers/GameData")->Get<WeaponDataLoader>()->playerWeapons;
  std::ranges::sort(weapons, {}, [](const Ref<WeaponData>& weapon) { return weapon->GetPurchaseCost(); });
  for (size_t i = 1; i < weapons.size(); i++) {
    // Weapons of equal price have no order among themselves, so such neighbours are not compared.
    if (weapons[i]->GetPurchaseCost() == weapons[i - 1]->GetPurchaseCost()) continue;
    // Runs over the upgrades of the dearer weapon and reads the cheaper one at the same index,
    // which needs at least as many there.
    for (size_t upgrade = 0; upgrade < weapons[i]->WeaponHPMultipliers().size(); upgrade++)
      EXPECT_GT(weapons[i]->WeaponHPMultipliers()[upgrade], weapons[i - 1]->WeaponHPMultipliers()[upgrade])
          << weapons[i]->prefabPath << ", " << upgrade;
  }
}

TEST_F(RecordsTest, EveryWeaponAndTowerOfThePlayerIsComplete) {
  // Only the catalogue is a running manager; the weapons and towers are read straight from the
  // template.
  ProjectileController& catalogue = Make<ProjectileController>();
  Ref<SceneObject> data = Content::LoadTemplate("Managers/GameData");
  for (const Ref<WeaponData>& weapon : data->Get<WeaponDataLoader>()->playerWeapons) {
    // One drawing for each upgrade, so this count is what the table of multipliers below has to
    // match.
    size_t upgrades = weapon->atlsesFullNames.size();
    Ref<SceneObject> prefab = weapon->Prefab();
    ASSERT_TRUE(prefab) << weapon->prefabPath;
    EXPECT_TRUE(prefab->GetBelow<Logic::Weapon::WeaponGeneric>()) << weapon->prefabPath;
    EXPECT_GE(upgrades, 1u) << weapon->prefabPath;
    EXPECT_EQ(weapon->WeaponHPMultipliers().size(), upgrades) << weapon->prefabPath;
    EXPECT_GT(weapon->defaultProjectileRecharge, 0) << weapon->prefabPath;
    EXPECT_TRUE(catalogue.GetPrefabByType(weapon->defaultProjectile)) << weapon->prefabPath;
  }
  for (const Ref<TowerData>& tower : data->Get<PlayerTowerManager>()->playersTowers) {
    Ref<SceneObject> prefab = Content::LoadTemplate(tower->GetFullPrefabPath());
    ASSERT_TRUE(prefab) << tower->prefabName;
    // The highest upgrade is one less than the number of drawings, so a tower needs at least two.
    EXPECT_GE(tower->GetTowerMaxUpgradeLevel(), 1) << tower->prefabName;
    EXPECT_EQ(tower->hpMultiplierPerLevel.size(), tower->spritePerLevel.size()) << tower->prefabName;
    // The prefab's sprite gives the number of a part, and the drawing of each upgrade must have a
    // sprite under that number, or the block would have nothing to show there.
    for (const Ref<TowerPart>& block : prefab->GetAllBelow<TowerPart>())
      for (const std::string& drawings : tower->spritePerLevel)
        EXPECT_TRUE(SpriteSheet(drawings)[SpriteSheet::IndexOf(block->Get<SpriteRenderer>()->sprite)])
            << tower->prefabName << ", " << block->object.Name();
  }
}

// No shop sells one that fits nowhere.
TEST_F(RecordsTest, EveryTowerWeaponFitsSomeTower) {
  Ref<PlayerTowerManager> towers = Content::LoadTemplate("Managers/GameData")->Get<PlayerTowerManager>();
  // One slot on one tower is enough for a weapon to pass.
  std::set<TowerWeaponType> fitting;
  for (const Ref<TowerData>& tower : towers->playersTowers)
    for (const TowerSlotData& slot : tower->towerSlots)
      fitting.insert(slot.availableWeapons.begin(), slot.availableWeapons.end());
  for (const Ref<TowerWeaponData>& weapon : towers->playerTowerWeapons)
    EXPECT_TRUE(fitting.contains(weapon->type))
        << "no tower has " << ToText(weapon->type) << " in its availableWeapons";
}

// A record that no manager lists is sold nowhere, and nobody says a word.
TEST_F(RecordsTest, EveryGoodIsListedByAManager) {
  // The prefab files are searched as plain text, all joined together, without loading them.
  std::stringstream managers;
  for (const auto& file : std::filesystem::recursive_directory_iterator(Content::Folder() / "Prefabs/Managers"))
    if (file.is_regular_file()) managers << std::ifstream(file.path()).rdbuf();
  // A new folder of goods is checked only once it is named here.
  for (const char* folder : {"Data/TowerWeapons", "Data/TowerSpecialWeapons", "Data/Towers", "Data/Defences",
                             "Data/Pets", "Data/Skills", "Data/Shields", "Weapon Data/Player"})
    for (const std::string& record : Content::PathsBelow(Asset::StaticType(), folder))
      EXPECT_NE(managers.str().find('"' + record + '"'), std::string::npos) << record;
}

// A copied file that still says what its model was.
TEST_F(RecordsTest, GoodsAreOfTheKindThatTheirTemplateNames) {
  // The kinds are compared as text, so a failure shows their names.
  for (const auto& good : Content::LoadAll<TowerWeaponData>("Data/TowerWeapons"))
    EXPECT_EQ(ToText(Content::LoadTemplate("Castles/Weapons/" + good->prefabName)
                         ->Get<Logic::Towers::TowerWeapon>()
                         ->projectileType),
              ToText(good->projectileType))
        << good->Name();
  for (const auto& good : Content::LoadAll<GroundDefenceData>("Data/Defences"))
    EXPECT_EQ(
        ToText(
            Content::LoadTemplate("GroundDefence/" + good->prefabPath)->Get<Logic::Defence::GroundDefenceBase>()->type),
        ToText(good->prefabType))
        << good->Name();
  for (const auto& good : Content::LoadAll<SkillData>("Data/Skills"))
    EXPECT_EQ(
        ToText(Content::LoadTemplate("Skills/" + good->skillPrefabPath)->Get<Logic::Skills::SkillBase>()->skillType),
        ToText(good->skillType))
        << good->Name();
  // The shield's component may sit on a child of the template, so it is searched for below; the
  // other goods carry theirs on the root.
  for (const auto& good : Content::LoadAll<ShieldData>("Data/Shields"))
    EXPECT_EQ(
        ToText(Content::LoadTemplate("Shields/" + good->prefabPath)->GetBelow<Logic::Shield::ShieldBase>()->shieldType),
        ToText(good->shieldType))
        << good->Name();
}

TEST_F(RecordsTest, TextsSayTheSecondsOfTheirRecordInAllLanguages) {
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    for (const auto& weapon : Content::LoadAll<TowerSpecialWeaponData>("Data/TowerSpecialWeapons")) {
      std::string text = LocalizationManager::GetTextByKey(weapon->weaponDescriptionKey.front());
      // The number has to stand alone: for 5 seconds neither "15" nor "50" will do. It may also
      // open or close the text. The time is rounded to whole seconds first.
      EXPECT_TRUE(std::regex_search(text, std::regex(Format("(^|\\D){0}(\\D|$)", RoundToInt(weapon->activeTime)))))
          << language << ", " << weapon->Name() << ": " << text;
    }
  }
  // The language is shared by the whole program, so the tests that follow get the default back.
  LocalizationManager::SetLanguage(LocalizationManager::defaultLanguage);
}

TEST_F(RecordsTest, TheLoaderFindsEnemiesAndAnswersForMissingOnes) {
  ExpectError("cannot be loaded");
  ExpectError("Wrong index");
  WeaponDataLoader& loader = Make<WeaponDataLoader>();
  EXPECT_EQ(loader.GetGoldForDestroyUpgradeLevel("Enemy_island_cannon", 1), 22);
  EXPECT_FLOAT_EQ(loader.GetEnemyHPMultiplier("Enemy_island_cannon", 2), 3);
  EXPECT_FLOAT_EQ(loader.GetShootSpeedMultiplier("Enemy_island_cannon", 1), 0.8f);
  // This unit has upgrades 0 to 4. Only this call brings a level back into range, 7 to 4 and -2 to
  // 0.
  EXPECT_EQ(loader.CorrectUpgradeLevelIfOutOfRange("Enemy_island_cannon", 7), 4);
  EXPECT_EQ(loader.CorrectUpgradeLevelIfOutOfRange("Enemy_island_cannon", -2), 0);

  // The nearest levels outside 0 to 4. The other lookups do not correct them but give a fixed
  // answer: gold and speed 1, health -1.
  for (int level : {-1, 5}) {
    EXPECT_EQ(loader.GetGoldForDestroyUpgradeLevel("Enemy_island_cannon", level), 1);
    EXPECT_EQ(loader.GetEnemyHPMultiplier("Enemy_island_cannon", level), -1);
    EXPECT_EQ(loader.GetShootSpeedMultiplier("Enemy_island_cannon", level), 1);
  }
  EXPECT_EQ(loader.GetGoldForDestroyUpgradeLevel("Nobody", 0), 1);
  EXPECT_EQ(loader.GetEnemyHPMultiplier("Nobody", 0), -1);
  // Damage 0 and radius 1 let a ram by an unknown unit change nothing, while -1 for health marks
  // the answer as missing.
  EXPECT_EQ(loader.GetRamDamage("Nobody", 0), 0);
  EXPECT_EQ(loader.GetRamRadiusMultiplier("Nobody", 0), 1);
  EXPECT_EQ(loader.GetShootSpeedMultiplier("Nobody", 0), 1);
  EXPECT_EQ(loader.CorrectUpgradeLevelIfOutOfRange("Nobody", 2), 0);
}

TEST_F(RecordsTest, TheCatalogueHoldsEachProjectileAtItsNumber) {
  ExpectError("None");
  ProjectileController& catalogue = Make<ProjectileController>();
  EXPECT_EQ(catalogue.projectileList.size(), 128u);
  EXPECT_EQ(catalogue.TypeToData(ProjectileType::Steel)->prefabPath, "Steel");
  EXPECT_FLOAT_EQ(catalogue.GetRechargeByType(ProjectileType::Stone), 1.5f);
  EXPECT_FALSE(catalogue.TypeToData(ProjectileType::None));
  EXPECT_FALSE(catalogue.GetPrefabByType(ProjectileType::None));
  // No real recharge time is negative, so -1 tells a missing projectile from a fast one.
  EXPECT_EQ(catalogue.GetRechargeByType(ProjectileType::None), -1);
}

TEST_F(RecordsTest, AnAlternativeRecordTakesOverTheFightingTables) {
  auto* other = new WeaponData;
  Content::Adopt(*other, "Test/Other");
  other->goldForDestroyUpgradeLevel = {90};
  WeaponData data;
  data.goldForDestroyUpgradeLevel = {10};
  // The switch alone does nothing: the tables change hands only when another record is set too, as
  // the next two checks show.
  data.abTest.Value = true;
  EXPECT_EQ(data.GetGoldForDestroyUpgradeLevel(0), 10) << "without another record its own tables hold";
  data.abTestData = other;
  EXPECT_EQ(data.GetGoldForDestroyUpgradeLevel(0), 90);
}
}  // namespace
