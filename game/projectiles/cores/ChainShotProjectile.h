#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/special/ChainPartProjectile.h"

class PointEffector;

namespace Logic::Projectile {

// Two balls on a chain. The launcher fires the parent, which releases its child on a lower way, so that the chain
// stretches between them and sweeps across what it meets.
class ChainShotProjectile : public BaseProjectile {
 public:
  float repelForce = 100;
  std::vector<Ref<ChainPartProjectile>> chainParts;
  Ref<ChainShotProjectile> chainShotProjectile;  // the child; that has none itself
  float scaleFactorProjectile = 0.5f;            // whatever the launcher asks for
  float damageMultiplier = 1;
  float shootForceMultiplier = 2;
  FIELDS(ChainShotProjectile, BaseProjectile, repelForce, chainParts, chainShotProjectile, scaleFactorProjectile,
         damageMultiplier, shootForceMultiplier)

  void InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  void ReflectProjectile(Shield::ShieldBase& shield) override;
  void DestroyProjectile();

  void OnFrame() override { CheckChainBreack(); }
  void OnContactEnter(const Contact& contact) override;
  void OnContactStay(const Contact& contact) override { PassThroughPartner(contact); }
  void OnTriggerEnter(Collider& other) override;
  void OnDestroyed() override;

 protected:
  void RepelInternal(RepelSettings& settings) override;

 private:
  void InitProjectileAsChild(ChainShotProjectile& parent);
  void ShootChild(Vector2 shootVelocity, float mass, float scale);
  void ResetChainPart();
  void ChainPartRepel();
  void CheckChainBreack();
  Routine DelayCheckBreak();
  Routine DelaySetBreackForce();
  bool IsPartner(const SceneObject& other) const;
  void PassThroughPartner(const Contact& contact);
  void CatchOnKamikaze(const SceneObject& limb);

  Ref<PointEffector> pointEffector;
  Ref<ChainShotProjectile> parentProjectile;
  bool isChainBreack = false;  // or not to be looked at yet
  bool isChildProjectile = false;
  bool childProjectilesLaunched = false;
  bool isDestroyed = false;
};

}  // namespace Logic::Projectile
