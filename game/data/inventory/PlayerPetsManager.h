/*
 * Joins the two inventory interfaces into one singleton for pets, which loads its saved state on
 * start. The list of pet records is configured from outside, while the bought and upgrade states
 * are kept in separate lists under the same indices. Calls that take a type or a record turn it
 * into an index first and then run the index version, so the checks are made in one place. An
 * unknown type becomes NoItem, which some calls accept quietly and others log.
 */
#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/inventory/IPlayerData.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/PlayerPetData.h"

namespace Logic::Global {

// The player's pets, by their place in the list. A wrong index is logged and gives nothing, or 0.
class PlayerPetsManager : public Singleton<PlayerPetsManager>,
                          public Interfaces::IPlayerData<Model::PlayerPetData, Model::Enums::PlayerPetType>,
                          public Interfaces::IUpgradablePlayerData<Model::PlayerPetData, Model::Enums::PlayerPetType> {
 public:
  using PlayerPetData = Model::PlayerPetData;
  using PlayerPetType = Model::Enums::PlayerPetType;

  // The order matters beyond this session: bought and upgrade states are saved under a pet's
  // index, so moving an entry would give its saved state to another pet.
  std::vector<Ref<PlayerPetData>> playerPets;
  FIELDS(PlayerPetsManager, Singleton, playerPets)

  int selectedPet = NoItem;

  void OnStart() override { InitializeDataReader(); }
  void InitializeDataReader() override;
  std::string SelectSaveString() const override { return "PlayerPets_Selected"; }
  // The pet's index is added to this key and to the upgrade key; the selected key is used as it
  // stands.
  std::string IsBoughtSaveString() const override { return "PlayerPets_Bought_"; }
  std::string UpgradeSaveString() const override { return "PlayerPets_Upgrade_"; }
  // These two restore a saved game.
  void OverrideData(int selected, const std::vector<int>& newBoughtStates) override;
  void OverrideData(const std::vector<int>& newUpgradeStates) override;

  // Finding one; where there is none, the index is 999
  int GetItemCount() const override { return static_cast<int>(playerPets.size()); }
  bool HaveIndex(int index) const override { return IsIndexOf(playerPets, index); }
  int TypeToIndex(PlayerPetType type) const override;
  // An unknown type gives NoItem, which falls outside the list and so becomes null.
  Ref<PlayerPetData> TypeToData(PlayerPetType type) const { return EntryOr(playerPets, TypeToIndex(type), nullptr); }
  PlayerPetType IndexToType(int index) const override;
  // Unlike the other lookups, this one throws on a wrong index instead of logging it.
  Ref<PlayerPetData> IndexToData(int index) const { return playerPets.at(index); }
  // Matches by PetType, so a different record of the same type finds the listed pet.
  int DataToIndex(Ref<PlayerPetData> data) const { return data ? TypeToIndex(data->PetType) : NoItem; }
  // The index is written on failure too, and then holds NoItem.
  bool TryDataToIndex(Ref<PlayerPetData> data, int& index) const { return (index = DataToIndex(data)) != NoItem; }

  // What the player has. The price is the caller's to take.
  int GetSelectedItem() const override { return selectedPet; }
  // NoItem is logged as a wrong index here, while GetItemUpgrade takes it quietly.
  int GetItemIsBought(int index) const override { return Checked(index) ? boughtStates.at(index) : 0; }
  int GetItemUpgrade(int index) const override {
    // 0 is also the level of a pet never upgraded, so ask GetItemIsBought to tell whether the
    // player has it.
    return index != NoItem && Checked(index) ? upgradeStates.at(index) : 0;
  }
  int GetItemIsBoughtAndUpgraded(int index, int upgrade) const override;
  int GetItemIsBoughtAndUpgraded(PlayerPetType type, int upgrade) const {
    return GetItemIsBoughtAndUpgraded(TypeToIndex(type), upgrade);
  }
  // A copy, so changing it does not touch the inventory.
  std::vector<int> GetAllBoughtData() const override { return boughtStates; }
  std::vector<int> GetAllUpgradedData() const override { return upgradeStates; }
  void BuyItem(int index, bool isPrize) override;
  void BuyItem(PlayerPetType type, bool isPrize) { BuyItem(TypeToIndex(type), isPrize); }
  bool EquipItem(int index) override;
  bool EquipItem(PlayerPetType type) { return EquipItem(TypeToIndex(type)); }
  // Saves NoItem as well, so the next start also begins without a pet.
  void UnequipItem() override { Select(NoItem); }
  // At the highest level the target does not exist, and nothing is changed or announced.
  void UpgradeItem(int index) override { UpgradeItem(index, GetItemUpgrade(index) + 1); }
  void UpgradeItem(int index, int targetUpgrade);
  // The second argument is the level to reach, not the number of steps.
  void UpgradeItem(PlayerPetType type, int upgrade) { UpgradeItem(TypeToIndex(type), upgrade); }

  // For the shop
  bool HaveUpgrade(int index, int upgrade) const override { return IsIndexBelow(upgrade, GetMaxUpgrade(index)); }
  int GetMaxUpgrade(int index) const override;
  int GetItemUpgradeCost(int index) const override;
  int GetItemCost(int index) const override { return Checked(index) ? playerPets[index]->purchaseCost : 0; }
  int GetItemOpenLevel(int index) const override { return Checked(index) ? playerPets[index]->opensAtLevel : 0; }
  std::string GetItemName(int index) const override { return Checked(index) ? playerPets[index]->nameKey : ""; }
  std::string GetItemDescription(int index) const {
    // EntryOr reads the level without logging, so a wrong index is reported once, by the call it
    // is passed to.
    return GetItemDescription(index, EntryOr(upgradeStates, index, 0));
  }
  std::string GetItemDescription(int index, int upgrade) const override;
  Ref<Sprite> GetItemIcon(int index) const { return GetItemIcon(index, EntryOr(upgradeStates, index, 0)); }
  Ref<Sprite> GetItemIcon(int index, int upgrade) const override;
  float GetShopAttackValue(int index, bool viaUpgrade) const;
  float GetShopDefenceValue(int index, bool viaUpgrade) const;
  int GetLevelToBlockUntil() const { return 72; }
  Ref<SceneObject> GetItemShopPrefab(int index) const override;
  // False for a wrong index, which lets IsLoadedInBundle and AnyNeededDataInBundle use the record
  // without another check.
  bool IsInPlayerBundle(int index) const override { return Checked(index) && playerPets[index]->isLoadedInBundle; }
  bool IsLoadedInBundle(int index) const;
  bool AnyNeededDataInBundle() const override;

  // For a level
  std::vector<ProjectileType> GetProjectileType() const;  // of the selected pet
  float GetShootSpeedPerLevel() const;                    // -1 without one
  Ref<SceneObject> GetItemPrefab(int index) const override;
  float GetItemHpMultiplier(int index, int upgrade) const;
  WeaponPartMaterial GetItemPartsMaterial(int index, int upgrade) const;
  SpriteSheet GetItemFullSprites(int index, int upgrade) const;
  SpriteSheet GetItemDestroyedSprites(int index, int upgrade) const;
  Ref<Sprite> GetItemSprite(int, int) const override { return nullptr; }  // a pet is drawn in parts

 private:
  // Both log what is wrong; for the second, 999 is nothing to complain of.
  bool Checked(int index) const;
  bool Checked(int index, int upgrade) const;
  void SetBought(int index, int value);
  void SetUpgrade(int index, int value);
  // The three setters change memory only; Select also saves.
  void SetSelected(int value);
  void Select(int value);
  int ShownUpgrade(int index, bool viaUpgrade) const;

  // Both run parallel to playerPets and are empty until InitializeDataReader sizes them; before
  // that, reading a valid pet's state throws.
  std::vector<int> boughtStates, upgradeStates;
};

}  // namespace Logic::Global
