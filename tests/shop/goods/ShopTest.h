/*
 * Gives the tests the game's managers without a shop scene and reads goods through the loaders of
 * ShopDataLoaderFactory. Start must come first: it quits the running game, copies the manager
 * templates and plays some frames. Open then returns one list together with its loader, while
 * NewRecord and OwnSorting supply data of a test's own. The managers are reached through static
 * instances, so what one call sets there, such as CurrentParentIndex, stays for the next.
 */
#pragma once

#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/economy/ShopSorterModule.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/loaders/ShopDataLoaderFactory.h"
#include "tests/modes/garage/ModeTest.h"

namespace Logic::Global {
// The game's own inventories with their real goods, for a new player.
class ShopTest : public ModeTest {
 protected:
  using Kind = ShopPanelDataType;
  using TankModeManager = GameMode::TankMode::TankModeManager;

  struct List {
    // Kept so that a test can ask it again after the list was read. The entries of indexes run
    // parallel to records, by position.
    std::unique_ptr<ShopDataLoader> loader;
    ShopDataList records;
    std::vector<int> indexes;

    std::vector<int> Equipped() const { return loader->AdditionalDataChanged().selectedItem; }
  };

  // Its chance to change the inventories before they read what is saved.
  void Start(const std::function<void()>& prepare = [] {}) {
    Quit();
    for (std::string name : {"EventManager", "GameData"}) Copy(Content::LoadTemplate("Managers/" + name));
    for (Ref<SceneObject> manager : Content::LoadAll<SceneObject>("Managers/Data")) Copy(manager);
    SceneObject::Create("Shop").Add<ShopManager>().SetEnabled(false);  // it has no scene to run
    DataManager::instance->allowedLevelCount = 90;
    prepare();
    Pass(1.7f);
  }
  static void Pass(float seconds) {
    // Pass(0.05f) is one frame and Pass(1.7f) about 34; a part of a step costs a whole frame, and
    // 0 runs none.
    for (float time = 0; time < seconds; time += 0.05f) Loop::Frame(0.05f);
  }

  static List Open(Kind kind, int parent = 0, CharacterBodyRegion region = CharacterBodyRegion::Body) {
    // The parent goes to the manager and the factory alike, so both name the same one.
    ShopManager::instance->CurrentParentIndex = parent;
    List list;
    list.loader = ShopDataLoaderFactory().SetParentItemIndex(parent).SetClothesRegion(region).Create(kind);
    // The records must arrive before GetPlayerData returns, as the next line reads them.
    list.loader->GetPlayerData([&](const ShopDataList& records, const AdditionalShopData&) { list.records = records; });
    for (const ShopDataPtr& record : list.records) list.indexes.push_back(record->GetItemIndex());
    return list;
  }

  template <class Record>
  static Ref<Record> NewRecord(std::function<void(Record&)> fill = [](Record&) {}) {
    auto* record = new Record;
    // Filled before Content adopts it, under a key made from the record's own Id.
    fill(*record);
    Content::Adopt(*record, KeyAt("Test/Record", record->Id()));
    return record;
  }
  static Model::ShopSorting::ShopSortingData& OwnSorting() {
    // Replaces the game's sorting with an empty one. The module's instance must exist by then, as
    // it does in Start's prepare.
    return *(ShopSorterModule::instance->sortingData = NewRecord<Model::ShopSorting::ShopSortingData>());
  }
  static auto& Garage() { return TankModeManager::TankModel(); }
};
}  // namespace Logic::Global
