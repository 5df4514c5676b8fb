#pragma once
#include "game/abilities/boosters/model/ABoosterImpl_SkillSpawner.h"

namespace Logic::Boosters::Implementations::Model {

// Lays out an area that hurts, each time it is activated.
class BoosterImpl_AcidPool : public ABoosterImpl_SkillSpawner {
 public:
  using ABoosterImpl_SkillSpawner::ABoosterImpl_SkillSpawner;
};

}  // namespace Logic::Boosters::Implementations::Model
