#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global {

// Least form: holds nothing yet, so there is nothing to save.
class ClothesManager : public Singleton<ClothesManager> {
  FIELDS(ClothesManager, Singleton)

 public:
  void SaveAllData() {}
};

}  // namespace Logic::Global
