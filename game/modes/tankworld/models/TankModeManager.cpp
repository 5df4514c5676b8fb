/*
 * Sets up tank mode once and gives static access to it. The first manager created becomes the
 * shared instance, is kept for the whole run, and fills its models before the garage, which takes
 * its goods from dataContainer. The getters of models answer with none while there is no instance;
 * the uid lookups and TankModel() need one, so they may be called only after OnCreated.
 */
#include "game/modes/tankworld/models/TankModeManager.h"

#include "game/core/util/RefAs.h"
#include "game/modes/tank/level/TankModeLevelProgress.h"
#include "game/modes/tankworld/garage/TankModeTankModel.h"
#include "game/modes/tankworld/garage/data/TankModeTanksDataContainer.h"
#include "game/modes/tankworld/models/TankModeIngamePurchasesModel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeLevelScenariosModel.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/object/Scene.h"

namespace Logic::Global::GameMode::TankMode {
void TankModeManager::OnCreated() {
  // A second manager removes its own object and leaves before touching the models, so the first
  // one's state stays in use.
  if (instance) return Destroy(Ref<SceneObject>(object));
  instance = this;
  Scenes::Keep(object);
  InitializeModels();
  InitializeTankModel();
}

void TankModeManager::InitializeTankModel() {
  tankModel = std::make_shared<TankModeTankModel>();
  tankModel->Initialize(dataContainer->availableTanks);
  tankModel->InitializeWeapons(dataContainer->availableWeapons);
  tankModel->InitializeShields(dataContainer->availableShields);
  tankModel->InitializeSubWeapons(dataContainer->availableTanks, dataContainer->availableSubWeapons);
  tankModel->InitializeSkills(dataContainer->availableSkills);
}

Ref<TankModeModel> TankModeManager::MainModel() {
  return instance ? RefAs<TankModeModel>(instance->mainModel) : nullptr;
}

Ref<TankModeIngamePurchasesModel> TankModeManager::IngamePurchasesModel() {
  return instance ? RefAs<TankModeIngamePurchasesModel>(instance->ingamePurchasesModel) : nullptr;
}

Ref<TankModeLevelScenariosModel> TankModeManager::LevelsScenariosModel() {
  return instance ? RefAs<TankModeLevelScenariosModel>(instance->levelsScenariosModel) : nullptr;
}

Ref<TankModeLevelModel> TankModeManager::LevelsModel() {
  return instance ? RefAs<TankModeLevelModel>(instance->levelsModel) : nullptr;
}

IndexerWrapperByUID<Ref<TankModeTankData>> TankModeManager::TanksDataContainer() {
  return ByUid(instance->dataContainer->availableTanks);
}

IndexerWrapperByUID<Ref<TankModeWeaponData>> TankModeManager::WeaponsDataContainer() {
  return ByUid(instance->dataContainer->availableWeapons);
}

IndexerWrapperByUID<Ref<TankModeShieldData>> TankModeManager::ShieldsDataContainer() {
  return ByUid(instance->dataContainer->availableShields);
}

IndexerWrapperByUID<Ref<TankModeSubWeaponData>> TankModeManager::SubWeaponsDataContainer() {
  return ByUid(instance->dataContainer->availableSubWeapons);
}

IndexerWrapperByUID<Ref<TankModeSkillData>> TankModeManager::SkillsDataContainer() {
  return ByUid(instance->dataContainer->availableSkills);
}

bool TankModeManager::HasAnythingInBundle() {
  if (!instance) return false;
  auto ownsOneFromBundle = [](const auto& goods, const auto& garage) {
    // Goods are looked up in the garage by uid, so each bundled one must have been put there by
    // InitializeTankModel; goods outside the bundle are passed over without a lookup.
    return std::ranges::any_of(goods,
                               [&](auto data) { return data->isLoadedInBundle && garage[data->Uid()]->IsBought(); });
  };
  // Weapons are asked only when no tank from the bundle is owned; shields, sub-weapons and skills
  // play no part in the answer.
  return ownsOneFromBundle(instance->dataContainer->availableTanks, TankModel().Tanks()) ||
         ownsOneFromBundle(instance->dataContainer->availableWeapons, TankModel().Weapons());
}

void TankModeManager::InitializeLevelProgress(float levelLength, float startPostionX) {
  // Replaces the progress of the level before, so a pointer taken from LevelProgress() must be
  // fetched again after this call.
  levelProgress = std::make_shared<TankModeLevelProgress>(levelLength, startPostionX);
}
}  // namespace Logic::Global::GameMode::TankMode
