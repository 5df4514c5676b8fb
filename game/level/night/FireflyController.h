#pragma once
#include "runtime/object/SceneObject.h"

// Spreads swarms of fireflies over five places above the ground.
class FireflyController : public Component {
 public:
  std::vector<Ref<SceneObject>> fireflys;  // more than five stay where they are
  FIELDS(FireflyController, Component, fireflys)

  void OnStart() override;
};
