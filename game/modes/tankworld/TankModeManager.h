#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/modes/tankworld/TankModeLevelModel.h"

namespace Logic::Global::GameMode::TankMode {
// Least form: holds the model of the levels.
class TankModeManager : public Singleton<TankModeManager> {
 public:
  Ref<TankModeLevelModel> levelsModel;
  FIELDS(TankModeManager, Singleton, levelsModel)

  static Ref<TankModeLevelModel> LevelsModel() { return instance ? instance->levelsModel : nullptr; }
  static bool HasAnythingInBundle() { return false; }
  // Stone for an empty slot; there is no tank yet whose slots could be filled.
  static ProjectileType ProjectileInSlotOfCurrentWeapon(int /*slotIndex*/) { return ProjectileType::Stone; }
  // The index of the set that the tank's gunner wears there; he wears nothing yet.
  static int ClothesOfWeaponStickman(CharacterBodyRegion) { return NoItem; }
};
}  // namespace Logic::Global::GameMode::TankMode
