#pragma once
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/classic/EnemyCatapultBase.h"
#include "game/level/props/ICollisionDetector.h"

class Animator;
class ChildToParentCollision;

namespace Logic::Weapon::Catapult {

// A giant who paces up and down the enemy's half of the road with a catapult on his back. His clips carry him: this
// only says which way, by their parameter "Speed", which is positive towards the player.
class EnemyGiant : public EnemyCatapultBase, public IGroundWeapon, public ICollisionDetector {
 public:
  Ref<SceneObject> charactter;  // the giant
  Ref<Transform> lever;
  float speedWalking = 1.2f;
  std::vector<Ref<ChildToParentCollision>> partsDetector;  // they feel obstacles
  FIELDS(EnemyGiant, EnemyCatapultBase, charactter, lever, speedWalking, partsDetector)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override { DropAllSeated(); }

  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { movePosition = DrawPlace(); }
  void StopWeaponMoving() override { StartWeaponAI(); }
  void PauseWeaponMoving() override {}
  void UnPauseWeaponMoving() override {}
  bool IsAnyPartForMoveFrozen() const override;
  Event<>& onArrivedToDestination() override { return arrived; }
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;

  void OnFrame() override;
  void OnLateFrame() override { Moving(); }

 protected:
  virtual void Moving();
  void MoveToPos(float speed);
  void SetNextPosition(bool isPositionBehind);
  void Aiming();
  void SetSpoonRotation(int spoonIndex);
  bool CheckSpoonRotation(int spoonIndex) const { return HasSpoonSunk(spoonIndex); }
  void SetLeverRotation(float rotationZ, float speedRotation);

  Ref<Animator> animCharacterMoving;
  float movePosition = 0;
  float minMovePos = 0, maxMovePos = 0;  // the ends of his beat, from the screen's left to its right
  bool isLegsHitDamage = false, isMoveToFirstPos = false, isStartShoot = false;

 private:
  float DrawPlace() const;
  int ShortestThrow(int spoonIndex) const;

  Event<> arrived;  // he never does
};

}  // namespace Logic::Weapon::Catapult
