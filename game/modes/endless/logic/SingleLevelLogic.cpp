// How a run starts, what a kill brings, and how it ends.
#include "game/modes/endless/logic/SingleLevelLogic.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/tuning/GameMath.h"
#include "game/level/LevelView.h"
#include "game/level/controllers/LevelDefenceManager.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/endless/EndlessAccessModule.h"
#include "game/modes/endless/logic/EndlessAnalytics.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/analytics/SessionAnalyticsModule.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/level/displays/UISingleLevel.h"
#include "runtime/storage/Saved.h"

namespace Logic::Global {

using Additional::Modules::SessionAnalyticsModule;

void SingleLevelLogic::OnCreated() {
  if (!object.ActiveSelf()) return;  // the logic that the selector has left asleep must not oust the other
  canStartSpawnEnemies = true;
  LevelLogic::OnCreated();
  // The first instance stays; a later one destroys itself before it touches the shared state
  // below.
  if (Instance && Instance.Get() != this) return Destroy(Ref<SceneObject>(object));
  Instance = this;
  // The one pool is the spawn queue. SpawnQueue() takes the front of this list, so it must exist
  // before anything is queued.
  WeaponPools.resize(1);
  DestroyedPartsContainer = SceneObject::FindWithTag(Tags::DestroyedPartsContainer)->transform;
  InitController::instance->EndlessModeSelected();  // the tower is built before any ticket is spent
}

// The player and his helpers are set up first, then the run waits for the access module, and only
// then are the enemies created. Spawning begins last, once the queue is full.
Routine SingleLevelLogic::StartRun() {
  PrepareRun();
  if (EndlessAccessModule::instance->MainMenuEnter()) {
    // Input stays off while the access module holds the run, and defences are placed anew only
    // after such a wait.
    InputManager::Instance().SetIsInputActive(false);
    co_await While([] { return EndlessAccessModule::instance->MainMenuEnter(); });
    if (LevelDefenceManager::instance) LevelDefenceManager::instance->PlaceNewDefences();
    InputManager::Instance().SetIsInputActive(true);
  }
  LoadLevelData();
  uiSingleMode->UpdateKillsCounter();
  co_await RealSeconds(startGameDelay);
  // OnCreated has already set this flag, so the wait ends at once unless something has cleared it
  // since.
  co_await Until([this] { return canStartSpawnEnemies; });
  BeginRun();
}

void SingleLevelLogic::PrepareRun() {
  InfoGameplayController::instance->levelLogic = this;
  // Must come before LoadLevelData: the choice of random enemies and bosses depends on the counts
  // set here.
  CheckAllowedModuleCount();
  InitController::instance->GameLevelEntered();
  if (clearZone) Copy(clearZone, LevelView::ToWorld({1.02f, 0.05f}), {});
  CountPlayerContinued = 0;
  IsGameEnded = false;
  // Only a starting value: GenerateModuleEnemies sets the lower bound again for each module, by
  // the ground units in it. The right bound is not touched there.
  minYIslandSpawnLevel = 0.47f;
  maxXIslandSpawnLevel = 0.8f;
  // The shields are prepared for currentPlayerController, so the player has to be spawned before
  // them.
  SpawnPlayer(false);
  levelPetControl->InitializePlayerPets();
  levelPetControl->SpawnPlayerPets(false);
  shieldControll->PrepareShields(currentPlayerController);
  if (skillManager) skillManager->InitializeManager(this);
  StatisticController::Instance().ResetStatisticLevel();
  GameMath::LoadMathData();
}

void SingleLevelLogic::BeginRun() {
  IsGameStarted = true;
  EndlessAccessModule::instance->EndlessModeEntered();
  // Needs the queue that LoadLevelData has filled. The first enemy still waits for
  // firstEnemySpawnDelay to run out.
  RestartSpawning();
  StartRoutine(DelayTutorial());
  InitController::instance->EndTouch();
  AchievementManager::Instance().PrepareRoundData();
  InputManager::Instance().SetIsInputActive(true);
  LoadBirdTemplates();
  StartRoutine(BirdSpawnRandom());
  SessionAnalyticsModule::OnSingleModeStarted();
}

Routine SingleLevelLogic::DelayTutorial() {
  co_await Seconds(1.5f);
  // Asked only after the delay, so a tutorial that is over by then shows no finger.
  if (!TutorialManager::IsShowingAim()) co_return;
  TutorialManager::instance->ShowFingerAndAiming();
  EventManager::tutorialShow();
  InputManager::Instance().SetIsInputActive(true);
}

Ref<EnemyWeaponController> SingleLevelLogic::KilledEnemy(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (!enemy) GameMessages::Report("Call enemy killed, but controller not found");
  return enemy;
}

// Additional units pay gold but are otherwise kept apart from the wave: they count as no kill,
// free no lane and don't delay the next spawn. Gold and kill are booked before the check for the
// end, so a shot that lands after the player's defeat still counts.
void SingleLevelLogic::EnemyKilled(const Hashtable& args) {
  Ref<EnemyWeaponController> enemy = KilledEnemy(args);
  if (!enemy) return;
  bool isOfWave = !enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit);
  if (!enemy->IsSelfDestructs)
    SetMoney(WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(enemy->GetWeaponName(),
                                                                       enemy->GetCachedWeaponUpgrade()));
  if (isOfWave) CountKill();
  if (IsGameEnded) return GameMessages::Warn("----------------- Enemy killed after death");
  if (TutorialManager::IsShowingAim()) {
    EventManager::tutorialHide();
    TutorialManager::instance->DestroyFingerAndAiming();
  }
  // Must precede CheckWaveEnding, which takes the field as cleared only when this list is empty.
  std::erase(enemysOnScreen(), enemy);
  if (isOfWave) {
    nextSpawnDelay = 1;
    FreeLanes(enemy);
    uiSingleMode->UpdateKillsCounter();
  }
  CheckWaveEnding();
  // When a boss of the fixed modules falls, the next module is already queued behind him, so the
  // check above does nothing and spawning is simply started again from here.
  if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) EnableNextModule();
  if (isOfWave && IsActive()) StartRoutine(DestroyeEnemy(enemy));
  EventManager::enemyKilled();
}

void SingleLevelLogic::CountKill() {
  constexpr int killsBeforeRating = 20;
  StatisticController& statistics = StatisticController::Instance();
  // Two counters, because a continue sets the one of the sublevel back to zero: IsCanContinueGame
  // asks for 20 new kills, while the count of the level runs on.
  statistics.enemiesKilledInSublevel++;
  // Compared for equality, so the value is saved at the twentieth kill and not again at the
  // twenty-first.
  if (++statistics.enemiesKilledInLevel == killsBeforeRating)
    Saved::SetInt("SingleLevelEnemiesKilledForRateGame", killsBeforeRating);
}

// Not before the unit has given back the projectiles that stick in it: they belong to pools.
Routine SingleLevelLogic::DestroyeEnemy(Ref<EnemyWeaponController> enemy) {
  co_await While([enemy] { return enemy && enemy->HaveParasite(); });
  co_await Seconds(secondsOfWreck);
  // The unit may have been destroyed by others during the waits.
  if (!enemy) co_return;
  enemy->ReturnWeaponToPool();
  Destroy(Ref<SceneObject>(enemy->object));
}

void SingleLevelLogic::MultiKill(int number) {
  uiSingleMode->MultiKill(number);
  RewardMultiKill(number);
}

// Stops the fight but leaves the enemies where they are, since TryContinueGame goes through them
// later. A second call does nothing, so the end is shown and reported once.
void SingleLevelLogic::LevelFinished(bool isWin) {
  if (IsGameEnded) return;
  for (const Ref<WeaponController>& enemy : GetAllEnemys()) LetEnemyCheer(*enemy);
  // Stops the queue only. A boss who is being announced has a routine of his own, and AnnounceBoss
  // waits there while IsGameEnded is set.
  enemySpawnRoutine.Stop();
  IsGameEnded = true;
  uiSingleMode->EndGame(isWin);
  if (currentPlayerController) currentPlayerController->DisableWeapon();
  for (const Ref<EnemyWeaponController>& enemy : enemysOnScreen()) enemy->DisableWeapon();
  SessionAnalyticsModule::OnSingleModeEnded(isWin);
  LevelCompletelyFinished(isWin);
  EndlessAnalytics::OldEndlessModeLost(true);
}

void SingleLevelLogic::BringPlayerBack() {
  RespawnPlayer();
  // IsCanContinueGame reads this count, which PrepareRun sets back to zero for a new run.
  CountPlayerContinued++;
  AchievementManager::Instance().AchievementProgress(AchievementType::ContinuePress, AchievementRegion::OneRound, 1);
  InitController::instance->EndTouch();
  uiSingleMode->MainInterfaceStatus(true);
}

void SingleLevelLogic::ClearOldDestroyedParts() {
  // The container itself stays, as it is emptied again before each module.
  for (int i = 0; i < DestroyedPartsContainer->ChildCount(); i++)
    Destroy(Ref<SceneObject>(DestroyedPartsContainer->Child(i)->object));
}

}  // namespace Logic::Global
