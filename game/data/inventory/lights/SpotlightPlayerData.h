/*
 * Supplies the generic light inventory of LightPlayerData with what is particular to spotlights:
 * the records, the save keys, the price, the bundle check and the messages, all handed over
 * through overrides, some of them private.
 */
#pragma once
#include "game/data/inventory/lights/LightPlayerData.h"
#include "game/data/records/scenery/SpotlightTowerData.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"

extern template class LightPlayerData<SpotlightTowerData, SpotlightType>;

// The spotlights that the tower can carry at night.
class SpotlightPlayerData : public LightPlayerData<SpotlightTowerData, SpotlightType> {
 public:
  std::vector<Ref<SpotlightTowerData>> spotlights;
  RECORD(spotlights)

  std::string IsBoughtSaveString() const override { return "Spotlight_Bought_"; }
  std::string UpgradeSaveString() const override { return "Spotlight_Upgrade_"; }
  std::string SelectSaveString() const override { return "Spotlight_Selected"; }
  int GetItemCost(int index) const override { return Light(index).spotlightBuyCost; }
  // Works from the record's type and not its place in the list, so two records of one type give
  // the same index.
  int DataToIndex(Ref<SpotlightTowerData> data) const override { return TypeToIndex(data->spotlightType); }
  Ref<SpotlightTowerData> GetCurrentSpotlightData() const { return SelectedLight(); }
  // A negative or too large index throws std::out_of_range.
  Ref<SpotlightTowerData> GetSpotlightByIndex(int index) const { return spotlights.at(index); }
  using LightPlayerData::GetItemSprite;
  // Turns the record into its index and passes on to the base's overload. Without the
  // using-declaration this method would hide that overload, and the call inside would not find it.
  Ref<Sprite> GetItemSprite(Ref<SpotlightTowerData> data, int upgrade) const {
    return GetItemSprite(DataToIndex(data), upgrade);
  }

 private:
  const std::vector<Ref<SpotlightTowerData>>& Lights() const override { return spotlights; }
  std::string Noun() const override { return "spotlight"; }
  bool IsBundleLoaded(Ref<SpotlightTowerData> light) const override {
    return AssetBundleManager::Instance().IsSpotlightLoaded(light, 0);
  }
  void AnnouncePurchase(int index) const override { GameMessages::SpotlightBought(index); }
  void AnnounceUpgrade(int index) const override { GameMessages::SpotlightUpgrade(index); }
};
