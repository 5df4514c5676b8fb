#pragma once
#include "game/enemies/bosses/castletank/BreakawayTrack.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"

class CollisionDetect;
class HingeJoint;
namespace Logic::Additional {
class Explosive;
}

// A tank that rolls to and fro before the castle while its two cannons fire. It stops for good without its driver; once
// it has no gun left it charges the tower with its powder. Its hull is named "24", its driver "CharacterDriver".
class TankBoss : public Logic::Weapon::GroundWeaponGeneric {
 public:
  std::vector<Ref<SceneObject>> caterpillarParts;  // each with a body and a hinge
  Ref<HingeJoint> trackPart;                       // the drive
  Ref<CollisionDetect> collisionDetect;
  Ref<Logic::Additional::Explosive> explosive;
  float movingOffsetFromCenter = -5, movingOffsetFromRightSide = -15;  // between these it roams
  FIELDS(TankBoss, GroundWeaponGeneric, caterpillarParts, trackPart, collisionDetect, explosive, movingOffsetFromCenter,
         movingOffsetFromRightSide)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void CharacterKilled(Logic::Character::CharacterBase& character) override;
  void GameEnded(bool isWin) override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void OnArrivedToDestination() override { StartWeaponMoving(0, 1); }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;
  void OnDestroyed() override { StopMovementSound(); }

 private:
  bool FightsOnDisarmed() const override { return !IsAllMovingPartsDestroyed(); }
  void DriveTo(float x);
  void Brake();
  void SelfDestruct();
  void OnLevelContinued();
  void LockHull(bool locked);
  void StopMovementSound();

  bool isExploded = false, isMovingToTower = false, isDriverDead = false, hasCommanderFled = false;
  BreakawayTrack track;
};
