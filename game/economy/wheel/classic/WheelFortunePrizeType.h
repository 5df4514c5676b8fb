#pragma once
#include "runtime/object/Component.h"

// What a sector of the classic wheel pays. It outlives the window.
struct WheelFortuneSectorPrize {
  enum class PrizeType { None, Projectile, Gold, Clothe, Skill, WeaponTower, Defend, Energy, GameCurrency };

  PrizeType prizeType = PrizeType::None;
  int amount = 0;
  std::string name;  // of the good's type, or of the region of a piece of clothing
  int index = 0;     // of its set
  std::string numberSlot;
};

// One sector of the classic wheel.
class WheelFortunePrizeType : public Component {
 public:
  using PrizeType = WheelFortuneSectorPrize::PrizeType;

  float angle = 0;  // of the wheel, when this sector is under the arrow
  FIELDS(WheelFortunePrizeType, Component, angle)

  WheelFortuneSectorPrize prize;
  bool isTaken = false;  // clothes are won only once
};
