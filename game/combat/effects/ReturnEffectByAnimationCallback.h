#pragma once
#include "game/core/pools/ObjectPools.h"

// On an effect whose clip says when it is over.
class ReturnEffectByAnimationCallback : public Component {
  FIELDS(ReturnEffectByAnimationCallback, Component)

 public:
  void AnimCallback_ReturnToPool() { ObjectPools::Return(object); }
  OPERATIONS(Component, AnimCallback_ReturnToPool)
};
