/*
 * Keeps two tables for the player: what is owned, by set and region, and which set is worn, by
 * region. OnStart sizes and fills both from the saved values, so it has to run before the
 * ownership table is indexed. Buying and equipping by region change an entry and save it at once,
 * while SetEquipedClothe with a region index changes memory only. For a full set the answers are
 * worked out from its single parts.
 */
#include "game/data/inventory/ClothesManager.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/UpgradeTable.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/shop/clothes/FallbackClothesManagerSpritesContainer.h"
#include "game/shop/clothes/ResourcesClothesManagerSpritesContainer.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace Logic::Global {
namespace {
std::string ClothesPartKey(int setIndex, int regionIndex) {
  // The underscore between the two numbers keeps set 1, region 12 apart from set 11, region 2.
  return KeyAt(KeyAt(ClothesManager::setsSaveString, setIndex) + "_", regionIndex);
}

// The shop is among them because its mode is always the tank's.
bool SceneShowsTanksClothes() {
  return IsActiveScene(SceneIndex::TankMode) || IsActiveScene(SceneIndex::MainScene) ||
         IsActiveScene(SceneIndex::ShopScene);
}
}  // namespace

IClothesManagerSpritesContainer& ClothesManager::SpritesContainer() {
  // One object serves all callers. Both of its sources are set again at each call, since the
  // scene's container or the instance may have changed in the meantime.
  static FallbackClothesManagerSpritesContainer combinedContainer;
  combinedContainer.Main = spritesContainer;
  combinedContainer.Fallback = instance ? instance->fallbackSpritesContainer : nullptr;
  return combinedContainer;
}

void ClothesManager::OnStart() {
  // Both tables get their sizes before anything is loaded, because SetEquipedClothe writes through
  // at(), which throws past the end.
  setsEquiped.assign(regionsToEquip.size(), unequipedItem);
  setsProgress.assign(clothesSets.size(), std::vector<int>(regionsToEquip.size()));
  for (int s = 0; s < GetTotalClothesSetsCount(); s++)
    for (int r = 0; r < GetTotalClothesSlotsCount(); r++)
      setsProgress[s][r] =
          LoadSavedInt(ClothesPartKey(s, r), 0, FormatFixed("Cannot load {0}_{1} clothes purchase from PP", s, r)) == 1;
  // A saved index outside clothesSets ends up as unequipedItem. Nothing is saved back here.
  for (int r = 0; r < GetTotalClothesSlotsCount(); r++)
    SetEquipedClothe(r, LoadSavedInt(KeyAt(equipedSetsSaveString, r), unequipedItem,
                                     KeyAt("Cannot load ", r) + " equiped clothes purchase from PP"));
  LoadingScreen::SceneLoadingRequested.Add(this, &ClothesManager::OnSceneLoadingRequested);
  // Set before the event, so that a listener that asks IsInitialized or calls SaveAllData finds
  // the tables ready.
  isInitialized = true;
  Initialized();
}

void ClothesManager::OnSceneLoadingRequested(const std::string&) {
  if (fallbackSpritesContainer) fallbackSpritesContainer->Dispose();
}

void ClothesManager::SetOwned(int setIndex, int regionIndex, int owned) {
  // A bad index throws here, before anything is saved, so the table and the saved value don't
  // drift apart.
  setsProgress.at(setIndex).at(regionIndex) = owned;
  Saved::SetInt(ClothesPartKey(setIndex, regionIndex), owned);
}

void ClothesManager::SaveEquiped(int regionIndex) {
  Saved::SetInt(KeyAt(equipedSetsSaveString, regionIndex), setsEquiped.at(regionIndex));
}

void ClothesManager::SaveAllData() {
  // Before OnStart the tables are empty while the counts already come from the lists, so the loops
  // would reach past their ends.
  if (!isInitialized) return;
  for (int r = 0; r < GetTotalClothesSlotsCount(); r++) SaveEquiped(r);
  for (int s = 0; s < GetTotalClothesSetsCount(); s++)
    for (int r = 0; r < GetTotalClothesSlotsCount(); r++) Saved::SetInt(ClothesPartKey(s, r), setsProgress[s][r]);
}

void ClothesManager::OverwriteClothesData(const std::vector<int>& selected, const std::vector<int>& body,
                                          const std::vector<int>& helmet, const std::vector<int>& shoulders,
                                          const std::vector<int>& boots, const std::vector<int>& gloves) {
  // A list that is too short leaves the remaining slots unequipped, and in the loops below the
  // remaining parts unowned.
  for (int r = 0; r < GetTotalClothesSlotsCount(); r++)
    RestoreValue(KeyAt("Cannot overwrite clothes equiped ", r) + "data", [&] {
      SetEquipedClothe(r, EntryOr(selected, r, unequipedItem));
      SaveEquiped(r);
    });
  // The place in this array is used as the region index, so its order has to agree with
  // regionsToEquip: the helmet list goes to region 1.
  std::pair<const char*, const std::vector<int>&> regions[] = {
      {"body", body}, {"helmet", helmet}, {"shoulders", shoulders}, {"boots", boots}, {"gloves", gloves}};
  for (int s = 0; s < GetTotalClothesSetsCount(); s++)
    for (int r = 0; r < std::ssize(regions); r++)
      RestoreValue(FormatFixed("Cannot overwrite {0} clothes progress {1}data", regions[r].first, s),
                   [&] { SetOwned(s, r, EntryOr(regions[r].second, s, 0) == 1); });
}

int ClothesManager::CheckedRegionIndex(CharacterBodyRegion region) const {
  int index = GetRegionIndex(region);
  // This only reports; callers still have to test for a negative index before they use it.
  if (index < 0) GameMessages::Warn("Couldn't find apropriate region");
  return index;
}

std::vector<CharacterBodyRegion> ClothesManager::PartsOf(int setIndex) const {
  std::vector<CharacterBodyRegion> parts;
  for (CharacterBodyRegion region : regionsToEquip)
    if (Set(setIndex).HasPart(region)) parts.push_back(region);
  return parts;
}

int ClothesManager::DataToIndex(Ref<ClothesSetData> set) const {
  int index = GetClothesSetIndex(set);
  // The search's -1 becomes the value that setsEquiped holds for an empty slot, so the result can
  // be compared with worn indexes.
  return index < 0 ? unequipedItem : index;
}

bool ClothesManager::TryDataToIndex(Ref<ClothesSetData> set, int& index) const {
  index = DataToIndex(set);
  return index != unequipedItem;
}

// Null stands for an index outside the list, unequipedItem included, so callers can pass a worn
// index straight in and test the result.
Ref<ClothesSetData> ClothesManager::IndexToData(int setIndex) const { return EntryOr(clothesSets, setIndex, nullptr); }

Ref<ClothesSetData> ClothesManager::GetArmourData(ArmourType type) const {
  return IndexToData(FirstIndexWhere(clothesSets, [type](Ref<ClothesSetData> set) { return set->armourType == type; }));
}

int ClothesManager::GetClothesProgress(int setIndex, CharacterBodyRegion region) const {
  if (region != CharacterBodyRegion::FullSet) {
    int r = CheckedRegionIndex(region);
    return r < 0 ? -1 : setsProgress.at(setIndex)[r];
  }
  // Owned means that all the parts are owned. A set without any part in regionsToEquip gives 1, as
  // all_of holds for an empty list.
  return std::ranges::all_of(PartsOf(setIndex),
                             [&](CharacterBodyRegion part) { return setsProgress.at(setIndex)[GetRegionIndex(part)]; });
}

int ClothesManager::GetClothesProgress(Ref<ClothesSetData> set, CharacterBodyRegion region) const {
  int s = GetClothesSetIndex(set);
  return s < 0 || CheckedRegionIndex(region) < 0 ? -1 : GetClothesProgress(s, region);
}

int ClothesManager::GetAnyFromSetIsBought(Ref<ClothesSetData> set) const {
  int s = GetClothesSetIndex(set);
  // Both answers are true as a bool, so compare with 1. An unlisted set gives -1 as well.
  return s >= 0 && std::ranges::count(setsProgress.at(s), 1) > 0 ? 1 : -1;
}

std::vector<int> ClothesManager::GetAllClothesProgressForRegion(CharacterBodyRegion region) const {
  int r = CheckedRegionIndex(region);
  return r < 0 ? std::vector<int>() : GetAllClothesProgressForRegion(r);
}

std::vector<int> ClothesManager::GetAllClothesProgressForRegion(int regionIndex) const {
  std::vector<int> owned;
  // One entry for each set in the order of clothesSets, so a place in the result is a set index.
  for (const std::vector<int>& set : setsProgress) owned.push_back(set.at(regionIndex));
  return owned;
}

int ClothesManager::GetBoughtCountInRegion(int regionIndex) const {
  return static_cast<int>(std::ranges::count(GetAllClothesProgressForRegion(regionIndex), 1));
}

void ClothesManager::BuyArmour(int setIndex, CharacterBodyRegion region, bool isPrize) {
  if (region == CharacterBodyRegion::FullSet) {
    GameMessages::ClothesPurchase(region, setIndex);
    // The message above covers the whole set. The parts are then bought as prizes, which keeps
    // them from reporting again one by one.
    return BuyEntireSet(clothesSets.at(setIndex), false);
  }
  int r = CheckedRegionIndex(region);
  // A part that is already owned is neither saved nor reported a second time.
  if (r < 0 || setsProgress.at(setIndex)[r]) return;
  SetOwned(setIndex, r, 1);
  if (!isPrize) GameMessages::ClothesPurchase(region, setIndex);
}

void ClothesManager::BuyArmour(Ref<ClothesSetData> set, CharacterBodyRegion region) {
  for (int s = 0; s < GetTotalClothesSetsCount(); s++) {
    // The loop goes on after a match: a set listed twice is bought at both indexes, and the later
    // one ends up worn if equipping is enabled.
    if (clothesSets[s] != set) continue;
    BuyArmour(s, region, true);
    SetEquipedClothe(region, s, true);
  }
}

void ClothesManager::BuyEntireSet(Ref<ClothesSetData> set, bool autoEquip) {
  for (CharacterBodyRegion region : regionsToEquip) BuySetElementWithEquip(set, region, autoEquip);
}

void ClothesManager::BuySetElementWithEquip(Ref<ClothesSetData> set, CharacterBodyRegion region, bool autoEquip) {
  int s = GetClothesSetIndex(set);
  // BuyEntireSet passes in all regions, and those that the set has no part for drop out here.
  if (s < 0 || !set->HasPart(region)) return;
  BuyArmour(s, region, true);
  if (autoEquip) SetEquipedClothe(region, s, false);
}

void ClothesManager::ResetArmour(Ref<ClothesSetData> set, CharacterBodyRegion region) {
  if (region == CharacterBodyRegion::FullSet) {
    for (CharacterBodyRegion part : regionsToEquip)
      if (part != CharacterBodyRegion::FullSet) ResetArmour(set, part);
  } else if (int r = CheckedRegionIndex(region); r >= 0) {
    // The set must be listed in clothesSets, since an index of -1 makes at() throw in SetOwned.
    SetOwned(GetClothesSetIndex(set), r, 0);
  }
}

bool ClothesManager::SetEquipedClothe(CharacterBodyRegion region, int setIndex, bool needSound) {
  if (!EquippingEnabled) return false;
  if (region == CharacterBodyRegion::FullSet) {
    Ref<ClothesSetData> set = IndexToData(setIndex);
    // Replaces the whole outfit: regions that the set has no part for are emptied, and an index
    // without a set empties them all. The inner calls are silent, so the sound below plays once.
    for (CharacterBodyRegion part : regionsToEquip)
      SetEquipedClothe(part, set && set->HasPart(part) ? setIndex : unequipedItem, false);
  } else {
    int r = CheckedRegionIndex(region);
    if (r < 0 || setsEquiped.at(r) == setIndex) return false;
    // Has to come before the save: it turns an index outside clothesSets into unequipedItem, and
    // SaveEquiped stores what the table then holds.
    SetEquipedClothe(r, setIndex);
    SaveEquiped(r);
  }
  if (needSound) SoundsManager::PlaySound("HelmetEquip");
  return true;
}

void ClothesManager::SetEquipedClothe(int regionIndex, int setIndex) {
  // The switch is tested here too, because OnStart and OverwriteClothesData call this overload
  // directly.
  if (EquippingEnabled) setsEquiped.at(regionIndex) = IsIndexOf(clothesSets, setIndex) ? setIndex : unequipedItem;
}

int ClothesManager::GetEquipedClotheSetIndex(CharacterBodyRegion region) const {
  if (region == CharacterBodyRegion::FullSet) return WornFullSet();
  int r = CheckedRegionIndex(region);
  // Here -1 means that the region isn't listed, and unequipedItem that nothing is worn there,
  // which is also the answer before OnStart has filled the table.
  return r < 0 ? -1 : EntryOr(setsEquiped, r, unequipedItem);
}

// All of one set's parts, and none of any other.
int ClothesManager::WornFullSet() const {
  // The first worn slot names the candidate, and the loop looks for a slot that speaks against it.
  // Say set 2 has a body and a helmet but no gloves: slots of 2, 2 and empty give 2, while 2,
  // empty, empty fails on the missing helmet, and 2, 2, 5 on the foreign gloves.
  int first = FirstIndexWhere(setsEquiped, [](int worn) { return worn != unequipedItem; });
  if (first < 0) return unequipedItem;
  int common = setsEquiped[first];
  for (int r = 0; r < GetTotalClothesSlotsCount(); r++)
    if (setsEquiped[r] != common && (setsEquiped[r] != unequipedItem || Set(common).HasPart(regionsToEquip[r])))
      return unequipedItem;
  return common;
}

int ClothesManager::GetEquippedIndex(CharacterBodyRegion region) const {
  // The scene alone doesn't decide: without a TankModeManager the castle's clothes are the answer
  // even in these scenes.
  return SceneShowsTanksClothes() && GameMode::TankMode::TankModeManager::instance
             ? GameMode::TankMode::TankModeManager::TankModel().WeaponStickman().EquippedClothes()[region].Index()
             : GetEquipedClotheSetIndex(region);
}

ClothesManager::Sprites ClothesManager::GetPlayerClothSet(CharacterBodyRegion region, float& hp) const {
  return GetPlayerClothSet(region, GetEquippedIndex(region), hp);
}

ClothesManager::Sprites ClothesManager::GetPlayerClothSet(CharacterBodyRegion region, int setIndex, float& hp) const {
  // Set before the lookup, so that the caller's hp is defined even when no set is found.
  hp = -1;
  Ref<ClothesSetData> set = IndexToData(setIndex);
  return set ? set->GetSpriteForClothesPart(region, hp) : Sprites();
}

int ClothesManager::GetArrowProtectionLevel(CharacterBodyRegion region) const {
  Ref<ClothesSetData> set = IndexToData(GetEquippedIndex(region));
  return set ? set->GetArrowProtectionLevel(region) : 0;
}

int ClothesManager::GetCostCloth(CharacterBodyRegion region, int setIndex) const {
  if (region != CharacterBodyRegion::FullSet) return Set(setIndex).GetCostClothPart(region);
  // Only missing parts count: with parts at 100, 200 and 300 and the second owned, the full set
  // costs 400, and 0 once all are owned. A single part above has its price whether owned or not.
  int cost = 0;
  for (CharacterBodyRegion part : PartsOf(setIndex))
    if (GetClothesProgress(setIndex, part) != 1) cost += Set(setIndex).GetCostClothPart(part);
  return cost;
}

float ClothesManager::GetDefenceValueForShop(CharacterBodyRegion region, int setIndex, bool checkActive) const {
  if (region != CharacterBodyRegion::FullSet) return Set(setIndex).GetShopDefenceValue(region);
  float sum = 0, parts = 0, owned = 0;
  for (CharacterBodyRegion part : PartsOf(setIndex)) {
    sum += Set(setIndex).GetShopDefenceValue(part);
    parts++;
    if (GetClothesProgress(setIndex, part) == 1) owned++;
  }
  // Without parts the line below would divide zero by zero.
  if (parts == 0) return 0;
  // The average over the parts, scaled on request by the share owned: 10, 20 and 30 give 60 / 3 =
  // 20, and with one of the three owned about 6.7. The counts are floats so that this share isn't
  // cut to 0.
  return sum / parts * (checkActive ? owned / parts : 1);
}

bool ClothesManager::IsIAPBought(int setIndex) const {
  return IAPStoreManager::HasBonusItem(GetPurchaseType(setIndex));
}

ClothesManager::Sprites ClothesManager::GetAllSetIcons(int setIndex) const {
  Sprites icons;
  // Regions that the set has no part for get an entry too, so a place in the result is a region
  // index.
  for (CharacterBodyRegion region : regionsToEquip) icons.push_back(GetClothSet(region, setIndex));
  return icons;
}

}  // namespace Logic::Global
