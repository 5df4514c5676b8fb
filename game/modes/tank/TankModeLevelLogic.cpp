/*
 * Prepares a tank level, ordinary, endless or test, and puts the player's tank into it. Begin
 * loads the level data, generates the landscape and waits for a forced offer, after which
 * OnLevelGenerated starts the player, the spawners and the camera. SpawnPlayer serves both the
 * first start and a return after a defeat, for which respawnPosition must be set beforehand. These
 * routines can wait over several frames, so the code after StartRoutine can't count on their
 * results. Events reach the object only between OnEnabled and OnDisabled, which both go through
 * Listen.
 */
#include "game/modes/tank/TankModeLevelLogic.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/Spline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/modes/tank/bonuses/TankModeBonusesSpawner.h"
#include "game/modes/tank/camera/RestrictPositionExtension.h"
#include "game/modes/tank/level/LevelMarkers.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/spawning/TankModeEnemiesSpawner.h"
#include "game/modes/tankworld/garage/TankModePlayerData.h"
#include "game/modes/tankworld/garage/TankModePlayerDataHolder.h"
#include "game/modes/tankworld/garage/data/TankModeTankData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeTestLevelInitializer.h"
#include "game/modes/tankworld/levels/controls/TankModeShieldControl.h"
#include "game/modes/tankworld/levels/controls/TankModeSkillControl.h"
#include "game/modes/tankworld/levels/endless/EndlessModeStageGenerator.h"
#include "game/modes/tankworld/levels/endless/TankModeLandscapeMaskRestorer.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/framework/SpawnPoints.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/PurseClicks.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "game/ui/level/displays/UITankModeMainLevel.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/graphics/follow/VirtualCamera.h"
#include "runtime/object/Search.h"

using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
using Logic::Global::GameMode::PlayerSpawnPoint;
using Logic::Global::GameMode::TankMode::TankModeManager;

void TankModeLevelLogic::OnCreated() {
  // Only one instance may live. A second one destroys its own object and leaves before it makes a
  // mask restorer, which is why OnDestroyed checks for one.
  if (Instance) return Destroy(Ref<SceneObject>(object));
  Instance = this;
  maskRestorer = std::make_shared<TankModeLandscapeMaskRestorer>();
  maskRestorer->Initialize();
}

void TankModeLevelLogic::OnEnabled() {
  Listen(true);
  SoundsManager::BackgroundMusicStack.PlayBackgroundAltMusic(*this);
  CurrencyPanels::PushContext(this);
}

void TankModeLevelLogic::OnDisabled() {
  Listen(false);
  // The object can be disabled before a level exists, for instance when its data failed to load,
  // so each link is checked.
  if (SpawnedLevel() && SpawnedLevel()->Terrain)
    SpawnedLevel()->Terrain->on_generation_over.Remove(this, &Self::OnBlockGenerated);
  if (RuntimeLevelInitializer) RuntimeLevelInitializer->Finalized();
  SoundsManager::BackgroundMusicStack.StopMusic(*this);
  // The music for windows has a key of its own beside the level's entry, and both have to leave
  // the stack.
  SoundsManager::BackgroundMusicStack.StopMusic(BacMusicKey());
  CurrencyPanels::RemoveContext(this);
}

void TankModeLevelLogic::OnDestroyed() {
  EnemiesSpawner = nullptr;
  if (maskRestorer) maskRestorer->Dispose();
  CurrentLevelData = nullptr;
  CurrentLevelPrefab = nullptr;
}

// Adding and removing run through the same list, so a handler entered here once is also taken off
// again.
void TankModeLevelLogic::Listen(bool on) {
  auto hub = [&](GameEventType type, void (Self::*handler)(const Hashtable&)) {
    on ? EventManager::AddListener(type, this, handler) : EventManager::RemoveListener(type, this, handler);
  };
  hub(GameEventType::ON_ENEMY_SPAWNED, &Self::OnEnemySpawned);
  hub(GameEventType::ON_ENEMY_KILLED, &Self::OnEnemyKilled);
  hub(GameEventType::ON_PLAYER_KILLED, &Self::OnPlayerKilled);
  hub(GameEventType::ON_PLAYER_FINISH_LEVEL, &Self::OnPlayerFinishLevel);
  hub(GameEventType::ON_PLAYER_FINISH_LEVEL_STOP, &Self::OnPlayerFinishLevelStop);
  hub(GameEventType::EXECUTE_GAME_ENDED, &Self::OnExecuteGameEnd);
  hub(GameEventType::ON_PLAYER_TRIGGER_BEFORE_BOSS, &Self::PlayerTriggerBeforeBossHandler);
  hub(GameEventType::ON_TANK_CONSTRUCTION_DESTROYED, &Self::ConstructionDestroyed);
  hub(GameEventType::ON_TANK_TRAP_DESTROYED, &Self::TrapDestroyed);

  // These events pass arguments of their own types, so the handler's type is left open. The cast
  // gives both branches of the condition the type void.
  auto typed = [&](auto& event, auto handler) { on ? event.Add(this, handler) : void(event.Remove(this, handler)); };
  typed(EventManager::continueLevel, &Self::OnPlayerContinueLevel);
  typed(WindowManager::AnyOpening, &Self::OnWindowsChanged);
  typed(WindowManager::AnyClosed, &Self::OnWindowsChanged);
  typed(PauseStack::PauseChanged, &Self::OnPauseChanged);
  // A panel that does not exist is passed over.
  for (const auto& panel : {CurrencyPanels::Gold(), CurrencyPanels::Jewel()})
    if (panel) typed(panel->Clicked, &Self::CurrencyIndicatorsClickHandler);
}

bool TankModeLevelLogic::IsEndless() { return InitController::instance->levelType == LevelType::TankModeEndless; }

int TankModeLevelLogic::LevelIndex() { return InitController::instance->GetLevelIndex(); }

Ref<TankModeRuntimeLevel> TankModeLevelLogic::SpawnedLevel() const {
  // Null until Begin has made the initializer, so code that can run earlier has to check the
  // result.
  return RuntimeLevelInitializer ? RuntimeLevelInitializer->SpawnedLevel : nullptr;
}

Ref<Logic::Weapon::WeaponGeneric> TankModeLevelLogic::PlayerWeapon() const {
  // A missing tank, controller or weapon all give null, which lets callers test the chain in one
  // go.
  Ref<PlayerWeaponController> controller = CurrentPlayerTank ? CurrentPlayerTank->WeaponController() : nullptr;
  return controller ? controller->weapon : nullptr;
}

Ref<Component> TankModeLevelLogic::PlayerCaterpillarPart() const {
  return CurrentPlayerTank ? CurrentPlayerTank->MainCaterpillarPart().Get() : nullptr;
}

Routine TankModeLevelLogic::Begin() {
  Logic::Global::StatisticController::Instance().ResetStatisticLevel();
  Logic::Global::AchievementManager::Instance().PrepareRoundData();
  // Without level data the routine ends here, with no landscape and no player. LoadLevelData has
  // logged the reason by then.
  if (!LoadLevelData()) co_return;
  if (IsEndless()) Copy(endlessBackdrop);
  RuntimeLevelInitializer =
      std::make_shared<TankModeRuntimeLevelInitializer>(CurrentLevelData, ProjectileControl, LoadLevelInitializer());
  // The handler must be in place before Generate, or a landscape spawned during that call would go
  // unnoticed.
  RuntimeLevelInitializer->LandscapeSpawned.Add(this, &Self::OnLandscapeSpawned);
  RuntimeLevelInitializer->Generate(0, 0, 0);
  // Taken before the player can win. A zero means that the level has no earlier result, and both
  // the reward for the first win and the reports depend on it.
  InitialLevelstatistics = TankModeManager::LevelsModel()->GetLevelStatistics(LevelIndex());
  // Another window may open the level in the offer's place; the offer then keeps for the next.
  while (GoldOffersModule::ForceOfferToShow() && !(uiMainLevel && uiMainLevel->QueuePassed())) co_await NextFrame();
  OnLevelGenerated();
  // An endless level is neither reported as started nor counted as entered.
  if (IsEndless()) co_return;
  DodIrAreZezuzuvirIrarar::LevelStarted();
  InitController::instance->GameLevelEntered();
}

bool TankModeLevelLogic::LoadLevelData() {
  std::string path = "Model/TankModeLevels/";
  switch (InitController::instance->levelType) {
    case LevelType::TankModeEndless: path += "TankModeEndlessLevelTemplate"; break;
    case LevelType::TestTankMode: path += "TestLevel"; break;
    // File names count from 1 and the index from 0, so index 0 loads "Model/TankModeLevels/Level
    // 1".
    default: path += "Level " + std::to_string(LevelIndex() + 1);
  }
  Ref<TankModeLevelData> record = Content::Load<TankModeLevelData>(path);
  // The record only leads to the template. The data used from here on are those that the template
  // holds, not the record itself.
  CurrentLevelPrefab = record ? record->ManualLevelTemplate() : nullptr;
  CurrentLevelData = CurrentLevelPrefab ? CurrentLevelPrefab->LevelData : nullptr;
  // A missing record, a record without a template and a template without data all end here.
  if (!CurrentLevelData) Dev::Logger::LogError("The level " + path + " is missing, or is not laid out", object);
  return static_cast<bool>(CurrentLevelData);
}

std::shared_ptr<ITankModeRuntimeLevelInitializer> TankModeLevelLogic::LoadLevelInitializer() {
  if (InitController::instance->levelType == LevelType::TestTankMode)
    return std::make_shared<TankModeRuntimeTestLevelInitializer>();
  // An ordinary level has no special initializer, and null is passed on in its place.
  if (!IsEndless()) return nullptr;
  auto stages = std::make_shared<EndlessModeStageGenerator>(TankModeManager::LevelsModel()->LastOpenedLevel(),
                                                            TankModeManager::EndlessModeModel());
  // The member keeps the endless type, while the caller sees only the interface.
  return endlessModeLevelInitializer = std::make_shared<TankModeEndlessLevelInitializer>(stages);
}

void TankModeLevelLogic::OnLandscapeSpawned(TankModeRuntimeLevelInitializer& initializer) {
  EventManager::TankModeLangscapeGenerated(initializer.SpawnedLevel->Terrain);
  // The bar is set up a frame later, outside this event's handler.
  InvokeSkipOneFrame(this, [this] { InitilalizeProgressBar(); });
}

void TankModeLevelLogic::InitilalizeProgressBar() {
  progressBar->SetActive(!IsEndless());
  endlessProgressBar->SetActive(IsEndless());

  // No check is needed, since this runs only after the landscape of the level has spawned.
  TankModeRuntimeLevel& level = *SpawnedLevel();
  auto xOf = [](auto marker) { return marker->transform.Position().x; };
  float start = IsEndless() ? xOf(level.GetBelow<SpawnPlace_Flag>()) : xOf(level.GetBelow<PlayerSpawnPoint>());
  // An endless level is measured between its two flags: from 10 to 210 the length is 200. An
  // ordinary one brings its length along and needs only the start. The markers read here must
  // exist, for xOf dereferences them.
  float length = IsEndless() ? xOf(level.GetBelow<FinishPlace_Flag>()) - start : level.LevelLength;
  TankModeManager::instance->InitializeLevelProgress(length, start);
}

void TankModeLevelLogic::OnLevelGenerated() {
  // The timer is only reset here. SpawnPlayer lets it run once the tank stands in the level, so
  // waiting for windows costs the player no time.
  Timer->ResetTimer();
  if (Ref<PlayerSpawnPoint> start = SpawnedLevel()->GetBelow<PlayerSpawnPoint>()) {
    Transform& camera = Camera::Main()->transform;
    // Only x changes; the camera keeps its height and depth.
    camera.SetPosition({start->transform.Position().x, camera.Position().y, camera.Position().z});
  }
  // This may still be waiting when the next lines run, so nothing below may rely on
  // CurrentPlayerTank.
  StartRoutine(SpawnPlayer(false));
  InputManager::Instance().SetIsInputActive(true);
  EnemiesSpawner = std::make_shared<TankModeEnemiesSpawner>(CurrentLevelData);
  bonusesSpawner = std::make_shared<TankModeBonusesSpawner>();
  bonusesSpawner->Launch();
  EventManager::TriggerEvent(
      GameEventType::ON_GAME_STARTED,
      {{"scene", ActiveScene()}, {"isManual", static_cast<bool>(CurrentLevelData->ManualLevelTemplate())}});
  UICanvas::Window::UITankModeMainLevel::IsContinueAvailable = true;

  if (Spline::Current) Spline::Current->CacheWorldPositions();
  StartRoutine(ConfigureFollowCamera());
  // OnDisabled removes this handler again.
  SpawnedLevel()->Terrain->on_generation_over.Add(this, &Self::OnBlockGenerated);
  if (IsEndless()) AnnounceWave();
  SetUpGroundMaterialOffset({});
}

Routine TankModeLevelLogic::ConfigureFollowCamera() {
  // There may be no active camera at first, so the loop asks once a frame until there is one. The
  // bounds belong to that camera and can't be set sooner.
  Ref<CameraBrain> brain = Camera::Main()->Get<CameraBrain>();
  while (!(mainVirtualCamera = brain->ActiveCamera())) co_await NextFrame();
  brain->Update();
  // A camera without this extension is left unbounded. In GetCameraBound false asks for the lower
  // limit and true for the upper.
  if (auto bounds = mainVirtualCamera->Get<RestrictPositionExtension>()) {
    bounds->MinBoundXPosition = SpawnedLevel()->GetCameraBound(false);
    bounds->MaxBoundXPosition = SpawnedLevel()->GetCameraBound(true);
  }
}

Routine TankModeLevelLogic::SpawnPlayer(bool isRespawn) {
  co_await Until([this] { return uiMainLevel->QueuePassed(); });
  // The choice of tank and weapon is read after the wait, because windows in the queue can still
  // change it.
  Ref<TankModePlayerData> player = TankModePlayerDataHolder::Instance().singleplayerData;
  // A pack from a window before the level, or from the shop on the way, may have brought a weapon with other shots.
  if (std::exchange(weaponWithShots, player->currentWeapon) != player->currentWeapon)
    ProjectileControl->PreparePlayerProjectilesPool();
  CurrentPlayerTank = Copy(player->CurrentPlatform()->Template())->Get<TankModeTankFacade>();
  CurrentPlayerTank->Initialize(player->currentWeapon, nullptr, ProjectileControl,
                                {player->currentWeaponUpgrade, player->CurrentPlatformUpgrade()});
  InfoGameplayController::instance->playerWeaponController = CurrentPlayerTank->WeaponController();
  // The mark is set before OnPlayerInitialized spawns the weapon, so the controller knows of the
  // respawn by then.
  if (isRespawn) CurrentPlayerTank->WeaponController()->SetAsRespawned();
  OnPlayerInitialized(isRespawn);
  // Comes after OnPlayerInitialized, which spawns the weapon, so the shards are prepared for a
  // tank that is already in place.
  DebrisShards::Prepare(CurrentPlayerTank->object);
  Timer->ContinueTimer();
}

void TankModeLevelLogic::OnPlayerInitialized(bool isRespawn) {
  Ref<PlayerWeaponController> controller = CurrentPlayerTank->WeaponController();
  // A return uses the place that OnPlayerContinueLevel has worked out. It skips the tutorial and
  // the consumable statistics, which belong to the first start.
  if (isRespawn) {
    controller->SpawnWeapon(respawnPosition);
    SkillControl->PrepareSkills(this);
    shieldControl->PrepareShields(*controller);
  } else {
    PutTankAtStart();
  }
  // Sent after either branch, when the weapon is spawned and skills and shields are prepared.
  // Listeners tell the two cases apart by "isRespawn".
  EventManager::TriggerEvent(
      GameEventType::ON_PLAYER_SPAWNED,
      {{"weaponController", controller}, {"tankFacade", CurrentPlayerTank}, {"isRespawn", isRespawn}});
}

void TankModeLevelLogic::PutTankAtStart() {
  Ref<PlayerWeaponController> controller = CurrentPlayerTank->WeaponController();
  Ref<PlayerSpawnPoint> start = SpawnedLevel()->GetBelow<PlayerSpawnPoint>();
  // Without a marker the tank starts inside the current view, a tenth of the way across and a
  // fifth of the way up.
  LevelSpawnPosition = start ? start->transform.Position() : Vector3(Camera::Main()->ViewportToWorld({0.1f, 0.2f}));
  controller->SpawnWeapon(LevelSpawnPosition);
  shieldControl->PrepareShields(*controller);
  SkillControl->PrepareSkills(this);
  // Index 0 alone is not enough, since the endless and test levels may have it too.
  if (LevelIndex() == 0 && InitController::instance->levelType == LevelType::TankMode)
    GameTutorial::TutorialSystemManager::Instance().StartTutorial(GameTutorial::Data::TutorialName::TankPlayMode,
                                                                  false);
  // A respawn does not come through here, so the statistics are prepared once and run on after a
  // defeat.
  DodIrAreZezuzuvirIrarar::PrepareTankConsumableStats();
}

bool TankModeLevelLogic::IsWindowOpened(const IWindowHandler& handler) {
  // A window that is still opening or closing counts as open, so the music does not flicker during
  // its motion.
  return WindowManager::Utility::IsWindowOpened(handler) || WindowManager::Utility::IsWindowInMotion(handler);
}

// Windows have the calm music, except those of the pause.
void TankModeLevelLogic::UpdateBackgroundMusic() {
  using Open = WindowManager::Utility;
  // During loading the music is left as it is.
  if (LoadingScreen::instance && LoadingScreen::instance->IsLoading()) return;
  // This must come before the next check, since a paused game would otherwise bring on the calm
  // music. Leaving early keeps whatever is playing.
  if (IsWindowOpened(WindowHandler::Pause) || IsWindowOpened(WindowHandler::TankEndlessPause)) return;
  // Once no window is open or moving and the game runs, only the entry under this key is taken
  // off. The level's own music, entered in OnEnabled, stays on the stack.
  if (PauseStack::IsGamePaused() || Open::IsAnyModalWindowActive() || Open::IsAnyWindowInMotion())
    SoundsManager::BackgroundMusicStack.PlayBackgroundMusic(BacMusicKey());
  else
    SoundsManager::BackgroundMusicStack.StopMusic(BacMusicKey());
}

// Nobody is taken to the shop in the middle of a drive.
void TankModeLevelLogic::CurrencyIndicatorsClickHandler(ACurrencyPanel::ClickedEventArgs& args) {
  StayInScene(*this, args);
}
