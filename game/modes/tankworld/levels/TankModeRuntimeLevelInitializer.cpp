/*
 * Replaces the landscape in the scene by a copy of the level's template, then has the enemies made
 * from the spawn points in that copy, and the boss after them. An optional initializer may rebuild
 * the copy first, and LandscapeSpawned fires between ground and enemies. Game events do the rest:
 * the spawning of a boss raises two walls around the view, and its death or a continue takes them
 * down. The listeners are bound to this object from the constructor until Finalized.
 */
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/ITankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/object/Search.h"

TankModeRuntimeLevelInitializer::TankModeRuntimeLevelInitializer(
    Ref<TankModeLevelData> data, Ref<Logic::Global::LevelProjectileControll> control,
    std::shared_ptr<ITankModeRuntimeLevelInitializer> initializer)
    : data(data), levelProjectileControll(control), initializer(std::move(initializer)) {
  using Self = TankModeRuntimeLevelInitializer;
  EventManager::AddListener(GameEventType::ON_TRIGGER_SPAWN_BOSS, this, &Self::OnBossSpawned);
  EventManager::AddListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::continueLevel.Add(this, &Self::OnContinueGame);
}

void TankModeRuntimeLevelInitializer::Finalized() {
  using Self = TankModeRuntimeLevelInitializer;
  EventManager::RemoveListener(GameEventType::ON_TRIGGER_SPAWN_BOSS, this, &Self::OnBossSpawned);
  EventManager::RemoveListener(GameEventType::ON_ENEMY_KILLED, this, &Self::OnEnemyKilled);
  EventManager::continueLevel.Remove(this, &Self::OnContinueGame);
  data = nullptr;
  SpawnedLevel = nullptr;
  // The destructor calls Finalized as well, so it can run twice. The exchange empties the member
  // first, which keeps a second run from disposing of the enemies again.
  if (auto enemies = std::exchange(ManualEnemiesGenerator, nullptr)) enemies->Dispose();
}

// The order matters: GenerateEnemies looks for spawn points below SpawnedLevel, which
// SpawnLandscape sets.
void TankModeRuntimeLevelInitializer::Generate(float x, float y, float z) {
  SpawnLandscape(data->ManualLevelTemplate(), x, y, z);
  GenerateEnemies();
}

void TankModeRuntimeLevelInitializer::SpawnLandscape(Ref<TankModeRuntimeLevel> source, float x, float y, float z) {
  SceneObject& anchor = TankModeLevelLogic::Instance->Terrain->object;
  anchor.SetActive(false);
  // The old level goes before its successor is copied in, so the two never stand in the scene
  // together.
  if (SpawnedLevel) DestroyAtOnce(SpawnedLevel->object);

  Vector3 place = anchor.transform.Position();
  // x and y are offsets from the anchor, but z is not: an anchor at (5, 2) with x 10, y 0 and z 0
  // puts the level at (15, 2, -10).
  SpawnedLevel = Copy(source->object, {place.x + x, place.y + y, z - 10}, {})->Get<TankModeRuntimeLevel>();
  SpawnedLevel->Terrain->agent = Camera::Main()->transform;
  SpawnedLevel->Terrain->ForceGeneration();
  if (initializer) initializer->Initialize(*SpawnedLevel);
  // Comes after the initializer, so that units it may have brought in are caught as well.
  RemoveLeftoverUnits();
  LandscapeSpawned(*this);
}

void TankModeRuntimeLevelInitializer::RemoveLeftoverUnits() {
  auto units = SpawnedLevel->GetAllBelow<EnemyWeaponController>();
  if (units.empty()) return;
  Dev::Logger::LogError("Units were found in an enemy spawn point and are being removed: " + SpawnedLevel->Name());
  for (const Ref<EnemyWeaponController>& unit : units) DestroyAtOnce(unit->object);
}

void TankModeRuntimeLevelInitializer::GenerateEnemies() {
  ManualEnemiesGenerator = std::make_shared<TankModeRuntimeEnemiesInitializer>(data);
  ManualEnemiesGenerator->Generate(levelProjectileControll, SpawnedLevel->GetAllBelow<EnemySpawnPoint>());
  RegenerateBoss();
}

// Needs the generator that Generate makes, so it can't be called before that.
void TankModeRuntimeLevelInitializer::RegenerateBoss() {
  ManualEnemiesGenerator->GenerateBoss(levelProjectileControll);
}

void TankModeRuntimeLevelInitializer::OnBossSpawned(const Hashtable&) {
  // Without this, a second boss trigger would put new walls up while the earlier pair still
  // stands.
  RemoveBossLimiters();
  float y = TankModeLevelLogic::Instance->PlayerWeapon()->weaponParts.at(0)->transform.Position().y;
  auto raiseWall = [&](const std::string& name, float x) {
    bossPlaceLimiters.push_back(Copy(Content::LoadTemplate("Landscapes/CustomBlocks/" + name), {x, y, 0}, {}));
  };
  InfoGameplayController& view = *InfoGameplayController::instance;
  // Both walls stand just outside the view: with its edges at 40 and 64 they come to 38 and 67.
  raiseWall("RightLimiter", view.HorizontalExtendRight() + 3);
  // On the endless road, too: behind the view lies the gorge whose bridge has just been blown up.
  raiseWall("LeftLimiter", view.HorizontalExtendLeft() - 2);
}

void TankModeRuntimeLevelInitializer::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) RemoveBossLimiters();
}

void TankModeRuntimeLevelInitializer::RemoveBossLimiters() {
  // The list is emptied before the walls go, so a repeated call, such as a continue after the boss
  // has died, finds nothing to do.
  for (const Ref<SceneObject>& wall : std::exchange(bossPlaceLimiters, {}))
    if (wall) Destroy(wall);
}
