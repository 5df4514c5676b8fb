/*
 * Holds the state and tuning of an enemy that flies in, falls and then rolls. The base class
 * supplies the two forms, and the detectors pass on what the child objects touch through
 * ICollisionDetector. The private methods carry it from one stage to the next; a new spawn puts it
 * back in flight.
 */
#pragma once
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"

class ChildToParentCollision;
class PointEffector;

namespace Logic::Weapon {

class FlyWeaponGenericSubmodule;
class GroundWeaponGeneric;

// A rider inside one big wheel, flown in by a jet pack. When that is shot off he falls unharmed, and rolls to and fro.
class EnemyMixMonoWheel : public MixWeaponGeneric, public ICollisionDetector {
 public:
  Ref<PointEffector> pointEffector;  // clears its way down
  std::vector<Ref<ChildToParentCollision>> detectors;
  // Broken off when the jet pack is shed.
  std::vector<Ref<WeaponPart>> partsForDestroyForGroundStatus;
  Ref<WeaponPart> jetPackPart;
  float fallingGroundDefenceDamage = 200;
  float maxTimeStayInGroundDefence = 3;  // in real time; then it turns away
  // Spin impulses: the kick to the right, the kick to the left, and the recoil of the cannon.
  float startMovingToMaxTorque = 38000, startMovingToMinTorque = 28000, shootingRecoilTorque = 12000;
  Vector2 destroyedJetpackForce{1000, 5000};
  // In seconds; the impulse then goes to the debris of the pack, not to the part itself.
  float delayToAddForceToJetpack = 0.8f;
  FIELDS(EnemyMixMonoWheel, MixWeaponGeneric, pointEffector, detectors, partsForDestroyForGroundStatus, jetPackPart,
         fallingGroundDefenceDamage, maxTimeStayInGroundDefence, startMovingToMaxTorque, startMovingToMinTorque,
         shootingRecoilTorque, destroyedJetpackForce, delayToAddForceToJetpack)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnBubbleStateChanged(bool state) override;
  void OnGroundWeapon_ArrivedToDestination() override;
  void OnGroundWeapon_ProjectileShooted(UniversalWeaponBase& module, Ref<Projectile::BaseProjectile>,
                                        ProjectileType) override;

  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;

 private:
  void ShatterInFrost();
  void ShedJetPack();
  void ChangeFlyToGround();
  Routine DelayJetPackForce();
  Routine ActivatePointEffector();
  bool IsBehindTower() const;
  void CrashInto(SceneObject& defence);
  void Land();
  void SetInvulnerable(bool isInvulnerable);

  void StartGroundMoving(bool isFirstStart);
  Routine StartGroundMovingWithDelay();
  float DrawDestination(float from) const;
  void ChangeMainPartCenterOfMass(Vector2 newCenterOfMass);

  FlyWeaponGenericSubmodule& Flier() const;
  GroundWeaponGeneric& Roller() const;
  Character::CharacterBase& Rider() const { return *weaponCharacters.front(); }

  // The first part of the rolling form, set at each spawn and so not to be used before one.
  Ref<WeaponPart> mainPart;
  // The ends of its runs. A level from -50 to 60 gives -22 and 55.
  float minXPosition = 0, maxXPosition = 0;
  // True from the loss of the jet pack until Land.
  bool isFallingToGround = false;
  bool isShedding = false;  // what it breaks off then is no second loss
  double timeStartStayInGroundDefence = 0, timeToNextReactionWithGroundDefence = 0;  // 0: not set
};

}  // namespace Logic::Weapon
