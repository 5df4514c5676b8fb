#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/framework/IFlyingWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"

namespace Logic::Pathfind {
class FlyOnGridController;
}

namespace Logic::Weapon {

// A unit that roams the sky, and breaks part by part like one on an island. Frost only holds it where it is.
class FlyByGridWeaponGeneric : public SimpleWeaponGeneric, public IFlyingWeapon {
 public:
  std::vector<Ref<WeaponPart>> nonKinematicParts;  // these swing freely
  Vector2 unitSize{2, 2};                          // in cells
  float flyingSpeed = 15;
  SoundName flyingSoundName;  // a loop
  FIELDS(FlyByGridWeaponGeneric, SimpleWeaponGeneric, nonKinematicParts, unitSize, flyingSpeed, flyingSoundName)

  Ref<Pathfind::FlyOnGridController> flyOnGridController;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnMovingPartFrozen() override;
  void OnMovingPartUnFrozen() override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  void OnBubbleStateChanged(bool /*state*/) override { StopFlyingSound(); }

  void StartFlying(Vector3 flyPosition, float startFlyingOffsetX) override;
  void DestinationAchieved() override {}
  void CollisionWithGround() override {}
  void CollisionWithObstacle(Ref<Additional::Obstacle::ObstaclePart>) override {}
  void CollisionWithTower(Ref<Towers::TowerPart>) override {}
  void FrozenAllPart() override {}
  void WeaponHit(float /*hitForce*/) override {}
  virtual bool IsCanMoving() const;

  void PlayFlyingSound();
  void StopFlyingSound();

 private:
  void FlyOnIfThawed();
};

}  // namespace Logic::Weapon
