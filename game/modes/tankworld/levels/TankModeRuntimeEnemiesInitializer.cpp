/*
 * Builds the enemies of a level from its spawn points, and its boss from the level data. Both ways
 * lead through InitializeEnemy, which copies the prefab, sets it up, fits it for fighting a tank
 * on hilly ground, places it and announces it by an event. Generate and GenerateBoss store the
 * projectile control first, because the pools are filled through it. The texture dictionaries grow
 * with each new enemy and upgrade until Dispose empties them, together with the enemies and the
 * level data.
 */
#include "game/modes/tankworld/levels/TankModeRuntimeEnemiesInitializer.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/IKamikazeEnemy.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/LevelProjectileControll.h"
#include "game/modes/tank/enemies/TankModeFlyOnGridPathRecalculator.h"
#include "game/modes/tank/enemies/TankModeUnitWeaponTargetSetter.h"
#include "game/modes/tank/enemies/TankModeWeaponSettingsOverrider.h"
#include "game/modes/tank/enemies/ground/TankModeGroundUnitMovingLogic.h"
#include "game/modes/tank/player/observers/TankModeStandingOnObserver.h"
#include "game/modes/tank/player/observers/TankModeTiltAngleObserver.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/PassedBy.h"

namespace {
template <class T>
T& Having(SceneObject& unit) {
  // Keeps a component that the prefab already has, so the unit doesn't end up with two of a kind.
  Ref<T> own = unit.Get<T>();
  return own ? *own : unit.Add<T>();
}

// The units are those of the castle's levels: here they learn to aim at a tank and to get along with hills.
void FitForTankMode(EnemyWeaponController& controller, const WeaponData& record) {
  SceneObject& unit = controller.weapon->object;
  bool flies = controller.CheckFlyingWeapon(), drives = controller.CheckGroundWeapon();
  // The room that it takes is only searched for: the solver need not tell all that its own parts lie in it.
  controller.object.SetLayer(Layers::Number("IgnoreAll"));
  unit.Add<TankModeUnitWeaponTargetSetter>();
  unit.Add<TankModeWeaponSettingsOverrider>();
  // Flying units and kamikazes go without the tilt observer.
  if (!flies && !unit.Get<IKamikazeEnemy>()) unit.Add<TankModeTiltAngleObserver>().Initialize();
  // The observer for what a unit stands on needs a SimpleWeaponGeneric to work with, and goes to
  // ground vehicles and stickmen.
  if (auto simple = unit.Get<Logic::Weapon::SimpleWeaponGeneric>();
      simple && (drives || record.enemyDataCache.isStickman))
    Having<TankModeStandingOnObserver>(unit).Init(*simple);
  if (flies) Having<TankModeFlyOnGridPathRecalculator>(unit);
  // A driving boss gets no moving logic here. Other ground vehicles keep their own if they have
  // one, and it is initialized either way.
  if (drives && !controller.CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) {
    Ref<ITankModeGroundUnitMovingLogic> own = unit.Get<ITankModeGroundUnitMovingLogic>();
    (own ? *own : unit.Add<TankModeGroundUnitMovingLogic>()).Initialize();
  }
}

// Where the tank passes in front of an island's rock, it passes what stands on it, too: a barrel that points steeply up
// would catch there and tip the tank over. Its wreck, too, but not what breaks off.
void LetTheTankPass(EnemyWeaponController& island) {
  LayerMask tank{Layers::Mask({"PlayerWeaponLayer", "PlayerTrackPart"})};
  // Inactive pieces are included, so a part that is switched on later already lets the tank
  // through.
  for (const Ref<Body>& piece : island.GetAllBelow<Body>(Inactive::Include))
    if (piece->object.HasTag(Tags::CatapultPart) || piece->object.HasTag(Tags::CharacterPart))
      piece->object.Add<PassedBy>().layers = tank;
}

// The tank must not hide what stands on an island.
Vector3 AboveTheTank(Vector3 island) {
  constexpr float halfWidth = 8, room = 18;
  // Probes the ground at 8 to the left, in the middle and 8 to the right, and keeps the highest
  // demand. An island at 20 over ground at 5 rises to 23; over ground at 1 it stays at 20, since
  // it is never lowered. A probe that meets no ground changes nothing.
  for (float side : {-halfWidth, 0.0f, halfWidth})
    if (auto ground = GroundBelow({island.x + side, island.y})) island.y = std::max(island.y, ground->y + room);
  return island;
}

// A flying boss may go anywhere in the sky where it has room.
void OpenSkyFor(const Logic::Weapon::FlyWeaponGeneric& boss) {
  Ref<Logic::Pathfind::FlyOnGridController> flight = boss.flyOnGridController;
  flight->minDistanceToNextPointInPoints = flight->maxDistanceToNextPointInPoints = -1;
  // The offsets are one less than the size of the boss, with fractions cut off: a size of 3 by 2
  // gives 2 and 1.
  flight->SetGridOffset(0, static_cast<int>(boss.unitSize.x) - 1, 0, static_cast<int>(boss.unitSize.y) - 1);
}
}  // namespace

void TankModeRuntimeEnemiesInitializer::Generate(ProjectileControl control,
                                                 const std::vector<Ref<EnemySpawnPoint>>& points) {
  // Has to be set before the loop, as PrepareProjectiles and InitializeEnemy both use it.
  levelProjectileControll = control;
  control->PrepareEnemyProjectilesPool({ProjectileType::Stone});
  Enemies.clear();
  for (const Ref<EnemySpawnPoint>& point : points) {
    // Points without an enemy are skipped, so Enemies may be shorter than the list of points and
    // their indexes need not match.
    if (!point || !point->Enemy) continue;
    PrepareProjectiles(*point->Enemy);
    // Loads the textures for the upgrade of this point before the enemy is built; InitializeEnemy
    // itself asks for upgrade 0.
    PreloadEnemyTextures(*point->Enemy, point->Upgrade);
    Enemies.push_back(InitializeEnemy(*point->Enemy, point->Upgrade, point->transform, point->HasBombTrap));
  }
}

Ref<EnemyWeaponController> TankModeRuntimeEnemiesInitializer::InitializeEnemy(const WeaponData& enemy, int upgrade,
                                                                              Ref<Transform> container,
                                                                              bool hasBombTrap) {
  auto controller = Copy(enemy.PrefabEnemy(), {}, {}, container)->Get<EnemyWeaponController>();
  controller->InitializeWeapon(nullptr, levelProjectileControll);
  controller->SetWeaponName(enemy.prefabPath);
  controller->SetWeaponUpgrade(upgrade);
  FitForTankMode(*controller, enemy);
  // Static enemies are the ones that stand on islands: they let the tank pass and are lifted above
  // it below, while others take the container's position as it is.
  if (controller->IsWeaponStatic) LetTheTankPass(*controller);
  // The boss comes without a container and keeps the position that its copy was given.
  if (container)
    controller->transform.SetPosition(controller->IsWeaponStatic ? AboveTheTank(container->Position())
                                                                 : container->Position());
  PrepareProjectiles(enemy);
  PreloadEnemyTextures(enemy, 0);
  DebrisShards::Prepare(controller->object, upgrade);
  // Sent last, so that listeners get an enemy that already has its weapon, upgrade and place.
  EventManager::TriggerEvent(GameEventType::ON_ENEMY_INITIALIZED,
                             {{"enemyWeaponController", controller}, {"hasBombTrap", hasBombTrap}});
  return controller;
}

void TankModeRuntimeEnemiesInitializer::GenerateBoss(ProjectileControl control) {
  // Reads the level data, so it has to run before Dispose. Without a boss in the data, the control
  // and Boss stay untouched.
  if (!data->bossEnemy) return;
  levelProjectileControll = control;
  Boss = InitializeEnemy(*data->bossEnemy, 0, nullptr, false);
  if (auto flier = Boss->weapon->Get<Logic::Weapon::FlyWeaponGeneric>()) OpenSkyFor(*flier);
}

void TankModeRuntimeEnemiesInitializer::PrepareProjectiles(const WeaponData& enemy) {
  levelProjectileControll->GenerateSpecialAIPool(enemy.availableProjectilesToShoot, enemy.prefabPath, false);
}

void TankModeRuntimeEnemiesInitializer::PreloadEnemyTextures(const WeaponData& enemy, int upgrade) {
  std::vector<std::string> names;
  // The key is the prefab path with the upgrade number behind it, such as "Path2" for upgrade 2,
  // so each upgrade is looked up separately and one that is present isn't gathered again.
  if (!fullDictionary.contains(enemy.prefabPath + std::to_string(upgrade)))
    LevelData::GatherWeapon(fullDictionary, destDictionary, names, enemy, upgrade);
  // Runs even when nothing was gathered, so the gameplay controller is given the dictionaries for
  // every enemy.
  InfoGameplayController::instance->SetAtlasDictionaries(fullDictionary, destDictionary);
}

void TankModeRuntimeEnemiesInitializer::Dispose() {
  fullDictionary.clear();
  destDictionary.clear();
  Enemies.clear();
  Boss = nullptr;
  data = nullptr;
}
