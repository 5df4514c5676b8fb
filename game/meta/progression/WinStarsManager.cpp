/*
 * Turns accuracy into stars with the help of tables loaded in Initialize. StarsFor asks
 * GetPercentageByCurrentWeapon for the bounds of the selected catapult, which come from the level
 * if it overrides them and otherwise from a weapon's row. Tank mode has a table of its own,
 * searched by the weapon's id.
 */
#include "game/meta/progression/WinStarsManager.h"

#include "game/core/scenes/InitController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"

void WinStarsManager::Initialize() {
  winStarsData = Content::Load<WinStarsData>("WinStarsData/WinStarsData");
  tankModeWinStarsData = Content::Load<TankModeWinStarsData>("Model/WinStarsData/TankModeWinStarsData");
  if (!winStarsData || !tankModeWinStarsData) GameMessages::Warn("Cannot find win stars data at " + Name());
}

int WinStarsManager::GetIndexWeapon(const std::string& catapultName) const {
  for (int i = 0; i < std::ssize(winStarsData->weapon); i++)
    if (ToText(winStarsData->weapon[i].weaponType) == catapultName) return i;
  return 0;
}

int WinStarsManager::GetPercentageByCurrentWeapon(const std::string& catapultName, int numberStar) const {
  if (numberStar != 2 && numberStar != 3) return 0;
  Ref<LevelData> level = InitController::instance->LoadLevelData();
  if (level && level->overrideAccuracy) return numberStar == 3 ? level->accuracyForThree : level->accuracyForTwo;

  // The cast gives null for an ordinary level and for a missing one, and the caller's weapon is
  // then used; a bonus level goes by the weapon it spawns.
  auto* bonusLevel = dynamic_cast<BonusLevelData*>(level.Get());
  const auto& row =
      winStarsData->weapon.at(GetIndexWeapon(bonusLevel ? bonusLevel->spawnedWeapon->prefabPath : catapultName));
  return numberStar == 3 ? row.thirdStar : row.secondStar;
}

int WinStarsManager::StarsFor(int accuracy) const {
  std::string weapon = WeaponDataLoader::Instance().GetSelectedCatapultName();
  // The higher bound is tried first, since an accuracy good enough for three stars would pass for
  // two as well. With bounds of 80 and 50, 80 gets 3, 65 fails the first test and gets 2, and 49
  // gets 1.
  for (int stars : {3, 2})
    if (accuracy >= GetPercentageByCurrentWeapon(weapon, stars)) return stars;
  return 1;
}

const TankPlayerWeapon* WinStarsManager::GetPercentageByTankModeWeapon(int weaponUID) const {
  for (const auto& row : tankModeWinStarsData->weapon)
    if (row.weaponData->Uid() == weaponUID) return &row;
  return nullptr;
}
