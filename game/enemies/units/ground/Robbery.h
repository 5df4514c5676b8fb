#pragma once
#include "game/level/props/ICollisionDetector.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Tween.h"

class WeaponPart;
namespace Logic::Additional {
class Explosive;
}
namespace Logic::Character {
class RobberCharacter;
}

namespace Logic::Weapon {
class GroundWeaponGeneric;

// What every robber does at the tower, however he has got there: he breaks the gate, fetches the player's gold, and
// puts it into the cart that has brought him. Whoever stops him in time gets it back.
class Robbery : public ICollisionDetector {
 public:
  static constexpr float offsetForCharacterAttackFromLeftSide = 11;

  float obstaclesDamageMultiplier = 1.5f;  // on what the cart runs into
  int amountGoldIsStealing = 200;
  float characterDoorAttackTime = 2;  // a part of the gate breaks in each quarter of it
  float characterWaitInsideTowerTime = 2;
  float characterGoToAlpha = 1.5f;  // seconds in which he fades in the door
  std::vector<Ref<WeaponPart>> cartCriticalParts, bagsWithGold;
  std::vector<Ref<SceneObject>> bagsInCharacter;
  Ref<SceneObject> characterAxe;
  Ref<Transform> stopPoint_ThrowGold, stopPoint_Drag;
  Ref<Additional::Explosive> explosive;  // may be missing

  bool IsCartFrozen() const;
  bool IsCartDestroyed() const;
  void OnCharacterPutBagsInCart();

 protected:
  void Prepare(GroundWeaponGeneric& cart);  // once
  void BeginAnew();
  Character::RobberCharacter& Robber() const;
  bool IsRobberFree() const;

  // His clips carry him along; after a walk they begin anew from where he is.
  void Animate(const std::string& motion, bool hasWalked);
  virtual void Act(const std::string& motion) = 0;
  // Each stretch of his way begins when he is there. The motion is the present one.
  void WatchRobber(const std::string& motion);
  virtual void CartReached() = 0;  // on the way back
  virtual void BagsLoaded() = 0;
  Routine GetAxeAnimation();
  virtual void HideCharacterInsideTower();
  virtual void ShowCharacterAroundTowerDoor();

  void MissionCompleted();
  void GiveBackGold();  // unless he has got away with it
  virtual void GoldChangedHands(int /*change*/) {}

  RoutineHandle errand;
  Tween fadeCharacterTween;
  Vector2 initCharacterPosition;
  bool isAttackedDoor = false, isCharacterPutBags = false;
  int amountMoneyStolen = -1;  // until he has been inside

 private:
  Routine AttackDoor();
  Routine BreakGates();
  Tween Fade(float from, float to, bool withAxe);
  void EmptyHands();
  void SteelPlayerMoney();
  void Announce(int change);
  Routine CharacterPutBagsInCart();

  Ref<GroundWeaponGeneric> unit;
  Vector3 initCharacterScale;
};

}  // namespace Logic::Weapon
