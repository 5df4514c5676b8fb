/*
 * Finds what one slot of the inventory panel holds and returns it as a sprite, with a count for
 * goods that are counted. GetSelectedData answers for the castle's kinds and passes the remaining
 * ones to GetGarageData, which reads the tank's garage. Both take the index of a slot, look up
 * which good is chosen there, and only then ask for its picture. A slot without a good gives a
 * default SlotContent or a null sprite, which InventoryPanelItem::SetSlotData shows as empty.
 */
#include "game/shop/inventory/InventoryPanelControl.h"

#include "game/data/inventory/GroundDefenceManager.h"
#include "game/data/inventory/PlayerPetsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/ShieldController.h"
#include "game/data/inventory/SkillsManager.h"
#include "game/data/inventory/SpecialTowerWeaponsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/economy/ShopSorterModule.h"
#include "game/level/night/DarkModeManager.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"

namespace {
using SlotContent = InventoryPanelControl::SlotContent;

// Both tests are needed: GetGarageData passes -1 for a missing projectile, while NoItem is 999 and
// would pass a test for negative numbers.
SlotContent ProjectileContent(int index) {
  const auto& projectiles = *Logic::Global::ProjectileController::instance;
  if (index < 0 || index == NoItem) return {};
  return {projectiles.GetSpriteByIndex(index), projectiles.GetCountByIndex(index)};
}

// For the inventories that have one slot: lights and pets.
SlotContent CompanionContent(const auto& inventory) {
  int index = inventory.GetSelectedItem();
  return {index == NoItem ? nullptr : inventory.GetItemIcon(index)};
}

// The record is tested first, so a null one gives a null icon and callers need no check of their
// own.
Ref<Sprite> FirstShopIcon(const auto& record) { return record ? record->ShopData().ShopIcon()[0] : nullptr; }
}  // namespace

SlotContent InventoryPanelControl::GetSelectedData(ShopPanelDataType type, int index) const {
  using namespace Logic::Global;
  using enum ShopPanelDataType;
  const PlayerTowerManager& towers = *PlayerTowerManager::instance;
  switch (type) {
    case Projectiles: {
      // The panel's weapon index goes through the sorter first, because the shop's list can order
      // weapons differently from the inventory. The result is checked against the number of
      // catapults before a projectile slot is read.
      int weapon = ShopSorterModule::InverseTransformIndexForSelectedItem(Weapons, GetWeaponIndex());
      if (!IsIndexBelow(weapon, WeaponDataLoader::instance->GetPlayerCatapultsCount())) return {};
      return ProjectileContent(ProjectileController::instance->GetProjectileIndexInSlot(weapon, index));
    }
    case Shields:
      if (ShieldController::instance->GetSelectedShield() == NoItem) return {};
      return {ShieldController::instance->GetCurrentShieldBigSprite()};
    case GroundDefences: {
      int defence = GroundDefenceManager::instance->GetSelectedDefenceIndex(index);
      if (defence == NoItem) return {};
      return {GroundDefenceManager::instance->GetDefenceSprite(defence),
              GroundDefenceManager::instance->GetDefenceCount(defence)};
    }
    case Skills: {
      int skill = SkillsManager::instance->GetSelectedSkillIndex(index);
      // A range check takes the place of the NoItem test used for the other kinds, so an index
      // beyond the skill list also leaves the slot empty.
      if (!IsIndexBelow(skill, SkillsManager::instance->GetTotalSkillCount())) return {};
      // The sprite is looked up by skill but the count by slot, so the two indexes must not be
      // swapped.
      return {SkillsManager::instance->GetSpriteByIndex(skill), SkillsManager::instance->GetSelectedSkillCount(index)};
    }
    case TowerSlot: {
      int weapon = towers.GetSlotEquipedWeapon(ChosenTower(), index);
      return {weapon == NoItem ? nullptr : towers.GetWeaponSpriteByIndex(weapon)};
    }
    case TowerSpecialSlot: {
      int weapon = towers.GetSpecialSlotEquipedWeapon(ChosenTower(), index);
      return {weapon == NoItem ? nullptr : towers.specialTowerWeapons->GetCurrentWeaponSprite(weapon)};
    }
    // Lights and pets have a single slot, so the slot index is ignored here.
    case Spotlight: return CompanionContent(DarkModeManager::instance->spotlightData);
    case PassiveLight: return CompanionContent(DarkModeManager::instance->passiveLightData);
    case Pets: return CompanionContent(*PlayerPetsManager::instance);
    default: return GetGarageData(type, index);
  }
}

SlotContent InventoryPanelControl::GetGarageData(ShopPanelDataType type, int index) const {
  using Logic::Global::GameMode::TankMode::TankModeManager;
  using enum ShopPanelDataType;
  auto& garage = TankModeManager::TankModel();
  switch (type) {
    case TankMode_Tank:
    // The tank overview and the equipment tab show the same slots, those of the tank now chosen.
    // The path runs from the tank to its mounts, to the slot, and by the slot's state to the
    // sub-weapon's record; a null mount or slot ends it with a null sprite.
    case TankMode_Equipment: {
      auto mounts = garage.SelectedSubWeapons()[ShopSorterModule::InverseTransformIndexForSelectedItem(TankMode_Tank,
                                                                                                       GetTankIndex())];
      auto slot = mounts ? mounts->Slots()[index] : nullptr;
      return {slot ? FirstShopIcon(TankModeManager::SubWeaponsDataContainer()[slot->State()]) : nullptr};
    }
    case TankMode_Skills: {
      // There are two steps: the slot's State() is the key into the garage's skills, and the Uid()
      // of the skill found there is the key to its record.
      auto skill = garage.Skills()[garage.SelectedSkills().at(index).State()];
      if (!skill) return {};
      return {FirstShopIcon(TankModeManager::SkillsDataContainer()[skill->Uid()]), skill->Count()};
    }
    case TankMode_Shields:
      // With no shield selected the lookup runs with NoItem, and FirstShopIcon turns a null record
      // into a null icon.
      return {FirstShopIcon(TankModeManager::ShieldsDataContainer()[garage.SelectedShieldUid().value_or(NoItem)])};
    case TankMode_Projectiles: {
      auto weapon = garage.Weapons()[ShopSorterModule::InverseTransformIndexForSelectedItem(TankMode_Weapons,
                                                                                            GetTankWeaponIndex())];
      // The slot index is checked against this weapon's own list, since the number of equipped
      // projectiles is a property of the weapon.
      if (!weapon || !IsIndexBelow(index, weapon->EquippedProjectiles().size())) return {};
      std::optional<ProjectileType> projectile = weapon->EquippedProjectiles()[index].Projectile();
      // An equipped entry may hold no projectile; the -1 then makes ProjectileContent return an
      // empty slot.
      return ProjectileContent(projectile ? Logic::Global::ProjectileController::instance->GetTypeIndex(*projectile)
                                          : -1);
    }
    default: return {};
  }
}
