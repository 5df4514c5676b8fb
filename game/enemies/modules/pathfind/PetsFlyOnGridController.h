#pragma once
#include "game/enemies/modules/pathfind/FlyOnGridController.h"

namespace Logic::Pathfind {

// The flight of a pet, which keeps its pace in slow motion.
class PetsFlyOnGridController : public FlyOnGridController {
  FIELDS(PetsFlyOnGridController, FlyOnGridController)

 public:
  void SetTimeScale(float timescale) {
    flySpeedMultiplier = timescale;
    movingTween.TimeScale(timescale);
  }
};

}  // namespace Logic::Pathfind
