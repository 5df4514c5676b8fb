/*
 * Builds the garage's goods from the data assets, gives a new player the first ones and answers
 * look-ups by uid. Platforms and weapons also get a default selection when the selected uid finds
 * nothing; shields, skills and weapons for the slots have no such default.
 */
#include "game/modes/tankworld/garage/TankModeTankModel.h"

#include "game/core/util/Logger.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"

namespace Logic::Global::GameMode {
namespace {
// Makes one item for each record and keeps their order, which decides the weapon that
// ValidateWeaponUid falls back to.
template <class Item, class Record>
std::vector<Owned<Item>> LoadGarageItems(const std::string& prefix, const std::vector<Ref<Record>>& records) {
  std::vector<Owned<Item>> items;
  for (Ref<Record> record : records)
    items.push_back(std::make_shared<Item>(prefix, record->Uid(), record->ShopData().MaxUpgrade()));
  return items;
}

void GiveOnFirstStart(const Owned<GarageItem>& gift, TankMode::SelectedElement& selection) {
  // An item that has data already is left alone, or each start would set its upgrade back to 0 and
  // change the selection.
  if (!gift || gift->HasData()) return;
  gift->SetUpgrade(0);
  selection.SetState(gift->Uid());
}
}  // namespace

void TankModeTankModel::Initialize(const std::vector<Ref<TankModeTankData>>& tanksData) {
  // Appends without clearing, so a second call would list each platform twice.
  for (Ref<TankModeTankData> data : tanksData) tanks.push_back(std::make_shared<TankPlatform>("TankPlatform", *data));
  auto first = std::ranges::find_if(tanksData, [](auto data) { return data->IsDefault(); });
  if (first == tanksData.end()) return Dev::Logger::LogError("No platform of the tank is the default one");
  GiveFirstTankPlatform((*first)->Uid());
  // Reached when the gift was skipped but the selected uid fits no platform.
  if (!CurrentTank()) SetSelectedTankUid((*first)->Uid());
}

void TankModeTankModel::InitializeWeapons(const std::vector<Ref<TankModeWeaponData>>& weaponDatas) {
  weapons = LoadGarageItems<TankWeapon>("TankWeapon", weaponDatas);
  // If several weapons are marked as required, the first one counts.
  auto first = std::ranges::find_if(weaponDatas, [](auto data) { return data->isRequired; });
  if (first == weaponDatas.end()) return Dev::Logger::LogError("No weapon of the tank is the required one");
  GiveRequiredWeapon((*first)->Uid());
  if (!CurrentWeapon()) SetSelectedWeaponUid((*first)->Uid());
}

void TankModeTankModel::InitializeShields(const std::vector<Ref<TankModeShieldData>>& shieldDatas) {
  shields = LoadGarageItems<TankShield>("TankShield", shieldDatas);
}

void TankModeTankModel::InitializeSubWeapons(const std::vector<Ref<TankModeTankData>>& tanksData,
                                             const std::vector<Ref<TankModeSubWeaponData>>& subWeaponDatas) {
  using Slot = TankMode::SelectedElementWithSlot;
  subWeapons = LoadGarageItems<TankSubWeapon>("TankSubWeapon", subWeaponDatas);
  std::map<int, Owned<Slot>> slotsByUid;  // platforms that share a slot must see each other's changes
  for (Ref<TankModeTankData> tank : tanksData) {
    std::vector<Owned<Slot>> slots;
    for (Ref<TankModeTankSubWeaponSlotData> slotData : tank->subWeaponSlots) {
      Owned<Slot>& slot = slotsByUid[slotData->uid];
      // The look-up has just added an empty pointer for a new uid, and the reference fills it in
      // the map. If two platforms list slot 7, the second gets the object made for the first.
      if (!slot) slot = std::make_shared<Slot>("TankSubWeaponSelectForSlot", slotData->uid);
      slots.push_back(slot);
    }
    // Filed under the tank's uid, so that the selected tank's uid finds its slots.
    selectedSubWeapons.push_back(std::make_shared<TankSubWeaponsForPlatform>(tank->Uid(), std::move(slots)));
  }
}

void TankModeTankModel::InitializeSkills(const std::vector<Ref<TankModeSkillData>>& skillDatas) {
  skills = LoadGarageItems<TankSkill>("TankSkill", skillDatas);
}

void TankModeTankModel::GiveFirstTankPlatform(int defaultTankUID) {
  GiveOnFirstStart(Tanks()[defaultTankUID], selectedPlatform);
}

void TankModeTankModel::GiveRequiredWeapon(int defaultWeaponId) {
  GiveOnFirstStart(Weapons()[defaultWeaponId], selectedWeapon);
}

int TankModeTankModel::ValidateWeaponUid(int weaponUid) const {
  // With no weapons at all, at(0) throws std::out_of_range.
  return Weapons()[weaponUid] ? weaponUid : weapons.at(0)->Uid();
}

std::vector<int> TankModeTankModel::SelectedSubWeaponsForCurrentTank() const {
  std::vector<int> uids;
  // A platform without an entry gives an empty list; otherwise empty slots are included, so that
  // positions match the slots.
  if (auto platform = SelectedSubWeapons()[SelectedTankUid()])
    for (const auto& slot : platform->Slots().GetAll()) uids.push_back(slot->State());
  return uids;
}

TankModeTankModel::SelectedElementWithDeequip* TankModeTankModel::SkillSlotWith(int skillUid) {
  auto slot = std::ranges::find(selectedSkills, skillUid, &SelectedElementWithDeequip::State);
  // Points into the member array: a change made through it changes the garage's own slot.
  return slot == selectedSkills.end() ? nullptr : &*slot;
}
}  // namespace Logic::Global::GameMode
