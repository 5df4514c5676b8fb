/*
 * Keeps which pets are bought, how far each is upgraded and which one is selected, both in memory
 * and as saved ints. Changes go through setters that refuse bad values and leave the old one, so
 * the code that restores a game resets a value before setting it. The getters check the index,
 * then read the pet's record, often at an upgrade level. Levels count from 0, and the length of
 * upgradeCosts decides how many a pet has.
 */
#include "game/data/inventory/PlayerPetsManager.h"

#include "game/core/util/Logger.h"
#include "game/data/records/PlayerPetType.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {
namespace {
constexpr const char* wholePetsFolder = "Sprites/PlayerPets/Full/";

Ref<SceneObject> LoadPet(int index, const std::string& folder, const std::string& name) {
  // An empty name is not looked up, as the path would then be just the folder; the error below
  // tells the two cases apart.
  Ref<SceneObject> prefab = name.empty() ? nullptr : Content::LoadTemplate(folder + name);
  if (!prefab)
    Dev::Logger::LogError(KeyAt(name.empty() ? "No game prefab path for " : "No game prefab for ", index) +
                          " pet item");
  return prefab;
}
}  // namespace

bool PlayerPetsManager::Checked(int index) const {
  if (!HaveIndex(index)) Dev::Logger::LogError(KeyAt("No ", index) + " in pets array");
  return HaveIndex(index);
}

bool PlayerPetsManager::Checked(int index, int upgrade) const {
  // NoItem has to be tested first, since the other Checked would log it as a wrong index. The
  // index is settled before the upgrade, because HaveUpgrade reads the pet's record.
  if (index == NoItem || !Checked(index)) return false;
  if (HaveUpgrade(index, upgrade)) return true;
  Dev::Logger::LogError(KeyAt("No ", upgrade) + KeyAt(" for ", index) + " in pets array");
  return false;
}

void PlayerPetsManager::InitializeDataReader() {
  // Defaults come first: the setters below write into lists of full size and leave the default
  // where they refuse a loaded value.
  selectedPet = NoItem;
  boughtStates.assign(playerPets.size(), 0);
  upgradeStates.assign(playerPets.size(), 0);
  for (int i = 0; i < GetItemCount(); i++) {
    SetBought(i, LoadSavedInt(KeyAt(IsBoughtSaveString(), i), 0));
    SetUpgrade(i, LoadSavedInt(KeyAt(UpgradeSaveString(), i), 0));
  }
  SetSelected(LoadSavedInt(SelectSaveString(), NoItem));
}

void PlayerPetsManager::SetBought(int index, int value) {
  if (Checked(index) && IsFlag(value)) boughtStates[index] = value;
}

void PlayerPetsManager::SetUpgrade(int index, int value) {
  // A pet with an empty upgradeCosts has no level 0 either, so for it even 0 is refused and
  // logged.
  if (!HaveUpgrade(index, value)) return Dev::Logger::LogError(KeyAt("Can't set ", index) + " upgrade for pets");
  upgradeStates[index] = value;
}

void PlayerPetsManager::SetSelected(int value) {
  // NoItem is accepted before the check, so clearing the selection logs nothing.
  if (value == NoItem || Checked(value)) selectedPet = value;
}

void PlayerPetsManager::Select(int value) {
  SetSelected(value);
  // Saves selectedPet, not the argument: after a refused value the saved selection still matches
  // the one in memory.
  Saved::SetInt(SelectSaveString(), selectedPet);
}

void PlayerPetsManager::OverrideData(int selected, const std::vector<int>& newBoughtStates) {
  for (int i = 0; i < GetItemCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite pet ", i) + " 'isBought' data", [&] {
      // Pet 0 is bought whatever the list says, and the others only where the list holds exactly
      // 1. So {0, 0, 1} gives 1, 0, 1, and pets past the end of the list get 0.
      SetBought(i, i == 0 || EntryOr(newBoughtStates, i, 0) == 1);
      Saved::SetInt(KeyAt(IsBoughtSaveString(), i), boughtStates[i]);
    });
  RestoreValue("Cannot overwrite selected pet data", [&] {
    // Cleared first, so that an unknown index leaves no pet selected instead of the earlier one.
    selectedPet = NoItem;
    Select(playerPets.empty() ? NoItem : selected);
  });
}

void PlayerPetsManager::OverrideData(const std::vector<int>& newUpgradeStates) {
  for (int i = 0; i < GetItemCount(); i++)
    RestoreValue(KeyAt("Cannot overwrite pet ", i) + " 'upgrade' data", [&] {
      // Reset first, because SetUpgrade keeps the old level when it refuses one; a level the pet
      // does not have thus ends as 0.
      upgradeStates.at(i) = 0;
      SetUpgrade(i, EntryOr(newUpgradeStates, i, 0));
      Saved::SetInt(KeyAt(UpgradeSaveString(), i), upgradeStates[i]);
    });
}

int PlayerPetsManager::TypeToIndex(PlayerPetType type) const {
  int index = FirstIndexWhere(playerPets, [type](Ref<PlayerPetData> pet) { return pet->PetType == type; });
  // The search gives a negative index when nothing matches, while callers here compare with
  // NoItem.
  return index < 0 ? NoItem : index;
}

Model::Enums::PlayerPetType PlayerPetsManager::IndexToType(int index) const {
  return HaveIndex(index) ? playerPets[index]->PetType : PlayerPetType::None;
}

int PlayerPetsManager::GetItemIsBoughtAndUpgraded(int index, int upgrade) const {
  // A bought pet at upgrade 2 gives 1 for levels 0 to 2 and 0 for level 3.
  return GetItemIsBought(index) && GetItemUpgrade(index) >= upgrade;
}

void PlayerPetsManager::BuyItem(int index, bool isPrize) {
  // A pet that is already bought is left alone, so no second message is sent. For a prize the
  // purchase is saved just the same, without the message.
  if (!Checked(index) || boughtStates.at(index)) return;
  boughtStates[index] = 1;
  Saved::SetInt(KeyAt(IsBoughtSaveString(), index), 1);
  if (!isPrize) GameMessages::PetBought(index);
}

bool PlayerPetsManager::EquipItem(int index) {
  // False also means that the pet was already selected, not just that the index is wrong.
  if (!Checked(index) || index == selectedPet) return false;
  Select(index);
  return true;
}

void PlayerPetsManager::UpgradeItem(int index, int targetUpgrade) {
  // The level can only rise, but may skip some: from 0 straight to 2 saves once and sends one
  // message.
  if (!HaveUpgrade(index, targetUpgrade) || targetUpgrade <= GetItemUpgrade(index)) return;
  upgradeStates[index] = targetUpgrade;
  Saved::SetInt(KeyAt(UpgradeSaveString(), index), targetUpgrade);
  GameMessages::PetUpgrade(index);
}

int PlayerPetsManager::GetMaxUpgrade(int index) const {
  // This is the number of levels, not the highest one: three costs mean levels 0, 1 and 2.
  return Checked(index) ? static_cast<int>(playerPets[index]->upgradeCosts.size()) : 0;
}

int PlayerPetsManager::GetItemUpgradeCost(int index) const {
  // Reads the entry of the current level, not of the next: a pet at level 0 costs upgradeCosts[0]
  // to upgrade.
  return Checked(index) ? playerPets[index]->upgradeCosts.at(GetItemUpgrade(index)) : 0;
}

std::string PlayerPetsManager::GetItemDescription(int index, int upgrade) const {
  return Checked(index) ? playerPets[index]->descriptionKeys.at(upgrade) : "";
}

Ref<Sprite> PlayerPetsManager::GetItemIcon(int index, int upgrade) const {
  if (!Checked(index)) return nullptr;
  return playerPets[index]->Art().Icon("Sprites/PlayerPets/Shop/", playerPets[index]->petIcons.at(upgrade));
}

int PlayerPetsManager::ShownUpgrade(int index, bool viaUpgrade) const {
  int upgrade = GetItemUpgrade(index);
  // With three levels, a pet at 1 shows 2 when viaUpgrade is set, and a pet at 2 still shows 2.
  return viaUpgrade && HaveUpgrade(index, upgrade + 1) ? upgrade + 1 : upgrade;
}

float PlayerPetsManager::GetShopAttackValue(int index, bool viaUpgrade) const {
  return Checked(index) ? playerPets[index]->shopAttackValue.at(ShownUpgrade(index, viaUpgrade)) : 0;
}

float PlayerPetsManager::GetShopDefenceValue(int index, bool viaUpgrade) const {
  return Checked(index) ? playerPets[index]->shopDefenceValue.at(ShownUpgrade(index, viaUpgrade)) : 0;
}

Ref<SceneObject> PlayerPetsManager::GetItemShopPrefab(int index) const {
  if (index == NoItem || !Checked(index)) return nullptr;
  return LoadPet(index, "Prefabs/PlayerPets/Shop/", playerPets[index]->shopPrefabPath);
}

bool PlayerPetsManager::IsLoadedInBundle(int index) const {
  // A pet that is not in a bundle counts as loaded. A wrong index does too, and the test order
  // keeps it from reaching playerPets[index].
  return !IsInPlayerBundle(index) || AssetBundleManager::Instance().IsPlayerPetLoaded(playerPets[index], 0);
}

bool PlayerPetsManager::AnyNeededDataInBundle() const {
  for (int i = 0; i < GetItemCount(); i++)
    if (GetItemIsBought(i) && IsInPlayerBundle(i)) return true;
  return false;
}

std::vector<ProjectileType> PlayerPetsManager::GetProjectileType() const {
  return HaveIndex(selectedPet) ? playerPets[selectedPet]->specialProjectiles : std::vector<ProjectileType>();
}

float PlayerPetsManager::GetShootSpeedPerLevel() const {
  // HaveIndex is used instead of Checked, since having no pet selected is normal and should not be
  // logged.
  return HaveIndex(selectedPet) ? playerPets[selectedPet]->shootSpeedPerLevel.at(GetItemUpgrade(selectedPet)) : -1;
}

Ref<SceneObject> PlayerPetsManager::GetItemPrefab(int index) const {
  if (index == NoItem || !Checked(index)) return nullptr;
  return LoadPet(index, "Prefabs/PlayerPets/Game/", playerPets[index]->ingamePrefabPath);
}

float PlayerPetsManager::GetItemHpMultiplier(int index, int upgrade) const {
  return Checked(index, upgrade) ? playerPets[index]->hpMultipliers.at(upgrade) : 0;
}

WeaponPartMaterial PlayerPetsManager::GetItemPartsMaterial(int index, int upgrade) const {
  return Checked(index, upgrade) ? playerPets[index]->partsMaterialPerLevel.at(upgrade) : WeaponPartMaterial::Wood;
}

SpriteSheet PlayerPetsManager::GetItemFullSprites(int index, int upgrade) const {
  if (!Checked(index, upgrade)) return {};
  return playerPets[index]->Art().Sheet(wholePetsFolder, playerPets[index]->fullParts.at(upgrade));
}

SpriteSheet PlayerPetsManager::GetItemDestroyedSprites(int index, int upgrade) const {
  if (!Checked(index, upgrade)) return {};
  const PlayerPetData& pet = *playerPets[index];
  // Both part lists need an entry for this upgrade; at() throws if either is shorter than
  // upgradeCosts.
  return pet.Art().DestroyedSheet(wholePetsFolder, pet.fullParts.at(upgrade), "Sprites/PlayerPets/Destroyed/",
                                  pet.destroyedParts.at(upgrade));
}

}  // namespace Logic::Global
