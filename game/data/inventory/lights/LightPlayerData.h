/*
 * Holds the state and rules that light inventories share, while the derived class supplies the
 * list, the save keys, the price, the bundle check and the messages. Overloads that take a type or
 * a record turn it into an index and go on with the index version; those for the current light
 * pass the selected index. NoItem means that nothing is selected: some getters answer it with 0 or
 * null, but whatever reads a record through Light needs a real index.
 */
#pragma once
#include "game/data/inventory/IPlayerData.h"
#include "game/data/progress/SavedInt.h"

// What the inventories of spotlights and of passive lights share: which lights the player owns, their upgrades, and the
// one that he has selected. The first is his from the start. A wrong index throws std::out_of_range.
template <class TData, class TType>
class LightPlayerData : public Logic::Global::Interfaces::IUpgradablePlayerData<TData, TType>,
                        public Logic::Global::Interfaces::IPlayerData<TData, TType> {
 public:
  // Call it before anything that reads or changes the states: until then both lists are empty and
  // their .at() throws.
  void InitializeDataReader() override;
  // These two restore a saved game.
  void OverrideData(int newSelected, const std::vector<int>& newBoughtStates) override;
  void OverrideData(const std::vector<int>& newUpgradeStates) override;

  // Finding one
  int GetItemCount() const override { return static_cast<int>(Lights().size()); }
  bool HaveIndex(int index) const override { return IsIndexOf(Lights(), index); }
  int TypeToIndex(TType type) const override { return IndexOrThrow(type, ToText(type)); }
  TType IndexToType(int index) const override;
  // Null when no light has this type, where TypeToIndex throws.
  Ref<TData> TypeToData(TType type) const;
  virtual int DataToIndex(Ref<TData> data) const = 0;  // by its type
  bool TryDataToIndex(Ref<TData> data, int& index) const { return TryFindIndex(Lights(), data, index); }

  // Owning, selecting and upgrading. Prices are the caller's to take.
  int GetItemIsBought(int index) const override { return boughtStates.at(Checked(index)); }
  int GetItemIsBought(TType type) const { return GetItemIsBought(TypeToIndex(type)); }
  // NoItem gives 0, so the overload without arguments also works when nothing is selected.
  int GetItemUpgrade(int index) const override { return index == NoItem ? 0 : upgradeStates.at(Checked(index)); }
  int GetItemUpgrade() const { return GetItemUpgrade(selected); }
  int GetItemIsBoughtAndUpgraded(int index, int upgrade) const override {
    return GetItemIsBought(index) && GetItemUpgrade(index) >= upgrade;
  }
  // Any upgrade from the given one up will do: a bought light at 2 passes for 1 and for 2, not for
  // 3.
  int GetItemIsBoughtAndUpgraded(TType type, int upgrade) const {
    return GetItemIsBoughtAndUpgraded(TypeToIndex(type), upgrade);
  }
  int GetSelectedItem() const override { return selected; }
  // Copies in the order of Lights(), which is the form that OverrideData takes back.
  std::vector<int> GetAllBoughtData() const override { return boughtStates; }
  std::vector<int> GetAllUpgradedData() const override { return upgradeStates; }
  void BuyItem(int index, bool isPrize) override;
  void BuyItem(TType type, bool isPrize) { BuyItem(TypeToIndex(type), isPrize); }
  bool EquipItem(int index) override;
  void EquipItem(TType type) { EquipItem(TypeToIndex(type)); }
  // The empty choice is saved too, and InitializeDataReader keeps it at the next start.
  void UnequipItem() override { Select(NoItem); }
  void UpgradeItem(int index) override;
  void UpgradeItem(TType type) { UpgradeItem(TypeToIndex(type)); }
  void UpgradeItem(int index, int targetUpgrade);  // never lowers it
  void UpgradeItem(TType type, int targetUpgrade) { UpgradeItem(TypeToIndex(type), targetUpgrade); }

  // For the shop
  bool HaveUpgrade(int index, int upgrade) const override { return IsIndexBelow(upgrade, GetMaxUpgrade(index)); }
  // A count, not the highest upgrade: 3 means that upgrades 0, 1 and 2 exist.
  int GetMaxUpgrade(int index) const override;
  int GetItemUpgradeCost(int index) const override;
  int GetItemOpenLevel(int index) const override { return Light(index).openLevel; }
  std::string GetItemName(int index) const override { return Light(index).nameKey; }
  std::string GetItemDescription(int index, int upgrade) const override;
  std::string GetItemDescription(int index) const { return GetItemDescription(index, GetItemUpgrade(index)); }
  Ref<Sprite> GetItemIcon(int index, int upgrade) const override;
  Ref<Sprite> GetItemIcon(int index) const { return GetItemIcon(index, GetItemUpgrade(index)); }
  Ref<Sprite> GetItemIcon(Ref<TData> data, int upgrade) const { return GetItemIcon(DataToIndex(data), upgrade); }
  Ref<SceneObject> GetItemShopPrefab(int index) const override;
  Ref<SceneObject> GetItemShopPrefab() const { return GetItemShopPrefab(selected); }
  int GetLevelToBlockUntil() const { return 72; }  // counted from 1
  bool IsAnyItemBought() const;                    // whether that level is won, whatever is owned

  // For a level
  Ref<SceneObject> GetItemPrefab(int index) const override;
  Ref<SceneObject> GetItemPrefab() const { return GetItemPrefab(selected); }
  Ref<SceneObject> GetItemPrefab(Ref<TData> data) const;
  Ref<Sprite> GetItemSprite(int index, int upgrade) const override;
  bool IsInPlayerBundle(int index) const override { return Light(index).isLoadedInBundle; }
  // A light that is not in a bundle counts as loaded. IsInPlayerBundle runs first and checks the
  // index, which makes the plain [index] after it valid.
  bool IsLoadedInBundle(int index) const { return !IsInPlayerBundle(index) || IsBundleLoaded(Lights()[index]); }
  bool AnyNeededDataInBundle() const override;

 protected:
  // Save keys are built from places in this list, so moving a light gives its saved state to
  // another; add new ones at the end. The list must not grow after InitializeDataReader, which
  // sizes the states once.
  virtual const std::vector<Ref<TData>>& Lights() const = 0;
  virtual std::string Noun() const = 0;  // what messages call such a light
  virtual bool IsBundleLoaded(Ref<TData> light) const = 0;
  // Called when the new state is already stored and saved.
  virtual void AnnouncePurchase(int index) const = 0;
  virtual void AnnounceUpgrade(int index) const = 0;

  const TData& Light(int index) const { return *Lights()[Checked(index)]; }
  Ref<TData> SelectedLight() const { return selected == NoItem ? nullptr : Lights().at(selected); }
  // The name is used only in the exception's message; the search goes by type.
  int IndexOrThrow(TType type, const std::string& name) const;

 private:
  int Find(TType type) const;  // or -1
  int Checked(int index) const;
  // All three save.
  void SetBought(int index, int value);
  void SetUpgrade(int index, int value);
  void Select(int value);

  // Either NoItem or an index into Lights().
  int selected = NoItem;
  // Both run parallel to Lights(): bought is 0 or 1, the upgrade is an index into the light's
  // levels.
  std::vector<int> boughtStates, upgradeStates;
};
