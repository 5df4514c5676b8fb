/*
 * Gives the snapshot's records their starting sizes and reads the one record that is accepted from
 * a text but not written to it. Building a SavegameData runs these constructors, each of which
 * asks a manager for a count and copies the first list into those that must match it. A manager
 * that is not there counts as 0, so a snapshot can be built early, but its lists are then empty
 * and do not grow when the manager appears. Members are initialised in the order of their
 * declaration, so a list that is copied must be declared before its copies.
 */
#include "game/services/saves/snapshot/SavegameData.h"

#include <functional>

#include "game/data/inventory/ClothesManager.h"
#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/monetisation/IAPStoreManager.h"
#include "game/monetisation/offers/BonusLevelIAPLogic.h"
#include "game/monetisation/offers/PaywallAdIAPLogic.h"
#include "game/monetisation/offers/PaywallIAPLogic.h"
#include "game/monetisation/offers/SpecialPackIAPLogic.h"
#include "game/monetisation/rookiepacks/RookiePacksLogic.h"
#include "runtime/storage/Json.h"

namespace Model {
using namespace Logic::Global;

namespace {
// std::invoke accepts a pointer to a member function as well as one to a data member, so one
// helper serves any count that sits directly on a manager. A null manager gives 0 without the
// member being touched.
template <class Manager, class Count>
int CountOf(Ref<Manager> manager, Count count) {
  return manager ? std::invoke(count, *manager) : 0;
}

// Takes the store's member that holds one kind of offer and tests twice for null: first the store,
// then the offers in it. Either one missing gives 0, and so an empty list.
template <class Offers>
int OffersOf(Ref<Offers> IAPStoreManager::*offers) {
  Ref<Offers> listed = IAPStoreManager::instance ? IAPStoreManager::instance.Get()->*offers : nullptr;
  return listed ? listed->GetItemCount() : 0;
}

// A view of the same text that lists just the levels. SavegameData's own RECORD leaves levelData
// out, and listing it there would also write it; the member here has the same name and type as
// there.
struct UnwrittenLevels {
  LevelSavedData levelData;
  RECORD(levelData)
};
}  // namespace

// ParseString calls this after it has read the listed members, so the text is parsed a second
// time. The levels read here replace levelData as a whole.
void SavegameData::ReadUnwritten(const std::string& text) { levelData = FromJson<UnwrittenLevels>(text).levelData; }

WeaponSavedData::WeaponSavedData()
    : weaponCanBuy(CountOf(WeaponDataLoader::instance, &WeaponDataLoader::GetPlayerCatapultsCount)),
      weaponIsBought(weaponCanBuy),
      weaponUpgrade(weaponCanBuy) {}

// The two slot lists go by the number of catapults, not of projectiles, as each weapon has its own
// choice for both slots.
ProjectileSavedData::ProjectileSavedData()
    : firstSlotByWeapon(CountOf(WeaponDataLoader::instance, &WeaponDataLoader::GetPlayerCatapultsCount)),
      secondSlotByWeapon(firstSlotByWeapon),
      projectilesCount(CountOf(ProjectileController::instance, &ProjectileController::GetTotalProjectilesCount)) {}

ShieldSavedData::ShieldSavedData()
    : shieldProgress(CountOf(ShieldController::instance, &ShieldController::GetTotalShieldCount)),
      shieldUpgrade(shieldProgress) {}

GroundDefenceSavedData::GroundDefenceSavedData()
    : selectedDefences(CountOf(GroundDefenceManager::instance, &GroundDefenceManager::GetDefenceSlotCount)),
      defencesProgress(CountOf(GroundDefenceManager::instance, &GroundDefenceManager::GetDefencesCount)) {}

// Uses the manager without a test, so it must exist. TowerSavedData ensures that: without a
// manager its loop has a count of 0 and builds no tower.
OneTowerSavedData::OneTowerSavedData(int towerIndex)
    : towerSlots(PlayerTowerManager::instance->GetTowerSlotCount(towerIndex)) {}

TowerSavedData::TowerSavedData() {
  for (int i = 0; i < CountOf(PlayerTowerManager::instance, &PlayerTowerManager::GetPlayerTowerCount); i++)
    towersData.emplace_back(i);
}

TowerWeaponsSavedData::TowerWeaponsSavedData()
    : weaponProgress(CountOf(PlayerTowerManager::instance, &PlayerTowerManager::GetTotalWeaponCount)) {}

// The count lies one step beyond the manager, in specialTowerWeapons, which CountOf cannot reach
// with a single member, so the manager is tested here.
TowerSpecialWeaponsSavedData::TowerSpecialWeaponsSavedData()
    : isBought(PlayerTowerManager::instance ? PlayerTowerManager::instance->specialTowerWeapons->GetWeaponCount() : 0),
      upgrades(isBought) {}

ClothesSavedData::ClothesSavedData()
    : selectedSet(CountOf(ClothesManager::instance, &ClothesManager::GetTotalClothesSlotsCount)),
      bodyProgress(CountOf(ClothesManager::instance, &ClothesManager::GetTotalClothesSetsCount)),
      helmetProgress(bodyProgress),
      shouldersProgress(bodyProgress),
      bootsProgress(bodyProgress),
      glovesProgress(bodyProgress) {}

SkillsSavedData::SkillsSavedData()
    : selectedSkills(CountOf(SkillsManager::instance, &SkillsManager::GetTotalSkillSlotCount)),
      skillsProgress(CountOf(SkillsManager::instance, &SkillsManager::GetTotalSkillCount)),
      skillUpgrade(skillsProgress) {}

SpotlightSavedData::SpotlightSavedData()
    : spotlightIsBought(DarkModeManager::instance ? DarkModeManager::instance->spotlightData.GetItemCount() : 0),
      spotlightUpgrade(spotlightIsBought) {}

PassiveLightSavedData::PassiveLightSavedData()
    : passiveLightIsBought(DarkModeManager::instance ? DarkModeManager::instance->passiveLightData.GetItemCount() : 0),
      passiveLightUpgrade(passiveLightIsBought) {}

PlayerPetsSavedData::PlayerPetsSavedData()
    : petIsBought(CountOf(PlayerPetsManager::instance, &PlayerPetsManager::GetItemCount)), petUpgrade(petIsBought) {}

// The outer test covers a missing store, and CountOf covers a store without bonusIAP. Both cases
// end in 0 and leave the two lists empty.
MainSavedData::MainSavedData()
    : bonusIAPs(IAPStoreManager::instance
                    ? CountOf(IAPStoreManager::instance->bonusIAP, &Logic::IAP::BonusLevelIAPLogic::GetBonusItemsCount)
                    : 0),
      bonusIAPsShowed(bonusIAPs) {}

LevelSavedData::LevelSavedData() : levelProgress(CountOf(DataManager::instance, &DataManager::allowedLevelCount)) {}

AchievementSavedData::AchievementSavedData()
    : isAchieved(CountOf(AchievementManager::instance, &AchievementManager::GetAchievementCount)),
      isRecieved(isAchieved),
      isDoubled(isAchieved),
      achievementProgress(isAchieved),
      isSended(isAchieved) {}

PaywallIAPSavedData::PaywallIAPSavedData()
    : receivedStates(OffersOf(&IAPStoreManager::paywallIAP)), showedStates(receivedStates) {}

// itemShowDate holds strings and cannot copy receivedStates, so it takes over only the length:
// with 4 offers it gets 4 empty strings.
PaywallAdIAPSavedData::PaywallAdIAPSavedData()
    : receivedStates(OffersOf(&IAPStoreManager::paywallAdIap)),
      expiredStates(receivedStates),
      itemShowDate(receivedStates.size()) {}

SpecialPackIAPSavedData::SpecialPackIAPSavedData()
    : receivedStates(OffersOf(&IAPStoreManager::specialPackIAP)), expiredStates(receivedStates) {}

RookiePackIAPSavedData::RookiePackIAPSavedData()
    : receivedStates(OffersOf(&IAPStoreManager::rookieIAP)), expiredStates(receivedStates) {}
}  // namespace Model
