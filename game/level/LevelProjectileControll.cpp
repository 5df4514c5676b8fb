/*
 * Keeps ready copies of projectiles in one queue for each type, so that shots reuse them. Separate
 * sets of queues serve the tower's weapons, the skills, the common enemy shots and the special
 * shots of named enemies. The Prepare and Generate methods must fill them first, as a request for
 * a type without a queue gives null. Requests that find a queue end in Rotate, which hands out the
 * front copy and at once puts it at the back, so a queue never shrinks and the copy longest unused
 * comes next.
 */
#include "game/level/LevelProjectileControll.h"

#include "game/data/inventory/ProjectileController.h"
#include "game/level/LevelLogic.h"
#include "runtime/math/Random.h"

namespace Logic::Global {
namespace {

// The list must not be empty. The common one is tested by its caller, and a special one is created
// only together with its first type.
ProjectileType AnyType(const std::vector<ProjectileType>& types) {
  return types[Random::Shared().Range(0, static_cast<int>(types.size()))];
}

}  // namespace

using Handed = LevelProjectileControll::Handed;

void LevelProjectileControll::PrepareTowerWeaponsPool(const Types& types) {
  for (ProjectileType type : types) GenerateTowersWeaponPool(type);
}

void LevelProjectileControll::PrepareSkillPool(const Types& types) {
  for (ProjectileType type : types) GenerateSkillsPool(type);
}

// Only forgets the former enemy copies. DestroyEnemyProjectiles destroys them first and then calls
// this with no types, which just clears the records.
void LevelProjectileControll::PrepareEnemyProjectilesPool(const Types& types) {
  enemyProjectilePools.clear();
  enemysProjectiles.clear();
  enemySpecialPools.clear();
  specialProjectilesByEnemy.clear();
  for (ProjectileType type : types) GenerateAIPool(type);
}

void LevelProjectileControll::DestroyEnemyProjectiles() {
  for (const Pools* pools : {&enemyProjectilePools, &enemySpecialPools})
    for (const auto& [type, pool] : *pools)
      for (const Handed& projectile : pool)
        if (projectile) Destroy(projectile->object);
  PrepareEnemyProjectilesPool({});
}

void LevelProjectileControll::GenerateTowersWeaponPool(ProjectileType type) {
  AddPool(towerWeaponsProjectilePools, type, towerWeaponsPoolHolder, sizeTowerWeaponsPool);
}

void LevelProjectileControll::GenerateSkillsPool(ProjectileType type) {
  AddPool(skillProjectilePools, type, skillsPoolHolder, sizeTowerWeaponsPool);
}

void LevelProjectileControll::GenerateAIPool(ProjectileType type) {
  // A type is noted only when its queue is new, so one listed twice doesn't gain a double chance
  // in AnyType, and one without a prefab is never drawn.
  if (AddPool(enemyProjectilePools, type, enemyPoolHolder, sizePool)) enemysProjectiles.push_back(type);
}

void LevelProjectileControll::GenerateSpecialAIPool(const Types& types, const std::string& weaponName,
                                                    bool needBiggerPool) {
  int size = weaponName == "Enemy_Island_Ballista_Arrow" ? sizeSpecialHwacha : sizeSpecialPool;
  for (ProjectileType type : types) {
    AddPool(enemySpecialPools, type, enemyPoolHolder, size);
    // The test keeps the index operator from making an empty queue for a type without a prefab.
    // Fill tops up to a size and doesn't add to it: from 5 to 8 it makes 3 copies.
    if (needBiggerPool && enemySpecialPools.contains(type))
      Fill(enemySpecialPools[type], type, enemyPoolHolder, increasedSizeSpecialPool);
    specialProjectilesByEnemy[weaponName].push_back(type);
  }
}

bool LevelProjectileControll::AddPool(Pools& pools, ProjectileType type, Ref<Transform> holder, int size) {
  Pool pool;
  // Filled aside and moved in only on success, so a missing prefab leaves no empty queue behind.
  if (pools.contains(type) || !Fill(pool, type, holder, size)) return false;
  pools[type] = std::move(pool);
  return true;
}

bool LevelProjectileControll::Fill(Pool& pool, ProjectileType type, Ref<Transform> holder, int size) {
  Ref<SceneObject> prefab = ProjectileController::instance->GetPrefabByType(type);
  if (!prefab) return false;
  while (std::ssize(pool) < size) {
    Handed projectile = Copy(prefab, holder)->Get<Projectile::BaseProjectile>();
    projectile->InitProjectileInPool(this);
    pool.push_back(projectile);
  }
  return true;
}

Handed LevelProjectileControll::GetProjectileFromTowerWeaponsPool(ProjectileType type) {
  return Rotate(towerWeaponsProjectilePools, type);
}

Handed LevelProjectileControll::GetProjectileFromSkillsPool(ProjectileType type) {
  return Rotate(skillProjectilePools, type);
}

Handed LevelProjectileControll::GetProjectileFromAIPool() {
  return enemysProjectiles.empty() ? nullptr : Rotate(enemyProjectilePools, AnyType(enemysProjectiles));
}

Handed LevelProjectileControll::GetSpecialProjectileFromAiPool(const std::string& catapultName) {
  auto types = specialProjectilesByEnemy.find(catapultName);
  return types == specialProjectilesByEnemy.end() ? nullptr : Rotate(enemySpecialPools, AnyType(types->second));
}

Handed LevelProjectileControll::GetSpecialProjectileFromAiPool(const std::string& catapultName,
                                                               ProjectileType projectileType) {
  // The name need only be known; whether this type was listed for it is not asked.
  return specialProjectilesByEnemy.contains(catapultName) ? Rotate(enemySpecialPools, projectileType) : nullptr;
}

// Shows the copy the next request for this type would hand out, without turning the queue or
// ending that copy's flight.
Handed LevelProjectileControll::PeekSpecialProjectileFromAiPool(const std::string& catapultName,
                                                                ProjectileType projectileType) const {
  auto pool = enemySpecialPools.find(projectileType);
  if (!specialProjectilesByEnemy.contains(catapultName) || pool == enemySpecialPools.end()) return nullptr;
  return pool->second.empty() ? nullptr : pool->second.front();
}

Handed LevelProjectileControll::Rotate(Pools& pools, ProjectileType type) {
  auto pool = pools.find(type);
  return pool == pools.end() ? nullptr : Rotate(pool->second);
}

// The first in the queue, which goes to its end. When all are flying, its flight ends here.
Handed LevelProjectileControll::Rotate(Pool& pool) {
  // With copies A, B and C, the first request gives A and leaves {B, C, A}; the fourth gives A
  // again.
  if (pool.empty()) return nullptr;
  Handed oldest = pool.front();
  pool.pop_front();
  pool.push_back(oldest);
  if (oldest && oldest->IsLaunched()) oldest->ReturnToPool();
  return oldest;
}

void LevelProjectileControll::MultiKill(int number) {
  if (levelLogic) levelLogic->MultiKill(number);
}

}  // namespace Logic::Global
