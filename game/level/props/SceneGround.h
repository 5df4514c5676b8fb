#pragma once
#include "runtime/object/Component.h"

namespace Logic::Additional {

// The ground of a level. Projectiles and clothes that reach it begin to be cleared away.
class SceneGround : public Component {
  FIELDS(SceneGround, Component)

 public:
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

  static bool LacksTag(const SceneObject& thing);  // by mistake: a few things have none on purpose
};

}  // namespace Logic::Additional
