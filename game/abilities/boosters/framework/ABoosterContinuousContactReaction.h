#pragma once
#include "game/abilities/boosters/framework/ABoosterContinuous.h"

class ContactReactionArea;

namespace Logic::Boosters::Implementations {

// A booster that lays out an area that hurts, again and again.
class ABoosterContinuousContactReaction : public ABoosterContinuous {
 public:
  float imposeDamagePerSecond = 10;
  float imposeDuration = 10;
  FIELDS(ABoosterContinuousContactReaction, ABoosterContinuous, imposeDamagePerSecond, imposeDuration)

 protected:
  void InitializeContactReactionArea(ContactReactionArea& area) const;
};

}  // namespace Logic::Boosters::Implementations
