#pragma once
#include <deque>

#include "runtime/object/SceneObject.h"

namespace Logic::Additional {

// A queue of inactive copies of one template. It grows when it runs out.
class CustomPool {
 public:
  CustomPool(Ref<SceneObject> element, Ref<Transform> parent, int itemCount);

  void AddToPool(int itemCount);
  Ref<SceneObject> GetElement();  // still inactive; none without a template
  void ReturnElement(SceneObject& returned);

 private:
  std::deque<Ref<SceneObject>> innerPool;
  Ref<SceneObject> element;
  Ref<Transform> poolParent;
};

}  // namespace Logic::Additional
