/*
 * Plays an event level as a single wave whose enemies are fixed at loading. LoadLevelData draws
 * the list, builds one unit for each place in it and adds a matching wave entry. The list, the
 * pools, the units and the entries share one index, and amountSpawnedEnemies points at the next
 * enemy to take. Spawning moves that counter forward. Continuing after a loss moves it back and
 * puts fresh copies into the places that were reopened.
 */
#include "game/abilities/boosters/catalogue/BoosterId.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/values/RangedFloat.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/LevelWave.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/enemies/units/catapults/Enemy_Ground_Catapult.h"
#include "game/enemies/units/ground/EnemyGroundEraser.h"
#include "game/enemies/units/ground/EnemyGroundScarab.h"
#include "game/enemies/units/ground/EnemyGroundSnail.h"
#include "game/enemies/units/ground/EnemyGroundTurtle.h"
#include "game/enemies/units/ground/Enemy_Demolisher.h"
#include "game/enemies/units/soldiers/EnemyIslandGunlayer.h"
#include "game/enemies/units/underground/EnemyGroundSkeletonArmy.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/modes/tankworld/models/framework/GameModeLevelScenariosModel.h"
#include "game/monetisation/GameMessages.h"
#include "game/monetisation/IAPStoreManager.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

namespace Logic::Global::GameEvents {
class GameEventsLevelScenario;

// Runs a level of the event: one wave, drawn when the level is loaded. Its enemies come in that order, and each has an
// entry and a pool to itself.
class GameEventLevelLogic : public LevelLogic {
  FIELDS(GameEventLevelLogic, LevelLogic)

 public:
  int GetTotalWeaponCount() const override { return static_cast<int>(enemies.size()); }
  GameSeason GetLevelSeason() const override;

 protected:
  void LoadLevelData() override;
  void GenerateEnemiesPools() override;
  // With 12 enemies this holds while the counter is 0 to 11, and fails once it reaches 12.
  bool CanSpawnNewEnemy() override { return amountSpawnedEnemies != GetTotalWeaponCount(); }
  void CheckIfGroundInWave() override;
  // There is one wave, so its index is ignored and the counter itself names the pool. After the
  // last enemy the answer is -1.
  int GetWeaponIndexInGlobalPool(int /*waveIndex*/) override { return CanSpawnNewEnemy() ? amountSpawnedEnemies : -1; }
  Ref<SceneObject> GetCatapultFromPool(int typeIndex) override;
  void SpawnOneGroundEnemy(int typeIndex) override;
  void RemoveEnemyFromWave(WeaponController& weapon) override;
  void ContinueGame() override;

 private:
  void LoadActualScenario();
  void DrawEnemies();
  void FillWave();
  void SetWeather();
  const std::string& GetEnemyName(int indexInPool) const;
  void CreateOnePoolEnemy(int indexInPool);
  void PrepareSpecialProjectiles(const std::string& name, bool isBigger);
  int GetEnemyIndex(const WeaponController& weapon) const;  // -1 for one that another has brought along
  static bool IsEnemyTall(const Weapon::WeaponGeneric& weapon);

  Routine Continue();
  void SendEnemiesBack();
  static void ContinueGameAdditionalActionsWithEnemy(Weapon::WeaponGeneric& weapon);

  Ref<GameEventsLevelScenario> levelScenario;
  // Holds only enemies that have a template. Its index is also that of WeaponPools,
  // enemiesInstance and the wave entries, so it must not be reordered once the pools are made.
  std::vector<GameMode::EnemyAtLevel> enemies;
  int amountSpawnedEnemies = 0;  // and so the place of the next
  // Still finds the place of a unit after its pool was emptied by spawning. CreateOnePoolEnemy
  // overwrites a slot when the enemy is to come again.
  std::vector<Ref<EnemyWeaponController>> enemiesInstance;
};

namespace {
Ref<SceneObject> TemplateOfEnemy(const std::string& name) { return Content::LoadTemplate("Prefabs/Enemy/" + name); }

// A mixed weapon also counts if it has a ground controller among its parts, even when the unit as
// a whole does not pass as a ground weapon.
bool CanDrive(const EnemyWeaponController& unit) {
  auto* mixed = dynamic_cast<Weapon::MixWeaponGeneric*>(unit.weapon.Get());
  return unit.CheckGroundWeapon() || (mixed && mixed->GetControllerByType(MixWeaponStatus::Ground));
}

template <class... Kinds>
bool IsOneOf(const Weapon::WeaponGeneric& weapon) {
  // True as soon as one of the casts succeeds, so classes derived from a listed kind count as
  // well.
  return (dynamic_cast<const Kinds*>(&weapon) || ...);
}
}  // namespace

GameSeason GameEventLevelLogic::GetLevelSeason() const { return GameEventsManager::MainModel()->eventSeason; }

// The player's own projectiles are prepared when he is brought.
void GameEventLevelLogic::LoadLevelData() {
  LoadIslandsSprites(GetLevelSeason());
  // Has to be reset with the new list, or a level loaded again would begin past its first enemies.
  amountSpawnedEnemies = 0;
  LoadActualScenario();
  // The progress bar, the pools and the wave below all take their size from this list, so it is
  // drawn before them.
  DrawEnemies();
  mainLevel->InitProgressBar(GetTotalWeaponCount());
  projectileControl->PrepareEnemyProjectilesPool({ProjectileType::Stone});
  GenerateEnemiesPools();
  FillWave();
  SetWeather();
  // The dark mode manager is optional, and without one the settings of the scenario are passed
  // over.
  if (DarkModeManager::instance) DarkModeManager::instance->SetDarkModeSettings(levelScenario->darkModeContainer);
  CreateLevelWindParticles(levelScenario->windParticlesPath);
  SetupLevelWind(levelScenario->windSettings);
  BeginBonusSpawn(levelScenario->birdSettings);
}

void GameEventLevelLogic::LoadActualScenario() {
  int level = InitController::instance->currentMapLevel;
  // The result is used without a null test from here on, so the event's scenarios must be of this
  // class.
  levelScenario = RefAs<GameEventsLevelScenario>(GameEventsManager::LevelsScenariosModel()->GetLevelScenario(level));
  // Done on loading, before a single enemy is drawn.
  if (levelScenario->IsCombustible()) GameEventsManager::LevelsModel()->ResetCombustibleLevelsBlock(level);
}

// One without a template would never come, and the level never end.
void GameEventLevelLogic::DrawEnemies() {
  // This fills the list that EnemiesOnLevel returns. The loop below keeps its own filtered copy,
  // so places may differ between the two: if the second of five has no template, four remain and
  // the former third moves to index 1.
  GameEventsManager::LevelsScenariosModel()->GenerateEnemiesAtLevel(*levelScenario);
  enemies.clear();
  for (const GameMode::EnemyAtLevel& enemy : GameEventsManager::LevelsScenariosModel()->EnemiesOnLevel()) {
    if (TemplateOfEnemy(enemy.data->prefabPath))
      enemies.push_back(enemy);
    else
      GameMessages::Warn("Cannot find prefab for " + enemy.data->prefabPath);
  }
}

const std::string& GameEventLevelLogic::GetEnemyName(int indexInPool) const {
  return enemies.at(indexInPool).data->prefabPath;
}

void GameEventLevelLogic::GenerateEnemiesPools() {
  // Cleared first, because the loop below only ever sets it. One boss among the enemies is enough.
  IsBossInLevel = false;
  GameMode::GameModeLevelScenariosModel::SpriteDictionary whole, destroyed;
  weaponInLevelNames = GameEventsManager::LevelsScenariosModel()->GetAllWeaponsSprites(enemies, whole, destroyed);
  InfoGameplayController::instance->SetAtlasDictionaries(whole, std::move(destroyed));
  // Both lists get their full size before the loop, since CreateOnePoolEnemy writes into them by
  // index.
  WeaponPools.assign(enemies.size(), {});
  enemiesInstance.assign(enemies.size(), nullptr);
  enemysOnScreen().clear();

  for (int i = 0; i < GetTotalWeaponCount(); i++) {
    CreateOnePoolEnemy(i);
    const EnemyWeaponController& unit = *enemiesInstance[i];
    if (unit.CheckAbilityPresence(WeaponSpecialAbilities::SpecialProjectileOnly))
      PrepareSpecialProjectiles(GetEnemyName(i), unit.CheckAbilityPresence(WeaponSpecialAbilities::BiggerSpecialPool));
    if (unit.CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) IsBossInLevel = true;
    // Child enemies have no pool or place of their own here, but their special projectiles must be
    // ready for when they appear.
    for (const auto& child : enemies[i].data->childEnemies) PrepareSpecialProjectiles(child->prefabPath, false);
  }
}

void GameEventLevelLogic::PrepareSpecialProjectiles(const std::string& name, bool isBigger) {
  projectileControl->GenerateSpecialAIPool(WeaponDataLoader::instance->GetEnemysSpecialProjectiles(name), name,
                                           isBigger);
}

// Used on loading and again when an enemy is sent back after a loss. The name comes from the drawn
// list, so the new copy is of the same kind as the one it replaces.
void GameEventLevelLogic::CreateOnePoolEnemy(int indexInPool) {
  const std::string& name = GetEnemyName(indexInPool);
  Ref<EnemyWeaponController> unit = Copy(TemplateOfEnemy(name), transform)->Get<EnemyWeaponController>();
  unit->InitializeWeapon(this, projectileControl);
  unit->SetWeaponName(name);
  WeaponPools[indexInPool] = {unit->object};
  // The test is needed because the pools are made before FillWave adds the entries, when there may
  // be no count for this place yet. On a continue it sets the count of a reopened place back to 1.
  if (indexInPool < std::ssize(weaponCountInWave)) weaponCountInWave[indexInPool] = 1;
  enemiesInstance[indexInPool] = unit;
}

void GameEventLevelLogic::FillWave() {
  waveSpawnDelay = multipleSpawnDelay = nextWaveSpawnDelay = 1;
  // The entries are to be taken in the order of the list, which the shared index depends on.
  orderedSpawn = true;
  allowedEnemyCountOnScrren = levelScenario->data.amountOnScene;
  // Old entries have to go first, or the new ones would not start at index 0 and would no longer
  // match the pools.
  ClearWaveEntries();
  for (const GameMode::EnemyAtLevel& enemy : enemies) {
    LevelWaveCatapult entry;
    entry.weaponName = enemy.data;
    // Upgrades count from 0 and weapon levels from 1, so upgrade 0 becomes level 1 and upgrade 2
    // becomes level 3.
    entry.weaponLevel = enemy.upgrade + 1;
    // Each entry stands for one enemy, so this sets no tighter limit than the one for the whole
    // screen.
    entry.weaponCountPerMoment = allowedEnemyCountOnScrren;
    AddWaveEntry(entry);
  }
}

void GameEventLevelLogic::SetWeather() {
  if (levelScenario->isRainEnabled) EnableRainOnLevel();
}

// The first unit still in its pool that can drive decides the lowest height of the islands for the
// whole level: 0.475 if it is a tall kind, otherwise 0.37. If none can drive, the height is left
// as it was.
void GameEventLevelLogic::CheckIfGroundInWave() {
  minLevelSetted = true;
  for (const EnemyPool& pool : WeaponPools) {
    // A pool is empty once its enemy has been taken, so such places are skipped.
    Ref<EnemyWeaponController> unit = pool.empty() ? nullptr : pool.front()->Get<EnemyWeaponController>();
    if (!unit || !CanDrive(*unit)) continue;
    minYIslandSpawnLevel = IsEnemyTall(*unit->weapon) ? 0.475f : 0.37f;
    return;
  }
}

bool GameEventLevelLogic::IsEnemyTall(const Weapon::WeaponGeneric& weapon) {
  using namespace Weapon;
  // These kinds make the islands start higher. A new tall ground enemy has to be added here to get
  // the same height.
  return IsOneOf<EnemyGroundSkeletonArmy, EnemyGroundScarab, Enemy_Demolisher, EnemyGroundSnail,
                 Catapult::Enemy_Ground_Catapult, EnemyGroundEraser, EnemyGroundTurtle>(weapon);
}

Ref<SceneObject> GameEventLevelLogic::GetCatapultFromPool(int) {
  // The wind is set for the enemy about to come, so this must happen before the counter moves on.
  ChangeWindSettings(levelScenario->windSettings, amountSpawnedEnemies);
  // Takes the unit and closes its place in one step: with the counter at 3, pool 3 is emptied and
  // the counter becomes 4. The type index is ignored because the order is fixed. A call after the
  // last enemy makes at() throw.
  return std::exchange(WeaponPools.at(amountSpawnedEnemies++), {}).at(0);
}

// One at a time. It is taken only once it has a place, for none can be put back.
void GameEventLevelLogic::SpawnOneGroundEnemy(int typeIndex) {
  // Set before the early returns, so that an attempt which brings nobody also waits before the
  // next one.
  nextSpawnDelay = multipleSpawnDelay;
  // A ground enemy still on the screen holds back the next, whichever pool it came from.
  if (std::ranges::any_of(enemysOnScreen(), [](const auto& enemy) { return enemy->CheckGroundWeapon(); })) return;
  Ref<EnemyWeaponController> unit = FirstOfPool(typeIndex);
  std::optional<GroundRoute> route = FindGroundRoute(unit, typeIndex);
  // The unit is still in its pool and the counter has not moved, so the next attempt tries the
  // same enemy again.
  if (!route) return GameMessages::Warn("Retry positioning later: " + unit->GetWeaponName());
  // The result is not needed, as unit already holds the enemy. The call is there to empty the
  // pool, move the counter and set the wind.
  GetCatapultFromPool(typeIndex);
  SendAlongGround(typeIndex, *unit, *route);
}

int GameEventLevelLogic::GetEnemyIndex(const WeaponController& weapon) const {
  // Compares the object itself and not its name, since the same kind can stand at several places
  // in the list.
  auto found = std::ranges::find_if(enemiesInstance, [&](const auto& unit) { return unit.Get() == &weapon; });
  return found == enemiesInstance.end() ? -1 : static_cast<int>(found - enemiesInstance.begin());
}

void GameEventLevelLogic::RemoveEnemyFromWave(WeaponController& weapon) {
  // An enemy brought along by another has no entry, so its fall leaves the counts alone.
  if (int index = GetEnemyIndex(weapon); index >= 0) currentEnemyCountInWave[index] = 0;
}

void GameEventLevelLogic::ContinueGame() {
  InfoGameplayController& info = *InfoGameplayController::instance;
  for (const auto& inFlight : {info.enemysProjectiles, info.playerProjectiles})  // copies: each leaves its list
    for (const auto& projectile : inFlight)
      if (projectile) projectile->ReturnToPool();
  StatisticController::Instance().numberGameContinuations++;
  GameMessages::SendAnalyticsEvent("ChristmasLevel_continue",
                                   {{"Level_index", InitController::instance->GetLevelIndex()},
                                    {"Subscription", int{IAPStoreManager::HasSubscription()}}});
  SoundsManager::ReleaseAllSounds();
  // The rest is spread over time in a routine, so this method returns before the enemies are sent
  // back or the player stands again.
  StartRoutine(Continue());
}

Routine GameEventLevelLogic::Continue() {
  co_await Seconds(0.2f);
  // The screen is cleared before the player comes back, about half a second after the routine
  // began: 0.2 and then 0.3 seconds.
  SendEnemiesBack();
  co_await Seconds(0.3f);
  RespawnPlayer();
  EventManager::towerPartReset();
  Bless(BoosterId::SingleGodShield, 2);
  StartRoutine(DelayStartLevel());
  // No enemy is left whose fall could end the level: the last went with the player, or his win waited for a flier.
  if (CheckLevelCompletion()) LevelFinished(true);
}

// For each that was in the fight, the wave goes back by one.
void GameEventLevelLogic::SendEnemiesBack() {
  // The list is emptied before the loop and the loop runs over what it held, so calls made inside
  // cannot disturb it.
  for (const Ref<EnemyWeaponController>& enemy : std::exchange(enemysOnScreen(), {})) {
    enemy->ReturnWeaponToPool();
    // Needs the weapon while it still exists, so it comes before the object is destroyed.
    ContinueGameAdditionalActionsWithEnemy(*enemy->weapon);
    // Only enemies with an entry move the counter. With the counter at 7 and two of them on the
    // screen, places 6 and 5 get fresh copies and 5 comes next. The places are counted back from
    // the counter, not looked up from the enemies themselves. The test against 0 keeps the index
    // from going negative.
    if (!enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit) && amountSpawnedEnemies > 0)
      CreateOnePoolEnemy(--amountSpawnedEnemies);
    Destroy(Ref<SceneObject>(enemy->object));
  }
  std::ranges::fill(currentEnemyCountInWave, 0);  // an entry that counts as alive could never send its enemy
}

void GameEventLevelLogic::ContinueGameAdditionalActionsWithEnemy(Weapon::WeaponGeneric& weapon) {
  // These two kinds have an extra projectile of their own, which must go back to its pool before
  // they are destroyed. Other kinds pass through untouched.
  if (auto* scarab = dynamic_cast<Weapon::EnemyGroundScarab*>(&weapon)) scarab->ReturnBombToPool();
  if (auto* gunlayer = dynamic_cast<Weapon::EnemyIslandGunlayer*>(&weapon)) gunlayer->ReturnMegaRocketToPool();
}
}  // namespace Logic::Global::GameEvents
