#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global {

// Least form: holds nothing yet, so there is nothing to save.
class GroundDefenceManager : public Singleton<GroundDefenceManager> {
  FIELDS(GroundDefenceManager, Singleton)

 public:
  void SaveAllData() {}
};

}  // namespace Logic::Global
