/*
 * Takes the game from its start scene to the main menu, then holds the player's choice of level
 * for the scenes that follow. A start runs from OnStart through AssetWorkCompleted into the
 * LoadNextScene routine. The selecting methods write levelType and currentMapLevel, and
 * LoadLevelData turns that pair into loadedData, so the choice must be made before the data is
 * loaded. Some questions about a campaign level overwrite loadedData as well. The same object also
 * tracks touches taken by the interface, reasons for an easier level, rating prompts and the
 * sharing of screenshots.
 */
#include "game/core/scenes/InitController.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/NextLevel.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/LevelResult.h"
#include "game/level/weather/LevelDataExtensions.h"
#include "game/level/weather/WeatherManager.h"
#include "game/meta/progression/rating/RandomLevelButtonRatingController.h"
#include "game/meta/progression/rating/RatingsController.h"
#include "game/meta/progression/rating/TankModeRatingsController.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/promo/BigPromoController.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/share/My_NativeShare.h"
#include "game/services/timers/MainMenuGiftTimer.h"
#include "game/services/timers/TimerManager.h"
#include "game/services/updates/LevelUpdateModule.h"
#include "game/ui/level/notices/ShopUnlockMessageManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/canvas/controls/Control.h"
#include "runtime/canvas/graphics/Graphic.h"
#include "runtime/content/Content.h"
#include "runtime/input/Input.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;

void InitController::Initialize() {
  // Content fills the fields of the instance; the statics let the store pages be read without one.
  AndroidAppUrl = androidStorePage;
  IosAppUrl = iosStorePage;
}

void InitController::OnEnabled() {
  // OnDisabled must name the same event and method, or the listener stays registered.
  EventManager::AddListener(GameEventType::ON_SERVER_TIME_SYNCED, this, &InitController::OnServerTimeSynced);
}

void InitController::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_SERVER_TIME_SYNCED, this, &InitController::OnServerTimeSynced);
}

void InitController::OnStart() {
  shareManager = Get<My_NativeShare>();
  Device::KeepScreenAwake(true);
  EndTouch();
  GameMath::LoadMathData();
  AssetWorkCompleted();
  MakeRatingControllers();
}

// A pause lets the screen sleep again and a resume keeps it awake. OnQuit passes true, so quitting
// gives up the hold too.
void InitController::OnPause(bool paused) { Device::KeepScreenAwake(!paused); }

void InitController::AssetWorkCompleted() {
  // The exchange sets the flag and returns its former value, so a second call ends here and
  // neither the music nor LoadNextScene is started twice.
  if (std::exchange(isDataLoadingAllowed, true)) return;
  if (Ref<SoundsManager> sounds = SoundsManager::instance) {
    if (!DataManager::GetSoundsState()) sounds->MuteSound(true);
    if (DataManager::GetMusicState()) SoundsManager::BackgroundMusicStack.PlayBackgroundMusic(*sounds, 1);
  }
  StartRoutine(LoadNextScene());
}

// Waits at least 3.5 seconds in all, plus the time of the bundle check, before the main menu is
// asked for. The steps around the load are guarded one by one, so that a failure in one listener
// doesn't keep the others from their turn.
Routine InitController::LoadNextScene() {
  co_await Seconds(0.5f);
  co_await AssetBundleManager::Instance().PlayerBundleCheck();
  co_await Seconds(3);
  StopRoutines();

  Guarded("the rest of the last win", &LevelResult::GiveRest);
  const std::string menu = ToText(SceneIndex::MainScene);
  if (auto promotion = BigPromo::BigPromoController::instance) Guarded("start", [&] { promotion->SceneEnter(menu); });
  Guarded("start", [&] { LegacyInitSceneLoadingRequested(menu); });
  SceneLoad load = Scenes::Load(menu);
  // The routine ends here while the load still runs. Both lambdas therefore hold copies of load
  // and menu: references would point into a finished routine.
  InvokeWaitWhile(
      this, [load] { return !load.IsDone(); },
      [menu] { Guarded("start", [&] { LegacyInitSceneLoadedAndActivated(menu); }); });
}

// Each road has its own moments to ask for a rating; those of the road played last count.
void InitController::MakeRatingControllers() {
  using namespace Logic::Additional;
  auto ofCampaign = std::make_shared<RatingsController>();
  auto ofTankMode = std::make_shared<TankModeRatingsController>();
  // The paced controller starts with the campaign's moments, which hold until a tank mode scene
  // has been entered.
  auto paced = std::make_shared<RandomLevelButtonRatingController>(ofCampaign);
  ratingsController = paced;
  // Only noted: whoever is held by a listener goes on listening himself, and this one outlives the game that made it.
  LoadingScreen::SceneLoadedAndActivated.Add(Ref(this), [=, noted = std::weak_ptr(paced)](const std::string&) {
    // Scenes other than these two change nothing, so a visit to the shop or the map keeps the
    // controller of the road played last.
    if (IsActiveScene(SceneIndex::LevelScene)) noted.lock()->defaultController = ofCampaign;
    if (IsActiveScene(SceneIndex::TankMode)) noted.lock()->defaultController = ofTankMode;
  });
}

void InitController::OnServerTimeSynced(const Hashtable&) {
  using namespace Logic::Global::Timers;
  // The saved key makes this a one-time launch: later syncs, in this run or another, leave the
  // gift timer alone.
  if (Saved::Has("MainMenuGiftTimer")) return;
  TimerManager::instance->GetTimer<MainMenuGiftTimer>()->Launch();
  Saved::SetInt("MainMenuGiftTimer", 1);
}

void InitController::Choose(LevelType type, int index) {
  levelType = type;
  currentMapLevel = index;
}

// Sets the choice only and loads nothing, unlike the bonus, secret and test selections. When the
// day isn't installed, the index stays as it was.
void InitController::LevelSelected(int levelIndex) {
  levelType = LevelType::Simpl;
  if (NextLevel::IsDayInstalled(levelIndex)) currentMapLevel = levelIndex;
}

void InitController::BonusLevelSelected(int bonusIndex) {
  Choose(LevelType::Bonus, bonusIndex);
  LoadLevelData();
}

void InitController::BonusLevelEnded() {
  // Only the two side kinds fall back to the campaign. A test drive has its own way back through
  // TestDriveLevelEnded, and the other modes keep their type.
  if (levelType == LevelType::Bonus || levelType == LevelType::Secret) levelType = LevelType::Simpl;
}

void InitController::TestDriveLevelSelected(Ref<LevelData> level) {
  // From campaign index 41, the first drive stores Simpl and 41. A second drive chosen during the
  // first finds the type already WeaponTestDrive and skips this, so the end still leads back to
  // Simpl and 41.
  if (levelType != LevelType::WeaponTestDrive) {  // nor is a drive before what he returns to
    lastLevelType = levelType;
    lastMapLevel = currentMapLevel;
  }
  Choose(LevelType::WeaponTestDrive, 0);
  // Must be set before LoadLevelData, because for a test drive PackagedLevelData hands back
  // loadedData itself.
  loadedData = level;
  LoadLevelData();
}

void InitController::TestDriveLevelEnded() {
  if (levelType != LevelType::WeaponTestDrive) return;
  // Restoring the choice first makes LoadLevelData replace the drive's data with that of the level
  // he left.
  Choose(lastLevelType, lastMapLevel);
  LoadLevelData();
}

void InitController::SecretLevelSelected() {
  // The index is left alone: the number of a secret level comes from SecretLevelManager.
  levelType = LevelType::Secret;
  LoadLevelData();
}

void InitController::TankModeLevelSelected(int levelIndex) {
  Choose(LevelType::TankMode, levelIndex);
  if (auto notices = Logic::Additional::ShopUnlockMessageManager::instance) notices->TankModeOpened();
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

// The index counts from 0 and allowedLevelCount is a count. At index 9 the next is 10, which needs
// a count of at least 11.
bool InitController::CanLoadNextLevel() const { return currentMapLevel + 1 < DataManager::instance->allowedLevelCount; }

bool InitController::UseBonusLevelOverridedSettings() {
  // Without an instance the level counts as a campaign one, so the answer is false. In SingleScene
  // it is false whatever the type.
  LevelType type = instance ? instance->levelType : LevelType::Simpl;
  return (type == LevelType::Bonus || type == LevelType::WeaponTestDrive) && !IsActiveScene(SceneIndex::SingleScene);
}

namespace {
// Levels lie in folders of 30 of the campaign, and the bonus levels with the campaign levels after which they come.
std::string BlockOf(int campaignIndex) {
  // Integer division rounds down to the start of the folder: 41 / 30 * 30 gives 30, hence "Block
  // 31-60". Index 29 still lies in "Block 1-30", and 30 opens the next.
  int first = campaignIndex / 30 * 30;
  return "LevelData/Block " + std::to_string(first + 1) + "-" + std::to_string(first + 30);
}
}  // namespace

Ref<LevelData> InitController::GetLevelDataByIndex(int levelIndex) {
  // Folder and file names count from 1, indices from 0: index 41 is "Day 42" in "Block 31-60".
  return Content::Load<LevelData>(BlockOf(levelIndex) + "/Level/Day " + std::to_string(levelIndex + 1));
}

Ref<LevelData> InitController::GetBonusLevelDataByIndex(int bonusIndex) {
  // One bonus level stands for ten campaign levels. Bonus index 3 gives campaign index 30, so
  // "Bonus 4" lies in "Block 31-60", while indices 0 to 2 stay in the first block.
  return Content::Load<LevelData>(BlockOf(bonusIndex * 10) + "/Bonus/Bonus " + std::to_string(bonusIndex + 1));
}

Ref<LevelData> InitController::GetLevelData(int /*levelIndex*/, const std::string& dataPath, LevelType) {
  return Content::Load<LevelData>(dataPath);
}

// An updated level goes before the packaged one. The result is both kept in loadedData and
// returned, and it may be null, which the weather step checks for.
Ref<LevelData> InitController::LoadLevelData() {
  using namespace Logic::Global;
  Ref<LevelData> updated = UpdatedLevelData();
  loadedData = updated ? updated : PackagedLevelData();
  if (loadedData && !WeatherManager::Instance().IsWeatherEnabled() &&
      LevelDataExtensions::IsWeatherEnabled(loadedData)) {
    // The weather is taken out of a copy, so the record that was loaded keeps its own settings.
    loadedData = Content::CopyRecord(loadedData);
    LevelDataExtensions::DisableWeather(loadedData);
  }
  return loadedData;
}

Ref<LevelData> InitController::UpdatedLevelData() const {
  // The update module is asked by number from 1, and only for campaign levels; the other kinds get
  // their packaged data.
  int number = currentMapLevel + 1;
  if (levelType != LevelType::Simpl || !LevelUpdateModule::IsUpdatedLevel(number, levelType)) return nullptr;
  return LevelUpdateModule::GetLevelData<LevelData>(number, levelType);
}

Ref<LevelData> InitController::PackagedLevelData() const {
  switch (levelType) {
    case LevelType::Simpl: return GetLevelDataByIndex(currentMapLevel);
    case LevelType::Bonus: return GetBonusLevelDataByIndex(currentMapLevel);
    case LevelType::Test: return Content::Load<LevelData>("LevelData/TestLevel");
    case LevelType::Secret:
      return Content::Load<LevelData>("LevelData/SecretLevels/SecretLevel " +
                                      std::to_string(SecretLevelManager::Instance().GetIndexSecretLevel() + 1));
    case LevelType::WeaponTestDrive: return loadedData;
    // Event, endless and tank mode types have no case of their own and get the campaign's first
    // day.
    default: return GetLevelDataByIndex(0);
  }
}

Ref<BonusLevelData> InitController::LoadBonusLevelData() const {
  // The cast gives null when the loaded level is of another kind, so callers must check.
  return dynamic_cast<BonusLevelData*>(loadedData.Get());
}

int InitController::GetLevelCardCollected(int levelIndex) {
  // Replaces loadedData, with null too when the level isn't there. Call LoadLevelData again before
  // relying on the chosen level's data.
  Ref<LevelData> level = loadedData = GetLevelDataByIndex(levelIndex);
  if (!level) return 0;
  const std::vector<BonusSettings>& bonuses = level->birdSettings.bonusInLevel;
  return static_cast<int>(std::count_if(bonuses.begin(), bonuses.end(),
                                        [](const BonusSettings& bonus) { return bonus.bonusType == BonusType::Owl; }));
}

bool InitController::IsLevelAllowDarkMode(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  // Both switches must be on; a missing level counts as no. Unlike the boss question, this one
  // leaves loadedData alone.
  return level && level->darkModeContainer.isDarkModeEnable && level->darkModeContainer.isDarkModeMarkerEnable;
}

bool InitController::IsLevelAllowFog(int levelIndex) {
  Ref<LevelData> level = GetLevelDataByIndex(levelIndex);
  return level && level->levelFogSettings.enableFog;
}

bool InitController::IsLevelHaveBoss(int levelIndex) {
  // Also makes this level the loaded one, as GetLevelCardCollected does.
  Ref<LevelData> level = loadedData = GetLevelDataByIndex(levelIndex);
  return level && level->GetTotalBossCount() > 0;
}

void InitController::GuiPressed(int touchId) {
  guiPressed = true;
  // -1 stands for no particular finger: the press is noted, but a finger recorded earlier is kept.
  if (touchId != -1) pressedTouchId = touchId;
}

namespace {
// In the main menu all of the interface takes a touch. Elsewhere only buttons do: the player aims through a hint.
bool IsTakenByInterface(Vector2 pixel) {
  std::vector<Ref<Graphic>> below = Touchables::At(pixel);
  // The front element is the topmost. A picture lying over a button therefore hides it, unless the
  // picture itself sits within a control.
  return !below.empty() && (IsActiveScene(SceneIndex::MainScene) || below.front()->GetAbove<Control>());
}
}  // namespace

bool InitController::CheckGuiPressed() const { return guiPressed || IsTakenByInterface(Input::Pointer()); }

bool InitController::CheckTouchId(int touchId) const {
  // A finger reported through GuiPressed stays the interface's until EndTouch, wherever it has
  // moved since. Others are judged by their present position, and a finger no longer on the screen
  // is not taken.
  if (touchId == pressedTouchId) return true;
  for (const Touch& touch : Input::Touches())
    if (touch.finger == touchId) return IsTakenByInterface(touch.position);
  return false;
}

void InitController::EndTouch() {
  guiPressed = false;
  pressedTouchId = -1;
}

bool InitController::IsLevelSimplified() const {
  // Either reason is enough: the module's own verdict, or a key still active on the force stack.
  return (simplificationModule && simplificationModule->isLevelSimplified) || IsLevelForceSimplified();
}

float InitController::SimplifiedShootSpeedMultiplier() const {
  return simplificationModule->simplifiedRechargeMultiplier;
}
float InitController::SimplifiedDamageMultiplier() const { return simplificationModule->simplifiedDamageMultiplier; }

void InitController::PushForceSimplificationStack(int key) {
  // Listeners hear of it only when the stack's call returns true, so not each push or pop raises
  // the event.
  if (forceSimplificationStack.Activate(key)) LevelForceSimplificationChanged();
}

void InitController::PopForceSimplificationStack(int key) {
  if (forceSimplificationStack.TryDeactivate(key)) LevelForceSimplificationChanged();
}

void InitController::GameLevelEntered() {
  LoadingScreen::instance->AllowShowInter();
  // IsFirstGameEnter reads this key and stays true until the first level has been entered.
  if (!Saved::Has("FirstGameEnter")) Saved::SetInt("FirstGameEnter", 1);
}

bool InitController::IsFirstGameEnter() const { return Saved::GetInt("FirstGameEnter") == 0; }

namespace {
template <class Share>
void TryToShare(const Share& share) {
  // Sharing that fails becomes a warning and the game goes on. Only exceptions derived from
  // std::exception are caught.
  try {
    share();
  } catch (const std::exception& exception) {
    GameMessages::Warn(std::string("Something wrong in share func ->") + exception.what());
  }
}
}  // namespace

void InitController::ShareButtonClicked() {
  TryToShare([&] { shareManager->ShareScreenshotWithText(); });
}

void InitController::ShareScreenshot(const std::string& text, const std::string& link) {
  TryToShare([&] { shareManager->ShareScreenshot(text, link); });
}
