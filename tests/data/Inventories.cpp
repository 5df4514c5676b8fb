/*
 * Runs the inventory managers over a saved game in a temporary folder and checks what they keep,
 * refuse and bring back. Start builds a small stock by hand, Quit destroys it, and Restart does
 * both with the folder opened again in between, so what a test reads afterwards has to come from
 * what was saved. Managers are reached through their static instances, so one set exists at a
 * time, and a reference to a manager taken before Restart must not be used after it.
 */
#include <gtest/gtest.h>

#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

namespace Logic::Global {
namespace {
// Two weapons, four towers with two slots and a special one, archers, a fan and a pet; three upgrades of each.
class InventoryTest : public testing::Test {
 protected:
  static constexpr TowerWeaponType archer = TowerWeaponType::ArcherSimple;
  using Slots = std::vector<int>;

  // The saved game is opened before the managers exist, because they take their values from it
  // when they start.
  void SetUp() override {
    Scenes::MakeEmpty("Test");
    Saved::Open(folder.path);
    Start();
  }
  void TearDown() override { Quit(); }

  // The record's id becomes part of its path, so that records made by one test do not share a
  // path.
  template <class Record>
  static Ref<Record> NewRecord() {
    auto* record = new Record;
    Content::Adopt(*record, KeyAt("Test/Record", record->Id()));
    return record;
  }

  void Start() {
    game = SceneObject::Create("Managers");
    game->Add<DataManager>();
    WeaponDataLoader& loader = game->Add<WeaponDataLoader>();
    // The number of drawings sets the number of upgrades: three names allow upgrades 0, 1 and 2.
    for (int i = 0; i < 2; i++) loader.playerWeapons.emplace_back(NewRecord<WeaponData>())->atlsesFullNames.resize(3);
    ProjectileController& projectiles = game->Add<ProjectileController>();
    // The place in the list is the projectile's number and part of its key, so the count of bombs
    // is saved as projectile_2.
    Ref<ProjectileData> bomb = projectiles.projectileList[2] = NewRecord<ProjectileData>();
    bomb->prefabType = ProjectileType::Bomb;
    bomb->prefabBuyCost = 40;
    AddTowers();
    // Each cost is that of the step away from its upgrade. The last one has no further step and
    // holds -1, which must not enter a sum.
    game->Add<PlayerPetsManager>().playerPets.emplace_back(NewRecord<Model::PlayerPetData>())->upgradeCosts = {100, 200,
                                                                                                               -1};
    // The lists have to be full before this frame: the managers make their keys from the items
    // they find in them, and they were added while the lists were still empty.
    Loop::Frame(1 / 60.0f);
  }
  void AddTowers() {
    PlayerTowerManager& towers = game->Add<PlayerTowerManager>();
    TowerSlotData slot;
    slot.availableWeapons = {archer, TowerWeaponType::Guardian};
    for (int i = 0; i < 4; i++) {
      Ref<TowerData> tower = towers.playersTowers.emplace_back(NewRecord<TowerData>());
      tower->spritePerLevel.resize(3);
      tower->towerSlots = {slot, slot};
      tower->towerSpecialSlots.resize(1);
    }
    towers.playerTowerWeapons.emplace_back(NewRecord<TowerWeaponData>())->type = archer;
    // Has to be set before Specials is called below, which goes through this pointer.
    towers.specialTowerWeapons = game->Add<SpecialTowerWeaponsManager>();
    Ref<TowerSpecialWeaponData> fan =
        Specials().playerTowerSpecialWeapons.emplace_back(NewRecord<TowerSpecialWeaponData>());
    fan->type = TowerSpecialWeaponType::Fan;
    fan->upgradeCosts = {1, 2, 3};
    fan->weaponDamageValue = {10, 20, 30};
  }
  void Quit() {
    Destroy(game);
    Loop::Frame(1 / 60.0f);
  }
  void Restart() {
    Quit();
    Saved::Open(folder.path);
    Start();
  }

  // These look the instance up at each call and so stay right after a Restart.
  static DataManager& Player() { return *DataManager::instance; }
  static PlayerTowerManager& Towers() { return *PlayerTowerManager::instance; }
  static SpecialTowerWeaponsManager& Specials() { return *Towers().specialTowerWeapons; }
  static ProjectileController& Stock() { return *ProjectileController::instance; }
  static PlayerPetsManager& Pets() { return *PlayerPetsManager::instance; }

  TemporaryFolder folder;
  Ref<SceneObject> game;
};

TEST_F(InventoryTest, WritesItsKeysAtTheFirstStart) {
  // The first tower is owned from the start and only the next one may be bought. In the tower
  // slots and for the selected pet, 999 stands for nothing.
  std::pair<const char*, int> defaults[] = {{"weapon_buy_1", 0},
                                            {"tower_can_1", 1},
                                            {"tower_can_2", 0},
                                            {"tower_buy0", 1},
                                            {"tower_buy1", 0},
                                            {"towerWeapon_0", 0},
                                            {"tower_3_slot_1", 999},
                                            {"tower_3_specialSlot_0", 999},
                                            {"specialWeapon_buy_0", 0},
                                            {"special_upgrade_0", 0},
                                            {"projectile_126", 0},
                                            {"inWeapon_1_slot_1", 0},
                                            {"PlayerPets_Selected", 999},
                                            {"PlayerPets_Bought_0", 0},
                                            {"PlayerPets_Upgrade_0", 0}};
  // The fallback -1 is none of the defaults, so a key that was not written fails here.
  for (auto [key, value] : defaults) EXPECT_EQ(Saved::GetInt(key, -1), value) << key;
}

TEST_F(InventoryTest, RefusesSavedValuesThatCannotBeAndLeavesThemSaved) {
  ExpectError("projectile count -1");
  ExpectError("Wrong projectile index");
  ExpectError("for pets");
  ExpectError("in pets array");
  const char* keys[] = {"tower_0_slot_0",      "tower_0_specialSlot_0", "special_upgrade_0", "inWeapon_0_slot_0",
                        "PlayerPets_Selected", "PlayerPets_Upgrade_0",  "tower_upgrade0"};
  // Written while the managers are running, these values matter only once Restart makes new
  // managers read them.
  for (const char* key : keys) Saved::SetInt(key, 500);
  Saved::SetInt("projectile_2", -1);
  Restart();
  EXPECT_EQ(Towers().GetSlotEquipedWeapon(0, 0), NoItem);
  EXPECT_EQ(Towers().GetAnySpecialEquipedWeapon(0), NoItem);
  EXPECT_EQ(Towers().GetTowerUpgrade(0), 0);
  EXPECT_EQ(Specials().GetWeaponUpgrade(0), 0);
  EXPECT_EQ(Stock().GetProjectileInSlot(0, 0), ProjectileType::Stone);
  EXPECT_EQ(Stock().GetCountByIndex(2), 0);
  EXPECT_EQ(Pets().GetSelectedItem(), NoItem);
  EXPECT_EQ(Pets().GetItemUpgrade(0), 0);
  // The fallback lives in memory alone; loading does not write it over the saved value.
  for (const char* key : keys) EXPECT_EQ(Saved::GetInt(key), 500) << key;
}

TEST_F(InventoryTest, UpgradesStopAtTheLastAndAreKept) {
  // Five tries for two possible steps, from 0 to 2.
  for (int i = 0; i < 5; i++) {
    Player().UpgradeWeapon(0, true);
    Towers().UpgradeTower(0);
    Specials().UpgradeSpecialWeapon(0);
    Pets().UpgradeItem(0);
  }
  // A target below the upgrade already reached changes nothing: 1 does not pull the fan or the pet
  // back from 2.
  Specials().UpgradeSpecialWeapon(TowerSpecialWeaponType::Fan, 1, true);
  Pets().UpgradeItem(0, 1);
  Restart();
  EXPECT_EQ(Player().GetWeaponUpgrade(0), 2);
  EXPECT_EQ(Towers().GetTowerUpgrade(0), 2);
  // At the last upgrade there is no next value, so the current 30 is given again, with an empty
  // description.
  EXPECT_EQ(Specials().GetNextWeaponAttackValue(0), 30);
  EXPECT_EQ(Specials().GetNextWeaponDescription(0), "");
  EXPECT_EQ(Pets().GetItemUpgrade(0), 2);
  // A target beyond the last upgrade costs what reaching the last one does: 100 + 200, without the
  // -1.
  EXPECT_EQ(Pets().IndexToData(0)->GetCostToTargetUpgrade(5), 300);
}

TEST_F(InventoryTest, WhatIsInNoListIsNotEquipped) {
  Player().UpgradeWeaponInPack(WeaponDataLoader::instance->playerWeapons[1], 2);
  EXPECT_TRUE(Player().EquipCatapult(1, false));
  EXPECT_FALSE(Player().EquipCatapult(NewRecord<WeaponData>()));
  Towers().BuyWeapon(0);
  // The slots would take a Guardian, but the list of weapons holds just the archer, so there is
  // nothing to mount.
  EXPECT_FALSE(Towers().EquipWeapon(TowerWeaponType::Guardian));
  EXPECT_FALSE(Towers().EquipSpecialWeapon(TowerSpecialWeaponType::IceCannon));
  EXPECT_TRUE(Towers().EquipSpecialWeapon(TowerSpecialWeaponType::Fan));
  Restart();
  EXPECT_EQ(Player().GetCurrentWeaponUpgrade(), 2);
  EXPECT_EQ(WeaponDataLoader::instance->GetLastBoughtMostPowerfulWeaponIndex(), 1);
  // Buying the archer did not mount it.
  EXPECT_EQ(Towers().GetAllSlotData(), (Slots{NoItem, NoItem}));
  EXPECT_EQ(Towers().GetAnySpecialEquipedWeapon(0), 0);
}

TEST_F(InventoryTest, NoTowerMountsMoreCopiesThanAreOwned) {
  // Copies are counted for each tower by itself: three are enough to fill two slots on tower 0 and
  // the same two on tower 1.
  Towers().AddWeaponsAsPrize(archer, 3);
  for (int tower : {0, 1})
    for (int slot : {0, 1}) EXPECT_TRUE(Towers().EquipWeapon(tower, slot, 0));
  // The number is a slot of the selected tower, here tower 0. Three copies become two, still
  // enough for both slots.
  Towers().WeaponDestroyed(0);
  EXPECT_EQ(Towers().GetAllSlotData(0), (Slots{0, 0})) << "the spare one steps in";
  // One copy is left. Tower 0 loses the slot that was hit; tower 1 now shows more than is owned
  // and keeps just its first.
  Towers().WeaponDestroyed(0);
  Restart();
  EXPECT_EQ(Towers().GetAllSlotData(0), (Slots{NoItem, 0}));
  EXPECT_EQ(Towers().GetAllSlotData(1), (Slots{0, NoItem}));
  // The last copy is already mounted in slot 1 of this tower, so the free slot 0 gets none.
  EXPECT_FALSE(Towers().EquipWeapon(archer));
  Towers().WeaponDestroyed(1);
  EXPECT_EQ(Towers().GetAllSlotData(1), (Slots{NoItem, NoItem}));
  EXPECT_EQ(Towers().GetWeaponCountByIndex(0), 0);
}

TEST_F(InventoryTest, ATowerFromAPackBringsThoseBeforeIt) {
  Towers().BuyTowerPack(2, 1, true);
  Restart();
  // Tower 2 was bought, 0 and 1 came with it, and tower 3 may now be bought but is not owned.
  EXPECT_EQ(Towers().GetAllTowersIsBought(), (Slots{1, 1, 1, 0}));
  EXPECT_EQ(Towers().GetTowerCanBuy(3), 1);
  EXPECT_EQ(Towers().GetSelectedTower(), 2);
  EXPECT_EQ(Towers().GetCurrentTowerUpgrade(), 1);
}

TEST_F(InventoryTest, TheShopShowsAWeaponOnTheNearestTowerThatTakesIt) {
  // The selected tower 2 has no slots left, and tower 1 refuses the archer in its first slot.
  // Towers 1 and 3 are equally near; the lower number wins, with its second slot.
  Towers().EquipTower(2);
  Towers().playersTowers[2]->towerSlots.clear();
  Towers().playersTowers[1]->towerSlots[0].availableWeapons.clear();
  int tower = -1, slot = -1, place = -1;
  EXPECT_TRUE(Towers().FindTowerSlotToRedirect(Towers().playerTowerWeapons[0], tower, slot, place, false));
  EXPECT_EQ((Slots{tower, slot, place}), (Slots{1, 1, 0}));
}

TEST_F(InventoryTest, AWeaponTakesTwoDifferentProjectiles) {
  EXPECT_TRUE(Stock().EquipProjectile(0, ProjectileType::Bomb, false));
  EXPECT_FALSE(Stock().EquipProjectile(0, ProjectileType::Bomb, false));
  EXPECT_TRUE(Stock().EquipProjectile(0, ProjectileType::Steel, false));
  EXPECT_FALSE(Stock().EquipProjectile(0, ProjectileType::Frozen, false));
  // Steel is still in slot 1, so it is refused even though slot 0 is free again.
  Stock().ClearSlot(0, 0);
  EXPECT_FALSE(Stock().EquipProjectile(0, ProjectileType::Steel, false));
  Restart();
  EXPECT_EQ(Stock().GetProjectileIndexInSlot(0, 0), -1);
  EXPECT_EQ(Stock().GetProjectileInSlot(0, 1), ProjectileType::Steel);
}

TEST_F(InventoryTest, APackIsBoughtOnlyForAFilledSlotAndWithEnoughGold) {
  ExpectError("empty projectile");
  // Exactly the price of one pack. The first try fails on the empty slot and costs nothing, the
  // second spends all 40, and the third finds no gold.
  Player().AddMoney(40, false);
  EXPECT_FALSE(Stock().BuyProjectileForCurrentWeaponSlot(0));
  Stock().EquipProjectileForCurrentWeapon(ProjectileType::Bomb, 0);
  EXPECT_TRUE(Stock().BuyProjectileForCurrentWeaponSlot(0));
  EXPECT_FALSE(Stock().BuyProjectileForCurrentWeaponSlot(0));
  Restart();
  EXPECT_EQ(Player().GetPlayerMoney(), 0);
  EXPECT_EQ(Stock().GetCountByType(ProjectileType::Bomb), 10);
  // One shot more than the ten of the pack: the count stops at 0, and it is saved without a
  // restart.
  for (int shot = 0; shot < 11; shot++) Stock().UseProjectile(ProjectileType::Bomb);
  EXPECT_EQ(Saved::GetInt("projectile_2", -1), 0);
}

TEST_F(InventoryTest, APetStaysSelectedUntilItIsSentAway) {
  ExpectError("in pets array");
  Pets().BuyItem(0, false);
  EXPECT_TRUE(Pets().EquipItem(0));
  EXPECT_FALSE(Pets().EquipItem(1));
  Restart();
  EXPECT_EQ(Pets().GetItemIsBoughtAndUpgraded(0, 0), 1);
  // The pet is still selected after the restart, and selecting it again counts as no change.
  EXPECT_FALSE(Pets().EquipItem(0));
  Pets().UnequipItem();
  EXPECT_EQ(Pets().GetShootSpeedPerLevel(), -1);
  EXPECT_EQ(Saved::GetInt("PlayerPets_Selected"), NoItem);
}
}  // namespace
}  // namespace Logic::Global
