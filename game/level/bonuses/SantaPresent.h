#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Global {
class LevelProjectileControll;
}

namespace Logic::Additional {

// A present that rewards the player who shoots it before it goes off.
// Least form: what a hit calls, still abstract.
class SantaPresent : public Component {
  FIELDS(SantaPresent, Component)

 public:
  void Initialize(Ref<Global::LevelProjectileControll>) { object.SetActive(false); }
  virtual void OnPlayerHitToPresent() = 0;
};

}  // namespace Logic::Additional
