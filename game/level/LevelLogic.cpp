/*
 * Takes a level from loading to the start of its fight, and rebuilds the player's weapon after a
 * loss. StartLevel resets the shared state, loads the data with the enemy pools, waits for the
 * opening windows, brings the player and then begins the fight. This order matters, for each stage
 * uses what the earlier ones have set, above all currentLevelData and currentPlayerController.
 * Enemies are copied into WeaponPools beforehand, while those on the field stand in a list of
 * InfoGameplayController. Kills, victory and continues arrive through the events bound in
 * OnEnabled.
 */
#include "game/level/LevelLogic.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/PlayerTowerManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/data/tuning/GameConsts.h"
#include "game/data/tuning/GameMath.h"
#include "game/economy/offers/GoldOfferData.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/obstacles/ObstaclesController.h"
#include "game/level/scenery/BackgroundController.h"
#include "game/level/simplification/SimplificationModule.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/monetisation/analytics/SessionAnalyticsModule.h"
#include "game/player/tower/Tower.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/currency/PurseClicks.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "game/ui/level/views/LevelModeDarkScreen.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"

namespace Logic::Global {

void LevelLogic::OnCreated() { InputManager::Instance().SetIsInputActive(true); }

void LevelLogic::OnEnabled() {
  // Each listener added here has its removal in OnDisabled. One missing there would still be
  // called on a disabled level, and would be bound twice after the next enabling.
  EventManager::bossShowEffect.Add(this, &LevelLogic::OnBossShown);
  EventManager::bossHideffect.Add(this, &LevelLogic::OnBossHidden);
  EventManager::winLevel.Add(this, &LevelLogic::WinLevel);
  EventManager::gameEnded.Add(this, &LevelLogic::LevelFinished);
  EventManager::continueLevel.Add(this, &LevelLogic::ContinueGame);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EnemyKilled);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EndEntranceOfKilledBoss);
  CurrencyPanels::PushContext(this);
  CurrencyPanels::AddClickedListener(this, &LevelLogic::OnCurrencyClicked,
                                     {CurrencyPanels::Gold(), CurrencyPanels::Jewel()});
  if (SoundsManager::instance) SoundsManager::BackgroundMusicStack.MoveTo(*SoundsManager::instance);
}

void LevelLogic::OnDisabled() {
  EventManager::bossShowEffect.Remove(this, &LevelLogic::OnBossShown);
  EventManager::bossHideffect.Remove(this, &LevelLogic::OnBossHidden);
  EventManager::winLevel.Remove(this, &LevelLogic::WinLevel);
  EventManager::gameEnded.Remove(this, &LevelLogic::LevelFinished);
  EventManager::continueLevel.Remove(this, &LevelLogic::ContinueGame);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EnemyKilled);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &LevelLogic::EndEntranceOfKilledBoss);
  CurrencyPanels::RemoveContext(this);
  CurrencyPanels::RemoveClickedListener(this, &LevelLogic::OnCurrencyClicked,
                                        {CurrencyPanels::Gold(), CurrencyPanels::Jewel()});
}

// A tap on the purse never leaves the level.
void LevelLogic::OnCurrencyClicked(::UI::CurrencyPanelsBase::ACurrencyPanel::ClickedEventArgs& args) {
  StayInScene(*this, args);
}

void LevelLogic::OnStart() { StartRoutine(StartLevel()); }

// Whatever a listener does wrong, the level goes on.
Routine LevelLogic::StartLevel() {
  PrepareLevel();
  LoadLevelData();
  Guarded("LevelDataLoaded", [] { LevelDataLoaded(); });
  // The dark screen stays up through both waits below, until BeginFight fades it out.
  if (LevelModeDarkScreen::Current) LevelModeDarkScreen::Current->Activate();
  // Displays without a boosters window answer false by default and pass at once. The second wait
  // then covers the other windows before the fight.
  co_await While([this] { return mainLevel->IsWaitingBoostersWindow(); });
  co_await Until([this] { return mainLevel->QueuePassed(); });

  BringPlayer();
  // Counted in real time, so a stopped or slowed game clock does not stretch it.
  co_await RealSeconds(0.25f);
  BeginFight();
  Guarded("LevelStarts", [] { LevelStarts(); });
}

void LevelLogic::PrepareLevel() {
  // Entered before LevelLoaded is announced, so that listeners can already find this level.
  InfoGameplayController::instance->levelLogic = this;
  Guarded("LevelLoaded", [] { LevelLoaded(); });
  Additional::SimplificationModule::SimplificationModule::LevelStarted();
  SetSpawnRegions();
  InitController::instance->GameLevelEntered();
  if (clearZone) Copy(clearZone, LevelView::ToWorld({1.02f, 0.05f}), {});
  // The end flag may still be up from an earlier fight, and while it is up kills would neither end
  // the level nor bring a wave.
  IsGameEnded = spawnInProcess = minLevelSetted = false;
  minYIslandSpawnLevel = 0.2f;
  thisKillEndLevel.clear();
  unlimitedSpawn.clear();
  ClearWaveEntries();
  StatisticController::Instance().ResetStatisticLevel();
  AchievementManager::Instance().PrepareRoundData();
}

void LevelLogic::BringPlayer() {
  if (LevelDefenceManager::instance) LevelDefenceManager::instance->PlaceNewDefences();
  // Has to come before the shields, which are prepared for the currentPlayerController it sets.
  SpawnPlayer(false);
  PreparePlayerProjectiles();
  levelPetControl->InitializePlayerPets();
  levelPetControl->SpawnPlayerPets(false);
  shieldControll->PrepareShields(currentPlayerController);
  StartRoutine(EnableNightMode());
  StartRoutine(SetSpotlight());
}

void LevelLogic::BeginFight() {
  if (LevelModeDarkScreen::Current) LevelModeDarkScreen::Current->FadeOut();
  if (skillManager) skillManager->InitializeManager(this);
  StartRoutine(DelayStartLevel());
  InitController::instance->EndTouch();  // one begun on a window is not the weapon's
  if (currentLevelData) BeginBonusSpawn(currentLevelData->birdSettings);
  // The first wave's data was loaded before this controller existed, so that wave's obstacles are
  // spawned here, once the controller and its pool are initialized.
  obstaclesController = SceneObject::Create("Obstacles controller").Add<Additional::Obstacle::ObstaclesController>();
  obstaclesController->Initialize(this);
  obstaclesController->poolOfObstacles.Initialize(this);
  if (currentLevelData && !currentLevelData->waves.empty())
    obstaclesController->SpawnWaveObstacles(currentLevelData->waves.front().obstacleSettings);
  GameMath::LoadMathData();
  LoadBirdTemplates();

  GameMessages::LevelEntered();
  // A test drive sends its own event and leaves out both analytics modules below.
  if (WeaponTestDriveManager::IsInTestDrive()) return WeaponTestDriveManager::SendAnalyticEventLevelStarts();
  Additional::Modules::SessionAnalyticsModule::OnLevelStarted(InitController::instance->levelType);
  Additional::Modules::DodIrAreZezuzuvirIrarar::LevelStarted();
}

void LevelLogic::LoadLevelData() {
  currentLevelData = InitController::instance->LoadLevelData();
  // Reads the battlefield from currentLevelData, so the data has to be in place first.
  LoadIslandsSprites(currentLevelData->daySeason);
  if (currentLevelData->isRainEnable) EnableRainOnLevel();
  if (DarkModeManager::instance) DarkModeManager::instance->SetDarkModeSettings(currentLevelData->darkModeContainer);
  // The projectile pool is filled before GenerateEnemiesPools, which hands projectileControl to
  // each unit it copies.
  projectileControl->PrepareEnemyProjectilesPool(currentLevelData->enemyProjectiles);
  mainLevel->InitProgressBar(currentLevelData->GetTotalWeaponCount());
  nextSpawnDelay = currentLevelData->pauseAtStart;
  levelWaveCount = static_cast<int>(currentLevelData->waves.size());
  levelWaveIndex = 0;
  GenerateEnemiesPools();
  CreateLevelWindParticles(CheckLevelWind());
  SetupLevelWind(currentLevelData->windSettings);
  // Comes last, after the wave index has been set to 0 and the pools are filled.
  LoadWaveData();
}

// Twice as many as fight at once: the fallen ones lie about for a while before they can come again.
void LevelLogic::GenerateEnemiesPools() {
  // Lowered once for the whole level. GeneratePool raises it if any of the kinds is a boss.
  IsBossInLevel = false;
  LevelData::SpriteDictionary whole, destroyed;
  std::vector<std::string> names = currentLevelData->GetAllWeaponsForLevel(whole, destroyed);
  // The destroyed sprites are moved away, but the whole ones are still looked up in the loop below
  // and must not be.
  InfoGameplayController::instance->SetAtlasDictionaries(whole, std::move(destroyed));
  // Names and pools share their slots: the name at slot 2 belongs to the pool at slot 2.
  weaponInLevelNames.assign(names.size(), {});
  WeaponPools.assign(names.size(), {});
  enemysOnScreen().clear();
  for (size_t slot = 0; slot < names.size(); slot++) {
    // A kind of which the level has 3 gets 6 copies.
    GeneratePool(slot, names[slot], 2 * currentLevelData->GetSpecificWeaponCount(names[slot]));
    if (WeaponPools[slot].empty()) continue;
    constexpr int mostUpgrades = 10;
    // Sprites are keyed by name and upgrade, so upgrade 3 of a weapon is its name followed by 3.
    // Debris is prepared only for upgrades from 0 to 9 that have such a key, with the first copy
    // as the sample.
    for (int upgrade = 0; upgrade < mostUpgrades; upgrade++)
      if (whole.contains(names[slot] + std::to_string(upgrade))) DebrisShards::Prepare(*WeaponPools[slot][0], upgrade);
  }
}

void LevelLogic::GeneratePool(size_t slot, const std::string& weaponName, int size) {
  Ref<SceneObject> prefab = Content::LoadTemplate("Enemy/" + weaponName);
  // The slot keeps an empty name and an empty pool, so the other kinds stay at their own slots.
  if (!prefab) return GameMessages::Warn("there is no enemy " + weaponName);
  for (int i = 0; i < size; i++) {
    Ref<EnemyWeaponController> unit = Copy(prefab, transform)->Get<EnemyWeaponController>();
    unit->InitializeWeapon(this, projectileControl);
    unit->SetWeaponName(weaponName);
    WeaponPools[slot].push_back(unit->object);
  }
  // Of those that others bring along there is no copy to ask.
  Ref<Weapon::WeaponGeneric> model = prefab->Get<WeaponController>()->weapon;
  // If the controller has no weapon set, it is looked for below the prefab, inactive objects
  // included. The result is used unchecked, so an enemy prefab must contain a WeaponGeneric.
  if (!model) model = prefab->GetBelow<Weapon::WeaponGeneric>(Inactive::Include);
  // The special pool is made once for the kind and filed under its name, not once for each copy.
  if (model->CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly))
    projectileControl->GenerateSpecialAIPool(WeaponDataLoader::instance->GetEnemysSpecialProjectiles(weaponName),
                                             weaponName,
                                             model->CheckAbilities(WeaponSpecialAbilities::BiggerSpecialPool));
  if (model->CheckAbilities(WeaponSpecialAbilities::IsBoss)) IsBossInLevel = true;
  weaponInLevelNames[slot] = weaponName;
}

void LevelLogic::LoadIslandsSprites(GameSeason season) {
  Ref<Battlefield> land = currentLevelData ? currentLevelData->battlefield : nullptr;
  std::vector<Ref<Sprite>> sprites;
  // A battlefield named by the level wins. Without one the bundle's sprites for the season come
  // first, and the season's own battlefield serves when there are none.
  if (!land && AssetBundleManager::instance) sprites = AssetBundleManager::instance->GetEnemyIslands(season);
  if (!land) land = Battlefield::Of(season);
  if (land && sprites.empty()) sprites = land->islands;
  // When nothing was found, the sprites loaded earlier are kept.
  if (sprites.empty()) return;
  islandsSprites.clear();
  // If two sprites yield the same name, try_emplace keeps the first.
  for (const Ref<Sprite>& sprite : sprites) islandsSprites.try_emplace(Battlefield::IslandName(*sprite), sprite);
}

Ref<Sprite> LevelLogic::GetIslandSprite(const std::string& name) const {
  // An unknown name gives null, and the search adds no entry to the map.
  auto found = islandsSprites.find(name);
  return found == islandsSprites.end() ? nullptr : found->second;
}

void LevelLogic::SpawnPlayer(bool isRespawn) {
  InfoGameplayController& info = *InfoGameplayController::instance;
  // A bonus level that overrides the settings brings its own weapon. Otherwise the player gets the
  // one currently chosen.
  Ref<SceneObject> prefab =
      InitController::UseBonusLevelOverridedSettings()
          ? Content::LoadTemplate("Player/" + InitController::instance->LoadBonusLevelData()->spawnedWeapon->prefabPath)
          : WeaponDataLoader::instance->GetCurrentCatapultPrefab();
  currentPlayerController = Copy(prefab)->Get<WeaponController>();
  info.playerWeaponController = currentPlayerController->Get<PlayerWeaponController>();
  // Marked before the weapon is initialized and spawned, so both steps can already tell a return
  // from a first start.
  if (isRespawn && info.playerWeaponController) info.playerWeaponController->SetAsRespawned();
  currentPlayerController->InitializeWeapon(this, projectileControl);
  // Six units in from the left edge and 1.5 above the bottom: with a left edge of -10 and a
  // vertical extent of 5 that is -4 and -3.5.
  currentPlayerController->SpawnWeapon({info.HorizontalExtendLeft() + 6, 1.5f - info.VerticalExtend()});
  Guarded("PlayerSpawned", [] { PlayerSpawned(); });
  DebrisShards::Prepare(currentPlayerController->object);
}

void LevelLogic::PreparePlayerProjectiles() {
  projectileControl->PreparePlayerProjectilesPool();
  // The player's own projectiles are prepared either way. Only the tower's differ, coming from the
  // equipment or from the bonus level's data.
  if (!InitController::UseBonusLevelOverridedSettings()) return PrepareEquippedTowerWeaponsPool();
  projectileControl->PrepareTowerWeaponsPool(PlayerTowerManager::instance->GetTowerWeaponsProjectileTypesForBonusLevel(
      InitController::instance->LoadBonusLevelData()));
}

void LevelLogic::PrepareEquippedTowerWeaponsPool() {
  if (Ref<PlayerTowerManager> towers = PlayerTowerManager::instance)
    projectileControl->PrepareTowerWeaponsPool(towers->GetTowerWeaponsProjectileTypes());
}

// Both BeginFight and ContinueAfterLoss start this. An empty enemySpawnRoutine means a first
// start, while a held one is resumed, so a continue does not set a second spawner beside the
// first.
Routine LevelLogic::DelayStartLevel() {
  co_await Seconds(GameConsts::delayStartLevel + 0.5f);
  if (enemySpawnRoutine)
    enemySpawnRoutine.GoOn();  // after a continue, where it stood
  else
    enemySpawnRoutine = StartRoutine(SpawnEnemies());
  co_await Seconds(0.1f);
  // The finger is shown only while the aiming tutorial runs, and a little after the enemies have
  // been started.
  if (!TutorialManager::IsShowingAim()) co_return;
  TutorialManager::instance->ShowFingerAndAiming();
  EventManager::tutorialShow();
}

std::vector<Ref<EnemyWeaponController>>& LevelLogic::enemysOnScreen() {
  // This is the shared list itself and not a copy, so a change made through it is seen by the code
  // that checks for the end of a wave.
  return InfoGameplayController::instance->enemys;
}

std::vector<Ref<WeaponController>> LevelLogic::GetAllEnemys() const {
  // A new list, which the caller can walk while units fall and leave the shared one.
  return {enemysOnScreen().begin(), enemysOnScreen().end()};
}

void LevelLogic::PauseGame() { PauseStack::Pause(); }

void LevelLogic::SpecialOfferClosed() {
  Ref<PlayerWeaponController> player =
      currentPlayerController ? currentPlayerController->Get<PlayerWeaponController>() : nullptr;
  // Without a player or a previewed offer there is nothing to take back.
  if (!player || !previewOfferData) return;
  switch (previewOfferData->OfferRewardType()) {
    using enum ShopPanelDataType;
    // Weapons and towers share one way back, so this case runs on into the next.
    case Weapons:
    case Towers: return player->RevertPreviewMode();
    // Fills the pool again by the same call as at the level's start.
    case Projectiles: return projectileControl->PreparePlayerProjectilesPool();
    case Shields:
      // Shields are prepared anew for the player, and the slot's button, if there is one, gets
      // another chance to start its tutorial.
      shieldControll->PrepareShields(player);
      if (auto button = shieldControll->Slot()) button->TryStartTutorial();
      return;
    case GroundDefences: return LevelDefenceManager::instance->RevertPlayerDefences();
    // The preview on the tower is cancelled first, and then the pool is prepared again from the
    // equipped tower weapons. The special slot below follows the same order.
    case TowerSlot: player->GetTower()->CancelWeaponPreview(); return PrepareEquippedTowerWeaponsPool();
    case TowerSpecialSlot: player->GetTower()->CancelSpecialWeaponPreview(); return PrepareEquippedTowerWeaponsPool();
    case Armour:
      for (const auto& character : InfoGameplayController::instance->playerCharacters)
        character->CancelPreviewPlayerClothes();
      return;
    default: return;
  }
}

}  // namespace Logic::Global
