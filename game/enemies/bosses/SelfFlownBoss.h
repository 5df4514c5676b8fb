#pragma once
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Weapon {

// A flying boss that keeps its own course, whatever hits it or lies in its way.
class SelfFlownBoss : public SimpleWeaponGeneric, public IFlyingWeapon, public IBossWithEntrance {
  FIELDS(SelfFlownBoss, SimpleWeaponGeneric)

 public:
  BossEntrance Entrance() const override { return BossEntrance::Air; }
  void DestinationAchieved() override {}
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  void WeaponHit(float) override {}
};

}  // namespace Logic::Weapon
