#pragma once
#include "game/projectiles/shells/BertaSteel.h"

namespace Logic::Projectile {

// A heavy shell that strikes with its budget or with its speed, whichever is more, and tells add-ons of its life.
class RailSteel : public BertaSteel {
 public:
  float velocityBasedDamageMultiplier = 1;  // on what the budget gives
  FIELDS(RailSteel, BertaSteel, velocityBasedDamageMultiplier)

  Event<Ref<RailSteel>, GameSide, Ref<Transform>, float> Inited;
  Event<Ref<RailSteel>, Vector2, bool> ShotInitialization, Shot;  // before and after it is fired
  Event<Ref<RailSteel>> Releaced;

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  float GetProjectileDefaultDamage() override;
  void ProjectileTowerReaction(Towers::TowerPart&) override { ExplodeAfterThisStep(); }
  void ProjectileTowerWeaponReaction(Towers::TowerWeapon&) override { ExplodeAfterThisStep(); }

 private:
  void ExplodeAfterThisStep();
};

}  // namespace Logic::Projectile
