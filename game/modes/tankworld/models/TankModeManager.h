#pragma once
#include <memory>

#include "game/core/values/IndexerWrapper.h"
#include "game/modes/tankworld/models/framework/GameModesManager.h"

class TankModeEndlessModel;
class TankModeLevelProgress;
class TankModeShieldData;
class TankModeSkillData;
class TankModeSubWeaponData;
class TankModeTankData;
class TankModeTanksDataContainer;
class TankModeWeaponData;
namespace Logic::Global::GameMode {
class TankModeTankModel;
}  // namespace Logic::Global::GameMode

namespace Logic::Global::GameMode::TankMode {
class TankModeIngamePurchasesModel;
class TankModeLevelModel;
class TankModeLevelScenariosModel;
class TankModeModel;

// Where everybody asks for tank mode: its rules, the player's progress, the goods and the garage. It lives for the
// whole run.
class TankModeManager : public GameModesManager {
 public:
  static inline Ref<TankModeManager> instance;
  static constexpr int MinLevelToUnlockTankMode = 0;
  static constexpr bool IsTankModeAvailable = true;

  Ref<TankModeTanksDataContainer> dataContainer;
  Ref<TankModeEndlessModel> endlessModeModel;
  FIELDS(TankModeManager, GameModesManager, dataContainer, endlessModeModel)

  void OnCreated() override;

  // None without a manager.
  static Ref<TankModeModel> MainModel();
  static Ref<TankModeIngamePurchasesModel> IngamePurchasesModel();
  static Ref<TankModeLevelScenariosModel> LevelsScenariosModel();
  static Ref<TankModeLevelModel> LevelsModel();
  static Ref<TankModeEndlessModel> EndlessModeModel() { return instance ? instance->endlessModeModel : nullptr; }

  // The goods by their uids, and what the player has of them.
  static IndexerWrapperByUID<Ref<TankModeTankData>> TanksDataContainer();
  static IndexerWrapperByUID<Ref<TankModeWeaponData>> WeaponsDataContainer();
  static IndexerWrapperByUID<Ref<TankModeShieldData>> ShieldsDataContainer();
  static IndexerWrapperByUID<Ref<TankModeSubWeaponData>> SubWeaponsDataContainer();
  static IndexerWrapperByUID<Ref<TankModeSkillData>> SkillsDataContainer();
  static TankModeTankModel& TankModel() { return *instance->tankModel; }
  static bool HasAnythingInBundle();

  void InitializeLevelProgress(float levelLength, float startPostionX);
  TankModeLevelProgress* LevelProgress() const { return levelProgress.get(); }  // none before the first level

 private:
  void InitializeTankModel();

  std::shared_ptr<TankModeTankModel> tankModel;
  std::shared_ptr<TankModeLevelProgress> levelProgress;
};
}  // namespace Logic::Global::GameMode::TankMode
