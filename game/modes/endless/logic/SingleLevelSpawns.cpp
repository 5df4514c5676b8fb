// How enemies are made ready, and how they leave the queue for their places.
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/DebrisShards.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/LevelView.h"
#include "game/modes/endless/logic/SingleLevelLogic.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/time/Time.h"

namespace Logic::Global {
namespace {
// Both searches below change their terms after half of these.
constexpr int triesForPlace = 100;

bool HasIslandToShare(const EnemyWeaponController& unit) {
  // The host must stand on something and carry nobody. A parasite with an island of its own is no
  // host either.
  bool hasIsland = unit.Island() || unit.detendCollider;  // a runner is of no kind either
  return hasIsland && !unit.CheckGroundWeapon() && !unit.CheckFlyingWeapon() && !unit.HaveParasite() &&
         !unit.CheckAbilityPresence(WeaponSpecialAbilities::IsParasite);
}

// A catapult's stone is still rising there: a near island at full height could never be hit, and would end the run.
float HighestIslandAt(float x) { return Lerp(0.62f, 0.75f, InverseLerp(0.45f, 0.62f, x)); }
}  // namespace

Ref<EnemyWeaponController> SingleLevelLogic::InstantiateEnemy(const WeaponData& data, int upgradeLevel) {
  InfoGameplayController& info = *InfoGameplayController::instance;
  std::vector<std::string> names;
  LevelData::GatherWeapon(info.fullDictionary, info.destDictionary, names, data, upgradeLevel);

  // Set up fully here, before it is queued, so that placing it later needs only a position.
  auto enemy = Copy(Content::LoadTemplate("Enemy/" + data.prefabPath), transform)->Get<EnemyWeaponController>();
  enemy->InitializeWeapon(this, projectileControl);
  enemy->SetWeaponName(data.prefabPath);
  enemy->SetWeaponUpgrade(upgradeLevel);
  DebrisShards::Prepare(enemy->object, upgradeLevel);

  if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::SpecialProjectileOnly))
    PrepareOwnProjectiles(data, enemy->CheckAbilityPresence(WeaponSpecialAbilities::BiggerSpecialPool));
  // Children get their projectiles together with the parent, whether or not he needs a pool
  // himself. Empty entries are skipped.
  for (const Ref<WeaponData>& child : data.childEnemies)
    if (child) PrepareOwnProjectiles(*child, false);
  return enemy;
}

void SingleLevelLogic::PrepareOwnProjectiles(const WeaponData& data, bool needBiggerPool) {
  // The pool goes by the template's path, not by the single unit.
  projectileControl->GenerateSpecialAIPool(WeaponDataLoader::instance->GetEnemysSpecialProjectiles(data.prefabPath),
                                           data.prefabPath, needBiggerPool);
}

// Leaves the queue alone, since a boss may already stand at its head.
void SingleLevelLogic::BeginQueue() {
  notGroundEnemyInModule.clear();
  notGroundEnemyInModuleUpgrade.clear();
  hasGroundEnemy = hasGround1 = false;
}

void SingleLevelLogic::Enqueue(Ref<WeaponData> data, int upgradeLevel) {
  // The unit is created on queueing, not on its turn, so a whole module is built at once.
  Ref<EnemyWeaponController> enemy = InstantiateEnemy(*data, upgradeLevel);
  SpawnQueue().push_back(enemy->object);
  if (enemy->CheckGroundWeapon()) {
    hasGroundEnemy = true;
    hasGround1 |= data->prefabPath == "Enemy_ground_1";
  } else {
    // The two lists share their indexes and must grow together.
    notGroundEnemyInModule.push_back(data);
    notGroundEnemyInModuleUpgrade.push_back(upgradeLevel);
  }
}

Ref<EnemyWeaponController> SingleLevelLogic::InstantiateNotGroundEnemy(int among) {
  // The list must not be empty; SpawnOneEnemy checks that before it asks for a replacement. A
  // negative bound is raised to 0.
  int index = Random::Shared().Range(0, std::max(among, 0));
  return InstantiateEnemy(*notGroundEnemyInModule[index], notGroundEnemyInModuleUpgrade[index]);
}

void SingleLevelLogic::CheckSpawnLevel(bool ground, bool ground1) {
  // Ground units push the islands up: by default they start at 0.25 of the view without any, at
  // 0.47 with Enemy_ground_1, and at 0.38 with other ground units.
  minYIslandSpawnLevel = !ground ? minYWithoutGround : ground1 ? minYForGround1 : minYForOtherGround;
}

void SingleLevelLogic::RestartSpawning() {
  // Stopped first, or two loops would draw from the same queue.
  enemySpawnRoutine.Stop();
  enemySpawnRoutine = StartRoutine(SpawnNextEnemy());
}

// Each turn either waits for room, counts down a delay frame by frame, or places one unit. The
// loop doesn't end with an empty queue: it keeps looking until the game ends or somebody stops it,
// and CheckWaveEnding relies on its still running.
Routine SingleLevelLogic::SpawnNextEnemy() {
  while (!IsGameEnded) {
    const auto& onScreen = enemysOnScreen();
    // Looking at the first unit is enough, because a boss comes onto a cleared field. While he is
    // there, the next module waits behind him.
    bool isBossFight = !onScreen.empty() && onScreen.front()->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss);
    if (std::ssize(onScreen) >= allowedEnemyCountOnScrren || spawnInProcess || isBossFight || SpawnQueue().empty()) {
      co_await Seconds(multipleSpawnDelay);
    } else if (firstEnemySpawnDelay > 0 || nextSpawnDelay > 0) {
      (firstEnemySpawnDelay > 0 ? firstEnemySpawnDelay : nextSpawnDelay) -= Time::frame;
      co_await NextFrame();
    } else {
      spawnInProcess = true;
      // The result isn't needed here: after a failure nextSpawnDelay holds the retry delay, and
      // the loop comes round again.
      SpawnOneEnemy();
      spawnInProcess = false;
    }
  }
}

// The ground has room for one unit at a time, as long as another kind can come in its stead.
bool SingleLevelLogic::SpawnOneEnemy() {
  nextSpawnGround = nextSpawnFlying = nextSpawnParasite = false;
  // Only looked at, not taken: if no place is found, the queue stays as it was and the same unit
  // is tried again.
  Ref<EnemyWeaponController> next = SpawnQueue().front()->Get<EnemyWeaponController>();
  // A boss is never replaced, and without any other kind in the module the ground unit has to find
  // a lane beside the first.
  bool isReplaced = next->CheckGroundWeapon() && !notGroundEnemyInModule.empty() &&
                    !next->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss) &&
                    std::ranges::any_of(enemysOnScreen(), [](const auto& unit) { return unit->CheckGroundWeapon(); });
  Ref<EnemyWeaponController> enemy = isReplaced ? InstantiateNotGroundEnemyToReplace() : next;
  bool isPlaced = Place(*enemy);
  // Just one of the two survives. A placed replacement uses up the turn of the queued unit, which
  // is destroyed; one without a place is destroyed itself, and the next try draws another.
  if (isReplaced) Destroy(Ref<SceneObject>((isPlaced ? next : enemy)->object));
  nextSpawnDelay = isPlaced ? 1 : retryDelay;
  if (!isPlaced) return false;
  // Not before the replacement is chosen, which depends on the queue's length, and not after the
  // limit is set, which counts those left.
  SpawnQueue().pop_front();
  CheckMaxOnScreenCount();
  return true;
}

// The kind decides the search. Only a flying unit is sure of a place; the others may return false
// without having been released.
bool SingleLevelLogic::Place(EnemyWeaponController& enemy) {
  if (enemy.CheckGroundWeapon()) return PlaceOnGround(enemy);
  if (!enemy.CheckFlyingWeapon())
    return enemy.CheckAbilityPresence(WeaponSpecialAbilities::IsParasite) ? PlaceAsParasite(enemy)
                                                                          : PlaceOnIsland(enemy);
  PlaceInAir(enemy);
  return true;
}

void SingleLevelLogic::Release(EnemyWeaponController& enemy, Vector2 place) {
  enemy.SetWeaponShootCooldown();
  // From here on the unit counts against the limit on screen, so Release is called only once its
  // place is certain.
  enemysOnScreen().push_back(enemy);
  lastSpawnedEnemy = enemy;
  enemy.SpawnWeapon(place);
}

bool SingleLevelLogic::PlaceOnGround(EnemyWeaponController& enemy) {
  // Positions are shares of the view, so 1.1 lies beyond its right edge.
  float from = 1.1f, to = 0;  // a ram takes no lane: it is bound for the tower
  if (!enemy.CheckIfRam()) {
    bool haveTeleport = enemy.CheckAbilityPresence(WeaponSpecialAbilities::Teleport);
    to = MultipleGroundHandling(haveTeleport, enemy, 0);
    // Leaves before Release, so a unit without a lane never enters the field.
    if (to == noLane) return false;
    // A teleporting unit appears just short of its lane: for a lane at 0.6 it starts at 0.775
    // instead of 1.2.
    from = haveTeleport ? to + 0.175f : 1.2f;
  }
  Release(enemy, LevelView::ToGround({from, 0.05f}));
  enemy.StartGroundMoving(LevelView::ToGround({to, 0.05f}).x);
  return true;
}

void SingleLevelLogic::PlaceInAir(EnemyWeaponController& enemy) {
  Random& random = Random::Shared();
  float x = random.Range(0.45f, 0.7f), height = random.Range(0.6f, 0.85f);
  Release(enemy, GetFlySpawnPoint(height));
  // The flight ends near the height at which it began: from 0.7 it goes to somewhere between 0.65
  // and 0.75.
  enemy.StartFlyingMovement(LevelView::ToWorld({x, random.Range(height - 0.05f, height + 0.05f)}), 0);
}

bool SingleLevelLogic::PlaceOnIsland(EnemyWeaponController& enemy) {
  Random& random = Random::Shared();
  for (int tries = 0; tries < triesForPlace; tries++) {
    float x = random.Range(0.45f, maxXIslandSpawnLevel);
    // The lower bound was set for the whole module by CheckSpawnLevel. The upper one rises with
    // the distance, from 0.62 at x 0.45 to 0.75 at x 0.62.
    Vector2 share{x, random.Range(minYIslandSpawnLevel, HighestIslandAt(x))};
    // While the tutorial shows how to aim, the target stands at a fixed spot, and the drawn
    // numbers play no part.
    Vector2 place = TutorialManager::IsShowingAim()
                        ? Vector2{currentPlayerController->transform.Position().x + 40, 0}
                        : LevelView::ToIsland(share, currentPlayerController->weapon->transform.Position());
    // The first 50 tries insist on a place over the road; the other 50 take any that is free.
    if (tries < triesForPlace / 2 && !LevelView::IsOverRoad(place)) continue;  // lower where there is no room above
    if (!CheckSpawnPlace(0, enemy, place, {}, true, true)) continue;
    Release(enemy, place);
    return true;
  }
  return false;
}

// On the island of the last unit that has none yet; failing that, on an island of its own.
bool SingleLevelLogic::PlaceAsParasite(EnemyWeaponController& enemy) {
  Ref<EnemyWeaponController> host;
  for (const Ref<EnemyWeaponController>& unit : enemysOnScreen())
    if (HasIslandToShare(*unit)) host = unit;
  std::optional<Vector2> onHost = host ? PlaceOnHost(enemy, *host) : std::nullopt;
  for (int tries = 0; tries < triesForPlace; tries++) {
    // The spot on a host is the same at each try, so after 50 failures he is given up for random
    // places.
    if (!onHost || tries >= triesForPlace / 2) host = nullptr;
    Vector2 place = host ? *onHost : GetParasiteSpawnPosition();
    std::vector<int> ignored;
    // The host stands at that very spot and would otherwise block it.
    if (host) ignored.push_back(host->object.Id());
    if (!CheckSpawnPlace(0, enemy, place, ignored, true, true) || (host && host->IsWeaponDestroyed)) continue;
    // Without a host this passes null, and the unit lives on its own island.
    enemy.SetAsParasiteToWeapon(host);
    Release(enemy, place);
    return true;
  }
  return false;
}

// Ends with the boss at the head of the queue. Whom a continue has queued meanwhile would end the module once more, and
// bring a second boss.
Routine SingleLevelLogic::AnnounceBoss() {
  co_await Seconds(4);
  // A lost game holds the boss back until the player continues, here and again after the effect,
  // since he may lose in between.
  co_await While([this] { return IsGameEnded; });
  for (const Ref<SceneObject>& unit : std::exchange(SpawnQueue(), {})) Destroy(unit);
  EventManager::bossShowEffect(GetBossByController(*moduleBoss));
  co_await Seconds(2.5f);
  co_await While([this] { return IsGameEnded; });
  // Reads moduleBoss before the next module replaces it.
  SpawnQueue().push_front(moduleBoss->object);
}

// Nobody else would try again, should he find no place.
Routine SingleLevelLogic::BringBoss() {
  while (!SpawnOneEnemy()) co_await Seconds(retryDelay);
}

}  // namespace Logic::Global
