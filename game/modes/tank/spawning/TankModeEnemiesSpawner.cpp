/*
 * Wakes parked enemies and the boss, and keeps the list of those in play. Two game events drive
 * it: one wakes the enemies between two road positions, the other the boss. Both paths end in
 * SpawnEnemy, which sets up the enemy, adds it to spawnedEnemies and registers it with the scene
 * through OnEnemySpawned. A routine that runs on the level logic walks the same list every 0.3
 * seconds to hide or show enemies, and a kill event takes them out. Dispose has to undo
 * Initialize, as the listeners and the routine use this object.
 */
#include "game/modes/tank/spawning/TankModeEnemiesSpawner.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/aiming/Single_Archer.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/level/LevelLogic.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/object/Search.h"

namespace {

// Gives the generator itself, not a copy, so erasing from its Enemies changes the parked list for
// everyone. The level logic and its level initializer must exist by then.
TankModeRuntimeEnemiesInitializer& ParkedEnemies() {
  return *TankModeLevelLogic::Instance->RuntimeLevelInitializer->ManualEnemiesGenerator;
}

// Null for a weapon of any other kind. The callers use that to tell simple units from crewed ones,
// or to skip a setting.
Logic::Weapon::SimpleWeaponGeneric* SimpleUnitOf(const EnemyWeaponController& enemy) {
  return dynamic_cast<Logic::Weapon::SimpleWeaponGeneric*>(enemy.weapon.Get());
}

// Frost, fire and acid would never end on whoever is hidden.
bool Suffers(Logic::Weapon::WeaponGeneric& unit) {
  // Null for a unit without a crew, and then its parts alone decide.
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(&unit);
  return std::ranges::any_of(
             unit.weaponParts,
             [](const auto& part) { return part && (part->IsFrozen() || part->isOnFire || part->isUnderAcid); }) ||
         (crewed && std::ranges::any_of(crewed->GetAllCharacters(), [](const auto& man) {
            return man && (man->IsFrozen() || man->IsOnFire() || man->IsUnderAcid());
          }));
}

// Guards both ways of the switch: an enemy that fails here keeps its present state, shown or
// hidden, until a later sweep finds it fit again.
bool MayBeHidden(const EnemyWeaponController& enemy) {
  return !enemy.weapon->IsDestroyed() && !enemy.isImprisonedInBubble && !Suffers(*enemy.weapon) &&
         !enemy.CheckAbilityPresence(WeaponSpecialAbilities::IsBoss);
}

// The first place that exists wins: the part that counts for damage, the first of the crew, the
// reference point, and at last the unit's own transform.
Transform& WhereIs(Logic::Weapon::WeaponGeneric& unit) {
  if (unit.partForCheckWeaponCanGetDamage) return unit.partForCheckWeaponCanGetDamage->transform;
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(&unit);
  // Only the front slot of the crew is looked at. If it is null, the reference point is taken even
  // when later slots are filled.
  if (crewed && !crewed->GetAllCharacters().empty() && crewed->GetAllCharacters().front())
    return crewed->GetAllCharacters().front()->transform;
  return unit.ReferencePoint() ? *unit.ReferencePoint() : unit.transform;
}

void SetShown(EnemyWeaponController& enemy, bool isShown) {
  // The sweep calls this several times a second, so shooting and AI must be started or stopped
  // only when the state really changes.
  if (enemy.object.ActiveSelf() == isShown) return;
  enemy.object.SetActive(isShown);
  if (auto* unit = SimpleUnitOf(enemy)) return isShown ? unit->ForceStartShooting() : unit->ForceStopShooting();
  if (!isShown) return;
  // A cast to a reference throws std::bad_cast instead of giving null, so whatever is not a simple
  // unit must be an IEnemyWeapon to be shown again.
  dynamic_cast<IEnemyWeapon&>(*enemy.weapon).StartWeaponAI();  // hiding has ended whatever a soldier was about
  for (const auto& archer : enemy.GetAllBelow<Logic::Character::Single_Archer>()) archer->CharacterReady();
}

}  // namespace

void TankModeEnemiesSpawner::Initialize(Ref<TankModeLevelData> levelData) {
  using enum GameEventType;
  data = levelData;
  spawnedEnemies.clear();
  EventManager::AddListener(ON_TRIGGER_SPAWN_MANUAL_UNITS, this, &TankModeEnemiesSpawner::OnTriggerSpawnManualUnits);
  EventManager::AddListener(ON_ENEMY_KILLED, this, &TankModeEnemiesSpawner::OnEnemyKilled);
  EventManager::AddListener(ON_TRIGGER_SPAWN_BOSS, this, &TankModeEnemiesSpawner::OnTriggerBossSpawn);
  // This class is no component, so the level logic runs the routine and the handle is kept for
  // Dispose. When the constructor calls Initialize, this starts the sweep of this class, for a
  // virtual call made during construction does not reach an override in a subclass.
  hiding = TankModeLevelLogic::Instance->StartRoutine(HideEnemiesOutsideScreen());
}

void TankModeEnemiesSpawner::Dispose() {
  using enum GameEventType;
  EventManager::RemoveListener(ON_TRIGGER_SPAWN_MANUAL_UNITS, this, &TankModeEnemiesSpawner::OnTriggerSpawnManualUnits);
  EventManager::RemoveListener(ON_ENEMY_KILLED, this, &TankModeEnemiesSpawner::OnEnemyKilled);
  EventManager::RemoveListener(ON_TRIGGER_SPAWN_BOSS, this, &TankModeEnemiesSpawner::OnTriggerBossSpawn);
  hiding.Stop();
  spawnedEnemies.clear();
}

void TankModeEnemiesSpawner::OnTriggerSpawnManualUnits(const Hashtable& args) {
  if (!args.Has("position") || !args.Has("nextTriggerPosition")) return;
  // Only x counts, and both ends belong to the stretch. With triggers at 40 and 60, an enemy at 60
  // wakes with the first one. The second does not wake it again, because it has left the parked
  // list.
  float from = args.Get<Vector3>("position").x, to = args.Get<Vector3>("nextTriggerPosition").x;
  // The loop runs over a list of its own, so erasing from the parked enemies inside it does not
  // upset the iteration.
  for (const Ref<EnemyWeaponController>& enemy : GetEnemiesInArea(from, to)) {
    SpawnEnemy(*enemy, enemy->transform.Position());
    std::erase(ParkedEnemies().Enemies, enemy);
  }
}

// Keeps the order of the parked list and passes over null entries. If toX is less than fromX,
// nothing is found.
std::vector<Ref<EnemyWeaponController>> TankModeEnemiesSpawner::GetEnemiesInArea(float fromX, float toX) {
  std::vector<Ref<EnemyWeaponController>> found;
  for (const Ref<EnemyWeaponController>& enemy : ParkedEnemies().Enemies)
    if (enemy && enemy->transform.Position().x >= fromX && enemy->transform.Position().x <= toX) found.push_back(enemy);
  return found;
}

void TankModeEnemiesSpawner::OnTriggerBossSpawn(const Hashtable&) {
  if (Ref<EnemyWeaponController> boss = ParkedEnemies().Boss) SpawnEnemy(*boss, GetBossSpawnPosition());
}

// Needs a parked boss, which OnTriggerBossSpawn has checked before it asks.
Vector2 TankModeEnemiesSpawner::GetBossSpawnPosition() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  if (ParkedEnemies().Boss->CheckFlyingWeapon()) return {view.HorizontalExtendRight() + 5, view.VerticalExtendTop()};
  // The taller the view, the deeper below the road its lower edge.
  float road = TankModeLevelLogic::Instance->CurrentPlayerTank->Mover()->CurrentPosition().y;
  // Takes the higher of two heights, so the boss starts at most 10 below the road. With the road
  // at 0, a lower edge at -6 gives max(4, -10) = 4, and one at -25 gives max(-15, -10) = -10.
  return {view.HorizontalExtendRight() + 10, std::max(view.VerticalExtendBottom() + 10, road - 10)};
}

// Enemies aim well here: whether a shot hits is up to the band that it is aimed at.
void TankModeEnemiesSpawner::SpawnEnemy(EnemyWeaponController& enemy, Vector2 spawnPosition) {
  enemy.SetWeaponShootCooldown();
  enemy.SetWeaponStupidChance(false);
  if (auto* unit = SimpleUnitOf(enemy)) unit->SetAllWeaponSuperAccuracy();
  enemy.SpawnWeapon(spawnPosition);
  if (enemy.CheckFlyingWeapon()) {
    InfoGameplayController& view = *InfoGameplayController::instance;
    enemy.StartFlyingMovement({view.HorizontalExtendRight(), view.VerticalExtend()}, 0);
  }
  // From here on the sweep may hide this enemy, and OnEnemyKilled has to find it in the list.
  spawnedEnemies.emplace_back(enemy);
  OnEnemySpawned(enemy);
}

void TankModeEnemiesSpawner::OnEnemySpawned(EnemyWeaponController& enemy) {
  if (enemy.CheckAbilityPresence(WeaponSpecialAbilities::IsBoss))
    EventManager::bossShowEffect(Logic::Global::LevelLogic::GetBossByController(enemy));
  InfoGameplayController::instance->enemys.emplace_back(enemy);
  auto rules = Logic::Global::GameMode::TankMode::TankModeManager::MainModel();
  if (auto* unit = SimpleUnitOf(enemy))
    for (const auto& module : unit->Weapons()) {
      auto* cannon = dynamic_cast<Logic::Weapon::UniversalWeapon::UniversalWeaponCannon*>(module.Get());
      // The cast gives null for an empty slot or another kind of module. Cannons without the flag
      // keep the first delay that they came with.
      if (cannon && cannon->fetchShootDelayFromLevelSettings)
        cannon->firstShootDelay = {rules->stickmansOnConstructionsSettings.FirstShootDelay, true};
    }
  if (auto mover = enemy.weapon->Get<Logic::Weapon::UnitGroundMoving>())
    mover->adjustVolume = {rules->groundUnitsVolumeAdjustSettings, true};
}

void TankModeEnemiesSpawner::OnEnemyKilled(const Hashtable& args) {
  // An event that carries no enemy leaves the list as it is.
  if (auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController")) std::erase(spawnedEnemies, enemy);
}

Routine TankModeEnemiesSpawner::HideEnemiesOutsideScreen() {
  while (true) {
    // The wait stands first, so no enemy is hidden or shown while Initialize is still at work.
    co_await Seconds(0.3f);
    std::erase(spawnedEnemies, nullptr);  // they have gone with their endless stage
    // With the left edge at 100 the line lies at 80: an enemy at 79 is hidden, one at 80 is shown.
    // There is no limit ahead, and a hidden enemy comes back if the view returns to it.
    float line = InfoGameplayController::instance->HorizontalExtendLeft() - c_XOffsetToHideEnemy;
    // Walks a copy, so that a change to spawnedEnemies set off by showing or hiding cannot break
    // the loop. The null test covers an enemy that goes in the meantime.
    for (const Ref<EnemyWeaponController>& enemy : std::vector(spawnedEnemies))
      if (enemy && MayBeHidden(*enemy)) SetShown(*enemy, WhereIs(*enemy->weapon).Position().x >= line);
  }
}
