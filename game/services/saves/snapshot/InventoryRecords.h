/*
 * Plain records, one for each kind of goods, which carry values between the game and a snapshot.
 * Their constructors give the lists their first entries, and SetData then replaces the contents
 * with copies of what it is given. Nothing here checks lengths or ranges, except for the tower
 * index, so the caller has to keep the lists of one record in step.
 */
#pragma once
#include <optional>
#include <tuple>
#include <vector>

#include "game/data/customization/DecorationContainer.h"

// What a snapshot holds of the castle's goods. A list begins with an entry for each item of its manager.
namespace Model {
using Numbers = std::vector<int>;

struct WeaponSavedData {
  int selectedWeapon = 0;
  Numbers weaponCanBuy, weaponIsBought, weaponUpgrade;

  WeaponSavedData();
  // The lists replace the old ones whole, even when they are shorter. Three parameters share one
  // type, so a swapped pair would still compile.
  void SetData(int selected, const Numbers& canBuy, const Numbers& isBought, const Numbers& upgrade) {
    selectedWeapon = selected;
    weaponCanBuy = canBuy;
    weaponIsBought = isBought;
    weaponUpgrade = upgrade;
  }
};

struct ProjectileSavedData {
  Numbers firstSlotByWeapon, secondSlotByWeapon, projectilesCount;
  // Names the same fields as the declaration above; a new field has to be added in both places to
  // be part of the record.
  RECORD(firstSlotByWeapon, secondSlotByWeapon, projectilesCount)

  ProjectileSavedData();
  void SetData(const Numbers& first, const Numbers& second, const Numbers& count) {
    firstSlotByWeapon = first;
    secondSlotByWeapon = second;
    projectilesCount = count;
  }
};

struct ShieldSavedData {
  int selectedShield = 0;
  Numbers shieldProgress, shieldUpgrade;
  int upgradeOverride = 0;
  RECORD(selectedShield, shieldProgress, shieldUpgrade, upgradeOverride)

  ShieldSavedData();
  // The override is a single number beside the list of upgrades and is stored as given, without
  // being applied to them.
  void SetData(int selected, const Numbers& progress, const Numbers& upgrade, int overriden) {
    selectedShield = selected;
    shieldProgress = progress;
    shieldUpgrade = upgrade;
    upgradeOverride = overriden;
  }
};

struct GroundDefenceSavedData {
  // The selection is a list here, not one number as for weapons and shields.
  Numbers selectedDefences, defencesProgress;

  GroundDefenceSavedData();
  void SetData(const Numbers& selected, const Numbers& progress) {
    selectedDefences = selected;
    defencesProgress = progress;
  }
};

struct OneTowerSavedData {
  int towerCanBuy = 0, towerIsBought = 0, towerUpgrade = 0;
  Numbers towerSlots, towerSpecialSlots;

  // Replaces all five values together, so a caller that changes one has to pass the other four as
  // they were.
  void SetData(int canBuy, int isBought, int upgrade, const Numbers& slots, const Numbers& specialslots) {
    towerCanBuy = canBuy;
    towerIsBought = isBought;
    towerUpgrade = upgrade;
    towerSlots = slots;
    towerSpecialSlots = specialslots;
  }
  // With no default constructor, a list of towers can't grow by resize(n); each entry has to be
  // built with its index. The keyword also keeps a plain number from turning into a tower
  // unnoticed.
  explicit OneTowerSavedData(int towerIndex);
};

struct TowerSavedData {
  int selectedTower = 0;
  std::vector<OneTowerSavedData> towersData;

  // The selection is set apart from the towers' data, as SetData below doesn't touch it.
  void SetSelectedTower(int selected) { selectedTower = selected; }
  TowerSavedData();
  void SetData(int towerIndex, int canBuy, int isBought, int upgrade, const Numbers& slots,
               const Numbers& specialslots) {
    // An index outside the list throws std::out_of_range and changes nothing. With four towers 0
    // to 3 are valid; 4 throws, and so does -1, which becomes a huge unsigned number.
    towersData.at(towerIndex).SetData(canBuy, isBought, upgrade, slots, specialslots);
  }
};

struct TowerWeaponsSavedData {
  Numbers weaponProgress;

  TowerWeaponsSavedData();
  void SetData(const Numbers& progress) { weaponProgress = progress; }
};

struct TowerSpecialWeaponsSavedData {
  Numbers isBought, upgrades;

  TowerSpecialWeaponsSavedData();
  // Both lists are copied, so later changes to the caller's lists don't reach the record.
  void SetData(const Numbers& buy, const Numbers& upgrade) {
    isBought = buy;
    upgrades = upgrade;
  }
};

struct ClothesSavedData {
  Numbers selectedSet, bodyProgress, helmetProgress, shouldersProgress, bootsProgress, glovesProgress;
  RECORD(selectedSet, bodyProgress, helmetProgress, shouldersProgress, bootsProgress, glovesProgress)

  ClothesSavedData();
  void SetData(const Numbers& slots, const Numbers& body, const Numbers& helmet, const Numbers& shoulders,
               const Numbers& boots, const Numbers& gloves) {
    // The fields are assigned by position, so both ties must keep the same order. All six are of
    // one type, and a mismatch would put, say, boots into gloves without an error.
    std::tie(selectedSet, bodyProgress, helmetProgress, shouldersProgress, bootsProgress, glovesProgress) =
        std::tie(slots, body, helmet, shoulders, boots, gloves);
  }
};

struct SkillsSavedData {
  Numbers selectedSkills, skillsProgress, skillUpgrade;
  int upgradeOverride = 0;

  SkillsSavedData();
  // The order is selected, progress, upgrade, then the single override, and it matters because the
  // three lists have the same type.
  void SetData(const Numbers& selected, const Numbers& progress, const Numbers& upgrade, int overrided) {
    selectedSkills = selected;
    skillsProgress = progress;
    skillUpgrade = upgrade;
    upgradeOverride = overrided;
  }
};

struct SpotlightSavedData {
  int selectedSpotlight = 0;
  Numbers spotlightIsBought, spotlightUpgrade;

  SpotlightSavedData();
  void SetData(int selected, const Numbers& isBought, const Numbers& upgrade) {
    selectedSpotlight = selected;
    spotlightIsBought = isBought;
    spotlightUpgrade = upgrade;
  }
};

struct PassiveLightSavedData {
  int selectedPassiveLight = 0;
  Numbers passiveLightIsBought, passiveLightUpgrade;

  PassiveLightSavedData();
  void SetData(int selected, const Numbers& isBought, const Numbers& upgrade) {
    selectedPassiveLight = selected;
    passiveLightIsBought = isBought;
    passiveLightUpgrade = upgrade;
  }
};

struct PlayerPetsSavedData {
  // One number despite the plural name, so the record holds a single selection.
  int selectedPets = 0;
  Numbers petIsBought, petUpgrade;

  PlayerPetsSavedData();
  void SetData(int selected, const Numbers& isBought, const Numbers& upgrade) {
    selectedPets = selected;
    petIsBought = isBought;
    petUpgrade = upgrade;
  }
};

struct DecorationData {
  // Empty until SetData is called, as no constructor fills it. Passing an empty optional later
  // removes a container stored before.
  std::optional<DecorationContainer> saveContainer;

  void SetData(const std::optional<DecorationContainer>& container) { saveContainer = container; }
};

}  // namespace Model
