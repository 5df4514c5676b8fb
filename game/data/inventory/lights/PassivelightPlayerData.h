/*
 * Supplies the shared light inventory with what is particular to passive lights: their records,
 * save keys, buying price, bundle check and messages. The base class keeps the state and calls
 * these overrides when it needs them.
 */
#pragma once
#include "game/data/inventory/lights/LightPlayerData.h"
#include "game/data/records/scenery/PassiveLightingData.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"

// The matching instantiation is in LightPlayerData.cpp.
extern template class LightPlayerData<PassiveLightingData, PassiveLightType>;

// The lamps that can light the field at night.
class PassivelightPlayerData : public LightPlayerData<PassiveLightingData, PassiveLightType> {
 public:
  std::vector<Ref<PassiveLightingData>> passiveLights;
  RECORD(passiveLights)

  std::string IsBoughtSaveString() const override { return "PassiveLight_Bought_"; }
  // Like the bought key, a prefix completed with the light's index; changing it loses touch with
  // existing saves.
  std::string UpgradeSaveString() const override { return "PassiveLight_Upgrade_"; }
  // Used whole, as there is one selection for the entire list.
  std::string SelectSaveString() const override { return "PassiveLight_Selected"; }
  int GetItemCost(int index) const override { return Light(index).lightBuyCost; }
  // Matches by lightType and throws when no light in the list has it.
  int DataToIndex(Ref<PassiveLightingData> data) const override { return IndexOrThrow(data->lightType, data->Name()); }
  // Null when nothing is selected.
  Ref<PassiveLightingData> GetCurrentPassiveLightData() const { return SelectedLight(); }
  Ref<PassiveLightingData> GetPassiveLightByIndex(int index) const { return passiveLights.at(index); }

 private:
  const std::vector<Ref<PassiveLightingData>>& Lights() const override { return passiveLights; }
  std::string Noun() const override { return "passive light"; }
  bool IsBundleLoaded(Ref<PassiveLightingData> light) const override {
    return AssetBundleManager::Instance().IsPassiveLightLoaded(light, 0);
  }
  void AnnouncePurchase(int index) const override { GameMessages::PassiveLightBought(index); }
  void AnnounceUpgrade(int index) const override { GameMessages::PassiveLightUpgrade(index); }
};
