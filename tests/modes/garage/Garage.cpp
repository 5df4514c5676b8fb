/*
 * Tests the garage of tank mode from its saved keys to the data a battle starts with. Most tests
 * call Start(), change goods through the model or keys through Saved, and then read the other
 * side, sometimes after a second start. Two tests read the goods catalogue itself and check its
 * tables, icons and part health. Throughout, a saved upgrade of 0 means a good that is owned at
 * its lowest level, a missing key one that is not owned, and 999 an empty choice.
 */
#include <gtest/gtest.h>

#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/services/saves/snapshot/TankmodeSaveGameContainer.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/storage/Json.h"
#include "tests/modes/garage/ModeTest.h"

namespace Logic::Global::GameMode::TankMode {
namespace {
class Garage : public ModeTest {
 protected:
  // Ends the running manager and makes a new one over the same saved folder, so a second call
  // shows what was really kept.
  TankModeTankModel& Start() {
    Restart(Content::LoadTemplate("Managers/Data/TankModeManager"));
    return TankModeManager::TankModel();
  }
};

TEST_F(Garage, GivesANewPlayerOnlyWhatHeNeeds) {
  TankModeTankModel& garage = Start();
  for (const char* key :
       {"TankPlatform1_Upgrade", "TankWeapon1_Upgrade", "TankPlatform1_Module11", "TankPlatform3_Module32"})
    EXPECT_EQ(Saved::GetText(key), "0") << key;
  for (const char* key :
       {"TankPlatform2_Upgrade", "TankWeapon2_Upgrade", "TankPlatform1_Module17", "TankShieldSelected"})
    EXPECT_FALSE(Saved::Has(key)) << key;
  EXPECT_EQ(Saved::GetText("TankPlatformSelected"), "1");
  EXPECT_EQ(garage.SelectedShieldUid(), 999);
  EXPECT_FALSE(garage.CurrentShield());
  EXPECT_EQ(garage.SelectedSubWeaponsForCurrentTank(), std::vector{0});

  garage.SetSelectedTankUid(3);
  // Tank 1 has one place for a sub-weapon and tank 3 has three. An empty place reads 0, which no
  // good may have as its uid.
  EXPECT_EQ(Start().SelectedSubWeaponsForCurrentTank(), (std::vector{0, 0, 0}));
}

TEST_F(Garage, ComesBackFromASavedGameWithNothingMore) {
  TankModeTankModel& garage = Start();
  garage.Weapons()[1]->SetUpgrade(2);
  garage.WeaponStickman().EquippedClothes()[CharacterBodyRegion::Head].SetIndex(0);
  ::Model::Savegames::TankmodeSaveGameContainer saved, after;
  saved.CollectData();
  // Both changes come after the snapshot, so restoring must bring the weapon back to 2 and take
  // the shield away again.
  garage.Weapons()[1]->SetUpgrade(4);
  garage.Shields().GetAll().front()->SetUpgrade(1);

  FromJson<decltype(saved)>(ToJson(saved)).OverwriteData();
  after.CollectData();
  EXPECT_EQ(ToJson(after), ToJson(saved));
  // Goods that the snapshot does not own must not become owned by being written back.
  for (const auto& gun : garage.SubWeapons().GetAll()) EXPECT_FALSE(gun->IsBought());
}

TEST_F(Garage, MakesATankOfAnySavedValues) {
  // The first start writes a new player's values. The broken ones then replace some of them and
  // are read by the second start.
  Start();
  for (auto [key, text] : {std::pair{"TankPlatformSelected", "77"},
                           {"TankWeaponSelected", "x"},
                           {"TankWeapon1_Upgrade", "99"},
                           {"TankPlatform1_Module11", "2"},
                           {"TankPlatform1_Module12", "-1"},
                           {"TankSkillSelected_1", "x"}})
    Saved::SetText(key, text);
  TankModeTankModel& garage = Start();
  EXPECT_EQ(garage.SelectedSkills()[0].State(), 999);
  auto tank = TankModePlayerDataHolder::Instance().singleplayerData;
  EXPECT_EQ(tank->currentWeapon->uid, 1);
  EXPECT_EQ(tank->currentWeaponUpgrade, 5);
  // Saved upgrades count from 0 and these from 1, which leaves 0 for a module that is not owned.
  // So 2 for module 11 becomes 3, an untouched 0 for module 13 becomes 1, and both the -1 of
  // module 12 and the missing key of module 17 become 0.
  EXPECT_EQ(tank->CurrentPlatformUpgrade(),
            (std::map<int, int>{{1, 1}, {11, 3}, {12, 0}, {13, 1}, {14, 1}, {15, 1}, {16, 1}, {17, 0}}));

  // Too high an upgrade is cut to the highest, 4, before it is saved, and so appears as 5 in the
  // player data.
  garage.CurrentTank()->Modules()[15]->SetUpgrade(99);
  EXPECT_EQ(Saved::GetText("TankPlatform1_Module15"), "4");
  EXPECT_EQ(TankModePlayerDataHolder::Instance().singleplayerData->CurrentPlatformUpgrade()[15], 5);
}

TEST_F(Garage, LoadsAWeaponWithTwoDifferentProjectilesThatItCanShoot) {
  using enum ProjectileType;
  auto cannon = Start().CurrentWeapon();
  // The rows run in order on one weapon, so each answer depends on what is loaded by then:
  // TankBomb fits the first time and is refused the second.
  for (auto [type, fits] : {std::pair{TankHarpoonFire, false},
                            {TankBomb, true},
                            {TankBomb, false},
                            {TankBerta, true},
                            {TankBertaHardened, false}})
    EXPECT_EQ(cannon->TryEquipProjectile(type, false), fits) << ToText(type);
  EXPECT_EQ(Saved::GetText("TankWeapon_1_EquippedProjectile1"), "115");
}

TEST_F(Garage, CountsChargesAndPieces) {
  TankModeTankModel& garage = Start();
  auto skill = garage.Skills()[2];
  skill->Buy(2);
  // Places count from 0 here and from 1 in the saved keys, so place 1 is TankSkillSelected_2. It
  // keeps the skill while a charge is left and falls back to 999 with the last one.
  garage.SelectedSkills()[1].SetState(2);
  EXPECT_TRUE(skill->TryUse());
  EXPECT_EQ(Saved::GetText("TankSkillSelected_2"), "2");
  EXPECT_TRUE(skill->TryUse());
  EXPECT_EQ(Saved::GetText("TankSkillSelected_2"), "999");
  EXPECT_FALSE(skill->TryUse());

  garage.SubWeapons()[3]->SetUpgrade(0);
  EXPECT_EQ(Saved::GetText("TankSubWeaponAmount3"), "1");
  garage.SubWeapons()[3]->Reset();
  EXPECT_FALSE(Saved::Has("TankSubWeapon3"));
}

TEST_F(Garage, HasWholeTablesAndIconsForEveryGood) {
  auto goods = Content::Load<TankModeTanksDataContainer>("Model/Garage/Goods");
  // The caller hands in the set of uids, so one set can span several lists. The insert fails on a
  // repeated uid, and 0 and 999 are ruled out because they stand for empty places.
  auto check = [](const auto& records, std::set<int>& uids) {
    for (auto record : records) {
      SCOPED_TRACE(record->Path());
      EXPECT_TRUE(record->Uid() > 0 && record->Uid() != 999 && uids.insert(record->Uid()).second);
      const TankModeModuleShopData& shop = record->ShopData();
      // Five tables are held to the length of the icon list, so that no upgrade lacks a name, a
      // description, a value or a price.
      for (size_t entries : {shop.shopNameKeys.size(), shop.shopDescriptionKeys.size(), shop.shopAttackValues.size(),
                             shop.shopDefenceValues.size(), shop.upgradesCost.size()})
        EXPECT_EQ(entries, shop.shopIconNames.size());
      for (Ref<Sprite> icon : shop.ShopIcon().GetAll()) EXPECT_TRUE(icon);
    }
  };
  std::set<int> modules, weapons, shields, subWeapons, skills;
  // All tanks share one set, so a module uid may not return on another tank. The other kinds have
  // sets of their own and may reuse numbers.
  for (auto tank : goods->availableTanks) check(tank->AllModules(), modules);
  check(goods->availableWeapons, weapons);
  check(goods->availableShields, shields);
  check(goods->availableSubWeapons, subWeapons);
  check(goods->availableSkills, skills);
}

// The part that shoots swings on a hinge, and the tank is lost with it.
TEST_F(Garage, SellsNoDearerWeaponThatBreaksSooner) {
  float cheapers = 0;
  for (auto weapon : Content::Load<TankModeTanksDataContainer>("Model/Garage/Goods")->availableWeapons) {
    SCOPED_TRACE(weapon->weaponName);
    for (const Ref<WeaponPart>& part : weapon->Template()->GetAllBelow<WeaponPart>()) {
      if (!part->Get<HingeJoint>()) continue;
      float health = part->componentHealth * weapon->GetHPMultiplier(0);
      // Each weapon is compared with the one before it in the catalogue, which therefore has to
      // run from cheap to dear. Equal health is allowed.
      EXPECT_GE(health, cheapers);
      cheapers = health;
    }
  }
  // Fails if no weapon had a part on a hinge, as the loop would then have compared nothing.
  EXPECT_GT(cheapers, 0);
}

TEST_F(Garage, CouplesTheFullSetWithTheRegionsAndLeavesTheCastlesStickmanAlone) {
  using enum CharacterBodyRegion;
  auto& clothes = Start().WeaponStickman().EquippedClothes();
  Copy(*Content::LoadTemplate("Managers/Data/ClothesManager"));
  ClothesManager& wardrobe = ClothesManager::Instance();
  ClothesSetData sets[2];
  for (ClothesSetData& set : sets) {
    set.shopAtlasNameHelmet = set.shopAtlasNameBody = "Garage/Skills";
    set.shopHelmetName = set.shopBodyName = "AirPulse";
  }
  // With two sets, 0 and 1 are valid indexes and the 7 further down is out of range.
  wardrobe.clothesSets = {sets[0], sets[1]};
  Loop::Frame(1 / 60.0f);

  ClothesShopActions shop = clothes.ShopActions();
  EXPECT_TRUE(shop.Buy(FullSet, 1));
  EXPECT_TRUE(shop.Equip(FullSet, 1));
  EXPECT_EQ(Saved::GetText("TankStickman_0_EquippedClothesHead"), "1");
  EXPECT_FALSE(clothes[Legs].IsEquipped());
  EXPECT_EQ(wardrobe.GetEquipedClotheSetIndex(Head), NoItem);
  // Another helmet breaks the full set, since head and body no longer share an index. Once the
  // body is 0 as well, the set counts as equipped again, with index 0.
  shop.Equip(Head, 0);
  EXPECT_FALSE(clothes[FullSet].IsEquipped());
  shop.Equip(Body, 0);
  EXPECT_EQ(clothes[FullSet].Index(), 0);
  shop.Deequip(FullSet);
  EXPECT_FALSE(clothes[Body].IsEquipped());

  ExpectError("range");
  EXPECT_FALSE(shop.Buy(Head, 7));
  // This switch is static and so shared with the castle's wardrobe; a refused purchase must not
  // leave it off.
  EXPECT_TRUE(ClothesManager::EquippingEnabled);
}
}  // namespace
}  // namespace Logic::Global::GameMode::TankMode
