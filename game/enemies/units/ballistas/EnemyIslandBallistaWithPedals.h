#pragma once
#include "game/enemies/units/ballistas/IslandLauncher.h"
#include "runtime/physics/joints/Joint.h"

class Animator;
class BoxCollider;
namespace Logic::Character {
class IslandBallPedalsCharacter;
}

namespace Logic::Weapon::Ballista {

// A ballista on a pedal cart. When a shot enters the trigger on its own object, it dodges to the far end of its island
// and comes back.
class EnemyIslandBallistaWithPedals : public IslandLauncher {
 public:
  enum class StateMove { RIGHT, LEFT, STOP, NONE };

  float speedPedals = 200, speedWheels = 500, torquePedals = 2000, torqueWheels = 5000;
  int islandSizeXDivider = 3;  // both ends of its way lie the island's width by this from the middle
  Ref<BoxCollider> platformCollider;
  Ref<SceneObject> hingePedals;  // this and the wheels: with a HingeJoint to ride and a FixedJoint to stand
  std::vector<Ref<SceneObject>> hingeWheels;
  Ref<Character::IslandBallPedalsCharacter> character;
  float shootOffset = 0.3f;  // a third is the power that it aims with
  FIELDS(EnemyIslandBallistaWithPedals, IslandLauncher, speedPedals, speedWheels, torquePedals, torqueWheels,
         islandSizeXDivider, platformCollider, hingePedals, hingeWheels, character, shootOffset)

  StateMove stateMove = StateMove::STOP;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void LoadProjectileToCatapult() override;
  void Shoot() override;
  void FreeLoadedCatapult() override;
  void CharacterKilled(Character::CharacterBase& killed) override;
  void PartDestroyed(bool isCritical) override;
  void OnBubbleStateChanged(bool state) override;
  void OnCharacterBeganDansing(Character::CharacterBase& dancer) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& dancer) override;

  void OnTriggerEnter(Collider& other) override;
  void OnPhysicsStep() override;

 private:
  void EscapeFromProjectiles();
  void MoveRight();
  void MoveLeft();
  void StopMove();
  void Drive(float direction);  // 0 stands
  void Aiming();
  Routine ShootDelay();
  float EndOfWay(float side) const;
  WeaponPart& Frame() const { return *weaponParts.front(); }
  void LockWhileReturning(bool locked);
  void HaltParts();

  bool isOverlap = true;  // it minds what enters its trigger
  JointMotor joinPedals, joinWheelMotor;
  Ref<Animator> animCharacter;
  Ref<WeaponPart> frontLauncher;
};

}  // namespace Logic::Weapon::Ballista
