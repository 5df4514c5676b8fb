/*
 * Gathers references to the records of platforms, main weapons, shields, sub-weapons and skills in
 * one asset, a list for each kind, with no lookup by uid and no check for empty or repeated
 * entries, so readers of the lists handle those.
 */
#pragma once
#include "game/modes/tankworld/garage/data/TankModeShieldData.h"
#include "game/modes/tankworld/garage/data/TankModeSkillData.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"

// All that there is to own for the tank.
class TankModeTanksDataContainer : public Asset {
 public:
  std::vector<Ref<TankModeTankData>> availableTanks;
  std::vector<Ref<TankModeWeaponData>> availableWeapons;
  std::vector<Ref<TankModeShieldData>> availableShields;
  std::vector<Ref<TankModeSubWeaponData>> availableSubWeapons;
  std::vector<Ref<TankModeSkillData>> availableSkills;
  FIELDS(TankModeTanksDataContainer, Asset, availableTanks, availableWeapons, availableShields, availableSubWeapons,
         availableSkills)
};
