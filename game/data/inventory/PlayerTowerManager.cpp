/*
 * Tracks which towers can be bought, which are bought, how far each is upgraded and which one is
 * selected. Towers form a chain in list order: buying one opens the next for sale, and a pack
 * first buys the ones before it. The setters ignore bad values and change memory alone, while
 * buying, upgrading and equipping also save. Sprites and the HP multiplier for the selected tower
 * use its current upgrade, which counts as 0 in the multiplayer scene.
 */
#include "game/data/inventory/PlayerTowerManager.h"

#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/ShopPanelDataType.h"
#include "game/data/records/UpgradeTable.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/meta/progression/PlayerTasksManager.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

int PlayerTowerManager::GetIndexByData(Ref<TowerData> data) const {
  int index = 0;
  // The search result is turned into NoItem on failure, which the getters below answer as not
  // bought.
  return TryTowerDataToIndex(data, index) ? index : NoItem;
}

bool PlayerTowerManager::TryTowerDataToIndex(Ref<TowerData> data, int& index) const {
  return TryFindIndex(playersTowers, data, index);
}

bool PlayerTowerManager::IsLoadedInBundle(int index) const {
  return !IsInPlayerBundle(index) || AssetBundleManager::Instance().IsTowerLoaded(TowerAt(index).Name(), 0);
}

bool PlayerTowerManager::AnyNeededDataInBundle() const {
  for (int i = 0; i < GetPlayerTowerCount(); i++)
    if (GetTowerIsBought(i) && IsInPlayerBundle(i)) return true;
  return false;
}

void PlayerTowerManager::SetSelectedTower(int value) {
  // Changes memory only; EquipTower is the one that also saves the choice.
  if (CheckTowerIndex(value)) PlayerSelectedTower = value;
}

bool PlayerTowerManager::EquipTower(int towerIndex) {
  if (!CheckTowerIndex(towerIndex)) return false;
  PlayerSelectedTower = towerIndex;
  Saved::SetInt("SelectedTower", towerIndex);
  return true;
}

void PlayerTowerManager::SetTowerCanBuy(int index, int value) {
  if (IsIndexOf(towerCanBuy, index) && IsFlag(value)) towerCanBuy[index] = value;
}

void PlayerTowerManager::SetTowerIsBought(int index, int value) {
  if (IsIndexOf(towerIsBought, index) && IsFlag(value)) towerIsBought[index] = value;
}

void PlayerTowerManager::SetTowerUpgrade(int index, int value) {
  // GetMaxUpgrade is an exclusive limit here: if it gives 3, the highest level accepted is 2.
  if (IsIndexOf(towerUpgrade, index) && IsIndexBelow(value, GetMaxUpgrade(index))) towerUpgrade[index] = value;
}

int PlayerTowerManager::GetTowerCanBuy(int index) const { return EntryOr(towerCanBuy, index, 0); }
int PlayerTowerManager::GetTowerIsBought(int index) const { return EntryOr(towerIsBought, index, 0); }
// -1 marks an unknown tower, since 0 is a real level.
int PlayerTowerManager::GetTowerUpgrade(int towerIndex) const { return EntryOr(towerUpgrade, towerIndex, -1); }

int PlayerTowerManager::GetTowerIsBoughtAndUpgraded(Ref<TowerData> data, int upgrade) const {
  int index = GetIndexByData(data);
  // An unknown record yields 0, because the bought test fails before the level is compared.
  return GetTowerIsBought(index) && GetTowerUpgrade(index) >= upgrade;
}

void PlayerTowerManager::BuyTower(int index, bool isPrize) {
  if (!CheckTowerIndex(index)) return;
  SetTowerIsBought(index, 1);
  SaveTowerIsBought(index);
  // The last tower has no next one to open.
  if (CheckTowerIndex(index + 1)) {
    SetTowerCanBuy(index + 1, 1);
    SaveTowerCanBuy(index + 1);
  }
  if (!isPrize) GameMessages::TowerBought(index);
  // A prize skips the message above, but still counts as a purchase here and for the gold offer
  // below.
  Additional::SimplificationModule::SimplificationModule::PurchaseCompleted(ShopPanelDataType::Towers);
  GoldOffersModule::OfferTermFulfilled(OfferTermsType::TowerPurchase);
}

void PlayerTowerManager::BuyTowerPack(Ref<TowerData> data, int upgrade, bool autuEquip) {
  int tower = 0;
  if (!TryTowerDataToIndex(data, tower)) return;
  // Goes upwards and includes the tower itself. With tower 3 and only 0 bought, it buys 1, 2 and 3
  // without purchase messages, and opens 4 if there is one.
  for (int i = 0; i <= tower; i++)
    if (!GetTowerIsBought(i)) BuyTower(i, true);
  // A pack never lowers a level: a tower at 2 stays at 2 when the pack offers 1.
  if (GetTowerUpgrade(tower) < upgrade) {
    SetTowerUpgrade(tower, upgrade);
    SaveTowerUpgrade(tower);
  }
  // Equips only a tower further along the list than the selected one: with 4 selected, a pack for
  // 2 leaves 4.
  if (autuEquip && PlayerSelectedTower < tower) EquipTower(tower);
}

void PlayerTowerManager::UpgradeTower(int index, bool sendMessage) {
  if (!HasNextUpgrade(index)) return;
  towerUpgrade.at(index)++;
  SaveTowerUpgrade(index);
  if (sendMessage) GameMessages::TowerUpgrade(index);
}

void PlayerTowerManager::UpgradeTower(int index) {
  // Tested here as well as in the call below, which does not report whether it upgraded; otherwise
  // the task would count an upgrade that never happened.
  if (!HasNextUpgrade(index)) return;
  UpgradeTower(index, true);
  PlayerTasksManager::Instance().SavePlayerTasksStatistics(PlayerTasks::UpgradeTower, 1);
}

void PlayerTowerManager::DownGradeTower(int index) {
  // An unknown tower gives -1 and stops here too, so the unchecked access below has a valid index.
  if (GetTowerUpgrade(index) <= 0) return;
  towerUpgrade[index]--;
  SaveTowerUpgrade(index);
}

int PlayerTowerManager::GetCurrentTowerUpgrade() const {
  // Saved upgrades stay untouched; the HP multiplier and the selected tower's sprites just read
  // level 0 there.
  return IsActiveScene(SceneIndex::MultiplayerScene) ? 0 : GetTowerUpgrade(PlayerSelectedTower);
}

float PlayerTowerManager::GetPlayerTowerHpMultiplier() const {
  if (Ref<TowerData> data = IndexToData(PlayerSelectedTower)) return data->GetHpMultiplier(GetCurrentTowerUpgrade());
  GameMessages::Warn("HP data cannot be loaded");
  // Not a usable multiplier, but a sign that the selected tower has no data.
  return -1;
}

Ref<Sprite> PlayerTowerManager::GetPlayerTowerSprite(int detailIndex) const {
  return GetPlayerTowerSprite(detailIndex, PlayerSelectedTower, GetCurrentTowerUpgrade());
}

Ref<Sprite> PlayerTowerManager::GetPlayerTowerSprite(const std::string& detailName) const {
  return TowerAt(PlayerSelectedTower).Sprites(GetCurrentTowerUpgrade()).GetSprite(detailName);
}

Ref<Sprite> PlayerTowerManager::GetPlayerTowerSprite(int detailIndex, int towerTypeIndex, int towerUpgrageIndex) const {
  return GetPlayerTowerSprite(IndexToData(towerTypeIndex), towerUpgrageIndex, detailIndex);
}

Ref<Sprite> PlayerTowerManager::GetPlayerTowerSprite(Ref<TowerData> data, int towerUpgrade, int detailIndex) const {
  if (data) return data->Sprites(towerUpgrade)[detailIndex];
  GameMessages::Warn("Sprite data cannot be loaded");
  return nullptr;
}

Ref<Sprite> PlayerTowerManager::GetSeasonParapetSprite(GameSeason season) const {
  // The first entry for the season wins; a season without one gives null and no warning.
  for (const TowerSeasonSettings& settings : seasonSettings)
    if (settings.targetSeason == season) return settings.parapetSprite;
  return nullptr;
}

int PlayerTowerManager::GetDefenceValueForShop(int index, bool nextUpgrade) const {
  // The condition adds 1 or 0: a tower at 1 with a next level shows the value for 2, and one at
  // its highest level shows its own.
  return TowerAt(index).GetPercentForShop(GetTowerUpgrade(index) + (nextUpgrade && HasNextUpgrade(index)));
}

Ref<Sprite> PlayerTowerManager::GetNextUpgradeShopIcon(int index) const {
  return HasNextUpgrade(index) ? GetSpriteForShop(index, GetTowerUpgrade(index) + 1) : nullptr;
}

std::string PlayerTowerManager::GetNextUpgradeDescription(int index) const {
  // The empty text means there is no next level; testing for it first keeps the + 1 from going
  // past the tower's last level.
  return HasNextUpgrade(index) ? TowerAt(index).shopDescriptionKeys.at(GetTowerUpgrade(index) + 1) : "";
}

}  // namespace Logic::Global
