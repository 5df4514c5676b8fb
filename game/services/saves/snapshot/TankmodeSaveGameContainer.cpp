/*
 * Moves the tank mode's state between the live garage and level models and a container that can be
 * saved. Collecting goes from the garage into maps by uid and from there into JSON texts;
 * overwriting reads the texts back into the maps and applies them to the garage. The maps are not
 * part of the RECORD, so after loading they are empty until ReadTexts has run. What a save does
 * not mention is treated differently by kind: tanks, modules and weapons stay as they are, while
 * shields, skills and guns are reset.
 */
#include "game/services/saves/snapshot/TankmodeSaveGameContainer.h"

#include "game/data/records/CharacterBodyRegion.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/Log.h"
#include "runtime/storage/Json.h"

namespace Model::Savegames {
namespace {
using Logic::Global::GameMode::TankMode::TankModeManager;

auto& Garage() { return TankModeManager::TankModel(); }

// Being in the map is what marks an item as bought, even at upgrade 0. With item 3 bought at
// upgrade 0 and item 4 not bought, the map is {3: 0}.
template <class Items>
void NoteBought(const Items& items, std::map<int, int>& upgrades) {
  for (const auto& item : items.GetAll())
    if (item->IsBought()) upgrades[item->Uid()] = item->Upgrade();
}

// Touches only the items in the map. A uid that the garage does not know is logged and skipped, so
// the rest is still applied.
template <class Find>
void SetUpgrades(const std::map<int, int>& upgrades, const std::string& kind, Find find) {
  for (auto [uid, upgrade] : upgrades)
    if (auto item = find(uid))
      item->SetUpgrade(upgrade);
    else
      Log::Error("Not found " + kind + " data for override: " + std::to_string(uid));
}

// Modules are saved in one map without their tank, so every tank is searched and the first match
// is taken. This relies on module uids being unique across tanks.
Owned<GarageItem> FindModule(int uid) {
  for (const auto& tank : Garage().Tanks().GetAll())
    if (auto module = tank->Modules()[uid]) return module;
  return nullptr;
}

// Uid 0 counts as not stored, even if the map has an entry for it. The result points into the map
// and is valid only while that entry stays.
template <class Value>
const Value* StoredFor(const std::map<int, Value>& stored, int uid) {
  return uid != 0 && stored.contains(uid) ? &stored.at(uid) : nullptr;
}
}  // namespace

// Starts by clearing the whole container, because the selections and projectiles are appended:
// without that, a second call would list each slot twice.
void TankmodeSaveGameContainer::CollectData() {
  *this = {};
  lastOpenedLevel = TankModeManager::LevelsModel()->LastOpenedLevel();
  levelStatistics = TankModeManager::LevelsModel()->GetAllLevelStatistics();
  CollectGoods();
  CollectSelections();
  CollectOutfit();
}

void TankmodeSaveGameContainer::CollectGoods() {
  NoteBought(Garage().Tanks(), tanks);
  // Modules of a tank that is not bought are left out, whatever their own state.
  for (const auto& tank : Garage().Tanks().GetAll())
    if (tank->IsBought()) NoteBought(tank->Modules(), modules);
  NoteBought(Garage().Weapons(), weapons);
  NoteBought(Garage().Shields(), shields);
  for (const auto& skill : Garage().Skills().GetAll()) skills[skill->Uid()] = {skill->Upgrade(), skill->Count()};
  for (const auto& gun : Garage().SubWeapons().GetAll())
    tankSubWeapons[gun->Uid()] = {gun->Upgrade(), gun->AmountComponent().Amount()};

  // The texts are made last, from the filled maps, as they are what the RECORD saves.
  Tanks = ToJson(tanks);
  Modules = ToJson(modules);
  Weapons = ToJson(weapons);
  Shields = ToJson(shields);
  Skills = ToJson(skills);
  TankSubWeapons = ToJson(tankSubWeapons);
}

void TankmodeSaveGameContainer::CollectSelections() {
  SelectedTank = Garage().SelectedTankUid();
  SelectedWeapon = Garage().ValidateWeaponUid(Garage().SelectedWeaponUid());
  SelectedShield = Garage().SelectedShieldUid().value_or(NoItem);
  // Slots are stored by position, empty ones included, so that OverwriteSkills can match them by
  // index.
  for (const auto& slot : Garage().SelectedSkills()) SelectedSkills.push_back(slot.State());
  for (const auto& platform : Garage().SelectedSubWeapons().GetAll()) {
    SelectedSubWeapons.push_back({platform->Uid(), {}});
    for (const auto& slot : platform->Slots().GetAll()) SelectedSubWeapons.back().WeaponsUid.push_back(slot->State());
  }
}

void TankmodeSaveGameContainer::CollectOutfit() {
  // An empty slot is stored as NoItem to keep the later ones in place: a projectile of value 2
  // followed by an empty slot gives {2, NoItem}. The enum's numbers end up in saves, so
  // renumbering ProjectileType would change what old saves mean.
  for (const auto& weapon : Garage().Weapons().GetAll())
    for (const auto& slot : weapon->EquippedProjectiles())
      selectedProjectilesPerWeapon[weapon->Uid()].push_back(slot.Projectile() ? static_cast<int>(*slot.Projectile())
                                                                              : NoItem);
  for (const auto& [region, worn] : Garage().WeaponStickman().EquippedClothes().Regions())
    if (region != CharacterBodyRegion::FullSet) equippedClothesPerRegion[static_cast<int>(region)] = worn->Index();
  Proj = ToJson(selectedProjectilesPerWeapon);
  Clothes = ToJson(equippedClothesPerRegion);
}

void TankmodeSaveGameContainer::OverwriteData() {
  // All texts are parsed before the game is touched, so an unreadable one throws while the garage
  // and levels are still as they were. Maps read before the failure do keep their new contents.
  ReadTexts();
  auto levels = TankModeManager::LevelsModel();
  levels->SetLastLevel(lastOpenedLevel);
  if (!levelStatistics.empty()) levels->SetLevelStatistics(levelStatistics);
  levels->SaveAllData();

  OverwriteTanksAndWeapons();
  OverwriteShields();
  OverwriteSkills();
  OverwriteSubWeapons();
  // An empty text means that nothing was saved for this part. For the clothes the test matters:
  // with an empty map, OverwriteClothes would take off every region.
  if (!Proj.empty()) OverwriteProjectiles();
  if (!Clothes.empty()) OverwriteClothes();
}

void TankmodeSaveGameContainer::ReadTexts() {
  auto read = []<class Map>(const std::string& text, Map& map) {
    if (!text.empty()) map = FromJson<Map>(text);
  };
  read(Tanks, tanks);
  read(Modules, modules);
  read(Weapons, weapons);
  read(Shields, shields);
  read(Skills, skills);
  read(TankSubWeapons, tankSubWeapons);
  read(Proj, selectedProjectilesPerWeapon);
  read(Clothes, equippedClothesPerRegion);
}

void TankmodeSaveGameContainer::OverwriteTanksAndWeapons() const {
  // A tank the garage does not know leaves the present selection in place.
  if (Garage().Tanks()[SelectedTank]) Garage().SetSelectedTankUid(SelectedTank);
  SetUpgrades(tanks, "tank", [](int uid) { return Garage().Tanks()[uid]; });
  SetUpgrades(modules, "module", FindModule);
  SetUpgrades(weapons, "tank weapon", [](int uid) { return Garage().Weapons()[uid]; });
  Garage().SetSelectedWeaponUid(Garage().ValidateWeaponUid(SelectedWeapon));
}

// Goes through the garage's shields, not the saved ones, so that a shield missing from the save is
// reset. One saved at upgrade 0 is still found, since the pointer is tested and not the number.
void TankmodeSaveGameContainer::OverwriteShields() const {
  for (const auto& shield : Garage().Shields().GetAll())
    if (const int* upgrade = StoredFor(shields, shield->Uid()))
      shield->SetUpgrade(*upgrade);
    else
      shield->ResetData();
  // 0 is the field's default and means no choice; like an unknown uid it ends as NoItem.
  bool isKnown = SelectedShield != 0 && Garage().Shields()[SelectedShield];
  Garage().SetSelectedShieldUid(isKnown ? SelectedShield : NoItem);
}

// All skills and guns are listed, also those never bought: to give one of them its upgrade 0 would make it owned.
void TankmodeSaveGameContainer::OverwriteSkills() const {
  for (const auto& skill : Garage().Skills().GetAll()) {
    const SkillSave* save = StoredFor(skills, skill->Uid());
    // Either number is enough: upgrade 0 with count 3 is restored, while 0 and 0 leads to a reset.
    if (save && (save->Upgrade > 0 || save->Count > 0)) {
      skill->SetUpgrade(save->Upgrade);
      skill->SetCount(save->Count);
    } else {
      skill->Reset();
    }
  }
  for (size_t i = 0; i < Garage().SelectedSkills().size(); i++) {
    // The index is tested first, as the save may list fewer slots than the garage has; the slots
    // left over are emptied.
    bool isKnown = i < SelectedSkills.size() && Garage().Skills()[SelectedSkills[i]];
    Garage().SelectedSkills()[i].SetState(isKnown ? SelectedSkills[i] : NoItem);
  }
}

void TankmodeSaveGameContainer::OverwriteSubWeapons() const {
  for (const auto& gun : Garage().SubWeapons().GetAll()) {
    const SubweaponSave* save = StoredFor(tankSubWeapons, gun->Uid());
    if (save && (save->Upgrade > 0 || save->Count > 0)) {
      gun->SetUpgrade(save->Upgrade);
      gun->AmountComponent().SetAmount(save->Count);
    } else {
      gun->Reset();
    }
  }
  for (const SubweaponSelectSave& save : SelectedSubWeapons) {
    auto platform = Garage().SelectedSubWeapons()[save.PlatformUid];
    if (!platform) continue;
    // i advances only while saved uids remain. With {7} saved and three slots, they get 7, 0 and
    // 0.
    for (size_t i = 0; const auto& slot : platform->Slots().GetAll())
      platform->SelectSubWeapon(slot->SlotId(), i < save.WeaponsUid.size() ? save.WeaponsUid[i++] : 0);
  }
}

void TankmodeSaveGameContainer::OverwriteProjectiles() const {
  for (const auto& [uid, shots] : selectedProjectilesPerWeapon) {
    auto weapon = Garage().Weapons()[uid];
    // Stops at the shorter list: of 3 saved shots a weapon with 2 slots takes the first 2, and
    // slots beyond the saved ones keep their projectile. An unknown weapon ends the loop at once.
    for (size_t i = 0; weapon && i < std::min(shots.size(), weapon->EquippedProjectiles().size()); i++)
      weapon->EquippedProjectiles()[i].SetProjectile(
          shots[i] == NoItem ? std::nullopt : std::optional(static_cast<ProjectileType>(shots[i])));
  }
}

// The full set is never stored, and follows from the rest: to take it off would take off all.
void TankmodeSaveGameContainer::OverwriteClothes() const {
  for (const auto& [region, worn] : Garage().WeaponStickman().EquippedClothes().Regions()) {
    if (region == CharacterBodyRegion::FullSet) continue;
    auto stored = equippedClothesPerRegion.find(static_cast<int>(region));
    // A region without an entry is taken off, so the outfit ends up as saved and not mixed with
    // what was worn before.
    worn->SetIndex(stored == equippedClothesPerRegion.end() ? NoItem : stored->second);
  }
}
}  // namespace Model::Savegames
