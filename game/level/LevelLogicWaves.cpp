// How the waves of a level come in.
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/enemies/framework/IAccuracyConfigurable.h"
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/level/LevelLogic.h"
#include "game/level/night/DayNightController.h"
#include "game/monetisation/GameMessages.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/math/Random.h"

namespace Logic::Global {
namespace {

// A mixed unit counts even while it isn't driving, as long as it has a controller for the ground.
bool DrivesAtTimes(const EnemyWeaponController& unit) {
  auto* mixed = dynamic_cast<Weapon::MixWeaponGeneric*>(unit.weapon.Get());
  return unit.CheckGroundWeapon() || (mixed && mixed->GetControllerByType(MixWeaponStatus::Ground));
}

}  // namespace

void LevelLogic::LoadWaveData() {
  const LevelWave& wave = currentLevelData->waves.at(levelWaveIndex);
  waveSpawnDelay = wave.spawnDelayAfterKilling;
  multipleSpawnDelay = wave.multipleSpawnDelay;
  nextWaveSpawnDelay = wave.nextWaveSpawnDelay;
  allowedEnemyCountOnScrren = wave.catapultOnScreenPerMoment;
  orderedSpawn = wave.orderedSpawn;
  // Must come before the entries are added, since each list is filled by appending.
  ClearWaveEntries();
  // One whose template is missing would never come, and its wave never end. The pools have warned of it.
  for (const LevelWaveCatapult& entry : wave.enemyInWave)
    if (std::ranges::count(weaponInLevelNames, entry.weaponName->prefabPath)) AddWaveEntry(entry);
  // Asked after the loop, because AddWaveEntry is what sets both names.
  if (!unlimitedSpawn.empty() && thisKillEndLevel.empty())
    GameMessages::Warn("Unlimited spawn cannot be enable without 'Kill end level'!!!");
  // Makes the next spawn look through the new wave again for a boss and for ground units.
  minLevelSetted = false;
  if (levelWaveIndex == currentLevelData->darkModeContainer.waveNamberForSunrise && DayNightController::instance)
    DayNightController::instance->PlaySunrise();
  ChangeWindSettings(currentLevelData->windSettings, levelWaveIndex);
}

// All these lists share one index, the typeIndex passed around here, so they must be emptied
// together. entryOfUnit goes too, as its numbers point into them.
void LevelLogic::ClearWaveEntries() {
  [](auto&... lists) { (lists.clear(), ...); }(weaponsInWave, spawnRegionsInWave, weaponCountInWave,
                                               weaponCountPerMomentInWave, weaponUpgradeInWave, maxWeaponCountInWave,
                                               currentEnemyCountInWave, weaponIsStupid, weaponIsShootInPlayer,
                                               weaponPhysicsPath, entryOfUnit);
}

// Each list gets exactly one element per entry, also where a setting is plain; skipping one would
// shift the settings of all later entries.
void LevelLogic::AddWaveEntry(const LevelWaveCatapult& entry) {
  const std::string& name = entry.weaponName->prefabPath;
  weaponsInWave.push_back(name);
  spawnRegionsInWave.push_back(entry.spawnRegions);
  weaponCountInWave.push_back(entry.weaponCount);
  weaponCountPerMomentInWave.push_back(entry.weaponCountPerMoment);
  // Levels count from 1 and upgrades from 0: level 3 is upgrade 2.
  weaponUpgradeInWave.push_back(entry.weaponLevel - 1);
  maxWeaponCountInWave.push_back(entry.weaponCountPerMoment);
  currentEnemyCountInWave.push_back(0);
  weaponIsStupid.push_back(entry.isStupid);
  weaponIsShootInPlayer.push_back(entry.shootInPlayer);
  weaponPhysicsPath.push_back(entry.pathType);
  // The two names below are not among the lists that ClearWaveEntries empties, so they outlast the
  // wave that set them.
  if (!entry.useAdditionalSettings) return;
  if (entry.settings.killEndsRound) thisKillEndLevel = name;
  if (entry.settings.unlimitedSpawn) unlimitedSpawn = name;
}

// Brings in one unit at a time for as long as the game runs. The order of the tests matters: a
// full screen is asked first, so nextSpawnDelay runs down only while there is room for another
// unit.
Routine LevelLogic::SpawnEnemies() {
  while (!IsGameEnded) {
    if (std::ssize(enemysOnScreen()) >= allowedEnemyCountOnScrren || spawnInProcess) {
      co_await Seconds(multipleSpawnDelay);
    } else if (nextSpawnDelay > 0) {
      nextSpawnDelay -= Time::frame;
      co_await NextFrame();
    } else if (!CanSpawnNewEnemy()) {
      co_await Seconds(multipleSpawnDelay);
    } else if (TutorialManager::instance && TutorialManager::instance->isTutorialActive) {
      co_await NextFrame();
    } else {
      spawnInProcess = true;
      Guarded("spawning an enemy", [this] { SpawnOneEnemy(); });
      spawnInProcess = false;
      co_await NextFrame();  // a wave may have no delay at all
    }
  }
}

void LevelLogic::SpawnOneEnemy() {
  // Set before anything can return early, so a turn that brings nobody still waits. A failed
  // search for a place or a unit later puts retryDelay here instead.
  nextSpawnDelay = multipleSpawnDelay;
  if (weaponsInWave.empty()) {  // no kill will end this wave
    if (CheckLevelCompletion()) LevelFinished(true);
    return;
  }
  std::vector<int> ready = ReadyEntries();
  if (ready.empty()) return;
  // Both look only once in a wave, through minLevelSetted. When a boss is found the flag is
  // already up, and the ground units are not counted.
  if (!CheckIfBossInWave()) CheckIfGroundInWave();
  // In an ordered wave the first ready entry comes, not strictly the first entry: if entry 0
  // allows one at a time and that one is on the field, entry 1 is next.
  SpawnEntry(ready[orderedSpawn ? 0 : Random::Shared().Range(0, static_cast<int>(ready.size()))], ready);
}

// Those that have units left, and room for one more.
std::vector<int> LevelLogic::ReadyEntries() const {
  std::vector<int> ready;
  for (int entry = 0; entry < std::ssize(weaponsInWave); entry++)
    if (weaponCountInWave[entry] > 0 && currentEnemyCountInWave[entry] < maxWeaponCountInWave[entry])
      ready.push_back(entry);
  return ready;
}

bool LevelLogic::HasOwnIsland(const EnemyWeaponController& unit) {
  return !unit.CheckGroundWeapon() && !unit.CheckFlyingWeapon() &&
         !unit.CheckAbilityPresence(WeaponSpecialAbilities::IsParasite);
}

// Sends the entry by the way its model moves: on the ground, by air, on an island, or as a
// parasite. Driving is asked before flying, so a unit that answers to both comes by road.
void LevelLogic::SpawnEntry(int typeIndex, const std::vector<int>& ready) {
  Ref<EnemyWeaponController> model = FirstOfPool(typeIndex);
  if (!model) return;
  nextSpawnGround = model->CheckGroundWeapon();
  nextSpawnFlying = !nextSpawnGround && model->CheckFlyingWeapon();
  nextSpawnParasite = !nextSpawnGround && !nextSpawnFlying && !HasOwnIsland(*model);
  if (nextSpawnGround) return SpawnOneGroundEnemy(typeIndex);
  if (nextSpawnFlying) return SpawnOneFyingWeapon(typeIndex);
  if (!nextSpawnParasite) return SpawnOneIslandEnemy(typeIndex);
  // Whoever could be its host comes first.
  for (int entry : ready)
    if (auto other = FirstOfPool(entry); other && HasOwnIsland(*other)) return SpawnOneIslandEnemy(entry);
  SpawnOneIslandParasiteEnemy(typeIndex);
}

// The display gives the input back when the boss's entrance is over.
bool LevelLogic::CheckIfBossInWave() {
  if (minLevelSetted) return false;
  // Put back to the full width for each wave, since a boss in an earlier one may have left it at
  // 0.55. GetSpawnPosition takes it as the right limit for islands.
  maxXIslandSpawnLevel = 0.81f;
  for (int entry = 0; entry < std::ssize(weaponsInWave); entry++) {
    Ref<EnemyWeaponController> unit = FirstOfPool(entry);
    if (!unit || !unit->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) continue;
    EventManager::bossShowEffect(GetBossByController(*unit));
    InputManager::Instance().SetIsInputActive(false);
    maxXIslandSpawnLevel = 0.55f;
    // The assignment is meant: it raises the flag and returns true in one step.
    return minLevelSetted = true;
  }
  return false;
}

void LevelLogic::CheckIfGroundInWave() {
  if (std::exchange(minLevelSetted, true)) return;
  // Counts entries, not units: one entry of five drivers gives 1. ChooseLane reads the number
  // together with the limit on screen.
  groundCatapultsInWave = 0;
  for (int entry = 0; entry < std::ssize(weaponsInWave); entry++)
    if (auto unit = FirstOfPool(entry); unit && DrivesAtTimes(*unit)) groundCatapultsInWave++;
  // With drivers in the wave, islands keep to the upper half of the view and leave the road free.
  minYIslandSpawnLevel = groundCatapultsInWave > 0 ? 0.5f : 0.2f;
}

// Turns a wave's index into a slot of WeaponPools, which runs parallel to weaponInLevelNames. It
// gives -1 for a name the level has no pool for.
int LevelLogic::GetWeaponIndexInGlobalPool(int waveIndex) {
  auto found = std::ranges::find(weaponInLevelNames, weaponsInWave.at(waveIndex));
  return found == weaponInLevelNames.end() ? -1 : static_cast<int>(found - weaponInLevelNames.begin());
}

// Serves as a model for questions about the type, and may be a unit already fighting. Which one it
// is changes as GetCatapultFromPool turns the pool.
Ref<EnemyWeaponController> LevelLogic::FirstOfPool(int typeIndex) {
  int slot = GetWeaponIndexInGlobalPool(typeIndex);
  return slot < 0 || WeaponPools[slot].empty() ? nullptr : WeaponPools[slot].front()->Get<EnemyWeaponController>();
}

Ref<SceneObject> LevelLogic::GetCatapultFromPool(int typeIndex) {
  int slot = GetWeaponIndexInGlobalPool(typeIndex);
  if (slot < 0) return nullptr;
  EnemyPool& pool = WeaponPools[slot];
  // Turns before it looks, so the unit tested is at the back and the one handed out is asked last
  // next time. With A active and B and C idle, {A, B, C} ends as {C, A, B} and gives B. If all are
  // active, the full round restores the order.
  for (size_t i = 0; i < pool.size(); i++) {
    std::ranges::rotate(pool, pool.begin() + 1);
    if (!pool.back()->IsActive()) return pool.back();
  }
  return nullptr;
}

Ref<EnemyWeaponController> LevelLogic::TakeUnit(int typeIndex) {
  if (Ref<SceneObject> unit = GetCatapultFromPool(typeIndex)) return unit->Get<EnemyWeaponController>();
  // Callers can just return on null, as the wait before the next try is set here.
  nextSpawnDelay = retryDelay;
  return nullptr;
}

// Callers run this before SpawnWeapon, so that the unit starts with its level, aim and path in
// place.
void LevelLogic::EnlistUnit(int typeIndex, EnemyWeaponController& unit) {
  // The unlimited type never runs out, but its limit at one moment still holds, as
  // currentEnemyCountInWave rises below.
  if (unlimitedSpawn != unit.GetWeaponName()) weaponCountInWave[typeIndex]--;
  unit.SetWeaponUpgrade(weaponUpgradeInWave[typeIndex]);
  unit.SetWeaponShootCooldown();
  unit.SetWeaponStupidChance(weaponIsStupid[typeIndex]);
  if (auto aim = unit.weapon->Get<IAccuracyConfigurable>())
    aim->SetShootOnlyPlayerStickmans(weaponIsShootInPlayer[typeIndex]);
  unit.SetPhysicPath(weaponPhysicsPath[typeIndex]);
  enemysOnScreen().push_back(unit);
  entryOfUnit[unit.Id()] = typeIndex;
  currentEnemyCountInWave[typeIndex]++;
  nextSpawnDelay = multipleSpawnDelay;
}

}  // namespace Logic::Global
