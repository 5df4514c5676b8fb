#pragma once
#include "runtime/object/SceneObject.h"

// What is destroyed stays until the frame ends. After this, neither a ray nor a search finds it meanwhile.
inline void DestroyAtOnce(SceneObject& object) {
  object.SetActive(false);
  object.transform.SetParent(nullptr);
  Destroy(Ref<SceneObject>(object));
}

inline void DestroyChildrenAtOnce(Transform& parent) {
  for (const Ref<Transform>& child : parent.Children()) DestroyAtOnce(child->object);
}
