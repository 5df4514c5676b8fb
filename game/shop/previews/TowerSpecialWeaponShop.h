#pragma once
#include "runtime/object/Component.h"

class Animator;
class SpriteSheet;

// A part of a tower's special weapon on show.
class TowerSpecialWeaponPartShop : public Component {
 public:
  int spriteIndex = 0;
  FIELDS(TowerSpecialWeaponPartShop, Component, spriteIndex)

  void TakeSpriteFrom(const SpriteSheet& sprites);
};

// A tower's special weapon on show, in the look of the player's upgrade.
class TowerSpecialWeaponShop : public Component {
 public:
  std::vector<Ref<TowerSpecialWeaponPartShop>> partList;
  FIELDS(TowerSpecialWeaponShop, Component, partList)

  virtual void ChangeSprites(int weaponIndex);
};

// The fan's propeller also turns as fast as its upgrade lets it.
class TowerSpecialWeaponFanShop : public TowerSpecialWeaponShop {
 public:
  Ref<Animator> animatorPropeller;
  FIELDS(TowerSpecialWeaponFanShop, TowerSpecialWeaponShop, animatorPropeller)

  void ChangeSprites(int weaponIndex) override;
};
