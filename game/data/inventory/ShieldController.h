#pragma once
#include "game/core/util/Singleton.h"

namespace Logic::Global {

// Least form: holds nothing yet, so there is nothing to save.
class ShieldController : public Singleton<ShieldController> {
  FIELDS(ShieldController, Singleton)

 public:
  void SaveAllShieldData() {}
};

}  // namespace Logic::Global
