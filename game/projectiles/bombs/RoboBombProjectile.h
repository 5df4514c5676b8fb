#pragma once
#include "game/projectiles/bombs/BombProjectile.h"

namespace Logic::Projectile {

// A small bomb that runs along the ground, climbs the tower and goes off on it. It can be shot to bits, and does not
// survive being stopped or pushed back.
class RoboBombProjectile : public BombProjectile {
 public:
  float groundDefenceDamage = 1500;
  float maxHealth = 50;
  Vector2 sticksToTowerVelocity{-10, 10};
  std::vector<float> sticksToTowerExplodeDelay{0.5f, 1.5f};  // the least and the most seconds
  FIELDS(RoboBombProjectile, BombProjectile, groundDefenceDamage, maxHealth, sticksToTowerVelocity,
         sticksToTowerExplodeDelay)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BombProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ProjectileSplashDamageReact(BaseProjectile&) override { GoOff(); }
  void ProjectileShieldReaction(Shield::ShieldBase& shield) override;
  void ProjectileTowerReaction(Towers::TowerPart& part) override;
  void ProjectileWaveSkillReaction(Skills::WaveSkill& waveSkill) override;
  void DetonateBomb() override;  // a mere touch sets off only the player's
  void OnPhysicsStep() override;

 protected:
  void ProjectileCollisionProjectileReaction(Ref<BaseProjectile> projectile) override;
  void GroundDefenceHitBombReact(SceneObject& defenceObj) override;

 private:
  void Climb();
  Routine ExplodeDelay();
  void Hurt(float damage);
  void GoOff();

  float health = 0;
  bool isSticksToTower = false;
  double startTimeStickToTower = 0;  // in real time
};

}  // namespace Logic::Projectile
