#pragma once
#include "game/core/GameSide.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/object/SceneObject.h"

class IInitializator;

namespace Logic::Towers {

class TowerWeaponPart;
class Tower;
class TowerPart;

// A weapon with its crew, mounted on the player's tower.
// Least form: what the tower and a hit call, still abstract.
class TowerWeapon : public Component {
 public:
  ProjectileType projectileType = ProjectileType::Stone;
  std::vector<Ref<TowerWeaponPart>> parts;
  FIELDS(TowerWeapon, Component, projectileType, parts)

  ::GameSide GameSide = ::GameSide::Player1;

  Ref<TowerPart> ParentTowerPart;  // the block that carries its mount

  virtual void InitWeapon(Tower& parentTower, int index) = 0;
  virtual void TowerDestroyed() = 0;                                           // that block has fallen
  void WeaponShooted() {}                                                      // it has no clip to recharge with yet
  virtual void InitProjectile(SceneObject& /*projectile*/) {}                  // it has no initialisers yet
  void Repair(float /*healthPercentage*/, float /*towerHealthPercentage*/) {}  // it has no health yet
  Ref<Transform> CenterPosition() const { return transform; }
  std::vector<std::shared_ptr<IInitializator>>& ProjectileInitializators() { return projectileInitializators; }
  virtual bool IsKilled() const = 0;
  virtual void WeaponHit(float hitForce, bool isPenetration, Ref<SceneObject> source) = 0;

  Event<Ref<TowerWeapon>> Killed;

 private:
  std::vector<std::shared_ptr<IInitializator>> projectileInitializators;
};

}  // namespace Logic::Towers
