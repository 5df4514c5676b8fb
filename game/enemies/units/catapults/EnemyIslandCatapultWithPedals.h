#pragma once
#include "game/enemies/framework/classic/EnemyCatapultBase.h"
#include "runtime/physics/joints/Joint.h"
#include "runtime/time/Tween.h"

class Animator;
class BoxCollider;
struct BodyLocks;

namespace Logic::Weapon::Catapult {

ENUM(StateMove, RIGHT = 0, LEFT = 1, STOP = 2, NONE = 3)

// A catapult on a pedal cart. When a shot enters the polygon on its object, it dodges to the far end of its island and
// comes back. Its spoon is the part named "6", and is locked while it dodges.
class EnemyIslandCatapultWithPedals : public EnemyCatapultBase {
 public:
  float speedPedals = 200, speedWheels = 500, torquePedals = 2000, torqueWheels = 5000;
  int islandSizeXDivider = 3;  // it stops this share of the island's width from the middle
  Ref<BoxCollider> platformCollider;
  // Each with a HingeJoint that drives it, and a FixedJoint that brakes it
  Ref<SceneObject> hingePedals;
  std::vector<Ref<SceneObject>> hingeWheels;
  FIELDS(EnemyIslandCatapultWithPedals, EnemyCatapultBase, speedPedals, speedWheels, torquePedals, torqueWheels,
         islandSizeXDivider, platformCollider, hingePedals, hingeWheels)

  StateMove stateMove = StateMove::STOP;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;
  void OnBubbleStateChanged(bool state) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void PartDestroyed(bool isCritical) override;
  void WeaponDestroyed() override;

  void SetSpoonRotation(int spoonIndex);
  void SetCharacterAnimationTime(int spoonIndex);
  bool CheckSpoonRotation(int spoonIndex) const { return HasSpoonSunk(spoonIndex); }

  void OnTriggerEnter(Collider& other) override;
  void OnPhysicsStep() override;

 private:
  void MoveRight();
  void MoveLeft();
  void StopMove();
  void EscapeFromProjectiles();
  void Aiming();
  void SetMotors(float direction);  // 0 brakes
  void LockCart(BodyLocks locks);
  void KeepUpright(bool upright);
  void Watch(bool on);
  float StopPoint(float side) const;
  bool IsReturning() const { return joinPedals.speed == -speedPedals; }

  bool isOverlap = true;  // a dodge may begin
  JointMotor joinPedals, joinWheelMotor;
  Ref<Animator> animCharacter;
  Tween unlocking, pull;
};

}  // namespace Logic::Weapon::Catapult
