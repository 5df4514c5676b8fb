#pragma once
#include "runtime/object/SceneObject.h"

namespace DebugMode {

// Two look-ups for whoever goes through many templates.
class TestForeachScript : public Component {
 public:
  std::vector<Ref<SceneObject>> originalObj;
  FIELDS(TestForeachScript, Component, originalObj)

  static float GetRamDamage(const std::string& catapultName, int catapultLevel);

  // Notes all that carry such a component, the deeper ones first.
  template <class T>
  void FindComponentRecurcively(SceneObject& top) {
    for (const Ref<Transform>& child : top.transform.Children()) FindComponentRecurcively<T>(child->object);
    if (top.Get<T>()) originalObj.push_back(top);
  }
};

}  // namespace DebugMode
