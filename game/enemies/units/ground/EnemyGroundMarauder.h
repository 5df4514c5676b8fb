#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/level/props/ICollisionDetector.h"

class ChildToParentCollision;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Character {
class RobberCharacter;
}

namespace Logic::Weapon {

// A robber pushes his cart to the tower, breaks in, and carts the player's gold away. Whoever stops him in time gets
// it back. On foot his clips carry him; this only chooses them, and watches where he has got to.
class EnemyGroundMarauder : public GroundWeaponGeneric, public ICollisionDetector {
 public:
  // Also the names of the triggers and states of his animator.
  INNER_ENUM(CharacterAnimation, Push = 0, Moving = 1, MovingFromTower = 2, AttackDoor = 3, PickUpCart = 4,
             MovingDrag = 5, PutBags = 6, GetAxe = 7)
  static constexpr float offsetForCharacterAttackFromLeftSide = 11;

  float obstaclesDamageMultiplier = 1.5f;  // on what his cart runs into
  int amountGoldIsStealing = 200;
  float characterDoorAttackTime = 2;  // a part of the gate breaks in each quarter of it
  float characterWaitInsideTowerTime = 2;
  float characterGoToAlpha = 1.5f;  // seconds in which he fades in the door
  std::vector<Ref<WeaponPart>> cartCriticalParts;
  std::vector<Ref<WeaponPart>> bagsWithGold;
  std::vector<Ref<SceneObject>> bagsInCharacter;
  Ref<SceneObject> characterAxe;
  Ref<Transform> stopPoint_ThrowGold, stopPoint_Drag;
  Ref<Additional::Explosive> explosive;  // may be missing
  Ref<ChildToParentCollision> explosiveCollision;
  std::vector<Ref<WeaponPart>> explosiveShields;
  FIELDS(EnemyGroundMarauder, GroundWeaponGeneric, obstaclesDamageMultiplier, amountGoldIsStealing,
         characterDoorAttackTime, characterWaitInsideTowerTime, characterGoToAlpha, cartCriticalParts, bagsWithGold,
         bagsInCharacter, characterAxe, stopPoint_ThrowGold, stopPoint_Drag, explosive, explosiveCollision,
         explosiveShields)

  CharacterAnimation CurrentCharacterAnimation = CharacterAnimation::Push;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponMoving(float movePosition, float speedMultiplier) override;
  void OnArrivedToDestination() override;
  void PartDestroyed(bool isCritical) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnCharacterUnFrozen() override;
  void OnBubbleStateChanged(bool state) override;
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnDetectChildTrigger2D(SceneObject& child, Collider& other) override;
  void OnPhysicsStep() override;

  bool IsCartFrozen() const;
  bool IsCartDestroyed() const;
  bool IsDestroyUnit() const;  // whether the loss of the cart would be his end
  void OnCharacterPutBagsInCart();

 private:
  Character::RobberCharacter& Robber() const;
  WeaponPart& Cart() const { return *weaponParts.front(); }
  void LockCart(bool isLocked);
  void SetCharacterAnimation(CharacterAnimation anim);
  bool IsPlayingAnimation(CharacterAnimation anim) const;
  bool IsRobberFree() const;

  Routine GetAxeAnimation();
  Routine AttackDoor();
  void HideCharacterInsideTower();
  void ShowCharacterAroundTowerDoor();
  void SteelPlayerMoney();
  void WatchWayBack(float x);
  Routine CharacterPutBagsInCart();
  void StartCharacterDragCart();
  void DragCartAway();
  void MissionCompleted();

  void ResumePickUp();
  bool MayLiftCart() const;
  bool IsCharge(const SceneObject& child) const;
  void TryToExplode();
  void BlowUp();
  void GiveUpErrand();

  Tween pickUpCartTween, fade;
  RoutineHandle errand;
  Vector2 initCharacterPosition;
  Vector3 initCharacterScale;
  bool isAttackedDoor = false, isCharacterPutBags = false, isDragCart = false;
  int amountMoneyStolen = -1;  // until he has been inside
};

}  // namespace Logic::Weapon
