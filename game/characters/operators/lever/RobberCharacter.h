#pragma once
#include "game/characters/operators/lever/Simple_catapult_character.h"

class SpriteRenderer;

namespace Logic::Character {

// Breaks into the tower with an axe, and carts the gold away. His unit ends with him.
class RobberCharacter : public Simple_catapult_character {
 public:
  Ref<SceneObject> axe;
  Ref<SpriteRenderer> axeRenderer;
  int defaultPhysicsLayer = 22;
  FIELDS(RobberCharacter, Simple_catapult_character, axe, axeRenderer, defaultPhysicsLayer)

  std::vector<Ref<SpriteRenderer>> allSprites;  // his unit fades them in the tower's door

  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void CharacteKilled() override;

  void TakeAxe() { axe->SetActive(true); }
  void TryPickUpCart();
  virtual void OnCharacterPutBagsInCart() = 0;
  OPERATIONS(Simple_catapult_character, TakeAxe, TryPickUpCart, OnCharacterPutBagsInCart)

 protected:
  virtual bool IsCartFrozen() const = 0;
  virtual bool IsAwayFromCart() const = 0;

 private:
  void MoveToLayer(int layer);
};

// The robber of one kind of unit.
template <class Unit>
class RobberOf : public RobberCharacter {
 public:
  void InitCharacter(Weapon::WeaponGeneric& weapon) override {
    RobberCharacter::InitCharacter(weapon);
    marauderWeapon = dynamic_cast<Unit*>(&weapon);
  }
  void OnCharacterPutBagsInCart() override {
    if (marauderWeapon) marauderWeapon->OnCharacterPutBagsInCart();
  }

 protected:
  bool IsCartFrozen() const override { return marauderWeapon && marauderWeapon->IsCartFrozen(); }
  bool IsAwayFromCart() const override {
    if (!marauderWeapon) return false;
    using Motion = typename Unit::CharacterAnimation;
    Motion now = marauderWeapon->CurrentCharacterAnimation;
    return now == Motion::Moving || now == Motion::MovingFromTower || now == Motion::AttackDoor;
  }

  Ref<Unit> marauderWeapon;
};

}  // namespace Logic::Character
