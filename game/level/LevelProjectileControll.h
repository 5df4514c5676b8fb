#pragma once
#include <deque>
#include <map>

#include "game/combat/projectile/BaseProjectile.h"

namespace Logic::Global {

class LevelLogic;

// Owns every projectile of a level. Each kind has a queue that is made when the level begins; one that is handed out
// goes to its end at once, so that nothing is made in play, and the oldest comes round again when all are flying.
class LevelProjectileControll : public Component {
 public:
  Ref<LevelLogic> levelLogic;
  Ref<Transform> enemyPoolHolder;
  Ref<Transform> playerPoolHolder;
  int sizeSpecialPool = 20;
  int increasedSizeSpecialPool = 36;
  FIELDS(LevelProjectileControll, Component, levelLogic, enemyPoolHolder, playerPoolHolder, sizeSpecialPool,
         increasedSizeSpecialPool)

  void PreparePlayerProjectilesPool();
  void PrepareEnemyProjectilesPool(const std::vector<ProjectileType>& types);
  // Those that only enemies of this name shoot.
  void GenerateSpecialAIPool(const std::vector<ProjectileType>& types, const std::string& weaponName,
                             bool needBiggerPool);

  // Each gives nothing when there is none, or none is ready.
  Ref<Projectile::BaseProjectile> GetProjectileFromPlayerPool();
  Ref<Projectile::BaseProjectile> GetAdditionalProjectileFromPlayerPool() { return Rotate(playersDefaultPool); }
  Ref<Projectile::BaseProjectile> GetProjectileFromAIPool();
  Ref<Projectile::BaseProjectile> GetProjectileFromTowerWeaponsPool(ProjectileType) {
    return nullptr;
  }  // none are made yet
  Ref<Projectile::BaseProjectile> GetSpecialProjectileFromAiPool(const std::string& catapultName);
  Ref<Projectile::BaseProjectile> GetSpecialProjectileFromAiPool(const std::string& catapultName,
                                                                 ProjectileType projectileType);

  // The one that would be handed out next.
  Ref<Projectile::BaseProjectile> PeekSpecialProjectileFromAiPool(const std::string& catapultName,
                                                                  ProjectileType projectileType);

  // The player has shot one: the next one must be loaded first.
  void ProjectileShooted(GameSide side, bool isSpent);
  void MultiKill(int number);
  bool IsRecharged() const { return isRecharged; }

 private:
  using Pool = std::deque<Ref<Projectile::BaseProjectile>>;
  static constexpr int sizePool = 20;

  void Fill(Pool& pool, ProjectileType type, Ref<Transform> holder, int size);
  static Ref<Projectile::BaseProjectile> Rotate(Pool& pool);
  Routine Recharge(float seconds);

  Pool playersDefaultPool;
  bool isRecharged = false;
  std::map<ProjectileType, Pool> enemyPools, enemySpecialPools;
  std::map<std::string, std::vector<ProjectileType>> specialProjectilesByEnemy;
};

}  // namespace Logic::Global
