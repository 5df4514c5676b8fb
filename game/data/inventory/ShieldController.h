#pragma once
#include "game/core/util/Singleton.h"

enum class ShieldType : int;

namespace Logic::Global {

// Least form: holds nothing yet, so there is nothing to save.
class ShieldController : public Singleton<ShieldController> {
  FIELDS(ShieldController, Singleton)

 public:
  void SaveAllShieldData() {}
  Ref<SceneObject> GetEnemyShieldPrefab(ShieldType /*type*/) const { return nullptr; }
};

}  // namespace Logic::Global
