#pragma once
#include "game/level/LevelLogic.h"

namespace Logic::Global {

// The course of the castle's endless mode.
// Least form: the place where its spent debris is kept.
class SingleLevelLogic : public LevelLogic {
 public:
  Ref<Transform> DestroyedPartsContainer;
  FIELDS(SingleLevelLogic, LevelLogic, DestroyedPartsContainer)
};

}  // namespace Logic::Global
