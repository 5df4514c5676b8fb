#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Pathfind {
class FlyOnGridController;
}

namespace Logic::Weapon {

// A unit that roams the sky. Its FlyingParts share one health, and all burst together. Frozen, it falls.
class FlyWeaponGeneric : public SimpleWeaponGeneric, public IFlyingWeapon {
 public:
  float flyingSpeed = 16;
  int maxDistanceToNextPointInPoints = -1, minDistanceToNextPointInPoints = -1;  // in cells; -1 is no bound
  float arrivedDestinationPause = 0;
  bool isActivateAllDestroyedParts = true;
  Vector2 unitSize{2, 2};                                                                     // in cells
  int towerCellOffset = 0, rightSideCellOffset = 0, topCellOffset = 0, bottomCellOffset = 0;  // cells that it avoids
  float maxHealth = 0;
  SoundName flyingSoundName;  // a loop
  FIELDS(FlyWeaponGeneric, SimpleWeaponGeneric, flyingSpeed, maxDistanceToNextPointInPoints,
         minDistanceToNextPointInPoints, arrivedDestinationPause, isActivateAllDestroyedParts, unitSize,
         towerCellOffset, rightSideCellOffset, topCellOffset, bottomCellOffset, maxHealth, flyingSoundName)

  Ref<Pathfind::FlyOnGridController> flyOnGridController;
  float currentHealth = 0;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnMovingPartFrozen() override;
  void OnBubbleStateChanged(bool /*state*/) override { StopFlyingSound(); }

  // The flight chooses its first place itself.
  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void StopFlyOnFrid();
  void DestinationAchieved() override {}
  void WeaponHit(float hitForce) override;
  void FrozenAllPart() override;
  void CollisionWithGround() override;
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart> part) override;
  void CollisionWithTower(Ref<Towers::TowerPart>) override { WeaponDestroyed(); }
  bool IsFlyFrozen() const { return isFlyFrozen; }

  void PlayFlyingSound();
  void StopFlyingSound();
  void ChangeAllPartsBodyType(BodyKind kind);
  std::vector<Ref<WeaponDebris>> GetAllDebrises() const;  // of those parts that have any
  void DestroyFrozenEffect();

  void OnDisabled() override;

 protected:
  bool isFlyFrozen = false;
  Vector2 initialPosition;

 private:
  void Burst();
};

}  // namespace Logic::Weapon
