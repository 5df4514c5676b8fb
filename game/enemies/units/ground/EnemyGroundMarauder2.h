#pragma once
#include "game/enemies/framework/ground/UnderGroundWeaponGeneric.h"

namespace Logic::Weapon {

// Least form: what its robber calls, still abstract.
class EnemyGroundMarauder2 : public UnderGroundWeaponGeneric {
  FIELDS(EnemyGroundMarauder2, UnderGroundWeaponGeneric)

 public:
  enum class CharacterAnimation {
    Push,
    Moving,
    Jump,
    MovingFromTower,
    AttackDoor,
    PickUpCart,
    MovingDrag,
    PutBags,
    GetAxe
  };
  CharacterAnimation CurrentCharacterAnimation = CharacterAnimation::Push;
  float obstaclesDamageMultiplier = 1.5f;  // on what his cart runs into

  virtual bool IsCartFrozen() const = 0;
  virtual bool IsCartDestroyed() const = 0;
  virtual void OnCharacterPutBagsInCart() = 0;
};

}  // namespace Logic::Weapon
