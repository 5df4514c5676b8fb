#pragma once
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/units/ground/Robbery.h"

class ChildToParentCollision;

namespace Logic::Weapon {

// A robber pushes his cart to the tower, breaks in, and carts the player's gold away. Whoever stops him in time gets
// it back. On foot his clips carry him; this only chooses them, and watches where he has got to.
class EnemyGroundMarauder : public GroundWeaponGeneric, public Robbery {
 public:
  // Also the names of the triggers and states of his animator.
  INNER_ENUM(CharacterAnimation, Push = 0, Moving = 1, MovingFromTower = 2, AttackDoor = 3, PickUpCart = 4,
             MovingDrag = 5, PutBags = 6, GetAxe = 7)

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
  void OnDisabled() override;

  bool IsDestroyUnit() const;  // whether the loss of the cart would be his end

 protected:
  void Act(const std::string& motion) override { SetCharacterAnimation(*FromText<CharacterAnimation>(motion)); }
  void BagsLoaded() override { SetCharacterAnimation(CharacterAnimation::Moving); }
  void CartReached() override { StartCharacterDragCart(); }

 private:
  WeaponPart& Cart() const { return *weaponParts.front(); }
  bool IsRobberAtCart() const;
  void LockCart(bool isLocked);
  void SetCharacterAnimation(CharacterAnimation anim);
  bool IsPlayingAnimation(CharacterAnimation anim) const;

  void StartCharacterDragCart();
  void DragCartAway();

  void ResumePickUp();
  bool MayLiftCart() const;
  bool IsCharge(const SceneObject& child) const;
  void TryToExplode();
  void BlowUp();
  void GiveUpErrand();

  Tween pickUpCartTween;
  bool isDragCart = false;
};

}  // namespace Logic::Weapon
