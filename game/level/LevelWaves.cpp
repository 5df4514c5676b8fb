// How the waves of a level come in.
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"

namespace Logic::Global {

void LevelLogic::LoadWaveData() {
  wave.clear();
  for (const LevelWaveCatapult& plan : Wave().enemyInWave)
    if (weaponPools.contains(plan.weaponName->prefabPath)) wave.push_back({plan, plan.weaponCount, {}});
}

Routine LevelLogic::SpawnEnemies() {
  while (!IsGameEnded) {
    int onScreen = static_cast<int>(InfoGameplayController::instance->enemys.size());
    if (onScreen >= Wave().catapultOnScreenPerMoment || !CanSpawnNewEnemy()) {
      co_await Seconds(Wave().multipleSpawnDelay);
      continue;
    }
    if (nextSpawnDelay > 0)
      nextSpawnDelay -= Time::frame;
    else
      SpawnOneEnemy();
    co_await NextFrame();
  }
}

void LevelLogic::SpawnOneEnemy() {
  nextSpawnDelay = Wave().multipleSpawnDelay;
  std::vector<WaveEntry*> ready;
  for (WaveEntry& entry : wave)
    if (entry.CanSpawn()) ready.push_back(&entry);
  if (ready.empty()) return;
  int choice = Wave().orderedSpawn ? 0 : Random::Shared().Range(0, static_cast<int>(ready.size()));
  if (!SpawnOneIslandEnemy(*ready[static_cast<size_t>(choice)])) nextSpawnDelay = 0.25f;
}

// False when all places that were tried are taken.
bool LevelLogic::SpawnOneIslandEnemy(WaveEntry& entry) {
  Ref<EnemyWeaponController> unit = GetCatapultFromPool(entry.plan.weaponName->prefabPath);
  if (!unit) return false;
  // Least form: drivers and fliers start just beyond the edge of the view.
  if (unit->CheckGroundWeapon() || unit->CheckFlyingWeapon()) {
    InfoGameplayController& view = *InfoGameplayController::instance;
    bool flies = unit->CheckFlyingWeapon();
    SpawnUnit(entry, *unit, {view.HorizontalExtendRight() + 8, flies ? 10 : view.VerticalExtendBottom() + 6});
    flies ? unit->StartFlyingMovement({}, 0) : unit->StartGroundMoving(0);
    return true;
  }
  for (int tries = 0; tries < 100; tries++) {
    Vector2 place = GetSpawnPosition(entry.plan.spawnRegions);
    if (!CheckSpawnPlace(*unit, place)) continue;
    SpawnUnit(entry, *unit, place);
    return true;
  }
  return false;
}

void LevelLogic::SpawnUnit(WaveEntry& entry, EnemyWeaponController& unit, Vector2 place) {
  entry.unitsLeft--;
  entry.alive.push_back(unit);
  InfoGameplayController::instance->enemys.push_back(unit);
  unit.SetWeaponUpgrade(entry.plan.weaponLevel - 1);
  unit.SetWeaponShootCooldown();
  unit.SetWeaponStupidChance(entry.plan.isStupid);
  unit.SpawnWeapon(place);
}

// The one that has rested longest. None while all are in the fight or still lie about.
Ref<EnemyWeaponController> LevelLogic::GetCatapultFromPool(const std::string& weaponName) {
  EnemyPool& pool = weaponPools.at(weaponName);
  for (size_t i = 0; i < pool.size(); i++) {
    std::rotate(pool.begin(), pool.begin() + 1, pool.end());
    if (!pool.back()->object.IsActive()) return pool.back();
  }
  return nullptr;
}

namespace {

// The view is cut into three rows of three regions, from the top left one on. Shares of the view, as seen with the
// player on the left.
Rect AreaOf(int region) {
  constexpr float lowestIsland = 0.2f;
  float left = 0.45f + 0.12f * static_cast<float>(region % 3), top = 0.75f - 0.19f * static_cast<float>(region / 3);
  return Rect::Between({left, std::max(top - 0.19f, lowestIsland)}, {left + 0.12f, top});
}

constexpr Rect anywhere{0.45f, 0.2f, 0.36f, 0.57f};

// Between a view with the player on the left and the one that the player has chosen, in either direction.
Vector2 AsSeen(Vector2 share) {
  return DataManager::instance->IsLeftHandControl() ? share : Vector2{1 - share.x, share.y};
}

}  // namespace

Vector2 LevelLogic::GetSpawnPosition(EnemySpawnRegions regions) const {
  std::vector<int> allowed;
  for (int region = 0; region < 9; region++)
    if (static_cast<int>(regions) & 1 << region) allowed.push_back(region);
  Random& random = Random::Shared();
  Rect area = allowed.empty() ? anywhere
                              : AreaOf(allowed[static_cast<size_t>(random.Range(0, static_cast<int>(allowed.size())))]);
  Vector2 share{random.Range(area.Min().x, area.Max().x), random.Range(area.Min().y, area.Max().y)};
  return Camera::Main()->ViewportToWorld(AsSeen(share));
}

// Free of other units and of what flies, and whole in view. What is left of a former fight is cleared away.
bool LevelLogic::CheckSpawnPlace(const EnemyWeaponController& unit, Vector2 place) const {
  if (!unit.colliderForSpawnCheck) {
    GameMessages::Warn("There is no spawn collider on " + unit.Name());
    return true;
  }
  const CapsuleCollider& room = *unit.colliderForSpawnCheck;
  Vector2 middle = place + room.Offset();
  std::vector<Ref<Collider>> there = Physics::OverlapCapsule(middle, room.Size(), room.Lying());
  for (const Ref<Collider>& other : there)
    if (other->object.HasTag(Tags::CheckingCapsule) || other->object.HasTag(Tags::Projectile)) return false;
  Vector2 corner = AsSeen(Camera::Main()->WorldToViewport(middle + room.Size() / 2));
  if (corner.x > 0.98f || corner.y > 0.95f) return false;
  for (const Ref<Collider>& other : there)
    if (Ref<DebrisParticle> piece = other->Get<DebrisParticle>()) piece->ForceDeactivate();
  return true;
}

}  // namespace Logic::Global
