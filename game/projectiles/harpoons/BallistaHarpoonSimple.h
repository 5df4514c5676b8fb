/*
 * Declares the common base of the ballista bolts. The trigger callbacks feed the private
 * ReactByTag and MeetMaterial, which choose among the reaction methods; those for ground, tower
 * and platform merely forward to ProjectileStuck. A derived bolt can thus change all its holds by
 * overriding that one method, or change a single reaction.
 */
#pragma once
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/projectile/abilities/IStuckProjectile.h"

// Only named inside Ref here, so a declaration is enough; the .cpp includes the full types.
class PointEffector;
class TrailRenderer;

namespace Logic::Projectile {

// The bolt of a ballista, and the base of its kinds. It flies point first, stays in wood and glances off metal.
class BallistaHarpoonSimple : public BaseProjectile, public IStuckProjectile {
 public:
  Ref<SceneObject> harpoonSprite;
  Ref<TrailRenderer> projectileTrail;
  Ref<Collider> triggerCollider;  // its tip
  FIELDS(BallistaHarpoonSimple, BaseProjectile, harpoonSprite, projectileTrail, triggerCollider,
         DamageMultiplierSpecial)

  void ProjectileCatapultReaction(WeaponPart& part) override;
  void ProjectileSplashDamageReact(BaseProjectile& projectile) override;
  void ProjectileProjectileReaction(SceneObject& projectile) override;
  float GetProjectileDefaultDamage() override;
  void InitProjectileInPool(Ref<Logic::Global::LevelProjectileControll> projectileControll) override;
  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileObstacleReaction(Logic::Additional::Obstacle::ObstaclePart& obstacle) override;
  void SetFrozen(float frozenTime) override;

  void ProjectileStuck(SceneObject& target) override;
  void ProjectileUnstuck() override;
  bool IsHarpoonStuck() const { return IsStuck; }

  virtual void ProjectileGroundReaction(SceneObject& ground) { ProjectileStuck(ground); }
  virtual void ProjectileBird(SceneObject& bird);
  using BaseProjectile::ProjectileTowerReaction;
  // Without the using-declaration this overload would hide the base's methods of the same name.
  virtual void ProjectileTowerReaction(SceneObject& block) { ProjectileStuck(block); }
  void ProjectilePlatformReaction(SceneObject& platform) { ProjectileStuck(platform); }

  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;

 protected:
  void RepelInternal(RepelSettings& settings) override;
  void GlanceOff();
  void ShowTrail(bool shown);

  // Looked up once in InitProjectileInPool. It may be null, so code in this class tests it before
  // use.
  Ref<PointEffector> pointEffect;
  // Set from the start of a push until its timer ends, and keeps pushes from overlapping.
  bool effectorCalled = false;

 private:
  void ReactByTag(SceneObject& met);
  void MeetMaterial(Collider& other);
  void PushThrough();
  void DrawIn(const std::string& layer);
};

}  // namespace Logic::Projectile
