#include "game/level/LevelProjectileControll.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/ProjectileController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/LevelLogic.h"
#include "runtime/math/Random.h"

namespace Logic::Global {

using Projectile::BaseProjectile;

void LevelProjectileControll::PreparePlayerProjectilesPool() {
  for (const Ref<BaseProjectile>& old : playersDefaultPool)
    if (old) Destroy(Ref<SceneObject>(old->object));
  playersDefaultPool.clear();
  Fill(playersDefaultPool, WeaponDataLoader::instance->GetDefaultProjectile(), playerPoolHolder, sizePool);
  isRecharged = true;
  EventManager::projectileChanged();
}

void LevelProjectileControll::PrepareEnemyProjectilesPool(const std::vector<ProjectileType>& types) {
  enemyPools.clear();
  enemySpecialPools.clear();
  specialProjectilesByEnemy.clear();
  for (ProjectileType type : types) Fill(enemyPools[type], type, enemyPoolHolder, sizePool);
  std::erase_if(enemyPools,
                [](const auto& entry) { return entry.second.empty(); });  // nobody draws one that does not exist
}

void LevelProjectileControll::GenerateSpecialAIPool(const std::vector<ProjectileType>& types,
                                                    const std::string& weaponName, bool needBiggerPool) {
  for (ProjectileType type : types) {
    Fill(enemySpecialPools[type], type, enemyPoolHolder, needBiggerPool ? increasedSizeSpecialPool : sizeSpecialPool);
    specialProjectilesByEnemy[weaponName].push_back(type);
  }
}

void LevelProjectileControll::Fill(Pool& pool, ProjectileType type, Ref<Transform> holder, int size) {
  Ref<SceneObject> prefab = ProjectileController::instance->GetPrefabByType(type);
  if (!prefab) return;
  while (static_cast<int>(pool.size()) < size) {
    Ref<BaseProjectile> projectile = Copy(prefab, holder)->Get<BaseProjectile>();
    projectile->InitProjectileInPool(this);
    pool.push_back(projectile);
  }
}

Ref<BaseProjectile> LevelProjectileControll::GetProjectileFromPlayerPool() {
  return isRecharged ? Rotate(playersDefaultPool) : nullptr;
}

Ref<BaseProjectile> LevelProjectileControll::GetProjectileFromAIPool() {
  if (enemyPools.empty()) return nullptr;
  auto pool = std::next(enemyPools.begin(), Random::Shared().Range(0, static_cast<int>(enemyPools.size())));
  return Rotate(pool->second);
}

Ref<BaseProjectile> LevelProjectileControll::GetSpecialProjectileFromAiPool(const std::string& catapultName) {
  auto types = specialProjectilesByEnemy.find(catapultName);
  if (types == specialProjectilesByEnemy.end()) return nullptr;
  int index = Random::Shared().Range(0, static_cast<int>(types->second.size()));
  return Rotate(enemySpecialPools[types->second[static_cast<size_t>(index)]]);
}

Ref<BaseProjectile> LevelProjectileControll::GetSpecialProjectileFromAiPool(const std::string& catapultName,
                                                                            ProjectileType projectileType) {
  return specialProjectilesByEnemy.contains(catapultName) ? Rotate(enemySpecialPools[projectileType]) : nullptr;
}

Ref<BaseProjectile> LevelProjectileControll::PeekSpecialProjectileFromAiPool(const std::string& catapultName,
                                                                             ProjectileType projectileType) {
  const Pool& pool = enemySpecialPools[projectileType];
  return specialProjectilesByEnemy.contains(catapultName) && !pool.empty() ? pool.front() : nullptr;
}

// The first in the queue, which goes to its end. When all are flying, its flight ends here.
Ref<BaseProjectile> LevelProjectileControll::Rotate(Pool& pool) {
  if (pool.empty()) return nullptr;
  Ref<BaseProjectile> oldest = pool.front();
  pool.pop_front();
  pool.push_back(oldest);
  if (oldest && oldest->IsLaunched()) oldest->ReturnToPool();
  return oldest;
}

void LevelProjectileControll::ProjectileShooted(GameSide, bool) {
  StartRoutine(Recharge(WeaponDataLoader::instance->GetDefaultProjectileRecharge()));
}

// The player loads as fast in slow motion as ever, and not at all in a pause.
Routine LevelProjectileControll::Recharge(float seconds) {
  isRecharged = false;
  co_await WaitForSecondsScaled(seconds, &PauseStack::SlowmoInverceScaler);
  isRecharged = true;
}

void LevelProjectileControll::MultiKill(int number) {
  if (levelLogic) levelLogic->MultiKill(number);
}

}  // namespace Logic::Global
