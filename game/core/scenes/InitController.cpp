#include "game/core/scenes/InitController.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/tuning/GameMath.h"
#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;

void InitController::OnStart() {
  GameMath::LoadMathData();
  StartRoutine(LoadNextScene());
}

Routine InitController::LoadNextScene() {
  co_await Seconds(3.5f);
  const std::string menu = ToText(SceneIndex::MainScene);
  Guarded("start", [&] { LegacyInitSceneLoadingRequested(menu); });
  SceneLoad load = Scenes::Load(menu);
  co_await Until([&load] { return load.IsDone(); });
  Guarded("start", [&] { LegacyInitSceneLoadedAndActivated(menu); });
}

void InitController::Choose(LevelType type, int index) {
  levelType = type;
  currentMapLevel = index;
}

void InitController::LevelSelected(int levelIndex) {
  levelType = LevelType::Simpl;
  if (levelIndex < DataManager::instance->allowedLevelCount) currentMapLevel = levelIndex;
}

void InitController::BonusLevelSelected(int bonusIndex) {
  Choose(LevelType::Bonus, bonusIndex);
  LoadLevelData();
}

void InitController::BonusLevelEnded() {
  if (levelType != LevelType::WeaponTestDrive) levelType = LevelType::Simpl;
}

void InitController::TestDriveLevelSelected(Ref<LevelData> level) {
  lastMapLevel = currentMapLevel;
  Choose(LevelType::WeaponTestDrive, 0);
  loadedData = level;
}

void InitController::TestDriveLevelEnded() {
  if (levelType == LevelType::WeaponTestDrive) Choose(LevelType::Simpl, lastMapLevel);
}

void InitController::TestLevelSelected() {
  Choose(LevelType::Test, 0);
  LoadLevelData();
}

void InitController::LoadTankEndlessMode() {
  levelType = LevelType::TankModeEndless;
  LoadingScreen::instance->LoadScene(ToText(SceneIndex::TankMode), false);
}

void InitController::LoadTestLevel() {
  TankModeTestLevelSelected();
  LoadingScreen::instance->LoadScene(ToText(SceneIndex::TankMode), false);
}

bool InitController::CanLoadNextLevel() const { return currentMapLevel + 1 < DataManager::instance->allowedLevelCount; }

bool InitController::UseBonusLevelOverridedSettings() const {
  return (levelType == LevelType::Bonus || levelType == LevelType::WeaponTestDrive) &&
         !IsActiveScene(SceneIndex::SingleScene);
}

namespace {
// Levels lie in folders of 30 of the campaign, and the bonus levels with the campaign levels after which they come.
std::string BlockOf(int campaignIndex) {
  int first = campaignIndex / 30 * 30;
  return "LevelData/Block " + std::to_string(first + 1) + "-" + std::to_string(first + 30);
}
}  // namespace

Ref<LevelData> InitController::GetLevelDataByIndex(int levelIndex) {
  return Content::Load<LevelData>(BlockOf(levelIndex) + "/Level/Day " + std::to_string(levelIndex + 1));
}

Ref<LevelData> InitController::GetBonusLevelDataByIndex(int bonusIndex) {
  return Content::Load<LevelData>(BlockOf(bonusIndex * 10) + "/Bonus/Bonus " + std::to_string(bonusIndex + 1));
}

Ref<LevelData> InitController::LoadLevelData() {
  switch (levelType) {
    case LevelType::Simpl: return loadedData = GetLevelDataByIndex(currentMapLevel);
    case LevelType::Bonus: return loadedData = GetBonusLevelDataByIndex(currentMapLevel);
    case LevelType::Test: return loadedData = Content::Load<LevelData>("LevelData/TestLevel");
    case LevelType::WeaponTestDrive: return loadedData;
    default: return loadedData = GetLevelDataByIndex(0);
  }
}

Ref<BonusLevelData> InitController::LoadBonusLevelData() const {
  return dynamic_cast<BonusLevelData*>(loadedData.Get());
}

int InitController::GetLevelCardCollected(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  if (!level) return 0;
  const std::vector<BonusSettings>& bonuses = level->birdSettings.bonusInLevel;
  return static_cast<int>(std::count_if(bonuses.begin(), bonuses.end(),
                                        [](const BonusSettings& bonus) { return bonus.bonusType == BonusType::Owl; }));
}

bool InitController::IsLevelAllowDarkMode(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  return level && level->darkModeContainer.isDarkModeEnable && level->darkModeContainer.isDarkModeMarkerEnable;
}

bool InitController::IsLevelAllowFog(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  return level && level->levelFogSettings.enableFog;
}

bool InitController::IsLevelHaveBoss(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  return level && level->GetTotalBossCount() > 0;
}

void InitController::GuiPressed(int touchId) {
  guiPressed = true;
  if (touchId != -1) pressedTouchId = touchId;
}

bool InitController::CheckGuiPressed() const { return guiPressed || Touchables::IsPointerOverInterface(); }
bool InitController::CheckTouchId(int touchId) const {
  return touchId == pressedTouchId || Touchables::IsOverInterface(touchId);
}

void InitController::EndTouch() {
  guiPressed = false;
  pressedTouchId = -1;
}

void InitController::PushForceSimplificationStack(int key) {
  if (forceSimplificationStack.Activate(key)) LevelForceSimplificationChanged();
}

void InitController::PopForceSimplificationStack(int key) {
  if (forceSimplificationStack.TryDeactivate(key)) LevelForceSimplificationChanged();
}

void InitController::GameLevelEntered() {
  LoadingScreen::instance->AllowShowInter();
  if (!Saved::Has("FirstGameEnter")) Saved::SetInt("FirstGameEnter", 1);
}

bool InitController::IsFirstGameEnter() const { return Saved::GetInt("FirstGameEnter") == 0; }
