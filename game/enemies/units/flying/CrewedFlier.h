#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/flying/FlyBase.h"

class WeaponDebris;
namespace Logic::Pathfind {
class FlyOnGridController;
}

namespace Logic::Weapon::Fly {

// What the bird and the helicopter share: they roam the grid, and end with their health, their crew or their fall.
class CrewedFlier : public FlyBase, public ICharacterInWeapon {
 public:
  Ref<WeaponDebris> debrises;  // may be missing
  std::vector<Ref<Character::CharacterBase>> characters;
  float maxHealth = 0;
  Vector2 unitSize{2, 2};  // in cells
  FIELDS(CrewedFlier, FlyBase, debrises, characters, maxHealth, unitSize)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void WeaponHit(float hitForce) override;
  void FrozenAllPart() override;
  void OnMovingPartFrozen() override;
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) override;
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  void CharacterKilled(Character::CharacterBase& character) override;

  void OnDisabled() override;
  void OnDestroyed() override { StopFlyingSound(); }

 protected:
  virtual const char* FlyingSound() const = 0;
  virtual void Stall() = 0;  // frost has stopped what keeps it up
  void BreakUp();
  void StopFlyingSound();

  Ref<Pathfind::FlyOnGridController> flyOnGridController;

 private:
  float currentHealth = 0;
  int currentWeaponCharacters = 0;
  Vector3 initialPosition;
};

}  // namespace Logic::Weapon::Fly
