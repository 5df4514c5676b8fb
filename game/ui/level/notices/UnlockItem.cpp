/*
 * Decides for the kinds of notice whether their thing has opened or been bought, and wraps the tap
 * so that it is reported. The answers are read from the current progress and inventories at the
 * call, so a notice stores just the index and level it asks about. After a win RecheckItems asks
 * IsPurchased first and IsUnlocked only if the notice is still of use.
 */
#include "game/ui/level/notices/UnlockItem.h"

#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/night/DarkModeManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/monetisation/analytics/Analytics.h"

using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::TankModeManager;

namespace Logic::Additional {

namespace {
constexpr int daysOfLand = 90, bonusLevelsOfLand = 9, starsForFirstBonusLevel = 30;
}

// The text and the click are copied, so a later SetClickAction does not change an action already
// handed out. The tap is reported before the click runs, and also when no click is set.
UnlockItem::Action UnlockItem::ClickAction() const {
  return [name = ToString(), click = clickAction] {
    Grindle::Assets::Scripts::Analytics::Analytics::ItemOpenMessage_Click(name);
    if (click) click();
  };
}

bool ShopUnlockItem::IsUnlocked(int) const { return DataManager::instance->GetLevelStatistics(OpenLevel) > 0; }

// Kinds that fall to the default are never known as bought, so their notices come up even if the
// player has the item.
bool ShopUnlockItem::IsPurchased() const {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  switch (DataType) {
    case Weapons: return DataManager::instance->GetWeaponIsBought(ItemIndex) == 1;
    case Shields: return ShieldController::instance->IsShieldBought(ItemIndex) == 1;
    case TowerSpecialSlot: return PlayerTowerManager::instance->specialTowerWeapons->GetWeaponIsBought(ItemIndex) == 1;
    case Spotlight: return DarkModeManager::instance->spotlightData.GetItemIsBought(ItemIndex) == 1;
    case PassiveLight: return DarkModeManager::instance->passiveLightData.GetItemIsBought(ItemIndex) == 1;
    case Pets: return PlayerPetsManager::instance->GetItemIsBought(ItemIndex) == 1;
    case Towers: return PlayerTowerManager::instance->GetTowerIsBought(ItemIndex) == 1;
    default: return false;
  }
}

// Cuts out each occurrence of the mode's marks: TankMode_Weapons_TankMode-X would become
// Weapons_X.
std::string TankShopUnlockItem::ToString() const {
  std::string name = ToText(DataType) + "_" + ItemName;
  for (std::string_view mode : {"TankMode_", "TankMode-"})
    for (size_t at; (at = name.find(mode)) != std::string::npos;) name.erase(at, mode.size());
  return name;
}

bool TankShopUnlockItem::IsUnlocked(int) const {
  return TankModeManager::IsTankModeAvailable && TankModeManager::LevelsModel()->IsLevelCompleted(OpenLevel);
}

// For the other kinds except armour, ownership is asked just when the notice is made, in
// CheckTankKind.
bool TankShopUnlockItem::IsPurchased() const {
  return DataType == ShopPanelDataType::TankMode_Weapons &&
         TankModeManager::TankModel().Weapons()[ItemIndex]->IsBought();
}

// Bonus level 11 is the third of its land, as 11 % 9 = 2, so it asks for 30 stars plus twice the
// constant.
int BonusUnlockItem::StarsNeededFor(int bonusIndex) {
  return GameConsts::needStarsForOpenNextBonusLevel * (bonusIndex % bonusLevelsOfLand) + starsForFirstBonusLevel;
}

bool BonusUnlockItem::AreStarsEnoughFor(int bonusIndex) {
  std::vector<int> stars = DataManager::instance->GetAllLevelStatistics();
  // Bonus level 11 lies in land 1, so days 90 to 179 count. The division must come first, to round
  // down to the land. Days past the end of the statistics add nothing.
  int first = bonusIndex / bonusLevelsOfLand * daysOfLand, have = 0;
  for (int day = first; day < first + daysOfLand && day < std::ssize(stars); day++) have += stars[day];
  return have >= StarsNeededFor(bonusIndex);
}

// A win matters just within the bonus level's own land: day 95 can open bonus levels 9 to 17, as
// 95 / 90 = 1.
bool BonusUnlockItem::IsUnlocked(int levelIndex) const {
  return levelIndex / daysOfLand == LevelIndex / bonusLevelsOfLand &&
         DataManager::instance->GetBonusLevelStatistics(LevelIndex) == 0 && AreStarsEnoughFor(LevelIndex);
}

bool SecretUnlockItem::IsUnlocked(int) const { return SecretLevelManager::Instance().IsCardsCollectComplete(); }
bool TankModeUnlockItem::IsUnlocked(int) const { return TankModeManager::IsTankModeAvailable; }

}  // namespace Logic::Additional
