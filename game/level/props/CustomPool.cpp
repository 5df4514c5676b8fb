/*
 * Keeps copies of one template in a queue: GetElement takes from the front, and ReturnElement
 * hides a copy and puts it at the back, for new copies as well.
 */
#include "game/level/props/CustomPool.h"

#include "runtime/Log.h"

namespace Logic::Additional {

CustomPool::CustomPool(Ref<SceneObject> element, Ref<Transform> parent, int itemCount)
    : element(element), poolParent(parent) {
  if (!element) Log::Error("Empty element for pool!!");
  AddToPool(itemCount);
}

void CustomPool::AddToPool(int itemCount) {
  for (int i = 0; element && i < itemCount; i++) {
    Ref<SceneObject> copy = Copy(element);
    copy->transform.SetParent(poolParent, false);
    copy->transform.SetLocalPosition({});
    ReturnElement(*copy);
  }
}

Ref<SceneObject> CustomPool::GetElement() {
  if (innerPool.empty()) AddToPool(1);
  // Still empty only when there is no template to copy.
  if (innerPool.empty()) return nullptr;
  Ref<SceneObject> first = innerPool.front();
  innerPool.pop_front();
  return first;
}

// Return an object once per loan, for nothing here stops it from being queued twice.
void CustomPool::ReturnElement(SceneObject& returned) {
  innerPool.push_back(returned);
  returned.transform.SetParent(poolParent);
  returned.SetActive(false);
}

}  // namespace Logic::Additional
